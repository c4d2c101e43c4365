import type { Id } from '../../../core/records/id';
import type { RootState } from '../../../core/store';
import {
  type BreakupSection,
  kabaddiStats,
  participation,
} from '../../squad/stats/breakupSections';

type Statistics = Pick<
  RootState['leaguesReducer'],
  | 'matchPlayerBreakDown'
  | 'footballMatchPlayerBreakDown'
  | 'kabaddiMatchPlayerBreakDown'
  | 'kabaddiMatchPlayerBreakDownRaw'
>;

const withRows = ({ rows }: BreakupSection) => rows.length > 0;

/** What a player's points of the match are made of, by his key in the statistics. */
export const breakdowns = {
  cricket({ matchPlayerBreakDown }: Statistics, playerId: Id): BreakupSection[] {
    const { batting = [], bowling = [], fielding = [] } = matchPlayerBreakDown[playerId] ?? {};
    const sections: BreakupSection[] = [
      { title: 'Batting Points', rows: batting },
      { title: 'Bowling Points', rows: bowling },
      { title: 'Fielding Points', rows: fielding },
      { title: 'General Points', rows: [{ name: 'Final squad', points: 3 }] },
    ];
    return sections.filter(withRows);
  },

  football: ({ footballMatchPlayerBreakDown }: Statistics, playerId: Id): BreakupSection[] => [
    { rows: (footballMatchPlayerBreakDown[playerId] ?? []).filter(Boolean) },
  ],

  kabaddi(statistics: Statistics, playerId: Id): BreakupSection[] {
    const rows = (statistics.kabaddiMatchPlayerBreakDown[playerId] ?? []).filter(Boolean);
    const raw = statistics.kabaddiMatchPlayerBreakDownRaw[playerId];
    const sections: BreakupSection[] = [
      ...kabaddiStats.map(({ title, names }) => ({
        title,
        rows: rows.filter(({ key = '' }) => key in names),
      })),
      { title: 'General Points', rows: raw ? participation(raw) : [] },
    ];
    return sections.filter(withRows);
  },
};

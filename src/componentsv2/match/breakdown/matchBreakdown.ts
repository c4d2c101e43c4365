/*
 * Turns the stored statistics of one player into titled sections for the points table, with one
 * function per sport. Cricket is delegated whole to a shared helper, football becomes a single
 * list, and kabaddi rows are sorted into groups by key.
 */
import type { Id } from '../../../core/records/id';
import type { RootState } from '../../../core/store';
import {
  type BreakupSection,
  getCricketBreakup,
  getParticipationRows,
  hasRows,
  kabaddiStats,
} from '../../squad/stats/breakupSections';

type Statistics = Pick<
  RootState['leaguesReducer'],
  | 'matchPlayerBreakDown'
  | 'footballMatchPlayerBreakDown'
  | 'kabaddiMatchPlayerBreakDown'
  | 'kabaddiMatchPlayerBreakDownRaw'
>;

/** The rows of a player's points. `playerId` is the player's key in the statistics. */
export const breakdownsBySport = {
  cricket: ({ matchPlayerBreakDown }: Statistics, playerId: Id): BreakupSection[] =>
    getCricketBreakup(matchPlayerBreakDown[playerId]),

  // Returns one untitled section even when the player has no rows. Empty entries in the list are
  // dropped.
  football: ({ footballMatchPlayerBreakDown }: Statistics, playerId: Id): BreakupSection[] => [
    { rows: (footballMatchPlayerBreakDown[playerId] ?? []).filter(Boolean) },
  ],

  // A row joins a group if its key is among that group's names, and a row that fits none is left
  // out. The general section is built from the raw record instead, and groups that end up empty
  // are removed.
  kabaddi(statistics: Statistics, playerId: Id): BreakupSection[] {
    const rows = (statistics.kabaddiMatchPlayerBreakDown[playerId] ?? []).filter(Boolean);
    const raw = statistics.kabaddiMatchPlayerBreakDownRaw[playerId];
    const sections: BreakupSection[] = [
      ...kabaddiStats.map(({ title, names }) => ({
        title,
        rows: rows.filter(({ key = '' }) => key in names),
      })),
      { title: 'General Points', rows: raw ? getParticipationRows(raw) : [] },
    ];
    return sections.filter(hasRows);
  },
};

import { CRICKET, FOOTBALL } from '../../../core/matches/sports';
import type { Id } from '../../../core/records/id';

export interface BoardRank {
  id?: Id;
  /**
   * "event_weekly" for a tournament, "cricket_weekly" or "football_weekly" for the current week.
   */
  type?: string;
  rank?: number;
}

/** Param of `Leaderboard`: the rank, its description, and the index of the tab that shows it. */
export type CardInfo = readonly [entry: BoardRank, phrase: string, tab: number] | readonly [];

export interface RankCard {
  cardInfo: CardInfo;
  index: number;
  /** Undefined if the card shows no rank. */
  rank?: number;
}

const isRank = (row: unknown): row is BoardRank => typeof row === 'object' && row !== null;

export const readRanks = (response: unknown): BoardRank[] =>
  Array.isArray(response) ? response.filter(isRank) : [];

/** By sport id: the leaderboard of the current week, and the index of its tab. */
const weeklyBoards: Record<string, readonly [type: string, tab: number] | undefined> = {
  [CRICKET]: ['cricket_weekly', 0],
  [FOOTBALL]: ['football_weekly', 1],
};

/** Selects the rank to show after a match of the sport. The banners differ in `tournamentTab`. */
export function getRankCard(
  ranks: readonly BoardRank[],
  sportId: Id,
  tournamentTab: number,
): RankCard {
  const [week, weekTab = 0] = weeklyBoards[sportId] ?? [];
  const inTournament = ranks.find(({ type }) => type === 'event_weekly');
  const inWeek = ranks.find(({ type }) => !!week && type === week);
  const entry = inTournament ?? inWeek;
  if (!entry) return { cardInfo: [], index: weekTab };

  const index = inTournament ? tournamentTab : weekTab;
  const phrase = inTournament ? 'in this tournament' : 'in current week';
  return { cardInfo: [entry, phrase, index], index, rank: inWeek && entry.rank };
}

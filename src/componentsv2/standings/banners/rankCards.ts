import type { Id } from '../../../core/records/id';

/** The user's rank on one of the app's leaderboards. */
export interface BoardRank {
  id?: Id;
  /** "event_weekly" of a tournament; "cricket_weekly" or "football_weekly" of the current week. */
  type?: string;
  rank?: number;
}

/** What the leaderboards open with: the rank, where it is, and the tab that shows it. */
export type CardInfo = readonly [entry: BoardRank, phrase: string, tab: number] | readonly [];

export interface RankCard {
  cardInfo: CardInfo;
  index: number;
  /** Missing where the card has nothing to say about the user. */
  rank?: number;
}

const isRank = (row: unknown): row is BoardRank => typeof row === 'object' && row !== null;

/** The ranks as the server answered them, or none. */
export const readRanks = (response: unknown): BoardRank[] =>
  Array.isArray(response) ? response.filter(isRank) : [];

/** The board of a sport's current week, and its tab. */
const weeklyBoards: Record<string, readonly [type: string, tab: number] | undefined> = {
  1: ['cricket_weekly', 0],
  2: ['football_weekly', 1],
};

/** What a card says after a match of the sport. The two kinds of cards open different tabs for a tournament. */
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

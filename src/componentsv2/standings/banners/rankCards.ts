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
export const readRanks = (answer: unknown): BoardRank[] =>
  Array.isArray(answer) ? answer.filter(isRank) : [];

function rankCard(
  ranks: readonly BoardRank[],
  week: string,
  tabs: { tournament: number; week: number },
): RankCard {
  const inTournament = ranks.find(({ type }) => type === 'event_weekly');
  const inWeek = ranks.find(({ type }) => type === week);
  const entry = inTournament ?? inWeek;
  if (!entry) return { cardInfo: [], index: 0 };

  const index = inTournament ? tabs.tournament : tabs.week;
  const phrase = inTournament ? 'in this tournament' : 'in current week';
  return { cardInfo: [entry, phrase, index], index, rank: inWeek && entry.rank };
}

/** Beside the winner of the mega league. */
export const updatedBoard = (ranks: readonly BoardRank[]): RankCard =>
  rankCard(ranks, 'cricket_weekly', { tournament: 3, week: 0 });

/** Where there is no such winner. */
export const bestBoard = (ranks: readonly BoardRank[]): RankCard =>
  rankCard(ranks, 'football_weekly', { tournament: 2, week: 1 });

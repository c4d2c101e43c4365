import type { Id } from '../records/id';
import type { SeriesLeaderboard, TopUserList } from '../records/user';

const RANKED_TYPES = ['weekly', 'event_weekly', 'monthly', 'event_monthly', 'event'];

/** Hangs the standings on the first leaderboard of each type that bears exactly this id. */
export function withTopUsers(
  boards: readonly SeriesLeaderboard[],
  refId: Id,
  standings?: TopUserList,
): SeriesLeaderboard[] {
  const waiting = new Set(standings && RANKED_TYPES);
  return boards.map((board) =>
    board.ref_id === refId && waiting.delete(board.type ?? '')
      ? {
          ...board,
          topUsers: standings?.leaderboard,
          winningSplitUp: standings?.winning_split_up,
        }
      : board,
  );
}

export function groupByType(
  boards: readonly SeriesLeaderboard[],
): Record<string, SeriesLeaderboard[]> {
  const groups: Record<string, SeriesLeaderboard[]> = {};
  for (const board of boards) (groups[board.type ?? ''] ??= []).push(board);
  return groups;
}

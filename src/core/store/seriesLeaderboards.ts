import type { Id } from '../records/id';
import type { SeriesLeaderboard, TopUserList } from '../records/user';

const RANKED_TYPES = ['weekly', 'event_weekly', 'monthly', 'event_monthly', 'event'];

/** The list of leaderboards contains no standings, so the loaded ones are kept. */
export const keepPreviousStandings = (
  boards: readonly SeriesLeaderboard[],
  previousBoards: readonly SeriesLeaderboard[],
): SeriesLeaderboard[] =>
  boards.map((board) => {
    const previous = previousBoards.find(
      ({ ref_id, type }) => ref_id === board.ref_id && type === board.type,
    );
    return previous
      ? { ...board, topUsers: previous.topUsers, winningSplitUp: previous.winningSplitUp }
      : board;
  });

/** Adds the standings to the first leaderboard of each type with exactly this id: "4" is not 4. */
export function setTopUsers(
  boards: readonly SeriesLeaderboard[],
  refId: Id,
  standings?: TopUserList,
): SeriesLeaderboard[] {
  const remainingTypes = new Set(standings && RANKED_TYPES);
  return boards.map((board) =>
    board.ref_id === refId && remainingTypes.delete(board.type ?? '')
      ? {
          ...board,
          topUsers: standings?.leaderboard ?? [],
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

import { sameId, type Id } from '../../../core/records/id';
import type { LeaderboardPeriod } from '../../../core/records/leaderboard';

type Periods = readonly LeaderboardPeriod[];

/** The latest period comes first in the list. */
export function getAdjacentPeriods(
  periods: Periods,
  shown: Id | undefined,
): { earlier?: LeaderboardPeriod; later?: LeaderboardPeriod } {
  const at = periods.findIndex(({ id }) => sameId(id, shown));
  return at < 0 ? {} : { earlier: periods[at + 1], later: periods[at - 1] };
}

/** Returns all periods, or none if all are hidden. */
export const getSelectablePeriods = (periods: Periods): Periods =>
  periods.some(({ hidden }) => !hidden) ? periods : [];

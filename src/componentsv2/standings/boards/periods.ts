import { sameId, type Id } from '../../../core/records/id';
import type { LeaderboardPeriod } from '../../../core/records/leaderboard';

type Periods = readonly LeaderboardPeriod[];

/** The latest period comes first in the list. */
export function getAdjacentPeriods(
  periods: Periods,
  shown: Id | undefined,
): { earlier?: LeaderboardPeriod; later?: LeaderboardPeriod } {
  const index = periods.findIndex(({ id }) => sameId(id, shown));
  return index < 0 ? {} : { earlier: periods[index + 1], later: periods[index - 1] };
}

/** Returns all periods, or none if all are hidden. */
export const getSelectablePeriods = (periods: Periods): Periods =>
  periods.some(({ hidden }) => !hidden) ? periods : [];

import { sameId, type Id } from '../../../core/records/id';
import type { LeaderboardPeriod } from '../../../core/records/leaderboard';

type Periods = readonly LeaderboardPeriod[];

/** The periods before and after one in time; the latest is listed first. */
export function getAdjacentPeriods(
  periods: Periods,
  shown: Id | undefined,
): { earlier?: LeaderboardPeriod; later?: LeaderboardPeriod } {
  const at = periods.findIndex(({ id }) => sameId(id, shown));
  return at < 0 ? {} : { earlier: periods[at + 1], later: periods[at - 1] };
}

/** What there is to choose from: all of them, or none where all are hidden. */
export const getSelectablePeriods = (periods: Periods): Periods =>
  periods.some(({ hidden }) => !hidden) ? periods : [];

import {
  isClearedByAadhaar,
  isFromRestrictedState,
  isPaidLeague,
  paidPlayBlocker,
  type PaidPlayUser,
} from '../../../../core/paidPlay';
import type { League } from '../../../../core/records/league';

/** Small tiles and rivals' cards do not light up for those without a checked identity, in any build. */
export const isClosedTo = (league: League, user: PaidPlayUser): boolean =>
  isPaidLeague(league) && !isClearedByAadhaar(user);

/** The same are faint where the user cannot play at all. */
export const isFadedFor = (league: League, user: PaidPlayUser, fromStore?: boolean): boolean =>
  (isPaidLeague(league) && isFromRestrictedState(user)) ||
  paidPlayBlocker(league, user, fromStore) === 'aadhaar';

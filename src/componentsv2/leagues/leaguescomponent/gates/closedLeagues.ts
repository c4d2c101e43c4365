import {
  isClearedByAadhaar,
  isFromRestrictedState,
  isPaidLeague,
  paidPlayBlocker,
  type PaidPlayUser,
} from '../../../../core/money/paidPlay';
import type { League } from '../../../../core/records/league';

/**
 * True if the league costs money and the user has no verified Aadhaar or lives in a restricted
 * state. Small tiles and rivals' cards then show no reaction when pressed, in all builds.
 */
export const isClosedTo = (league: League, user: PaidPlayUser): boolean =>
  isPaidLeague(league) && !isClearedByAadhaar(user);

/** True if small tiles and rivals' cards are dimmed, since the user may not join. */
export const isDimmedFor = (league: League, user: PaidPlayUser, fromStore?: boolean): boolean =>
  (isPaidLeague(league) && isFromRestrictedState(user)) ||
  paidPlayBlocker(league, user, fromStore) === 'aadhaar';

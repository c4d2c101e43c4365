import { isPlaystoreBuild } from '../../../../core/config';
import {
  isFromRestrictedState,
  paidPlayBlocker,
  type PaidPlayUser,
} from '../../../../core/money/paidPlay';
import type { League } from '../../../../core/records/league';
import { serverTime } from '../../../../core/serverTime';
import { isUnderAge, parseBirthDate } from '../../../../core/validation/birthDate';

const isAdult = ({ userData: { dob } }: PaidPlayUser): boolean =>
  !!dob && !isUnderAge(parseBirthDate(dob), serverTime());

/**
 * Returns what a tap on a tile opens: "info" for the league, otherwise what keeps the user from
 * joining.
 */
export function decideTileTap(
  league: League,
  user: PaidPlayUser,
  fromStore = isPlaystoreBuild,
): 'aadhaar' | 'profile' | 'restrictedState' | 'info' {
  const blocker = paidPlayBlocker(league, user, fromStore);
  if (blocker) return blocker;
  return fromStore && (!isAdult(user) || isFromRestrictedState(user)) ? 'restrictedState' : 'info';
}

import { isPlaystoreBuild } from '../config';
import { toNumber } from '../lists';
import type { League } from '../records/league';
import type { RestrictedStates, UserData } from '../records/user';

/** What decides whether a user may play for money. `UserState` contains these fields. */
export interface PaidPlayUser {
  userData: UserData;
  restrictedStates: RestrictedStates;
}

/** Leagues with an unknown fee count as paid. */
export const isPaidLeague = ({ entry_fee: fee }: League): boolean => toNumber(fee) !== 0;

export const isFromRestrictedState = ({ userData, restrictedStates }: PaidPlayUser): boolean =>
  restrictedStates.restricted_states.includes(userData.state ?? '');

const isVerified = ({ userData }: PaidPlayUser): boolean => userData.aadhar_status === 'Verified';

/** The rule in the Play Store build. Other builds only need `hasAgeAndState`. */
export const isClearedByAadhaar = (user: PaidPlayUser): boolean =>
  isVerified(user) && !isFromRestrictedState(user);

export const hasAgeAndState = ({ userData }: PaidPlayUser): boolean =>
  !!userData.dob && !!userData.state;

/**
 * Returns what keeps the user from joining the league. The Play Store build requires the Aadhaar,
 * other builds only age and state in the profile. Free leagues require nothing.
 */
export function paidPlayBlocker(
  league: League,
  user: PaidPlayUser,
  fromStore = isPlaystoreBuild,
): 'aadhaar' | 'profile' | undefined {
  if (!isPaidLeague(league)) return undefined;
  if (fromStore) return isClearedByAadhaar(user) ? undefined : 'aadhaar';
  return hasAgeAndState(user) ? undefined : 'profile';
}

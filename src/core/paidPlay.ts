import { isPlaystoreBuild } from './config';
import { toNumber } from './lists';
import type { League } from './records/league';
import type { RestrictedStates, UserData } from './records/user';

/** What is known of somebody who wants to play for money. `UserState` is one. */
export interface PaidPlayUser {
  userData: UserData;
  restrictedStates: RestrictedStates;
}

/** A league whose fee is not known counts as paid. */
export const isPaidLeague = ({ entry_fee: fee }: League): boolean => toNumber(fee) !== 0;

export const isFromRestrictedState = ({ userData, restrictedStates }: PaidPlayUser): boolean =>
  restrictedStates.restricted_states.includes(userData.state ?? '');

const isVerified = ({ userData }: PaidPlayUser): boolean => userData.aadhar_status === 'Verified';

/** The store's rule: an identity that is checked, and a state where playing for money is allowed. */
export const isClearedByAadhaar = (user: PaidPlayUser): boolean =>
  isVerified(user) && !isFromRestrictedState(user);

export const hasAgeAndState = ({ userData }: PaidPlayUser): boolean =>
  !!userData.dob && !!userData.state;

/**
 * What keeps somebody out of a league: "aadhaar" in the store's build, "profile" in others, where age
 * and state are enough. Free leagues are open to everybody.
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

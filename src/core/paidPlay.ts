import { isPlaystoreBuild } from './config';
import { toNumber } from './lists';
import type { League } from './records/league';
import type { RestrictedStates, UserData } from './records/user';

/** What is known of somebody who wants to play for money. `UserState` is one. */
export interface PaidPlayer {
  userData: UserData;
  restrictedStates: RestrictedStates;
}

/** A league whose fee is not known counts as paid. */
export const isPaidLeague = ({ entry_fee: fee }: League): boolean => toNumber(fee) !== 0;

export const isFromRestrictedState = ({ userData, restrictedStates }: PaidPlayer): boolean =>
  restrictedStates.restricted_states.includes(userData.state ?? '');

const isVerified = ({ userData }: PaidPlayer): boolean => userData.aadhar_status === 'Verified';

/** The store's rule: an identity that is checked, and a state where playing for money is allowed. */
export const isClearedByAadhaar = (player: PaidPlayer): boolean =>
  isVerified(player) && !isFromRestrictedState(player);

export const hasAgeAndState = ({ userData }: PaidPlayer): boolean =>
  !!userData.dob && !!userData.state;

/**
 * What keeps somebody out of a league: "aadhaar" in the store's build, "profile" in others, where age
 * and state are enough. Free leagues are open to everybody.
 */
export function paidPlayBlocker(
  league: League,
  player: PaidPlayer,
  fromStore = isPlaystoreBuild,
): 'aadhaar' | 'profile' | undefined {
  if (!isPaidLeague(league)) return undefined;
  if (fromStore) return isClearedByAadhaar(player) ? undefined : 'aadhaar';
  return hasAgeAndState(player) ? undefined : 'profile';
}

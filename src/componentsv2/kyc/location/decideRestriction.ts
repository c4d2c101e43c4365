import type { UserData } from '../../../core/records/user';
import type { LocationCheckResult } from './checkLocation';

export type Decision =
  /** Age and state are asked for first. */
  | 'quickCheck'
  /** The Aadhaar check comes first. */
  | 'aadhaar'
  | 'barred'
  | 'go'
  /** The identity has not been checked. */
  | 'unverified';

interface Facts {
  user: Pick<UserData, 'state' | 'dob' | 'aadhar_status'>;
  restricted: readonly string[];
  isDeposit: boolean;
  /** The user has not been asked anything yet. */
  isFirst: boolean;
  isForPlayStore: boolean;
}

/** What follows from where the phone is and from who the user is. */
export function decideRestriction(result: LocationCheckResult, facts: Facts): Decision {
  const { user, restricted, isDeposit, isFirst, isForPlayStore } = facts;
  const isVerified = user.aadhar_status === 'Verified';
  if (!isForPlayStore && (!user.state || !user.dob)) return 'quickCheck';
  if (isFirst && isForPlayStore && !result.banned_state && !isVerified && isDeposit)
    return 'aadhaar';
  // Without a place, the state that the user has told counts.
  if (result.banned_state || (result.locationError && restricted.includes(user.state ?? ''))) {
    return 'barred';
  }
  return isVerified ? 'go' : 'unverified';
}

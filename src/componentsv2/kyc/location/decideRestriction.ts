import type { UserData } from '../../../core/records/user';
import type { LocationCheckResult } from './checkLocation';

export type Decision =
  /** The user has to enter age and state first. */
  | 'quickCheck'
  /** The user has to verify an Aadhaar first. */
  | 'aadhaar'
  | 'barred'
  | 'go'
  /** The user's identity is not verified. */
  | 'unverified';

interface Facts {
  user: Pick<UserData, 'state' | 'dob' | 'aadhar_status'>;
  restricted: readonly string[];
  isDeposit: boolean;
  /** True unless the check follows a permission prompt or a change of settings. */
  isFirst: boolean;
  isForPlayStore: boolean;
}

export function decideRestriction(result: LocationCheckResult, facts: Facts): Decision {
  const { user, restricted, isDeposit, isFirst, isForPlayStore } = facts;
  const isVerified = user.aadhar_status === 'Verified';
  if (!isForPlayStore && (!user.state || !user.dob)) return 'quickCheck';
  if (isFirst && isForPlayStore && !result.banned_state && !isVerified && isDeposit)
    return 'aadhaar';
  // If the location is unknown, the state in the profile decides.
  if (result.banned_state || (result.locationError && restricted.includes(user.state ?? ''))) {
    return 'barred';
  }
  return isVerified ? 'go' : 'unverified';
}

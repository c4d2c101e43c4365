import { isPlaystoreBuild } from '../../../core/config';
import { payoutLimits } from '../../../core/money/payoutLimits';
import type { UserData } from '../../../core/records/user';
import type { WalletBalance } from '../../../core/records/wallet';

/**
 * True if the user's identity is verified. The Play Store build needs the Aadhaar, the other build
 * the bank account.
 */
function isKycComplete(user: UserData, fromStore: boolean): boolean {
  const identityStatus = fromStore ? user.aadhar_status : user.beneficiary_status;
  return !!user.email_verified && identityStatus === 'Verified' && user.pan_status === 'Verified';
}

/** True if the available amount reaches the minimum withdrawal. */
export function canWithdraw(user: UserData, wallet: WalletBalance): boolean {
  const { available, min } = payoutLimits(wallet, user);
  return available >= min;
}

type Destination = 'KycAadhaar' | 'Kyc' | 'QuickCheck' | 'Withdraw' | 'location';

/**
 * Returns the screen that "Money Withdrawal" opens, or "location" if the location must be checked
 * first. Users with too little money see that before any identity check.
 */
export function withdrawalDestination(
  user: UserData,
  wallet: WalletBalance,
  fromStore = isPlaystoreBuild,
): Destination {
  if (!canWithdraw(user, wallet)) return 'Withdraw';
  const isComplete = isKycComplete(user, fromStore);
  if (fromStore) {
    if (user.aadhar_status !== 'Verified') return 'KycAadhaar';
    return isComplete ? 'location' : 'Kyc';
  }
  if (!user.dob || !user.state) return 'QuickCheck';
  return isComplete ? 'Withdraw' : 'Kyc';
}

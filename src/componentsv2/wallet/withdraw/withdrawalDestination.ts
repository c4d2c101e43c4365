import { isPlaystoreBuild } from '../../../core/config';
import { payoutLimits } from '../../../core/payoutLimits';
import type { UserData } from '../../../core/records/user';
import type { WalletBalance } from '../../../core/records/wallet';

/** Whether the user has proved all that a withdrawal asks for. The store's users prove their Aadhaar as well. */
function isKycComplete(user: UserData, fromStore: boolean): boolean {
  const identityStatus = fromStore ? user.aadhar_status : user.beneficiary_status;
  return !!user.email_verified && identityStatus === 'Verified' && user.pan_status === 'Verified';
}

/** Whether there is as much as can be taken out. */
export function canWithdraw(user: UserData, wallet: WalletBalance): boolean {
  const { available, min } = payoutLimits(wallet, user);
  return available >= min;
}

type Destination = 'KycAadhaar' | 'Kyc' | 'QuickCheck' | 'Withdraw' | 'location';

/**
 * Where "Money Withdrawal" leads; "location" looks first where the phone is. Who has too little to withdraw
 * reads so before he proves anything.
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

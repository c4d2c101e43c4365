import { minPayout } from '../../../core/money/payoutLimits';
import type { UserData, WithdrawalProgress } from '../../../core/records/user';

/** The amount of the first withdrawal, in rupees. */
const GOAL = 10;

/** True if the user has earned more than ₹2, and may withdraw as little as ₹10. */
export const shouldShowWithdrawProgress = (user: UserData): boolean =>
  Number(user.withdrawal_progress?.amount) > 2 && minPayout(user) <= GOAL;

export const hasReachedGoal = ({ amount = 0 }: WithdrawalProgress): boolean => amount >= GOAL;

export function getButtonText(progress: WithdrawalProgress): string {
  if (!progress.aadhaar_verified) return '👉 VERIFY AADHAAR AND GET ₹5 🤑';
  if (!progress.league_joined) return '👉 JOIN LEAGUE NOW';
  return hasReachedGoal(progress) ? 'WITHDRAW NOW 👉 ' : '';
}

/**
 * Returns the screen for the next step. `aadhar_status` decides whether Aadhaar is verified, not
 * `withdrawal_progress`.
 */
export function getNextScreen(user: UserData): 'KycAadhaar' | 'Withdraw' | 'Kyc' | 'Leagues' {
  if (user.aadhar_status !== 'Verified') return 'KycAadhaar';
  if (!user.withdrawal_progress?.league_joined) return 'Leagues';
  return user.email_verified && user.pan_status === 'Verified' ? 'Withdraw' : 'Kyc';
}

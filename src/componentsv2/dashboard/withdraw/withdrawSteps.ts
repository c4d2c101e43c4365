import { minPayout } from '../../../core/payoutLimits';
import type { UserData, WithdrawalProgress } from '../../../core/records/user';

/** What the first withdrawal takes, in rupees. */
const GOAL = 10;

/** The first withdrawal is promised to who has begun to gather for it, where so little can be taken out. */
export const isFirstWithdrawalPromised = (user: UserData): boolean =>
  Number(user.withdrawal_progress?.amount) > 2 && minPayout(user) <= GOAL;

export const hasReachedGoal = ({ amount = 0 }: WithdrawalProgress): boolean => amount >= GOAL;

/** What is due next, as the card's button says it. */
export function getButtonText(progress: WithdrawalProgress): string {
  if (!progress.aadhaar_verified) return '👉 VERIFY AADHAAR AND GET ₹5 🤑';
  if (!progress.league_joined) return '👉 JOIN LEAGUE NOW';
  return hasReachedGoal(progress) ? 'WITHDRAW NOW 👉 ' : '';
}

/** Where the card leads. Only the user's own record says whether the Aadhaar proof counts. */
export function getNextScreen(user: UserData): 'KycAadhaar' | 'Withdraw' | 'Kyc' | 'Leagues' {
  if (user.aadhar_status !== 'Verified') return 'KycAadhaar';
  if (!user.withdrawal_progress?.league_joined) return 'Leagues';
  return user.email_verified && user.pan_status === 'Verified' ? 'Withdraw' : 'Kyc';
}

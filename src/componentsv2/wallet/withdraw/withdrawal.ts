import type { UserData } from '../../../core/records/user';
import type { WithdrawalAccount } from '../../../core/records/wallet';
import { wholeDaysSince } from '../../../core/time';

export type AccountKind = 'upi' | 'bank';

/** Which account is chosen until the user says otherwise: the one that pays at once. */
export function getDefaultAccountKind(
  upi: WithdrawalAccount,
  bank: WithdrawalAccount,
): AccountKind | undefined {
  if (upi.beneId) return 'upi';
  return bank.is_active ? 'bank' : undefined;
}

export function bankLabel({ bank_name: bank, account_number: number = '' }: WithdrawalAccount) {
  return bank ? `${bank} ${number.slice(-4)}` : `A/c no:  ${number}`;
}

/** Why the bank does not take its account. Nothing while it takes it, or looks at it. */
export function bankRefusal(bank: WithdrawalAccount, user: UserData): string | undefined {
  if (bank.is_active || user.beneficiary_status !== 'Rejected') return undefined;
  return `This account could not be verified. ${user.beneficiary_description ?? ''}`.trim();
}

/** An account stays linked for so many days. */
const LOCK_DAYS = 14;

/** One whose date is unknown counts as linked now. */
export const daysLocked = ({ created_at }: WithdrawalAccount, now: number): number =>
  Math.max(0, LOCK_DAYS - (wholeDaysSince(created_at, now) || 0));

import { wholeDaysSince } from '../../../core/format/time';
import type { UserData } from '../../../core/records/user';
import type { WithdrawalAccount } from '../../../core/records/wallet';

export type AccountKind = 'upi' | 'bank';

/** Returns the account that is selected at first: UPI, since it pays immediately. */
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

/**
 * Returns why the bank has refused the account. Undefined if it is active or still being checked.
 */
export function bankRefusal(bank: WithdrawalAccount, user: UserData): string | undefined {
  if (bank.is_active || user.beneficiary_status !== 'Rejected') return undefined;
  return `This account could not be verified. ${user.beneficiary_description ?? ''}`.trim();
}

/** New accounts cannot be unlinked for 14 days. */
const LOCK_DAYS = 14;

/** If the date is unknown, the account is treated as added today. */
export const daysLocked = ({ created_at }: WithdrawalAccount, now: number): number =>
  Math.max(0, LOCK_DAYS - (wholeDaysSince(created_at, now) || 0));

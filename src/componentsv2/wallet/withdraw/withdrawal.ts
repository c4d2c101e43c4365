import { orZero } from '../../../core/lists';
import type { UserData } from '../../../core/records/user';
import type { WalletBalance, WithdrawalAccount } from '../../../core/records/wallet';
import { toPaise } from '../../../core/rupees';
import { wholeDaysSince } from '../../../core/time';

/** The most that can be taken out at a time. */
const MOST = 9999;
const LEAST = 100;

export type AccountKind = 'upi' | 'bank';

export interface Limits {
  /** Winnings and unspent deposits. */
  available: number;
  min: number;
  /** What the range message names. */
  max: number;
}

export function limitsOf(
  wallet: Partial<WalletBalance>,
  { minWithdraw }: Pick<UserData, 'minWithdraw'>,
): Limits {
  const available = toPaise(orZero(wallet.withdrawal_amount) + orZero(wallet.unutilized_amount));
  const least = orZero(minWithdraw);
  return { available, min: least > 0 ? least : LEAST, max: Math.min(available, MOST) };
}

/** Nothing typed counts as 0. */
export const isInRange = (amount: string, { available, min }: Limits): boolean =>
  Number(amount) >= min && Number(amount) <= Math.min(available, MOST);

/** Which account is chosen until the user says otherwise: the one that pays at once. */
export function firstChoice(
  upi: WithdrawalAccount,
  bank: WithdrawalAccount,
): AccountKind | undefined {
  if (upi.beneId) return 'upi';
  return bank.is_active ? 'bank' : undefined;
}

export function bankLabel({ bank_name: bank, account_number: number = '' }: WithdrawalAccount) {
  return bank ? `${bank} ${number.slice(-4)}` : `A/c no:  ${number}`;
}

/** An account stays linked for so many days. */
const LOCKED = 14;

/** One whose date is unknown counts as linked now. */
export const daysLocked = ({ created_at: linked }: WithdrawalAccount, now: number): number =>
  Math.max(0, LOCKED - (wholeDaysSince(linked, now) || 0));

import { orZero } from './lists';
import type { UserData } from './records/user';
import type { WalletBalance } from './records/wallet';
import { roundToPaise } from './rupees';

/** The most that can be taken out at a time. */
const MOST = 9999;
const LEAST = 100;

export interface Limits {
  /** Winnings and unspent deposits. */
  available: number;
  min: number;
  /** What the range message names. */
  max: number;
}

type Payee = Pick<UserData, 'minWithdraw'>;

export function minPayout({ minWithdraw }: Payee): number {
  const least = orZero(minWithdraw);
  return least > 0 ? least : LEAST;
}

export function payoutLimits(wallet: Partial<WalletBalance>, user: Payee): Limits {
  const available = roundToPaise(
    orZero(wallet.withdrawal_amount) + orZero(wallet.unutilized_amount),
  );
  return { available, min: minPayout(user), max: Math.min(available, MOST) };
}

/** Nothing typed counts as 0. */
export const isInRange = (amount: string, { available, min }: Limits): boolean =>
  Number(amount) >= min && Number(amount) <= Math.min(available, MOST);

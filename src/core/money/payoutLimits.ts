import { roundToPaise } from '../format/rupees';
import { orZero } from '../lists';
import type { UserData } from '../records/user';
import type { WalletBalance } from '../records/wallet';

/** The maximum per withdrawal, in rupees. */
const MAX_PAYOUT = 9999;
const DEFAULT_MIN_PAYOUT = 100;

export interface Limits {
  /** Winnings and unused deposits. */
  available: number;
  min: number;
  /** The maximum that the error message shows. */
  max: number;
}

type Payee = Pick<UserData, 'minWithdraw'>;

export function minPayout({ minWithdraw }: Payee): number {
  const minimum = orZero(minWithdraw);
  return minimum > 0 ? minimum : DEFAULT_MIN_PAYOUT;
}

export function payoutLimits(wallet: Partial<WalletBalance>, user: Payee): Limits {
  const available = roundToPaise(
    orZero(wallet.withdrawal_amount) + orZero(wallet.unutilized_amount),
  );
  return { available, min: minPayout(user), max: Math.min(available, MAX_PAYOUT) };
}

/** An empty input counts as 0. */
export const isInRange = (amount: string, { available, min }: Limits): boolean =>
  Number(amount) >= min && Number(amount) <= Math.min(available, MAX_PAYOUT);

import { roundToPaise } from '../format/rupees';
import { orZero } from '../lists';
import type { TdsInfo } from '../records/wallet';

/** Never negative, since overpaid tax is not added to the withdrawal. */
export const pendingTax = ({ pending_tax_liability: pending }: TdsInfo = {}): number =>
  Math.max(0, orZero(pending));

/** Rounds up to whole rupees, without floating-point noise. */
const roundUp = (amount: number): number => Math.ceil(Number(amount.toFixed(6)));

/** The tax that is deducted from a withdrawal: 30%, but not more than is owed. */
export const taxDeduction = (amount: number, tdsInfo?: TdsInfo): number =>
  Math.min(roundUp(0.3 * amount), pendingTax(tdsInfo));

/** `withdrawable` is the maximum that the user could withdraw now. */
export function taxBreakup(tdsInfo: TdsInfo, amount: number, withdrawable: number) {
  const winnings = orZero(tdsInfo.net_winnings);
  const liability = orZero(tdsInfo.tax_liability);
  const pending = pendingTax(tdsInfo);
  const deduction = taxDeduction(amount, tdsInfo);
  const taxed = roundUp(3.333 * deduction);
  const remaining = Math.max(0, Math.round(winnings - 3.333 * (liability - pending + deduction)));
  return {
    winnings,
    liability,
    pending,
    deduction,
    taxable: Math.min(taxed, winnings),
    remaining,
    nonTaxable: Math.max(0, roundToPaise(withdrawable - remaining - taxed)),
    credited: roundToPaise(amount - deduction),
    previous: roundToPaise(liability - pending),
  };
}

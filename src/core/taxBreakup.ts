import { orZero } from './lists';
import type { TdsInfo } from './records/wallet';
import { roundToPaise } from './rupees';

/** Never negative: a tax that is owed back raises nobody's payout. */
export const pendingTax = ({ pending_tax_liability: pending }: TdsInfo = {}): number =>
  Math.max(0, orZero(pending));

/** Up to the next whole rupee, rounding errors aside. */
const roundUp = (amount: number): number => Math.ceil(Number(amount.toFixed(6)));

/** What is withheld of a withdrawal: 30 %, but no more than is owed. */
export const taxDeduction = (amount: number, tdsInfo?: TdsInfo): number =>
  Math.min(roundUp(0.3 * amount), pendingTax(tdsInfo));

/** The tax on winnings, made plain; `withdrawable` is all that could be taken out now. */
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

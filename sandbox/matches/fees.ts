import type { League } from '../../src/core/records/league';
import type { Discount } from '../wallet/promoCodes';

interface Fees {
  /** The fee of each squad, in the order of joining. */
  each: number[];
  total: number;
  /** The part that can be paid with bonus cash. */
  bonusLimit: number;
  /** The number of squads that use the league's bonus allowance. */
  bonusSquads: number;
  /** True if a promo code has reduced the total. */
  discounted: boolean;
}

/** Removes floating-point noise before rounding up: 43.00000000000001 must not become 44. */
const roundUpToRupees = (amount: number): number => Math.ceil(Number(amount.toFixed(6)));

/**
 * Calculates the fees for `entering` squads. `joined` are the squads that the user has in the
 * league.
 */
export function feesOf(
  { entry_fee: fee = 0, winning_amount_splitup: rules = {} }: League,
  entering: number,
  joined: { squads: number; withBonus: number },
  discount?: Discount,
): Fees {
  const numbers = Array.from({ length: entering }, (_, index) => joined.squads + index + 1);
  const isFree = (nth: number) => rules.nthFreeSquads?.includes(nth) ?? false;
  const takenOff = (nth: number) => (discount?.squads.includes(nth) ? discount.amount : 0);
  // Rounds up the total, not each fee.
  let sum = 0;
  const each = numbers.map((nth) => {
    const before = roundUpToRupees(sum);
    sum += isFree(nth) ? 0 : fee - takenOff(nth);
    return roundUpToRupees(sum) - before;
  });
  const total = roundUpToRupees(sum);
  const allowance = Math.max(0, (rules.squadsWithBonus ?? 0) - joined.withBonus);
  const bonusSquads = Math.min(allowance, each.filter((cost) => cost > 0).length);
  return {
    each,
    total,
    bonusLimit: bonusSquads * fee,
    bonusSquads,
    discounted: total < fee * numbers.filter((nth) => !isFree(nth)).length,
  };
}

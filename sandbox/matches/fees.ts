import type { League } from '../../src/core/records/league';
import type { Discount } from '../wallet/promoCodes';

interface Fees {
  /** What each of the squads costs, in the order in which they enter. */
  each: number[];
  total: number;
  /** How much of it may be paid with bonus cash. */
  bonusLimit: number;
  /** How many of the squads use up the league's bonus allowance. */
  bonusSquads: number;
  /** A promo code took something off. */
  discounted: boolean;
}

/** Without the noise of fractions: 43.00000000000001 is 43. */
const roundUpToRupees = (amount: number): number => Math.ceil(Number(amount.toFixed(6)));

/** What it costs a user with so many squads in the league to enter a few more. */
export function feesOf(
  { entry_fee: fee = 0, winning_amount_splitup: rules = {} }: League,
  entering: number,
  joined: { squads: number; withBonus: number },
  discount?: Discount,
): Fees {
  const numbers = Array.from({ length: entering }, (_, at) => joined.squads + at + 1);
  const isFree = (nth: number) => rules.nthFreeSquads?.includes(nth) ?? false;
  const takenOff = (nth: number) => (discount?.squads.includes(nth) ? discount.amount : 0);
  // Only the sum is rounded up to whole rupees.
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

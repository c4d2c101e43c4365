import type { League } from '../../src/core/records/match';

export interface Fees {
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

/**
 * What it costs a user with so many squads in the league to enter a few more. A promo code takes
 * something off the nth squad; one use of it covers one squad.
 */
export function feesOf(
  { entry_fee: fee = 0, winning_amount_splitup: rules = {} }: League,
  entering: number,
  joined: { squads: number; withBonus: number },
  discount: (nth: number) => number = () => 0,
): Fees {
  const free = rules.nthFreeSquads ?? [];
  let discounted = false;
  const each = Array.from({ length: entering }, (_, at) => {
    const nth = joined.squads + at + 1;
    if (free.includes(nth)) return 0;
    const off = discounted ? 0 : discount(nth);
    discounted ||= off > 0;
    return Math.max(0, fee - off);
  });
  const total = each.reduce((sum, cost) => sum + cost, 0);
  const allowance = Math.max(0, (rules.squadsWithBonus ?? 0) - joined.withBonus);
  const bonusSquads = Math.min(allowance, each.filter((cost) => cost > 0).length);
  return { each, total, bonusLimit: bonusSquads * fee, bonusSquads, discounted };
}

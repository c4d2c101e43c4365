import { orZero, toNumber } from './lists';
import type { League } from './records/league';

/** How many more squads can enter a league, of all users. An elastic one grows beyond its slots. */
export function placesLeft(league: League): number {
  const { max_limit: limit, total_count: count, winning_amount_splitup: splitup } = league;
  // It can be "unlimited".
  const slots = (!splitup?.is_expandable && toNumber(limit)) || Infinity;
  return slots - orZero(count);
}

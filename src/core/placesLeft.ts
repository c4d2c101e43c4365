import { orZero, toNumber } from './lists';
import { type Id, sameId } from './records/id';
import type { League } from './records/league';

/** Of one user, where a league names no limit of its own. */
export const MAX_SQUADS = 20;

/** How many more squads can enter a league, of all users. An elastic one grows beyond its slots. */
export function placesLeft(league: League): number {
  const { max_limit: limit, total_count: count, winning_amount_splitup: splitup } = league;
  // It can be "unlimited".
  const slots = (!splitup?.is_expandable && toNumber(limit)) || Infinity;
  return slots - orZero(count);
}

/** How many more squads of one user it takes. */
export function ownPlacesLeft(
  league: League,
  joinedSquads = orZero(league.total_joined_squads),
): number {
  const { winning_amount_splitup: rules } = league;
  const isSingle = rules && !rules.multipleEntryAllowed;
  const maxSquads = orZero(rules?.multipleEntries) || (isSingle ? 1 : MAX_SQUADS);
  return maxSquads - joinedSquads;
}

/** Whether one of the user's squads is in the league. */
export const hasJoined = ({ joined_squad_ids: joinedSquads = [] }: League, id?: Id): boolean =>
  joinedSquads.some((other) => sameId(other, id));

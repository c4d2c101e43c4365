import { orZero, toNumber } from '../lists';
import { type Id, sameId } from '../records/id';
import type { League } from '../records/league';

/** The maximum per user if the league has no limit of its own. */
export const MAX_SQUADS = 20;

/** How many more squads can enter the league, from all users. Expandable leagues have no limit. */
export function placesLeft(league: League): number {
  const { max_limit: limit, total_count: count, winning_amount_splitup: splitup } = league;
  // `max_limit` can be "unlimited".
  const slots = (!splitup?.is_expandable && toNumber(limit)) || Infinity;
  return slots - orZero(count);
}

/** How many more squads the user can enter. */
export function ownPlacesLeft(
  league: League,
  joinedSquads = orZero(league.total_joined_squads),
): number {
  const { winning_amount_splitup: rules } = league;
  const isSingle = rules && !rules.multipleEntryAllowed;
  const maxSquads = orZero(rules?.multipleEntries) || (isSingle ? 1 : MAX_SQUADS);
  return maxSquads - joinedSquads;
}

/** True if this squad is in the league. */
export const hasJoined = ({ joined_squad_ids: joinedSquads = [] }: League, id?: Id): boolean =>
  joinedSquads.some((other) => sameId(other, id));

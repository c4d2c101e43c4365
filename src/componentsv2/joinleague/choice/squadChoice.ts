import { hasJoined, ownPlacesLeft, placesLeft } from '../../../core/leagues/placesLeft';
import { type Id, sameId } from '../../../core/records/id';
import type { League } from '../../../core/records/league';
import type { Squad } from '../../../core/records/squad';

export const allowsMultipleEntries = ({ winning_amount_splitup: splitup }: League): boolean =>
  !!splitup?.multipleEntryAllowed || !!Number(splitup?.multipleEntries);

export const isSingleEntry = (league: League): boolean =>
  league.league_type === 'head_to_head' || !allowsMultipleEntries(league);

/** Returns the squads that are not in the league yet. */
export const getSelectableIds = (league: League, squads: readonly Squad[]): Id[] =>
  squads.flatMap(({ id }) => (id === undefined || hasJoined(league, id) ? [] : [id]));

/** Returns as many squads as the league and its limit per user allow, but at least one. */
export const limitToPlacesLeft = (league: League, selectable: readonly Id[]): readonly Id[] =>
  selectable.slice(0, Math.max(1, Math.min(ownPlacesLeft(league), placesLeft(league))));

export const includesId = (ids: readonly Id[], id: Id) => ids.some((other) => sameId(other, id));

/**
 * Returns the squads that the join button enters.
 * - Until the user selects squads, the next one is preselected. This skips squads that have just
 *   joined, since the league may not list them yet.
 * - A selected squad that has joined from another phone is not replaced: another squad would cost
 *   another fee.
 */
export function getChosenIds(
  chosen: readonly Id[] | undefined,
  selectable: readonly Id[],
  justJoined: readonly Id[],
): readonly Id[] {
  if (chosen) return chosen.filter((id) => includesId(selectable, id));
  const nextSquad = selectable.find((id) => !includesId(justJoined, id));
  return nextSquad === undefined ? [] : [nextSquad];
}

export function toggleSquad(chosen: readonly Id[], id: Id, isSingle: boolean): readonly Id[] {
  if (includesId(chosen, id)) return chosen.filter((other) => !sameId(other, id));
  return isSingle ? [id] : [...chosen, id];
}

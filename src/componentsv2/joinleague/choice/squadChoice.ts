import { hasJoined, ownPlacesLeft, placesLeft } from '../../../core/placesLeft';
import { type Id, sameId } from '../../../core/records/id';
import type { League } from '../../../core/records/league';
import type { Squad } from '../../../core/records/squad';

/** Whether one user may enter with several squads. */
export const allowsMultipleEntries = ({ winning_amount_splitup: splitup }: League): boolean =>
  !!splitup?.multipleEntryAllowed || !!Number(splitup?.multipleEntries);

export const isSingleEntry = (league: League): boolean =>
  league.league_type === 'head_to_head' || !allowsMultipleEntries(league);

/** The squads that can still enter, in their order. */
export const getSelectableIds = (league: League, squads: readonly Squad[]): Id[] =>
  squads.flatMap(({ id }) => (id === undefined || hasJoined(league, id) ? [] : [id]));

/** As many of the squads as the league still takes, of this user and of all. */
export const limitToPlacesLeft = (league: League, selectable: readonly Id[]): readonly Id[] =>
  selectable.slice(0, Math.max(1, Math.min(ownPlacesLeft(league), placesLeft(league))));

export const includesId = (ids: readonly Id[], id: Id) => ids.some((other) => sameId(other, id));

/**
 * What enters when the join button is pressed. Until somebody chooses, the next squad stands ready; those
 * that have just entered do not, though the league may not know of them yet. A chosen one that has entered on
 * another phone leaves its place empty: another squad would cost another fee.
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

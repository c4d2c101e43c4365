import { leagueOfferColors } from '../../../../core/constants';
import { freeSquadPositions } from '../../../../core/entryFeeSplit';
import { orZero } from '../../../../core/lists';
import { ownPlacesLeft } from '../../../../core/placesLeft';
import type { League } from '../../../../core/records/league';

/** One squad that enters free, by its number, or several in a row: "8+2". */
export type FreeSquads = number | string;

/** Which squads enter free, of those that are still to come. */
export const remainingFreeSquads = (league: League): number[] =>
  ownPlacesLeft(league) > 0
    ? freeSquadPositions(league).filter((position) => position > orZero(league.total_joined_squads))
    : [];

export const isNextSquadFree = (league: League): boolean =>
  remainingFreeSquads(league).includes(orZero(league.total_joined_squads) + 1);

/** How many more squads bonus cash can pay. */
export const remainingBonusSquads = (league: League): number =>
  ownPlacesLeft(league) > 0
    ? orZero(league.winning_amount_splitup?.squadsWithBonus) -
      orZero(league.total_bonus_joined_squads)
    : 0;

/** Puts free squads together that end a group of ten, twenty or fifteen; the groups come last. */
export function groupFreeSquads(
  positions: readonly number[],
  ends: readonly number[] = [10, 20, 15],
): FreeSquads[] {
  let single = [...positions];
  const groups: string[] = [];
  for (const end of ends) {
    let free = 0;
    while (free < 5 && single.includes(end - free)) free++;
    if (free < 2) continue;
    single = single.filter((position) => position > end || position <= end - free);
    groups.push(`${end - free}+${free}`);
  }
  return [...single, ...groups];
}

/** "2+1": two squads are paid, one more is free. */
export function freeSquadsLabel(entry: FreeSquads): string {
  if (typeof entry === 'string') return entry;
  return entry ? `${entry - 1}+1` : '-';
}

/** The two halves of the label. */
export function paidAndFree(entry: FreeSquads): [paid: string, free: string] {
  const [paid = '', free = ''] = freeSquadsLabel(entry).split('+');
  return [paid, free];
}

/** The last chips of a row stand out most. */
export const chipColor = (index: number, length: number): string =>
  ['#D80B0B', '#FE3939', '#F96E6E'][length - 1 - index] ?? leagueOfferColors.common;

/** What a promo code's free squads add up to. Only offers with a free third squad have a chip. */
export function freePromoLabel(positions: readonly number[]): string | undefined {
  const has = (position: number) => positions.includes(position);
  if (!has(3)) return undefined;
  if (has(2)) return '1+2';
  if (has(4)) return has(5) ? '2+3' : '2+2';
  return '2+1';
}

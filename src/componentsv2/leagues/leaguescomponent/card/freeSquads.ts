import { leagueOfferColors } from '../../../../core/constants';
import { freeSquadPositions } from '../../../../core/leagues/entryFeeSplit';
import { ownPlacesLeft } from '../../../../core/leagues/placesLeft';
import { orZero } from '../../../../core/lists';
import type { League } from '../../../../core/records/league';

/** The number of a squad that enters free, or a group of them: "8+2". */
export type FreeSquads = number | string;

/** Returns the numbers of the free squads that the user has not entered yet. */
export const getRemainingFreeSquads = (league: League): number[] =>
  ownPlacesLeft(league) > 0
    ? freeSquadPositions(league).filter((position) => position > orZero(league.total_joined_squads))
    : [];

export const isNextSquadFree = (league: League): boolean =>
  getRemainingFreeSquads(league).includes(orZero(league.total_joined_squads) + 1);

/** Returns how many more squads can be paid with bonus cash. */
export const countRemainingBonusSquads = (league: League): number =>
  ownPlacesLeft(league) > 0
    ? orZero(league.winning_amount_splitup?.squadsWithBonus) -
      orZero(league.total_bonus_joined_squads)
    : 0;

/**
 * Combines consecutive free squads that end at 10, 20 or 15: 9 and 10 become "8+2". Returns these
 * groups after the single squads.
 */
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

/** "2+1" means that the third squad is free after two paid ones. */
export function formatFreeSquads(entry: FreeSquads): string {
  if (typeof entry === 'string') return entry;
  return entry ? `${entry - 1}+1` : '-';
}

export function splitPaidAndFree(entry: FreeSquads): [paid: string, free: string] {
  const [paid = '', free = ''] = formatFreeSquads(entry).split('+');
  return [paid, free];
}

/** The last chips of a row have the strongest colours. */
export const getChipColor = (index: number, length: number): string =>
  ['#D80B0B', '#FE3939', '#F96E6E'][length - 1 - index] ?? leagueOfferColors.common;

/** Describes a promo code for free squads. Codes that don't cover the third squad have no label. */
export function getFreePromoLabel(positions: readonly number[]): string | undefined {
  const has = (position: number) => positions.includes(position);
  if (!has(3)) return undefined;
  if (has(2)) return '1+2';
  if (has(4)) return has(5) ? '2+3' : '2+2';
  return '2+1';
}

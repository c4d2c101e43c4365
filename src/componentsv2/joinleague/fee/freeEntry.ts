import { freeSquadPositions, positionsCoveredByCode } from '../../../core/entryFeeSplit';
import { ownPlacesLeft } from '../../../core/placesLeft';
import type { League } from '../../../core/records/league';
import type { PromoCodeEntry } from '../../../core/records/offers';

/** The user's first squads in the league, as far as they are drawn. */
const DRAWN = 20;

export interface EntrySlot {
  /** Counted from 1. */
  position: number;
  state: 'entering' | 'joined' | 'offer' | 'ahead';
  /** It costs less, or nothing. */
  isDiscounted: boolean;
  isUnlocked: boolean;
  text: string;
}

const joinedSquads = (league: League): number => Number(league.total_joined_squads) || 0;

/** The last position that the league's limit leaves to the user. */
const lastPosition = (league: League): number =>
  joinedSquads(league) + Math.max(0, ownPlacesLeft(league));

/** What each of the user's squads costs in the league, while so many of them are about to enter. */
export function getEntrySlots(
  league: League,
  entering: number,
  promocode: PromoCodeEntry = {},
): EntrySlot[] {
  const joined = joinedSquads(league);
  const isAllowed = (position: number) => position <= lastPosition(league);
  const free = freeSquadPositions(league).filter(isAllowed);
  const reduced = positionsCoveredByCode(promocode, joined).filter(isAllowed);
  const { data } = promocode;
  const reduction = data?.discount_type === 'discount' ? `-${data.discount}%` : 'FREE';

  return Array.from({ length: DRAWN }, (_, index) => {
    const position = index + 1;
    const isMarked = free.includes(position) || reduced.includes(position);
    const isUnlocked = position <= joined + 1;
    const price = free.includes(position)
      ? 'FREE'
      : reduced.includes(position)
        ? reduction
        : `₹${league.entry_fee ?? 0}`;
    const isEntering = position > joined && position <= joined + entering;
    const ahead = isMarked ? 'offer' : 'ahead';
    return {
      position,
      state: isEntering ? 'entering' : position <= joined ? 'joined' : ahead,
      isMarked,
      isUnlocked,
      text: isUnlocked || isMarked ? price : '',
    };
  });
}

/** How many more squads the user needs for the next free entry, be it the league's or a promo code's. */
export function getFreeEntryHint(
  league: League,
  entering: number,
  promocode: PromoCodeEntry = {},
): string | undefined {
  const joined = joinedSquads(league);
  const squads = joined + entering;
  const last = lastPosition(league);
  const isByCode = promocode.data?.discount_type === 'free';
  const freeByCode = isByCode ? positionsCoveredByCode(promocode, joined) : [];
  const next = [freeSquadPositions(league), freeByCode].flatMap(
    (positions) =>
      positions.find((position) => position > joined && position >= squads && position <= last) ??
      [],
  );
  if (next.length === 0) return undefined;
  const missing = Math.min(...next) - squads;
  if (missing === 0) return 'You got FREE Entry';
  return `Need ${missing} more ${missing === 1 ? 'squad' : 'squads'} to get Free entry`;
}

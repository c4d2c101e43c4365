import { freeSquadPositions, positionsCoveredByCode } from '../../../core/leagues/entryFeeSplit';
import { ownPlacesLeft } from '../../../core/leagues/placesLeft';
import type { League } from '../../../core/records/league';
import type { PromoCodeEntry } from '../../../core/records/offers';

/** How many of the user's squads the bar shows. */
const SLOT_COUNT = 20;

export interface EntrySlot {
  /** Counted from 1. */
  position: number;
  state: 'entering' | 'joined' | 'offer' | 'later';
  /** True for free squads, too. */
  isDiscounted: boolean;
  isUnlocked: boolean;
  text: string;
}

const countJoinedSquads = (league: League): number => Number(league.total_joined_squads) || 0;

/** Returns the position of the last squad that the user may enter, counted from 1. */
const getLastPosition = (league: League): number =>
  countJoinedSquads(league) + Math.max(0, ownPlacesLeft(league));

/** `entering` is the number of selected squads. */
export function getEntrySlots(
  league: League,
  entering: number,
  promocode: PromoCodeEntry = {},
): EntrySlot[] {
  const joined = countJoinedSquads(league);
  const isAllowed = (position: number) => position <= getLastPosition(league);
  const free = freeSquadPositions(league).filter(isAllowed);
  const { discount_type: type, discount } = promocode.data ?? {};
  // With other types, the user pays the full fee.
  const hasDiscount = type === 'free' || type === 'discount';
  const discounted = hasDiscount ? positionsCoveredByCode(promocode, joined).filter(isAllowed) : [];
  const discountText = type === 'discount' ? `-${discount}%` : 'FREE';

  return Array.from({ length: SLOT_COUNT }, (_, index) => {
    const position = index + 1;
    const isDiscounted = free.includes(position) || discounted.includes(position);
    const isUnlocked = position <= joined + 1;
    const price = free.includes(position)
      ? 'FREE'
      : discounted.includes(position)
        ? discountText
        : `₹${league.entry_fee ?? 0}`;
    const isEntering = position > joined && position <= joined + entering;
    const laterState = isDiscounted ? 'offer' : 'later';
    return {
      position,
      state: isEntering ? 'entering' : position <= joined ? 'joined' : laterState,
      isDiscounted,
      isUnlocked,
      text: isUnlocked || isDiscounted ? price : '',
    };
  });
}

/** Free entries come from the league or from a promo code. The hint is about the next one. */
export function getFreeEntryHint(
  league: League,
  entering: number,
  promocode: PromoCodeEntry = {},
): string | undefined {
  const joined = countJoinedSquads(league);
  const squads = joined + entering;
  const last = getLastPosition(league);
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

import { formatIndianCurrency } from '../../../../core/format/currency';
import { entryFeeSplit } from '../../../../core/leagues/entryFeeSplit';
import { ownPlacesLeft } from '../../../../core/leagues/placesLeft';
import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry } from '../../../../core/records/offers';

export interface EntryPrice {
  price: string;
  /** Undefined unless the next squad pays less than this. */
  fullPrice?: string;
}

/**
 * Returns the price of the user's next squad, as on the join screen. If no more squads are allowed,
 * that is the full fee.
 */
export function getEntryPrice(league: League, promocode?: PromoCodeEntry): EntryPrice {
  const { entryFee, entryFeeAfterDiscount: payable } = entryFeeSplit(league, 1, promocode);
  if (entryFee === 0) return { price: 'Free' };
  const fullPrice = formatIndianCurrency(entryFee, true);
  if (payable === entryFee || ownPlacesLeft(league) <= 0) return { price: fullPrice };
  const price = payable === 'FREE' ? 'Free' : formatIndianCurrency(payable, true);
  return { price, fullPrice };
}

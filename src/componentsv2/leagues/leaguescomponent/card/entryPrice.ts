import { formatIndianCurrency } from '../../../../core/currency';
import { entryFeeSplit } from '../../../../core/entryFeeSplit';
import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry } from '../../../../core/records/offers';

export interface EntryPrice {
  price: string;
  /** The full fee, when the next squad pays less. */
  struck?: string;
}

/** What one more squad pays: the same as on the join screen. */
export function entryPrice(league: League, promocode?: PromoCodeEntry): EntryPrice {
  const { entryFee, entryFeeAfterDiscount: payable } = entryFeeSplit(league, 1, promocode);
  if (entryFee === 0) return { price: 'Free' };
  const price = payable === 'FREE' ? 'Free' : formatIndianCurrency(payable, true);
  return payable === entryFee ? { price } : { price, struck: formatIndianCurrency(entryFee, true) };
}

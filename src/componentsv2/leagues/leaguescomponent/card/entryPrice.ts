import { formatIndianCurrency } from '../../../../core/currency';
import { toNumber } from '../../../../core/lists';
import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry } from '../../../../core/records/offers';
import { isNextSquadFree } from './freeSquads';

/** What a code in percent takes off one squad's fee. */
export function discountOf(league: League, promocode?: PromoCodeEntry): number {
  const { discount_type: type, discount } = promocode?.data ?? {};
  return type === 'discount'
    ? Math.floor((toNumber(league.entry_fee) * toNumber(discount)) / 100) || 0
    : 0;
}

export interface EntryPrice {
  price: string;
  /** The full fee, when the next squad pays less. */
  struck?: string;
}

/** What one squad pays with a promo code, in plain figures. */
export function priceWithCode(league: League, promocode?: PromoCodeEntry): EntryPrice {
  const fee = toNumber(league.entry_fee);
  if (fee === 0) return { price: 'Free' };
  const struck = String(league.entry_fee ?? '');
  if (promocode?.data?.discount_type === 'free') return { price: 'Free', struck };
  const discount = discountOf(league, promocode);
  return discount ? { price: String(fee - discount), struck } : { price: struck };
}

/** What the user's next squad pays, with the code that fits it. */
export function entryPrice(league: League, promocode?: PromoCodeEntry): EntryPrice {
  const { price, struck } = priceWithCode(league, promocode);
  if (!struck && price !== 'Free' && isNextSquadFree(league)) {
    return { price: 'Free', struck: formatIndianCurrency(price) };
  }
  return {
    price: price === 'Free' ? price : formatIndianCurrency(price),
    struck: struck && formatIndianCurrency(struck),
  };
}

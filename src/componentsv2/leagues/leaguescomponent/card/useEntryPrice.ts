import { useSelector } from 'react-redux';

import { getPromocode } from '../../../../core/leagues/promoCodes';
import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry } from '../../../../core/records/offers';
import type { RootState } from '../../../../core/store';
import { type EntryPrice, getEntryPrice } from './getEntryPrice';

/** Returns the price of the user's next squad. Without `promocode`, the applied code is used. */
export function useEntryPrice(league: League, promocode?: PromoCodeEntry): EntryPrice {
  const applied = useSelector(({ leaguesReducer }: RootState) =>
    getPromocode(league, leaguesReducer.promocodeForLeague),
  );
  return getEntryPrice(league, promocode ?? applied);
}

import { useSelector } from 'react-redux';

import { getPromocode } from '../../../../core/promoCodes';
import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry } from '../../../../core/records/offers';
import type { RootState } from '../../../../core/store';
import { entryPrice, type EntryPrice } from './entryPrice';

/** What one more squad pays: with the code that the user has applied, unless another one is given. */
export function useEntryPrice(league: League, promocode?: PromoCodeEntry): EntryPrice {
  const applied = useSelector(({ leaguesReducer }: RootState) =>
    getPromocode(league, leaguesReducer.promocodeForLeague),
  );
  return entryPrice(league, promocode ?? applied);
}

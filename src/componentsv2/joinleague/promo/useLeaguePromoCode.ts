import { useEffect, useEffectEvent } from 'react';

import type { Actions } from '../../../api';
import { getCurrentPromoCode, getPromocode, promoContext } from '../../../core/leagues/promoCodes';
import { isPaidLeague } from '../../../core/money/paidPlay';
import type { League } from '../../../core/records/league';
import type { PromoCodeEntry } from '../../../core/records/offers';
import type { LeaguesState } from '../../../core/store/leaguesReducer';
import { useEnsureLoaded } from '../../../ui/hooks/useEnsureLoaded';
import { usePending } from '../../../ui/hooks/usePending';
import { useServerNow } from '../../../ui/hooks/useServerNow';
import { useWaitWithTimeout } from '../../../ui/hooks/useWaitWithTimeout';

const noCode: PromoCodeEntry = {};

/**
 * Returns the code that lowers the price of the league, or an empty object. While `isWaiting` is
 * true, the fee is not known yet. `isFresh` is true once the league has been reloaded.
 */
export function useLeaguePromoCode(
  league: League,
  isFresh: boolean,
  state: LeaguesState,
  actions: Actions,
) {
  const context = promoContext(league);
  const currentCode = getCurrentPromoCode(league, state);
  const load = () => actions.getPromoCodes(context);
  // Delayed, since loading the league also loads its codes.
  useEnsureLoaded(!!currentCode, load, true);
  const isWaiting = useWaitWithTimeout(
    isFresh && !currentCode && isPaidLeague(league) && !state.havePromoCodesFailed,
  );

  // The codes of the league cards were loaded earlier.
  const code = currentCode ?? getPromocode(league, state.promocodeForLeague) ?? noCode;
  const expiry = Date.parse(code.expiry_date ?? '');
  const hasExpired = expiry <= useServerNow([expiry]);
  // If the match has been postponed, its codes expire later.
  const reload = useEffectEvent(load);
  useEffect(() => {
    if (hasExpired) void reload();
  }, [hasExpired]);

  const [isRemoving, remove] = usePending(() => actions.modifyPromoCode(code.id ?? '', context));
  return { promoCode: hasExpired ? noCode : code, isWaiting, isRemoving, remove };
}

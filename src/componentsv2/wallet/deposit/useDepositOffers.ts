import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import type { DepositOffer } from '../../../core/records/offers';
import type { RootState } from '../../../core/store';
import { useIsConnected } from '../../../ui/hooks/useIsConnected';
import { useLoad } from '../../../ui/hooks/useLoad';
import { useUnexpiredOffers } from '../../../ui/hooks/useUnexpiredOffers';
import { useWaitWithTimeout } from '../../../ui/hooks/useWaitWithTimeout';
import { loadDepositOffers } from './loadDepositOffers';

interface DepositOffers {
  offers: readonly DepositOffer[];
  /** True while `offers` may be outdated. */
  isLoading: boolean;
}

/** Returns the deposit offers that have not expired, or none if they could not be loaded. */
export function useDepositOffers(): DepositOffers {
  const stored = useSelector((state: RootState) => state.commonReducer.depositOffers);
  const [isLoaded, setLoaded] = useState<boolean>();
  useLoad(async () => {
    const isSuccess = await loadDepositOffers();
    setLoaded(isSuccess);
    return isSuccess;
  });

  const unexpired = useUnexpiredOffers(stored);
  const hasExpiredOffer = unexpired.length < stored.length;
  useEffect(() => {
    if (hasExpiredOffer) void loadDepositOffers();
  }, [hasExpiredOffer]);

  // Offline, no request is in progress.
  const isLoading = useWaitWithTimeout(useIsConnected() && isLoaded === undefined);
  return { offers: isLoaded || isLoading ? unexpired : [], isLoading: isLoading };
}

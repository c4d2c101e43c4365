import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import type { DepositOffer } from '../../../core/records/offers';
import type { RootState } from '../../../core/store';
import { useIsConnected } from '../../../ui/useIsConnected';
import { useLoad } from '../../../ui/useLoad';
import { useUnexpiredOffers } from '../../../ui/useUnexpiredOffers';
import { useWaitWithTimeout } from '../../../ui/useWaitWithTimeout';
import { loadDepositOffers } from './loadDepositOffers';

interface DepositOffers {
  offers: readonly DepositOffer[];
  /** They are from an earlier time, and may have ended since. */
  isLoading: boolean;
}

/** What a deposit brings now. While the servers do not say, it promises nothing. */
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

  // Without a connection nobody asks.
  const isLoading = useWaitWithTimeout(useIsConnected() && isLoaded === undefined);
  return { offers: isLoaded || isLoading ? unexpired : [], isLoading: isLoading };
}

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
  areOld: boolean;
}

/** What a deposit brings now. While the servers do not say, it promises nothing. */
export function useDepositOffers(): DepositOffers {
  const stored = useSelector((state: RootState) => state.commonReducer.depositOffers);
  const [hasCome, setHasCome] = useState<boolean>();
  useLoad(async () => {
    const isThere = await loadDepositOffers();
    setHasCome(isThere);
    return isThere;
  });

  const running = useUnexpiredOffers(stored);
  const hasOneEnded = running.length < stored.length;
  useEffect(() => {
    if (hasOneEnded) void loadDepositOffers();
  }, [hasOneEnded]);

  // Without a connection nobody asks.
  const isAsked = useWaitWithTimeout(useIsConnected() && hasCome === undefined);
  return { offers: hasCome || isAsked ? running : [], areOld: isAsked };
}

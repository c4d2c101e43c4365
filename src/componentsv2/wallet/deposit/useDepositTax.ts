import { useEffect, useState } from 'react';

import type { Actions } from '../../../api';
import { readTaxFlag } from '../../../core/depositTax';
import type { UserState } from '../../../core/store/userReducer';
import type { SocialState } from '../../../core/store/socialReducer';
import { useWaitWithTimeout } from '../../../ui/useWaitWithTimeout';
import { useLoad } from '../../../ui/useLoad';

interface Tax {
  hasGst: boolean;
  /** It may still turn out otherwise. */
  isLoading: boolean;
}

/**
 * Whether deposits are taxed, which may have changed since it was loaded. While the servers do not say, it is
 * as they last did, also before a restart. Where they never have, nobody pays: the tax would not be told.
 */
export function useDepositTax(
  { id }: UserState['userData'],
  profile: SocialState['userProfile'],
  actions: Pick<Actions, 'getUserProfile'>,
): Tax {
  const [storedFlag, setStoredFlag] = useState<boolean>();
  useEffect(() => void readTaxFlag().then(setStoredFlag), []);

  const { data: isProfileLoaded, isLoading } = useLoad(() => actions.getUserProfile(id));
  const isWaiting = useWaitWithTimeout(isLoading);
  const isTaxed =
    isProfileLoaded || !Array.isArray(profile) ? !!profile.gst_regulation_enabled : storedFlag;
  return { hasGst: !!isTaxed, isLoading: isWaiting || isTaxed === undefined };
}

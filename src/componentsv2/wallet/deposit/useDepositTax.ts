import { useEffect, useState } from 'react';

import type { Actions } from '../../../api';
import { readTaxFlag } from '../../../core/storage/depositTax';
import type { SocialState } from '../../../core/store/socialReducer';
import type { UserState } from '../../../core/store/userReducer';
import { useLoad } from '../../../ui/hooks/useLoad';
import { useWaitWithTimeout } from '../../../ui/hooks/useWaitWithTimeout';

interface Tax {
  hasGst: boolean;
  /** True while `hasGst` may still change. */
  isLoading: boolean;
}

/**
 * Returns whether deposits are taxed. If the profile cannot be loaded, the last known value is
 * used, even after a restart. If there is none, the user cannot pay, since the tax is unknown.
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

/*
 * Holds the `loading` flag of a code check: `verify` raises it and hands `stopLoading` to the
 * action, which runs without being awaited.
 */
import { useState } from 'react';

import type { Actions } from '../../../api';
import { endSession } from '../../../api/http/client';
import type { Navigation } from '../../../shell/NavigationService';

export function useVerification(
  mobileNumber: string,
  mode: 'verify_mobile' | 'login_with_otp',
  actions: Pick<Actions, 'verifyMobile'>,
  { navigate }: Pick<Navigation, 'navigate'>,
) {
  const [loading, setLoading] = useState(false);
  const stopLoading = () => setLoading(false);

  return {
    loading,
    stopLoading,
    verify: (code: string) => {
      setLoading(true);
      void actions.verifyMobile(code, mobileNumber, navigate, mode, stopLoading);
    },
    /** Ignores responses that are still to come. */
    cancel: () => {
      // The flag is lowered here too, because a response that is ignored can't be relied on to do
      // it.
      endSession();
      stopLoading();
    },
  };
}

import { useState } from 'react';

import type { Actions } from '../../../api';
import { endSession } from '../../../api/http/client';
import type { Navigation } from '../../../shell/NavigationService';

/** The code with which the number is proved, and the user signed in. */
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
    /** The user goes another way: an answer that is still to come, or never will, counts no more. */
    cancel: () => {
      endSession();
      stopLoading();
    },
  };
}

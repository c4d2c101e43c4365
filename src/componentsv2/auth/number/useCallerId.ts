/*
 * Offers login through the phone's caller ID app. On mount the hook asks whether the app is
 * usable, and the result tells the screen whether it can offer the button. `trueCallerLogin` then
 * asks the app for a signed proof and passes it to the sign-up action, or shows an error that
 * points to another way in.
 */
import { useEffect, useState } from 'react';

import type { Actions } from '../../../api';
import type { NumberRefusal } from '../../../api/session/postSignIn';
import { callAllEvents } from '../../../core/analytics';
import { callerId } from '../../../platform/callerId';
import { device } from '../../../platform/device';
import type { Navigation } from '../../../shell/NavigationService';
import { logSignInStep } from '../step/logSignInStep';

const DENIED = 'ERROR_TYPE_USER_DENIED';
const UNAUTHORIZED = 'ERROR_TYPE_UNAUTHORIZED_PARTNER';

const internalError = {
  title: 'Internal Error',
  description: 'Something went wrong. Please login using your mobile number',
};
const notLoggedIn = {
  title: 'Log in to Truecaller',
  description: 'Open your Truecaller app and login to use “One Click Login“.',
};

/** `isUsable` is undefined until the phone's caller ID app has responded. */
export function useCallerId(
  actions: Pick<Actions, 'setCoachMarks' | 'showErrorMessage' | 'truecallerSignUp'>,
  navigation: Pick<Navigation, 'navigate'>,
  onRefusal: (refusal: NumberRefusal) => void,
) {
  const [isUsable, setUsable] = useState<boolean>();
  useEffect(() => {
    // On other platforms `isUsable` stays undefined, so callers must not take undefined to mean
    // that an answer will follow.
    if (device.os !== 'android') return;
    callerId.isUsable().then(setUsable, () => setUsable(false));
  }, []);

  const trueCallerLogin = async () => {
    logSignInStep('truecaller_login_button');
    actions.setCoachMarks();
    // A rejected call becomes undefined. It is not logged as a failure below, but it does show the
    // `notLoggedIn` message.
    const response = await callerId.authenticate().catch(() => undefined);
    if (response && response.error === undefined) {
      const { signatureAlgorithm, payload, signature } = response;
      const proof = { signatureAlgorithm, payload, signature };
      await actions.truecallerSignUp(proof, navigation, onRefusal);
      return;
    }
    // The user declined, so there is no error to show or log.
    if (response?.error === DENIED) return;
    if (response) callAllEvents('truecaller_login_failed', false, { errorType: response.error });
    const message = response?.error === UNAUTHORIZED ? internalError : notLoggedIn;
    actions.showErrorMessage({ ...message, isSuccess: false });
  };

  return { isUsable, trueCallerLogin };
}

import type { Actions } from '../../../api';
import { endSession } from '../../../api/http/client';
import type { Navigation } from '../../../shell/NavigationService';

/** Resets the sign-in stack to an empty number screen. */
export function returnToEnterMobile({ dispatch }: Pick<Navigation, 'dispatch'>): void {
  // An OTP that is being verified must not sign the user in.
  endSession();
  dispatch({ type: 'reset', index: 0, routes: [{ name: 'EnterMobile' }] });
}

/** Like `returnToEnterMobile`, for users who are already signed in. Ends their session. */
export function leaveSignUp(
  navigation: Pick<Navigation, 'dispatch' | 'navigate'>,
  actions: Pick<Actions, 'leaveSignUp'>,
): void {
  returnToEnterMobile(navigation);
  // If the step was opened in a tab, the reset does not apply.
  navigation.navigate('EnterMobile');
  void actions.leaveSignUp();
}

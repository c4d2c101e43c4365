import type { Actions } from '../../../api';
import { endSession } from '../../../api/http/client';
import type { Navigation } from '../../../shell/NavigationService';

/** Leaves a fresh number screen as the only one of the sign-in. */
export function backToNumber({ dispatch }: Pick<Navigation, 'dispatch'>): void {
  // A code that is just being checked must not sign in the user who has left.
  endSession();
  dispatch({ type: 'reset', index: 0, routes: [{ name: 'EnterMobile' }] });
}

/** The same for a user who is signed in already: the session ends, too. */
export function leaveSignUp(
  navigation: Pick<Navigation, 'dispatch' | 'navigate'>,
  actions: Pick<Actions, 'leaveSignUp'>,
): void {
  backToNumber(navigation);
  // A step that was opened in one of the tabs has no number screen below it.
  navigation.navigate('EnterMobile');
  void actions.leaveSignUp();
}

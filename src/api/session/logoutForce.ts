import * as t from '../../core/actionTypes';
import { referralStepKey } from '../../core/storage/referralStep';
import { appStorage, storeData } from '../../core/storage/storage';
import { store, type Dispatch } from '../../core/store';
import { analytics } from '../../platform/analytics';
import { attribution } from '../../platform/attribution';
import { crashLog } from '../../platform/crashLog';
import { crashReporter } from '../../platform/crashReporter';
import { notifications } from '../../platform/notifications';
import { clearWebData } from '../../platform/webData';
import { clearChats } from '../chat/clearChats';
import { loadRunningTalk } from '../clubTalk/loadRunningTalk';
import { endSession } from '../http/client';
import { clearShownChats } from '../push/shownChats';

const LEAVE_DELAY = 300;

export type Navigate = (route: 'EnterMobile') => void;

/** The next user of the phone must not find these. */
const SESSION_KEYS = [
  'theme',
  'selected_theme',
  'userData',
  'mobile_number',
  'unReadNotifications',
  'unReadFriendRequest',
  'unClaimedTaskXp',
  'isDepositTaxed',
  'fcmToken',
  'accesstoken',
  'refreshtoken',
  'bloggerLeagueName',
  'surpriseGiftCards',
  'surpriseCardLastOpened',
  'unsentMessages',
  'MyGraphqlId',
  '@chat_notification',
  referralStepKey,
] as const;

export function clearIdentity(): void {
  analytics.setUserId(null);
  crashLog.setUserId('');
  crashReporter.setUser(null);
  attribution.logout();
}

/**
 * Ends the session on this phone and opens the screen for the phone number, even if clearing the
 * data fails.
 */
export async function leaveSession(
  dispatch: Dispatch,
  navigate: Navigate,
  furtherKeys: readonly string[] = [],
): Promise<void> {
  endSession();
  clearShownChats();
  clearWebData();
  const cleared = Promise.allSettled([
    appStorage.remove([...SESSION_KEYS, ...furtherKeys]),
    notifications.cancelAll(),
    clearChats(),
    loadRunningTalk().then((clubTalk) => clubTalk?.endTalkOnThisPhone()),
  ]);
  // Does not wait for `cleared`: the next user may already be signing in, and their data must stay.
  dispatch({ type: t.LOGOUT });
  dispatch({ type: t.CHANGE_THEME, theme: 'dark' });
  await cleared;
  void storeData('theme', 'dark');
  setTimeout(() => navigate('EnterMobile'), LEAVE_DELAY);
}

/** Signs the user out if the session cannot be refreshed. */
export async function logoutForce(navigate: Navigate): Promise<void> {
  clearIdentity();
  await leaveSession(store.dispatch, navigate);
}

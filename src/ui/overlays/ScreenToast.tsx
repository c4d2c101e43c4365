import { useContext, useEffect, useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

import { hideErrorMessage } from '../../api/common';
import type { ToastContent } from '../../core/records/toast';
import { store } from '../../core/store';
import { app } from '../../platform/app';
import { NavigationContext, useIsFocused } from '../../shell/NavigationService';
import type { SwitchTab } from './leagueOffer';
import { useIsFrontmost } from './openModals';
import { ToastMessage } from './ToastMessage';

interface ScreenToastProps {
  /** Shows the toast even if the screen is covered. */
  always?: boolean;
  /** Shows success and error messages at the bottom, if the top of the page must stay readable. */
  isAtBottom?: boolean;
  sameMatchSwitchTab?: SwitchTab;
}

const hide = () => store.dispatch(hideErrorMessage());

const subscribe = (listener: () => void) => store.subscribe(listener);
const getCurrentMessage = () => {
  const { showErrorMessage, errorMessage } = store.getState().commonReducer;
  return showErrorMessage ? errorMessage : null;
};

const getIsAppActive = () => app.getState() === 'active';

const firstShownAt = new WeakMap<ToastContent, number>();

/**
 * When the message was first shown. Several screens and modals may render it, one after the other.
 */
function getFirstShownAt(message: ToastContent): number {
  const start = firstShownAt.get(message) ?? performance.now();
  firstShownAt.set(message, start);
  return start;
}

const announced = new WeakSet<ToastContent>();

/**
 * Announces the toast, since screen readers on phones ignore content that appears by itself, and
 * the toast would disappear before the user finds it.
 */
function announce(message: ToastContent): void {
  if (announced.has(message) || message.type === 'league_offer_modal') return;
  announced.add(message);
  const { type, title, description, xp } = message;
  const texts = type === 'xp' ? [`+${xp} XP`] : [title, description];
  AccessibilityInfo.announceForAccessibility(texts.filter(Boolean).join('. '));
}

/**
 * The app's toast, if this screen has the focus. If the user is in another app, such as for a
 * payment, the toast is shown after the return.
 */
export function ScreenToast({ always, isAtBottom, sameMatchSwitchTab }: ScreenToastProps) {
  const navigation = useContext(NavigationContext) ?? undefined;
  const isFocused = useIsFocused();
  const isFrontmost = useIsFrontmost();
  const isAppActive = useSyncExternalStore(app.onStateChange, getIsAppActive);
  const current = useSyncExternalStore(subscribe, getCurrentMessage);
  const message = isAppActive && isFrontmost && (isFocused || always) ? current : null;
  useEffect(() => {
    if (message) announce(message);
  }, [message]);

  if (!message) return null;
  return (
    <ToastMessage
      // A new message restarts the animation and the time.
      key={getFirstShownAt(message)}
      {...message}
      getAge={() => performance.now() - getFirstShownAt(message)}
      navigation={navigation}
      hideErrorMessage={hide}
      isAtBottom={isAtBottom}
      sameMatchSwitchTab={sameMatchSwitchTab}
    />
  );
}

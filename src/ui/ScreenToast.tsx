import { useContext, useEffect, useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

import { hideErrorMessage } from '../api/common';
import type { ToastContent } from '../core/records/toast';
import { store } from '../core/store';
import { app } from '../platform/app';
import { NavigationContext, useIsFocused } from '../shell/NavigationService';
import type { SwitchTab } from './leagueOffer';
import { ToastMessage } from './ToastMessage';
import { useIsFrontmost } from './openModals';

interface ScreenToastProps {
  /** Shows it on a covered screen, too. */
  always?: boolean;
  /** Plain messages come from below, since the page's top says what the user came for. */
  isAtBottom?: boolean;
  sameMatchSwitchTab?: SwitchTab;
}

const hide = () => store.dispatch(hideErrorMessage());

const subscribe = (listener: () => void) => store.subscribe(listener);
const getCurrentMessage = () => {
  const { showErrorMessage, errorMessage } = store.getState().commonReducer;
  return showErrorMessage ? errorMessage : null;
};

const getIsAppActive = () => app.state() === 'active';

const firstShownAt = new WeakMap<ToastContent, number>();

/** When a message was first drawn: it may stand on several screens and windows, one after the other. */
function getFirstShownAt(message: ToastContent): number {
  const start = firstShownAt.get(message) ?? performance.now();
  firstShownAt.set(message, start);
  return start;
}

const announced = new WeakSet<ToastContent>();

/** Screen readers of phones say nothing of what appears by itself, and a toast has gone before they get to it. */
function announce(message: ToastContent): void {
  if (announced.has(message) || message.type === 'league_offer_modal') return;
  announced.add(message);
  const { type, title, description, xp } = message;
  const texts = type === 'xp' ? [`+${xp} XP`] : [title, description];
  AccessibilityInfo.announceForAccessibility(texts.filter(Boolean).join('. '));
}

/**
 * The app's toast, while there is one and the screen around has the focus. Whoever is in another app meanwhile,
 * such as that of his bank, reads it when he is back.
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
      // One that takes the place of another comes in anew, and has its full time.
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

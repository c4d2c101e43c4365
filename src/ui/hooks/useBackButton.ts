import { useContext, useEffect, useEffectEvent, useState } from 'react';

import { backButton } from '../../platform/backButton';
import { NavigationContext } from '../../shell/NavigationService';

/**
 * By the order in which their components were first rendered. Components that render later are
 * above the others.
 */
const handlers = new Map<number, () => boolean>();
let handlerCount = 0;
/**
 * Added to the order of components outside all screens: they are above screens that render later.
 */
const ABOVE_SCREENS = 1e9;
let unsubscribe = () => {};

/** Calls the handlers, topmost first, until one returns true. Returns false if none has. */
export const dispatchBackPress = (): boolean =>
  [...handlers].sort(([one], [other]) => other - one).some(([, handlePress]) => handlePress());

/**
 * Handles the phone's back button while the screen has the focus. The handler returns true if it
 * has handled the press. If not, the next handler is called, and finally the screen closes.
 */
export function useBackButton(handler: () => boolean): void {
  const navigation = useContext(NavigationContext);
  const [order] = useState(() => ++handlerCount + (navigation ? 0 : ABOVE_SCREENS));
  const handlePress = useEffectEvent(() => (navigation?.isFocused() ?? true) && handler());

  useEffect(() => {
    handlers.set(order, () => handlePress());
    unsubscribe();
    unsubscribe = backButton.subscribe(dispatchBackPress);
    return () => {
      handlers.delete(order);
      if (handlers.size > 0) return;
      unsubscribe();
      unsubscribe = () => {};
    };
  }, [order]);
}

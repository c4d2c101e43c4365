import { useContext, useEffect, useEffectEvent, useState } from 'react';

import { backButton } from '../platform/backButton';
import { NavigationContext } from '../shell/NavigationService';

/** By the order in which their components were first drawn: what lies over something comes after it. */
const handlers = new Map<number, () => boolean>();
let handlerCount = 0;
/** What belongs to no screen lies over all of them, also over one that is drawn later. */
const ABOVE_SCREENS = 1e9;
let unsubscribe = () => {};

/** Whether somebody has taken the press. Who was drawn last is asked first. */
export const dispatchBackPress = (): boolean =>
  [...handlers].sort(([one], [other]) => other - one).some(([, handlePress]) => handlePress());

/**
 * Takes the phone's back button while the screen around has the focus. The handler answers whether it
 * has taken the press; if not, the next one is asked, and at last the screen is left.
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

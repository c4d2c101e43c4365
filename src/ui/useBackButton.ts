import { useContext, useEffect, useEffectEvent, useState } from 'react';

import { backButton } from '../platform/backButton';
import { NavigationContext } from '../shell/NavigationService';

/** By the order in which their components were first drawn: what lies over something comes after it. */
const handlers = new Map<number, () => boolean>();
let made = 0;
/** What belongs to no screen lies over all of them, also over one that is drawn later. */
const overScreens = 1e9;
let release = () => {};

/** Whether somebody has taken the press. Who was drawn last is asked first. */
export const dispatchBackPress = (): boolean =>
  [...handlers].sort(([one], [other]) => other - one).some(([, ask]) => ask());

/**
 * Takes the phone's back button while the screen around has the focus. The handler answers whether it
 * has taken the press; if not, the next one is asked, and at last the screen is left.
 */
export function useBackButton(handler: () => boolean): void {
  const navigation = useContext(NavigationContext);
  const [place] = useState(() => ++made + (navigation ? 0 : overScreens));
  const ask = useEffectEvent(() => (navigation?.isFocused() ?? true) && handler());

  useEffect(() => {
    handlers.set(place, () => ask());
    release();
    release = backButton.subscribe(dispatchBackPress);
    return () => {
      handlers.delete(place);
      if (handlers.size > 0) return;
      release();
      release = () => {};
    };
  }, [place]);
}

import { useEffect, useEffectEvent, useState } from 'react';

import { askAgain } from '../core/askAgain';
import { useScreenFocus } from '../shell/NavigationService';
import { useIsConnected } from './useIsConnected';

/** How often the user has come to the screen. */
function useVisits(): number {
  const isFocused = useScreenFocus();
  const [wasFocused, setWasFocused] = useState(isFocused);
  const [visits, setVisits] = useState(1);
  if (wasFocused !== isFocused) {
    setWasFocused(isFocused);
    if (isFocused) setVisits(visits + 1);
  }
  return visits;
}

/**
 * Asks for what a screen cannot do without, and again later and later until it is there; at once when the
 * user comes back to the screen. Where somebody else asks first, `isAsked` leaves the first seconds to him.
 */
export function useUntilThere(isThere: boolean, ask: () => unknown, isAsked = false): void {
  const isConnected = useIsConnected();
  const visits = useVisits();
  const start = useEffectEvent(async () => {
    await ask();
    return false;
  });

  useEffect(() => {
    if (isThere || !isConnected) return;
    return askAgain(start, { isAsked });
  }, [isThere, isConnected, isAsked, visits]);
}

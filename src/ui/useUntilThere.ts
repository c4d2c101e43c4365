import { useEffect, useEffectEvent, useState } from 'react';

import { useScreenFocus } from '../shell/NavigationService';
import { askAgain } from './askAgain';
import { useIsConnected } from './useIsConnected';

/** How often the user has come back to the screen. */
function useReturns(): number {
  const isFocused = useScreenFocus();
  const [wasFocused, setWasFocused] = useState(isFocused);
  const [returns, setReturns] = useState(0);
  if (wasFocused !== isFocused) {
    setWasFocused(isFocused);
    if (isFocused) setReturns(returns + 1);
  }
  return returns;
}

/**
 * Asks for what a screen cannot do without, and again later and later until it is there; at once when the
 * user comes back to the screen. Where somebody else asks first, `isAsked` leaves the first seconds to him.
 */
export function useUntilThere(isThere: boolean, ask: () => unknown, isAsked = false): void {
  const isConnected = useIsConnected();
  const returns = useReturns();
  const start = useEffectEvent(async () => {
    await ask();
    return false;
  });

  useEffect(() => {
    if (isThere || !isConnected) return;
    return askAgain(start, { isAsked });
  }, [isThere, isConnected, isAsked, returns]);
}

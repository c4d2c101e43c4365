import { useEffect, useEffectEvent, useState } from 'react';

import { retryWithBackoff } from '../core/retryWithBackoff';
import { useIsFocused } from '../shell/NavigationService';
import { useIsConnected } from './useIsConnected';

/** How often the user has come to the screen. */
function useVisits(): number {
  const isFocused = useIsFocused();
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
 * user comes back to the screen. Where somebody else asks first, `delayFirst` leaves the first seconds to him.
 */
export function useEnsureLoaded(isLoaded: boolean, load: () => unknown, delayFirst = false): void {
  const isConnected = useIsConnected();
  const visits = useVisits();
  const start = useEffectEvent(async () => {
    await load();
    return false;
  });

  useEffect(() => {
    if (isLoaded || !isConnected) return;
    return retryWithBackoff(start, { delayFirst });
  }, [isLoaded, isConnected, delayFirst, visits]);
}

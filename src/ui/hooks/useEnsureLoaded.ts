import { useEffect, useEffectEvent } from 'react';

import { retryWithBackoff } from '../../core/async/retryWithBackoff';
import { useIsFocused } from '../../shell/NavigationService';
import { useIsConnected } from './useIsConnected';

/**
 * Repeats a request until the data that the screen needs is loaded, less often each time. Pauses
 * while the screen is covered: it is not rendered then, so `isLoaded` would stay false. With
 * `delayFirst`, the first request waits some seconds, since the caller or another screen has just
 * sent one.
 */
export function useEnsureLoaded(isLoaded: boolean, load: () => unknown, delayFirst = false): void {
  const isFocused = useIsFocused();
  const isConnected = useIsConnected();
  // Only `isLoaded` ends the requests: a successful response may leave the data incomplete.
  const request = useEffectEvent(async () => {
    await load();
    return false;
  });

  useEffect(() => {
    if (isLoaded || !isFocused || !isConnected) return;
    return retryWithBackoff(request, { delayFirst });
  }, [isLoaded, isFocused, isConnected, delayFirst]);
}

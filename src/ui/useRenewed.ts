import { useContext, useEffect, useEffectEvent } from 'react';

import { NavigationContext, useScreenFocus } from '../shell/NavigationService';
import { askAgain } from './askAgain';
import { useIsConnected } from './useIsConnected';

/**
 * Loads something whenever the screen comes into view, whenever the key has changed, and whenever somebody
 * is led to the screen that is open already: a message has told of news there. Loads it again, later each
 * time, where it answers that it is not all there. Without a key there is nothing to load.
 */
export function useRenewed(key: string | undefined, load: () => Promise<boolean>): void {
  const isFocused = useScreenFocus();
  // A new one with each way that leads here.
  const navigation = useContext(NavigationContext);
  const isConnected = useIsConnected();
  const start = useEffectEvent(load);

  useEffect(() => {
    if (!isFocused || !isConnected || key === undefined) return;
    return askAgain(start);
  }, [isFocused, isConnected, key, navigation]);
}

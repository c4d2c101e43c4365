import { useContext, useEffect, useEffectEvent } from 'react';

import { NavigationContext, useScreenFocus } from '../shell/NavigationService';
import { askAgain } from '../core/askAgain';
import { useIsConnected } from './useIsConnected';

/**
 * Loads what a screen shows whenever it comes into view, whenever the key has changed, and whenever somebody
 * is led to the screen that is open already: a message has told of news there. Each of the loads that does
 * not work is tried again by itself, later each time. Without a key there is nothing to load.
 */
export function useRenewed(key: string | undefined, ...loads: (() => Promise<boolean>)[]): void {
  const isFocused = useScreenFocus();
  // A new one with each way that leads here.
  const navigation = useContext(NavigationContext);
  const isConnected = useIsConnected();
  const start = useEffectEvent(async (place: number) => loads[place]!());
  const { length } = loads;

  useEffect(() => {
    if (!isFocused || !isConnected || key === undefined) return;
    const stops = Array.from({ length }, (_, place) => askAgain(() => start(place)));
    return () => stops.forEach((stop) => stop());
  }, [isFocused, isConnected, key, navigation, length]);
}

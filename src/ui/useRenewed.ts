import { useContext, useEffect, useEffectEvent } from 'react';

import { NavigationContext, useScreenFocus } from '../shell/NavigationService';
import { useIsConnected } from './useIsConnected';

const NEXT_TRY = 10_000;

/**
 * Loads something whenever the screen comes into view, whenever the key has changed, and whenever somebody
 * is led to the screen that is open already: a message has told of news there. Loads it again ten seconds
 * later where it answers that it is not all there. Without a key there is nothing to load.
 */
export function useRenewed(key: string | undefined, load: () => Promise<boolean>): void {
  const isFocused = useScreenFocus();
  // A new one with each way that leads here.
  const navigation = useContext(NavigationContext);
  const isConnected = useIsConnected();
  const start = useEffectEvent(load);

  useEffect(() => {
    if (!isFocused || !isConnected || key === undefined) return;
    let timer: ReturnType<typeof setTimeout>;
    let isOver = false;
    const tryOnce = async () => {
      if (!(await start()) && !isOver) timer = setTimeout(() => void tryOnce(), NEXT_TRY);
    };
    void tryOnce();
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [isFocused, isConnected, key, navigation]);
}

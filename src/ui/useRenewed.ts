import { useEffect, useEffectEvent } from 'react';

import { useScreenFocus } from '../shell/NavigationService';
import { useIsConnected } from './useIsConnected';

const NEXT_TRY = 10_000;

/**
 * Loads something whenever the screen comes into view and whenever the key has changed, and again ten
 * seconds later where it answers that it is not all there. Without a key there is nothing to load.
 */
export function useRenewed(key: string | undefined, load: () => Promise<boolean>): void {
  const isFocused = useScreenFocus();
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
  }, [isFocused, isConnected, key]);
}

import { useEffect, useEffectEvent } from 'react';

import { useIsConnected } from './useIsConnected';

const NEXT_TRY = 10_000;

/**
 * Asks for what a screen cannot do without, and again ten seconds after each answer until it is there.
 * Where somebody else asks first, `isAsked` leaves the first ten seconds to him.
 */
export function useUntilThere(isThere: boolean, ask: () => unknown, isAsked = false): void {
  const isConnected = useIsConnected();
  const start = useEffectEvent(async () => ask());

  useEffect(() => {
    if (isThere || !isConnected) return;
    let timer: ReturnType<typeof setTimeout>;
    let isOver = false;
    const wait = () => {
      if (!isOver) timer = setTimeout(tryOnce, NEXT_TRY);
    };
    const tryOnce = () => void start().then(wait, wait);
    if (isAsked) wait();
    else tryOnce();
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [isThere, isConnected, isAsked]);
}

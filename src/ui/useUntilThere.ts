import { useEffect, useEffectEvent } from 'react';

import { useIsConnected } from './useIsConnected';

const NEXT_TRY = 10_000;

/** Asks for what a screen cannot do without, and again ten seconds after each answer until it is there. */
export function useUntilThere(isThere: boolean, ask: () => unknown): void {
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
    tryOnce();
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [isThere, isConnected]);
}

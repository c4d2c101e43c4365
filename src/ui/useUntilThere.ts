import { useEffect, useEffectEvent } from 'react';

import { useIsConnected } from './useIsConnected';

const NEXT_TRY = 10_000;

/** Asks for what a screen cannot do without, and again every ten seconds until it is there. */
export function useUntilThere(isThere: boolean, ask: () => unknown): void {
  const isConnected = useIsConnected();
  const start = useEffectEvent(() => void ask());

  useEffect(() => {
    if (isThere || !isConnected) return;
    start();
    const timer = setInterval(() => start(), NEXT_TRY);
    return () => clearInterval(timer);
  }, [isThere, isConnected]);
}

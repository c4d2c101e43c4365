import { useEffect, useReducer } from 'react';

import { serverNow } from '../core/time';
import { app } from '../platform/app';

/** Timers cannot wait longer. */
const LONGEST = 2 ** 31 - 1;

/**
 * The server's time when the component is drawn, in milliseconds. It is drawn anew as soon as one of the
 * moments has passed.
 */
export function useServerNow(moments: readonly number[], serverTimeDiff?: number): number {
  const [draws, redraw] = useReducer((times: number) => times + 1, 0);
  const now = serverNow(serverTimeDiff);
  const next = Math.min(...moments.filter((moment) => moment >= now));

  // A phone's timers stand still while it sleeps.
  useEffect(() => app.onStateChange((state) => state === 'active' && redraw()), []);
  useEffect(() => {
    const wait = next - serverNow(serverTimeDiff) + 100;
    if (wait > LONGEST) return;
    const timer = setTimeout(redraw, wait);
    return () => clearTimeout(timer);
  }, [next, serverTimeDiff, draws]);

  return now;
}

import { useEffect, useReducer, useSyncExternalStore } from 'react';

import { store } from '../core/store';
import { serverTimeFrom } from '../core/time';
import { app } from '../platform/app';

/** Timers cannot wait longer. */
const LONGEST = 2 ** 31 - 1;

const watchStore = (changed: () => void) => store.subscribe(changed);

/** The seconds by which this phone's clock is ahead of the server's. Undefined while nobody knows. */
export const useClockAhead = (): number | undefined =>
  useSyncExternalStore(watchStore, () => store.getState().matchReducer.serverTimeDiff);

/** Nothing ends or begins by a clock that may be wrong. */
const useIsClockSure = (): boolean =>
  useSyncExternalStore(watchStore, () => {
    const { serverTimeDiff, isServerTimeStale } = store.getState().matchReducer;
    return serverTimeDiff !== undefined && !isServerTimeStale;
  });

/**
 * The server's time when the component is drawn, in milliseconds. It is drawn anew as soon as one of the
 * moments has passed.
 */
export function useServerNow(moments: readonly number[] = []): number {
  const clockAhead = useClockAhead();
  const [draws, redraw] = useReducer((times: number) => times + 1, 0);
  const now = serverTimeFrom(clockAhead);
  const next = Math.min(...moments.filter((moment) => moment >= now));

  // A phone's timers stand still while it sleeps.
  useEffect(() => app.onStateChange((state) => state === 'active' && redraw()), []);
  useEffect(() => {
    const wait = next - serverTimeFrom(clockAhead) + 100;
    if (wait > LONGEST) return;
    const timer = setTimeout(redraw, wait);
    return () => clearTimeout(timer);
  }, [next, clockAhead, draws]);

  return now;
}

/** Whether a moment has passed for the server. By the phone's clock alone nothing has: it may be wrong. */
export function useHasPassed(moment: number): boolean {
  const isSure = useIsClockSure();
  return useServerNow([moment]) >= moment && isSure;
}

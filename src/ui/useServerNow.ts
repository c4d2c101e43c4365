import { useEffect, useReducer, useSyncExternalStore } from 'react';

import { store } from '../core/store';
import { serverTimeFrom } from '../core/time';
import { app } from '../platform/app';

/** Timers cannot wait longer. */
const MAX_TIMEOUT = 2 ** 31 - 1;

const subscribe = (onChange: () => void) => store.subscribe(onChange);

/** The seconds by which this phone's clock is ahead of the server's. Undefined while nobody knows. */
export const useClockAhead = (): number | undefined =>
  useSyncExternalStore(subscribe, () => store.getState().matchReducer.serverTimeDiff);

/** Nothing ends or begins by a clock that may be wrong. */
const useIsServerTimeReliable = (): boolean =>
  useSyncExternalStore(subscribe, () => {
    const { serverTimeDiff, isServerTimeStale } = store.getState().matchReducer;
    return serverTimeDiff !== undefined && !isServerTimeStale;
  });

/**
 * The server's time when the component is drawn, in milliseconds. It is drawn anew as soon as one of the
 * moments has passed.
 */
export function useServerNow(moments: readonly number[] = []): number {
  const clockAhead = useClockAhead();
  const [renderCount, rerender] = useReducer((times: number) => times + 1, 0);
  const now = serverTimeFrom(clockAhead);
  const nextMoment = Math.min(...moments.filter((moment) => moment >= now));

  // A phone's timers stand still while it sleeps.
  useEffect(() => app.onStateChange((state) => state === 'active' && rerender()), []);
  useEffect(() => {
    const delay = nextMoment - serverTimeFrom(clockAhead) + 100;
    if (delay > MAX_TIMEOUT) return;
    const timer = setTimeout(rerender, delay);
    return () => clearTimeout(timer);
  }, [nextMoment, clockAhead, renderCount]);

  return now;
}

/** Whether a moment has passed for the server. By the phone's clock alone nothing has: it may be wrong. */
export function useHasPassed(moment: number): boolean {
  const isReliable = useIsServerTimeReliable();
  return useServerNow([moment]) >= moment && isReliable;
}

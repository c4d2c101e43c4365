import { useEffect, useReducer, useSyncExternalStore } from 'react';

import { serverTimeFrom } from '../../core/format/time';
import { store } from '../../core/store';
import { app } from '../../platform/app';

/** The longest delay that timers support. */
const MAX_TIMEOUT = 2 ** 31 - 1;

const subscribe = (onChange: () => void) => store.subscribe(onChange);

/** In seconds: how far the phone's clock is ahead of the server's. Undefined until known. */
export const useClockAhead = (): number | undefined =>
  useSyncExternalStore(subscribe, () => store.getState().matchReducer.serverTimeDiff);

/**
 * False while the server's time is unknown or doubtful: then nothing may start or end by the
 * phone's clock.
 */
const useIsServerTimeReliable = (): boolean =>
  useSyncExternalStore(subscribe, () => {
    const { serverTimeDiff, isServerTimeStale } = store.getState().matchReducer;
    return serverTimeDiff !== undefined && !isServerTimeStale;
  });

/**
 * Returns the server's time in ms. Re-renders the component as soon as one of the moments has
 * passed.
 */
export function useServerNow(moments: readonly number[] = []): number {
  const clockAhead = useClockAhead();
  const [renderCount, rerender] = useReducer((times: number) => times + 1, 0);
  const now = serverTimeFrom(clockAhead);
  const nextMoment = Math.min(...moments.filter((moment) => moment >= now));

  // Timers stop while the phone sleeps.
  useEffect(() => app.onStateChange((state) => state === 'active' && rerender()), []);
  useEffect(() => {
    const delay = nextMoment - serverTimeFrom(clockAhead) + 100;
    if (delay > MAX_TIMEOUT) return;
    const timer = setTimeout(rerender, delay);
    return () => clearTimeout(timer);
  }, [nextMoment, clockAhead, renderCount]);

  return now;
}

/**
 * True if the moment has passed on the server. False while the server's time is unknown, since the
 * phone's clock may be wrong.
 */
export function useHasPassed(moment: number): boolean {
  const isReliable = useIsServerTimeReliable();
  return useServerNow([moment]) >= moment && isReliable;
}

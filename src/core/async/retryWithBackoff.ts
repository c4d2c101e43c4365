import { app } from '../../platform/app';
import { backoffDelay } from './backoffDelay';
import { onReconnect } from './onReconnect';

interface RetryOptions {
  /** In ms. The longest delay after one failure. It doubles with each further one. */
  first?: number;
  /**
   * In ms, from each response to the next request. They pause in the background. Without it, a
   * success ends the requests.
   */
  every?: number;
  /** Delays the first attempt, since another caller has just made one. */
  delayFirst?: boolean;
}

/**
 * Repeats a request until it returns true, less often after each failure, and immediately after a
 * reconnect. Returns a function that stops it. `isWanted` is false from then on, so that `load` can
 * drop its response.
 */
export function retryWithBackoff(
  load: (isWanted: () => boolean) => Promise<boolean>,
  { first = 10_000, every = 0, delayFirst = false }: RetryOptions = {},
): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isStopped = false;
  let failures = delayFirst ? 1 : 0;
  let hasData = delayFirst;
  const schedule = (delay: number) => {
    if (isStopped) return;
    timer = setTimeout(() => {
      // Covered screens do not notice that the app is in the background. A push message runs their
      // timers there, on all phones at the same time.
      if (every && app.getState() !== 'active') schedule(delay);
      else void attempt();
    }, delay);
  };
  const attempt = async () => {
    timer = undefined;
    let isLoaded = false;
    try {
      isLoaded = await load(() => !isStopped);
    } catch (fault) {
      // Counts as a failure.
      if (process.env.NODE_ENV === 'development') console.warn(fault);
    }
    failures = isLoaded ? 0 : failures + 1;
    hasData ||= isLoaded;
    // Without data, the second attempt must not wait for a long `every`.
    if (!isLoaded) schedule(Math.max(hasData ? every : 0, backoffDelay(failures, first)));
    else if (every) schedule(every);
    else stop();
  };
  const removeListener = onReconnect(() => {
    if (!timer || !failures) return;
    clearTimeout(timer);
    void attempt();
  });
  const stop = () => {
    isStopped = true;
    clearTimeout(timer);
    removeListener();
  };
  if (delayFirst) schedule(every || backoffDelay(failures, first));
  else void attempt();
  return stop;
}

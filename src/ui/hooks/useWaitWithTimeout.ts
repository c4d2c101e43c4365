import { useDelayedTrue } from './useDelayedTrue';

const TIMEOUT = 5000;

/**
 * For data that a button should have, but can do without: returns true while the button has to wait
 * for it, for at most five seconds. Then the button uses the last known or the usual value, while
 * the data continues to load. Pass false once the attempt has failed.
 */
export function useWaitWithTimeout(isWaiting: boolean): boolean {
  const hasTimedOut = useDelayedTrue(isWaiting, TIMEOUT);
  return isWaiting && !hasTimedOut;
}

import { useEffect, useState } from 'react';

/** For so many milliseconds a press waits for what it can do without. */
const TIMEOUT = 5000;

/**
 * For what makes a press right, but is not needed for its request: true while that is awaited, and no longer
 * than five seconds. Then the last known answer counts, or else what holds for most, and it is asked for on.
 * Whoever calls it awaits nothing any more once a try has failed.
 */
export function useWaitWithTimeout(isWaiting: boolean): boolean {
  const [hasTimedOut, setTimedOut] = useState(false);
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => setTimedOut(true), TIMEOUT);
    return () => {
      clearTimeout(timer);
      setTimedOut(false);
    };
  }, [isWaiting]);
  return isWaiting && !hasTimedOut;
}

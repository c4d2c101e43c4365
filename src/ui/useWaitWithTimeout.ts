import { useEffect, useState } from 'react';

/** For so many milliseconds a press waits for what it can do without. */
const LONGEST = 5000;

/**
 * For what makes a press right, but is not needed for its request: true while that is awaited, and no longer
 * than five seconds. Then the last known answer counts, or else what holds for most, and it is asked for on.
 * Whoever calls it awaits nothing any more once a try has failed.
 */
export function useWaitWithTimeout(isAwaited: boolean): boolean {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    if (!isAwaited) return;
    const timer = setTimeout(() => setOver(true), LONGEST);
    return () => {
      clearTimeout(timer);
      setOver(false);
    };
  }, [isAwaited]);
  return isAwaited && !isOver;
}

import { useEffect, useState } from 'react';

import { useIsFocused } from '../../shell/NavigationService';

/** Counts up at an interval, for content that rotates. Pauses while the screen is covered. */
export function useIntervalCount(duration: number, isStopped = false): number {
  const [count, setCount] = useState(0);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused || isStopped) return;
    const timer = setInterval(() => setCount((current) => current + 1), duration);
    return () => clearInterval(timer);
  }, [isFocused, isStopped, duration]);
  return count;
}

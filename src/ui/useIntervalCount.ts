import { useEffect, useState } from 'react';

import { useIsFocused } from '../shell/NavigationService';

/** Counts the turns of what shows one thing after the other. Under another screen it stays as it is. */
export function useIntervalCount(duration: number, isStopped = false): number {
  const [count, setCount] = useState(0);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused || isStopped) return;
    const timer = setInterval(() => setCount((last) => last + 1), duration);
    return () => clearInterval(timer);
  }, [isFocused, isStopped, duration]);
  return count;
}

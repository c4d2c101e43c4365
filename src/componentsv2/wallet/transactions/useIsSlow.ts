import { useEffect, useState } from 'react';

/**
 * True if `isRunning` has been true for more than `delay` ms. Short requests need no loading
 * indicator.
 */
export function useIsSlow(isRunning: boolean, delay = 200): boolean {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    if (!isRunning) return;
    const timer = setTimeout(() => setSlow(true), delay);
    return () => {
      clearTimeout(timer);
      setSlow(false);
    };
  }, [isRunning, delay]);
  return isRunning && isSlow;
}

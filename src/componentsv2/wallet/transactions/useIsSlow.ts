import { useEffect, useState } from 'react';

/** Whether something has been going on for more than a moment: what ends at once needs no loading look. */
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

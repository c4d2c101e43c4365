import { useEffect, useState } from 'react';

/**
 * Whether something is in view that comes `delay` milliseconds after it was mounted and goes after
 * `duration` more; 0 keeps it. Later changes of the two don't count.
 */
export function useTimedVisibility(delay: number, duration: number): boolean {
  const [times] = useState({ delay, duration });
  const [isShown, setShown] = useState(!delay);

  useEffect(() => {
    const showTimer = times.delay && setTimeout(() => setShown(true), times.delay);
    const hideTimer =
      times.duration && setTimeout(() => setShown(false), times.delay + times.duration);
    return () => [showTimer, hideTimer].forEach((timer) => timer && clearTimeout(timer));
  }, [times]);

  return isShown;
}

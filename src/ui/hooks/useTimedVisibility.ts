import { useEffect, useState } from 'react';

/**
 * True from `delay` ms after mounting, for `duration` ms. With a duration of 0, it stays true.
 * Later changes of the two are ignored.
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

import { useEffect, useState } from 'react';

/**
 * True if the view with the handlers was not touched for `timeout` ms. A timeout of 0 turns this
 * off.
 */
export function useIsInactive(timeout: number) {
  const [touches, setTouches] = useState(0);
  const [inactiveAfter, setInactiveAfter] = useState<number>();

  useEffect(() => {
    if (!timeout) return;
    const timer = setTimeout(() => setInactiveAfter(touches), timeout);
    return () => clearTimeout(timer);
  }, [timeout, touches]);

  const handlers = timeout
    ? {
        // Counts the touch without handling it.
        onStartShouldSetResponderCapture: () => {
          setTouches((count) => count + 1);
          return false;
        },
      }
    : undefined;
  return [inactiveAfter === touches, handlers] as const;
}

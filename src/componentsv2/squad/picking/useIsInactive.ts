import { useEffect, useState } from 'react';

/** Whether nobody has touched what gets the handlers for so many milliseconds. 0 watches nothing. */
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
        // Sees each touch and leaves it to whatever it was meant for.
        onStartShouldSetResponderCapture: () => {
          setTouches((count) => count + 1);
          return false;
        },
      }
    : undefined;
  return [inactiveAfter === touches, handlers] as const;
}

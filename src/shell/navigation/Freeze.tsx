import { type PropsWithChildren, Suspense, use, useEffect, useState } from 'react';

const never = new Promise<never>(() => {});

/** Long enough for a screen to leave, and to do what it does when it is covered. */
const grace = 1000;

/**
 * Draws nothing anew while it is covered. Everything inside stays as it is, effects and their timers go
 * on, and what has changed meanwhile is drawn at once when it is seen again.
 */
export function Freeze({ isCovered, children }: PropsWithChildren<{ isCovered: boolean }>) {
  const [isStill, setStill] = useState(false);
  useEffect(() => {
    if (!isCovered) return;
    const timer = setTimeout(() => setStill(true), grace);
    return () => {
      clearTimeout(timer);
      setStill(false);
    };
  }, [isCovered]);

  return (
    <Suspense>
      <Held isHeld={isCovered && isStill}>{children}</Held>
    </Suspense>
  );
}

function Held({ isHeld, children }: PropsWithChildren<{ isHeld: boolean }>) {
  if (isHeld) use(never);
  return children;
}

import { type PropsWithChildren, Suspense, use, useEffect, useState } from 'react';

const pendingForever = new Promise<never>(() => {});

/** Long enough for a screen to leave, and to do what it does when it is covered. */
const FREEZE_DELAY = 1000;

/**
 * Draws nothing anew while it is covered. Everything inside stays as it is, effects and their timers go
 * on, and what has changed meanwhile is drawn at once when it is seen again.
 */
export function Freeze({ isCovered, children }: PropsWithChildren<{ isCovered: boolean }>) {
  const [isStill, setStill] = useState(false);
  useEffect(() => {
    if (!isCovered) return;
    const timer = setTimeout(() => setStill(true), FREEZE_DELAY);
    return () => {
      clearTimeout(timer);
      setStill(false);
    };
  }, [isCovered]);

  return (
    <Suspense>
      <SuspendIf isHeld={isCovered && isStill}>{children}</SuspendIf>
    </Suspense>
  );
}

function SuspendIf({ isHeld, children }: PropsWithChildren<{ isHeld: boolean }>) {
  if (isHeld) use(pendingForever);
  return children;
}

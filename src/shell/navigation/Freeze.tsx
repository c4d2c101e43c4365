import { type PropsWithChildren, Suspense, use, useEffect, useState } from 'react';

const pendingForever = new Promise<never>(() => {});

/** Long enough for a screen to leave, and to do what it does when it is covered. */
const FREEZE_DELAY = 1000;

/**
 * Draws nothing anew while it is covered. Everything inside stays as it is, effects and their timers go
 * on, and what has changed meanwhile is drawn at once when it is seen again.
 */
export function Freeze({ isFrozen, children }: PropsWithChildren<{ isFrozen: boolean }>) {
  const [isDelayOver, setDelayOver] = useState(false);
  useEffect(() => {
    if (!isFrozen) return;
    const timer = setTimeout(() => setDelayOver(true), FREEZE_DELAY);
    return () => {
      clearTimeout(timer);
      setDelayOver(false);
    };
  }, [isFrozen]);

  return (
    <Suspense>
      <SuspendIf isSuspended={isFrozen && isDelayOver}>{children}</SuspendIf>
    </Suspense>
  );
}

function SuspendIf({ isSuspended, children }: PropsWithChildren<{ isSuspended: boolean }>) {
  if (isSuspended) use(pendingForever);
  return children;
}

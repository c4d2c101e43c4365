import { type PropsWithChildren, Suspense, use, useEffect, useState } from 'react';

const pendingForever = new Promise<never>(() => {});

/** In ms. Gives the screen time to finish its animation and its blur handlers. */
const FREEZE_DELAY = 1000;

/**
 * Stops re-rendering its children while `isFrozen`. Their effects and timers continue. When it
 * ends, they render with the latest state.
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

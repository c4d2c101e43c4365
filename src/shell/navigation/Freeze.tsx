import { type PropsWithChildren, Suspense, use } from 'react';

import { useDelayedTrue } from '../../ui/hooks/useDelayedTrue';

const pendingForever = new Promise<never>(() => {});

/** In ms. Gives the screen time to finish its animation and its blur handlers. */
const FREEZE_DELAY = 1000;

/**
 * Stops re-rendering its children while `isFrozen`. When it ends, they render with the latest
 * state. Until then:
 * - Effects, timers and subscriptions continue. Effect events see the values of the last render.
 * - Layout effects are cleaned up, and refs to views are null.
 */
export function Freeze({ isFrozen, children }: PropsWithChildren<{ isFrozen: boolean }>) {
  const isSuspended = useDelayedTrue(isFrozen, FREEZE_DELAY);
  return (
    <Suspense>
      <SuspendIf isSuspended={isSuspended}>{children}</SuspendIf>
    </Suspense>
  );
}

function SuspendIf({ isSuspended, children }: PropsWithChildren<{ isSuspended: boolean }>) {
  if (isSuspended) use(pendingForever);
  return children;
}

/*
 * Shows a fallback until a timer has run out, then the children for as long as the component stays
 * mounted.
 */
import { useEffect, useState, type ReactNode } from 'react';

interface DelayedProps {
  /** In ms. */
  waitBeforeShow: number;
  fallBack?: ReactNode;
  children?: ReactNode;
}

export function Delayed({ waitBeforeShow, fallBack, children }: DelayedProps) {
  const [hasWaited, setHasWaited] = useState(false);
  // A changed wait restarts the timer, but never hides children that are already shown.
  useEffect(() => {
    const timer = setTimeout(() => setHasWaited(true), waitBeforeShow);
    return () => clearTimeout(timer);
  }, [waitBeforeShow]);
  return hasWaited ? children : fallBack;
}

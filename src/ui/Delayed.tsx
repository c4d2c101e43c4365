import { useEffect, useState, type ReactNode } from 'react';

interface DelayedProps {
  /** In milliseconds. */
  waitBeforeShow: number;
  fallBack?: ReactNode;
  children?: ReactNode;
}

/** Shows the fallback for a while, then the children for good. */
export function Delayed({ waitBeforeShow, fallBack, children }: DelayedProps) {
  const [hasWaited, setHasWaited] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasWaited(true), waitBeforeShow);
    return () => clearTimeout(timer);
  }, [waitBeforeShow]);
  return hasWaited ? children : fallBack;
}

import { useEffect, useState } from 'react';

/** A state that ends by itself some milliseconds after it last began. */
export function useTimedFlag(duration: number) {
  const [startedAt, setStartedAt] = useState<number>();

  useEffect(() => {
    if (startedAt === undefined) return;
    const timer = setTimeout(() => setStartedAt(undefined), duration);
    return () => clearTimeout(timer);
  }, [startedAt, duration]);

  return {
    isOn: startedAt !== undefined,
    begin: () => setStartedAt(performance.now()),
    end: () => setStartedAt(undefined),
  };
}

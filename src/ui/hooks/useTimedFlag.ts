import { useEffect, useState } from 'react';

/** A flag that resets itself `duration` ms after the last `begin`. */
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

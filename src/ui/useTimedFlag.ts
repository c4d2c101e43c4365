import { useEffect, useState } from 'react';

/** A state that ends by itself some milliseconds after it last began. */
export function useTimedFlag(duration: number) {
  const [beganAt, setBeganAt] = useState<number>();

  useEffect(() => {
    if (beganAt === undefined) return;
    const timer = setTimeout(() => setBeganAt(undefined), duration);
    return () => clearTimeout(timer);
  }, [beganAt, duration]);

  return {
    isOn: beganAt !== undefined,
    begin: () => setBeganAt(performance.now()),
    end: () => setBeganAt(undefined),
  };
}

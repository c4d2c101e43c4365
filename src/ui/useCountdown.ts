import { useEffect, useState } from 'react';

/** The seconds that are left until something may be asked for again, and what starts them anew. */
export function useCountdown(from: number): [left: number, restart: () => void] {
  const [left, setLeft] = useState(from);
  useEffect(() => {
    if (left === 0) return;
    const tick = setTimeout(() => setLeft(left - 1), 1000);
    return () => clearTimeout(tick);
  }, [left]);
  return [left, () => setLeft(from)];
}

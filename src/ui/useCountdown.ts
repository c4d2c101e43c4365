import { useEffect, useState } from 'react';

/** The seconds that are left until something may be asked for again, and what starts them anew. */
export function useCountdown(from: number): [left: number, restart: () => void] {
  const createCountdown = (left: number) => ({ left, end: Date.now() + left * 1000 });
  const [count, setCount] = useState(() => createCountdown(from));
  useEffect(() => {
    const { left, end } = count;
    if (left === 0) return;
    const tick = () => {
      // No ticks come while the user reads his messages, but time passes.
      const next = Math.max(0, Math.round((end - Date.now()) / 1000));
      // The phone's clock may have been set back.
      setCount(next < left ? { left: next, end } : createCountdown(left - 1));
    };
    const timer = setTimeout(tick, 1000);
    return () => clearTimeout(timer);
  }, [count]);
  return [count.left, () => setCount(createCountdown(from))];
}

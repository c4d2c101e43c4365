import { useEffect, useState } from 'react';

/** The seconds that are left until something may be asked for again, and what starts them anew. */
export function useCountdown(from: number): [left: number, restart: () => void] {
  const begin = () => ({ left: from, end: Date.now() + from * 1000 });
  const [count, setCount] = useState(begin);
  useEffect(() => {
    const { left, end } = count;
    if (left === 0) return;
    // No ticks come while the user reads his messages, but time passes.
    const look = () => setCount({ left: Math.max(0, Math.round((end - Date.now()) / 1000)), end });
    const tick = setTimeout(look, 1000);
    return () => clearTimeout(tick);
  }, [count]);
  return [count.left, () => setCount(begin())];
}

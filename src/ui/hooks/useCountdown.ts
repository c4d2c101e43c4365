import { useEffect, useState } from 'react';

/** Counts down seconds, such as until another OTP can be requested. */
export function useCountdown(from: number): [left: number, restart: () => void] {
  const createCountdown = (left: number) => ({ left, end: Date.now() + left * 1000 });
  const [count, setCount] = useState(() => createCountdown(from));
  useEffect(() => {
    const { left, end } = count;
    if (left === 0) return;
    const tick = () => {
      // Timers stop while the user reads the SMS in another app.
      const next = Math.max(0, Math.round((end - Date.now()) / 1000));
      // The phone's clock may have been set back.
      setCount(next < left ? { left: next, end } : createCountdown(left - 1));
    };
    const timer = setTimeout(tick, 1000);
    return () => clearTimeout(timer);
  }, [count]);
  return [count.left, () => setCount(createCountdown(from))];
}

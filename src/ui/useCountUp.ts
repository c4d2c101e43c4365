import { useEffect, useRef, useState } from 'react';

import { prefersReducedMotion } from './prefersReducedMotion';

/** Runs from 0 to the number, and from there to the next one, with one decimal on the way. */
export function useCountUp(target: number, duration: number, delay = 0): number {
  const [shown, setShown] = useState(0);
  const latest = useRef(0);

  useEffect(() => {
    const from = latest.current;
    if (prefersReducedMotion() || from === target) return;
    const begin = performance.now() + delay;
    let frame = requestAnimationFrame(function step() {
      const share = Math.min(Math.max((performance.now() - begin) / duration, 0), 1);
      latest.current = Math.round((from + (target - from) * share) * 10) / 10;
      setShown(latest.current);
      if (share < 1) frame = requestAnimationFrame(step);
    });
    return () => cancelAnimationFrame(frame);
  }, [target, duration, delay]);

  return prefersReducedMotion() ? target : shown;
}

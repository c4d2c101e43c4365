import { useEffect, useRef, useState } from 'react';

import { prefersReducedMotion } from '../animations/prefersReducedMotion';

/**
 * Animates a number from 0 to the target, and later from one target to the next. In between, it has
 * one decimal.
 */
export function useCountUp(target: number, duration: number, delay = 0): number {
  const [displayed, setDisplayed] = useState(0);
  const latest = useRef(0);

  useEffect(() => {
    const from = latest.current;
    if (prefersReducedMotion() || from === target) return;
    const startTime = performance.now() + delay;
    let frame = requestAnimationFrame(function step() {
      const progress = Math.min(Math.max((performance.now() - startTime) / duration, 0), 1);
      latest.current = Math.round((from + (target - from) * progress) * 10) / 10;
      setDisplayed(latest.current);
      if (progress < 1) frame = requestAnimationFrame(step);
    });
    return () => cancelAnimationFrame(frame);
  }, [target, duration, delay]);

  return prefersReducedMotion() ? target : displayed;
}

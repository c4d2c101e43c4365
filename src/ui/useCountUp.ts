import { useEffect, useState } from 'react';

import { lessMotion } from './lessMotion';

/** Runs from 0 to the number that was given first, with one decimal on the way. */
export function useCountUp(target: number, duration: number, delay = 0): number {
  const [last] = useState(target);
  const [shown, setShown] = useState(() => (lessMotion() ? target : 0));

  useEffect(() => {
    if (lessMotion()) return;
    const begin = performance.now() + delay;
    let frame = requestAnimationFrame(function step() {
      const share = Math.min(Math.max((performance.now() - begin) / duration, 0), 1);
      setShown(Math.round(last * share * 10) / 10);
      if (share < 1) frame = requestAnimationFrame(step);
    });
    return () => cancelAnimationFrame(frame);
  }, [last, duration, delay]);

  return shown;
}

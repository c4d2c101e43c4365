import { useEffect, useState } from 'react';

/** True once `isOn` has been true for `delay` ms. False as soon as `isOn` is. */
export function useDelayedTrue(isOn: boolean, delay: number): boolean {
  const [isDelayOver, setDelayOver] = useState(false);
  useEffect(() => {
    if (!isOn) return;
    const timer = setTimeout(() => setDelayOver(true), delay);
    return () => {
      clearTimeout(timer);
      setDelayOver(false);
    };
  }, [isOn, delay]);
  return isOn && isDelayOver;
}

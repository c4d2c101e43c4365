import { useEffect, useState } from 'react';

import { useIsFocused } from '../shell/NavigationService';

/** Counts the turns of what shows one thing after the other. Under another screen it stays as it is. */
export function useIntervalCount(duration: number, isOver = false): number {
  const [turn, setTurn] = useState(0);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused || isOver) return;
    const timer = setInterval(() => setTurn((last) => last + 1), duration);
    return () => clearInterval(timer);
  }, [isFocused, isOver, duration]);
  return turn;
}

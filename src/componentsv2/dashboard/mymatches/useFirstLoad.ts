import { useEffect, useEffectEvent, useState } from 'react';

/** Loads as soon as the screen is there, and answers whether that has ended, well or not. */
export function useFirstLoad(load: () => unknown): boolean {
  const [isOver, setOver] = useState(false);
  const start = useEffectEvent(async () => {
    await load();
    setOver(true);
  });
  useEffect(() => void start(), []);
  return isOver;
}

import { useEffect, useEffectEvent, useState } from 'react';

/** Loads as soon as the screen is there, and answers whether that has ended, well or not. */
export function useFirstLoad(load: () => Promise<unknown>): boolean {
  const [isOver, setOver] = useState(false);
  const start = useEffectEvent(load);
  useEffect(() => {
    const run = async () => {
      await start();
      setOver(true);
    };
    void run();
  }, []);
  return isOver;
}

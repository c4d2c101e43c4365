import { useState } from 'react';

import { useLoad } from '../../../ui/useLoad';

/** Loads a list whenever the screen is seen. Answers whether that has ended once, well or not. */
export function useLoadListOnFocus(load: () => Promise<boolean>): boolean {
  const [isOver, setOver] = useState(false);
  useLoad(async () => {
    const hasCome = await load();
    setOver(true);
    return hasCome;
  });
  return isOver;
}

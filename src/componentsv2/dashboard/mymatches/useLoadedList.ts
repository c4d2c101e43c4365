import { useState } from 'react';

import { useRenewed } from '../../../ui/useRenewed';

/** Loads a list whenever the screen is seen. Answers whether that has ended once, well or not. */
export function useLoadedList(load: () => Promise<boolean>): boolean {
  const [isOver, setOver] = useState(false);
  useRenewed('list', async () => {
    const hasCome = await load();
    setOver(true);
    return hasCome;
  });
  return isOver;
}

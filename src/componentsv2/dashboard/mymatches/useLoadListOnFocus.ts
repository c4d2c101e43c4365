import { useState } from 'react';

import { useLoad } from '../../../ui/useLoad';

/** Loads a list whenever the screen is seen. Answers whether that has ended once, well or not. */
export function useLoadListOnFocus(load: () => Promise<boolean>): boolean {
  const [hasEnded, setEnded] = useState(false);
  useLoad(async () => {
    const isLoaded = await load();
    setEnded(true);
    return isLoaded;
  });
  return hasEnded;
}

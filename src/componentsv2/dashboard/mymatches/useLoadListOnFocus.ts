import { useState } from 'react';

import { useLoad } from '../../../ui/hooks/useLoad';

/**
 * Loads a list each time the screen gets focus. Returns true after the first request, even if it
 * has failed.
 */
export function useLoadListOnFocus(load: () => Promise<boolean>): boolean {
  const [hasEnded, setEnded] = useState(false);
  useLoad(async () => {
    const isLoaded = await load();
    setEnded(true);
    return isLoaded;
  });
  return hasEnded;
}

import { useEffect, useState } from 'react';

import { getAsyncStorageItem, storeData } from '../../../core/storage';

const KEY = 'pdf_tooltip';
const TIMES = 2;
const SHOWN_FOR = 5000;

/** Whether to point at the list of all squads: for a moment on the first visits to a match that has begun. */
export function usePdfHint(hasBegun: boolean): boolean {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    if (!hasBegun) return;
    let isGone = false;
    let timer: ReturnType<typeof setTimeout>;
    const countVisit = async () => {
      const { count = 0 } = (await getAsyncStorageItem<{ count: number }>(KEY)) ?? {};
      if (count === TIMES) {
        // Who comes here that often needs no hint on the comparison of squads either.
        await storeData('tc_tooltip', JSON.stringify({ count: 3 }));
      }
      if (count >= TIMES) return;
      await storeData(KEY, JSON.stringify({ count: count + 1 }));
      if (isGone) return;
      setShown(true);
      timer = setTimeout(() => setShown(false), SHOWN_FOR);
    };
    void countVisit();
    return () => {
      isGone = true;
      clearTimeout(timer);
    };
  }, [hasBegun]);
  return isShown;
}

import { useEffect, useState } from 'react';

import { getAsyncStorageItem, storeData } from '../../../core/storage';

const KEY = 'preview_tooltip';
const TIMES = 3;

/** Whether to point at the way back to the comparison: for five seconds on the first visits from there. */
export function useCompareHint(isFromComparison: boolean): boolean {
  const [isShown, setShown] = useState(false);

  useEffect(() => {
    if (!isFromComparison) return;
    let isGone = false;
    let timer: ReturnType<typeof setTimeout>;
    const countVisit = async () => {
      const { count = 0 } = (await getAsyncStorageItem<{ count: number }>(KEY)) ?? {};
      if (count > TIMES) return;
      await storeData(KEY, JSON.stringify({ count: count + 1 }));
      if (count === TIMES || isGone) return;
      setShown(true);
      timer = setTimeout(() => setShown(false), 5000);
    };
    void countVisit();
    return () => {
      isGone = true;
      clearTimeout(timer);
    };
  }, [isFromComparison]);

  return isShown;
}

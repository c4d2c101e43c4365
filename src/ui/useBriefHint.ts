import { useEffect, useEffectEvent, useState } from 'react';

import { getAsyncStorageItem, storeData } from '../core/storage';

const SHOWN_FOR = 5000;

/** Whether to show a hint: for five seconds, where it is due by the time that it is wanted. */
export function useBriefHint(isDue: () => Promise<boolean>, isWanted = true): boolean {
  const [isShown, setShown] = useState(false);
  const ask = useEffectEvent(isDue);

  useEffect(() => {
    if (!isWanted) return;
    let isGone = false;
    let timer: ReturnType<typeof setTimeout>;
    const begin = async () => {
      if (!(await ask()) || isGone) return;
      setShown(true);
      timer = setTimeout(() => setShown(false), SHOWN_FOR);
    };
    // Where the store cannot be read, there is none.
    begin().catch(() => {});
    return () => {
      isGone = true;
      clearTimeout(timer);
    };
  }, [isWanted]);

  return isShown;
}

/** Counts a visit under the key, and tells whether it was among the first three. */
export async function isEarlyVisit(key: string): Promise<boolean> {
  const { count = 0 } = (await getAsyncStorageItem<{ count: number }>(key)) ?? {};
  if (count > 3) return false;
  await storeData(key, JSON.stringify({ count: count + 1 }));
  return count < 3;
}

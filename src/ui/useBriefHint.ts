import { useEffect, useEffectEvent } from 'react';

import { getAsyncStorageItem, storeData } from '../core/storage';
import { useTimedFlag } from './useTimedFlag';

/** Whether to show a hint: for five seconds, where it is due by the time that it is wanted. */
export function useBriefHint(isDue: () => Promise<boolean>, isEnabled = true): boolean {
  const hint = useTimedFlag(5000);
  const checkIsDue = useEffectEvent(isDue);
  const show = useEffectEvent(hint.begin);

  useEffect(() => {
    if (!isEnabled) return;
    let isCancelled = false;
    checkIsDue().then(
      (isHintDue) => isHintDue && !isCancelled && show(),
      // Where the store cannot be read, there is none.
      () => {},
    );
    return () => {
      isCancelled = true;
    };
  }, [isEnabled]);

  return hint.isOn;
}

/** Counts a visit under the key, and tells whether it was among the first three. */
export async function countEarlyVisit(key: string): Promise<boolean> {
  const { count = 0 } = (await getAsyncStorageItem<{ count: number }>(key)) ?? {};
  if (count > 3) return false;
  await storeData(key, JSON.stringify({ count: count + 1 }));
  return count < 3;
}

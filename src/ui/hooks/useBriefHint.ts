import { useEffect, useEffectEvent } from 'react';

import { getAsyncStorageItem, storeData } from '../../core/storage/storage';
import { useTimedFlag } from './useTimedFlag';

/** Shows a hint for five seconds if `isDue` returns true once the hint is enabled. */
export function useBriefHint(isDue: () => Promise<boolean>, isEnabled = true): boolean {
  const hint = useTimedFlag(5000);
  const checkIsDue = useEffectEvent(isDue);
  const show = useEffectEvent(hint.begin);

  useEffect(() => {
    if (!isEnabled) return;
    let isCancelled = false;
    checkIsDue().then(
      (isHintDue) => isHintDue && !isCancelled && show(),
      // If the storage cannot be read, there is no hint.
      () => {},
    );
    return () => {
      isCancelled = true;
    };
  }, [isEnabled]);

  return hint.isOn;
}

/** Counts a visit under the key. Returns true for the first three. */
export async function countEarlyVisit(key: string): Promise<boolean> {
  const { count = 0 } = (await getAsyncStorageItem<{ count: number }>(key)) ?? {};
  if (count > 3) return false;
  await storeData(key, JSON.stringify({ count: count + 1 }));
  return count < 3;
}

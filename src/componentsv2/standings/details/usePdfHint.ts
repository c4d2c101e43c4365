import { getAsyncStorageItem, storeData } from '../../../core/storage';
import { useBriefHint } from '../../../ui/useBriefHint';

const KEY = 'pdf_tooltip';
const TIMES = 2;

async function isDue(): Promise<boolean> {
  const { count = 0 } = (await getAsyncStorageItem<{ count: number }>(KEY)) ?? {};
  if (count === TIMES) {
    // Who comes here that often needs no hint on the comparison of squads either.
    await storeData('tc_tooltip', JSON.stringify({ count: 3 }));
  }
  if (count >= TIMES) return false;
  await storeData(KEY, JSON.stringify({ count: count + 1 }));
  return true;
}

/** Whether to point at the list of all squads: on the first visits to a match that has begun. */
export const usePdfHint = (hasBegun: boolean): boolean => useBriefHint(isDue, hasBegun);

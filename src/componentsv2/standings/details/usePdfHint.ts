import { getAsyncStorageItem, storeData } from '../../../core/storage';
import { useBriefHint } from '../../../ui/useBriefHint';

const KEY = 'pdf_tooltip';
const MAX_HINTS = 2;

async function shouldShowHint(): Promise<boolean> {
  const { count = 0 } = (await getAsyncStorageItem<{ count: number }>(KEY)) ?? {};
  if (count === MAX_HINTS) {
    // Who comes here that often needs no hint on the comparison of squads either.
    await storeData('tc_tooltip', JSON.stringify({ count: 3 }));
  }
  if (count >= MAX_HINTS) return false;
  await storeData(KEY, JSON.stringify({ count: count + 1 }));
  return true;
}

/** Whether to point at the list of all squads: on the first visits to a match that has begun. */
export const usePdfHint = (hasBegun: boolean): boolean => useBriefHint(shouldShowHint, hasBegun);

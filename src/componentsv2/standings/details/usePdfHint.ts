import { getAsyncStorageItem, storeData } from '../../../core/storage/storage';
import { useBriefHint } from '../../../ui/hooks/useBriefHint';

const KEY = 'pdf_tooltip';
const MAX_HINTS = 2;

async function shouldShowHint(): Promise<boolean> {
  const { count = 0 } = (await getAsyncStorageItem<{ count: number }>(KEY)) ?? {};
  if (count === MAX_HINTS) {
    // After this many visits, the user does not need the hint in `TeamComparison` either.
    await storeData('tc_tooltip', JSON.stringify({ count: 3 }));
  }
  if (count >= MAX_HINTS) return false;
  await storeData(KEY, JSON.stringify({ count: count + 1 }));
  return true;
}

/**
 * Returns true on the first visits to a match that has started. A tooltip then explains the PDF.
 */
export const usePdfHint = (hasBegun: boolean): boolean => useBriefHint(shouldShowHint, hasBegun);

import { isAvailableAsync, requestReview } from 'expo-store-review';

import { device } from '../device';
import { ignoreErrors } from '../ignoreErrors';
import type { StoreReview } from './types';

async function showPrompt(): Promise<void> {
  if (!(await isAvailableAsync())) throw new Error('This phone has no store to ask');
  await requestReview();
}

export const storeReview: StoreReview = {
  request: (storePage) => ignoreErrors(() => showPrompt().catch(() => device.openUrl(storePage))),
};

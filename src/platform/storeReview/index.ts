import { isAvailableAsync, requestReview } from 'expo-store-review';

import { device } from '../device';
import { quietly } from '../quietly';
import type { StoreReview } from './types';

export const storeReview: StoreReview = {
  request: (storePage) =>
    quietly(async () => ((await isAvailableAsync()) ? requestReview() : device.openUrl(storePage))),
};

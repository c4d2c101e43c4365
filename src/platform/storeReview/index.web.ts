import type { StoreReview } from './types';

/** No store has given the browser this app. */
export const storeReview: StoreReview = { request: () => {} };

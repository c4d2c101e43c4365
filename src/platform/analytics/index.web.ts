import type { Analytics } from './types';

/** The service counts phones only; the app's own event service hears of a browser all the same. */
export const analytics: Analytics = {
  setCollectionEnabled() {},
  setUserId() {},
  logEvent() {},
  logScreenView() {},
  logPurchase() {},
};

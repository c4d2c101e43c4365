import type { Analytics } from './types';

/** Firebase counts phones only. The app's own events are still sent from browsers. */
export const analytics: Analytics = {
  setCollectionEnabled() {},
  setUserId() {},
  logEvent() {},
  logScreenView() {},
  logPurchase() {},
};

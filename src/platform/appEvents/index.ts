import type { AppEvents } from './types';

/** The network's library stops an app that has no account there: until there is one, nothing is sent. */
export const appEvents: AppEvents = {
  logEvent() {},
  logPurchase() {},
};

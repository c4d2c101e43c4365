import type { AppEvents } from './types';

/**
 * Sends nothing until there is an account: without one, the network's library would crash the app.
 */
export const appEvents: AppEvents = {
  logEvent() {},
  logPurchase() {},
};

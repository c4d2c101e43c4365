import type { EventProperties } from '../analytics/types';

/** The social network's log of app events. */
export interface AppEvents {
  logEvent: (name: string, properties?: EventProperties) => void;
  logPurchase: (amount: number, currency: string, properties?: EventProperties) => void;
}

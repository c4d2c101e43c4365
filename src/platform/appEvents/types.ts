import type { EventProperties } from '../analytics/types';

export interface AppEvents {
  logEvent: (name: string, properties?: EventProperties) => void;
  logPurchase: (amount: number, currency: string, properties?: EventProperties) => void;
}

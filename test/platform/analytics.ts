import type { Analytics } from '../../src/platform/analytics/types';
import { recorded } from './recorded';

export const analytics = recorded<Analytics>({
  setCollectionEnabled: () => {},
  setUserId: () => {},
  logEvent: () => {},
  logScreenView: () => {},
  logPurchase: () => {},
});

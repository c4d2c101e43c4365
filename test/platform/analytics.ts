import type { Analytics } from '../../src/platform/analytics/types';
import { mockFunctions } from './mockFunctions';

export const analytics = mockFunctions<Analytics>({
  setCollectionEnabled: () => {},
  setUserId: () => {},
  logEvent: () => {},
  logScreenView: () => {},
  logPurchase: () => {},
});

import type { Attribution } from '../../src/platform/attribution/types';
import { mockFunctions } from './mockFunctions';

export const attribution = mockFunctions<Attribution>({
  subscribe: () => () => {},
  latestReferringParams: async () => ({}),
  setIdentity: () => {},
  logout: () => {},
  logRegistration: () => {},
  logView: async () => {},
  logPurchase: async () => {},
});

import type { Attribution } from '../../src/platform/attribution/types';
import { mockFunctions } from './mockFunctions';

export const attribution = mockFunctions<Attribution>({
  subscribe: () => () => {},
  getLatestReferringParams: async () => ({}),
  setIdentity: () => {},
  logout: () => {},
  logRegistration: () => {},
  logView: async () => {},
  logPurchase: async () => {},
});

import type { Attribution } from '../../src/platform/attribution/types';
import { recorded } from './recorded';

export const attribution = recorded<Attribution>({
  subscribe: () => () => {},
  latestReferringParams: async () => ({}),
  setIdentity: () => {},
  logout: () => {},
  logRegistration: () => {},
  logView: async () => {},
  logPurchase: async () => {},
});

import branch, { BranchEvent } from 'react-native-branch';
import { quietly } from '../quietly';
import type { Attribution } from './types';

export const attribution: Attribution = {
  subscribe: (listener) =>
    branch.subscribe(({ params, error }) =>
      listener({ params: params ?? null, error: error ?? null }),
    ),
  latestReferringParams: () => branch.getLatestReferringParams(),
  setIdentity: (identity) => quietly(() => branch.setIdentity(identity)),
  logout: () => quietly(() => branch.logout()),
  logRegistration: ({ transaction_id, registration_id, customData, ...event }) =>
    quietly(() =>
      new BranchEvent(BranchEvent.CompleteRegistration, [], {
        ...event,
        transactionID: transaction_id,
        customData: { ...customData, registration_id },
      }).logEvent(),
    ),
  async logPurchase(canonicalId, { revenue, currency, price }) {
    const item = await branch.createBranchUniversalObject(canonicalId, {
      locallyIndex: true,
      contentMetadata: { price, currency },
    });
    await item.logEvent(BranchEvent.Purchase, { revenue, currency });
  },
};

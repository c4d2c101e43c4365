import branch, { BranchEvent } from 'react-native-branch';
import { ignoreErrors } from '../ignoreErrors';
import type { Attribution } from './types';

// The build sets the service up when it has a key for it; without that its native half ends the app.
const isSetUp = Boolean(process.env.EXPO_PUBLIC_ATTRIBUTION_KEY);

const tell = (report: () => unknown) => {
  if (isSetUp) ignoreErrors(report);
};

/** Its answer comes over the network: at the first start nothing is known yet when the app asks. */
async function paramsOfSession(): Promise<Record<string, unknown>> {
  let stop = () => {};
  const params = await new Promise<Record<string, unknown>>((resolve, reject) => {
    const take = (known: Record<string, unknown> = {}) =>
      '+clicked_branch_link' in known && resolve(known);
    stop = branch.subscribe(({ params: known }) => take(known));
    branch.getLatestReferringParams().then(take, reject);
  });
  stop();
  return params;
}

export const attribution: Attribution = {
  subscribe: (listener) =>
    isSetUp
      ? branch.subscribe(({ params, error }) =>
          listener({ params: params ?? null, error: error ?? null }),
        )
      : () => {},
  latestReferringParams: async () => (isSetUp ? paramsOfSession() : {}),
  setIdentity: (identity) => tell(() => branch.setIdentity(identity)),
  logout: () => tell(() => branch.logout()),
  logRegistration: ({ transaction_id, registration_id, customData, ...event }) =>
    tell(() =>
      new BranchEvent(BranchEvent.CompleteRegistration, [], {
        ...event,
        transactionID: transaction_id,
        customData: { ...customData, registration_id },
      }).logEvent(),
    ),
  async logView(canonicalId) {
    if (!isSetUp) return;
    const item = await branch.createBranchUniversalObject(canonicalId, { locallyIndex: true });
    await item.logEvent(BranchEvent.ViewItem);
  },
  async logPurchase(canonicalId, { revenue, currency, price }) {
    if (!isSetUp) return;
    const item = await branch.createBranchUniversalObject(canonicalId, {
      locallyIndex: true,
      contentMetadata: { price, currency },
    });
    await item.logEvent(BranchEvent.Purchase, { revenue, currency });
  },
};

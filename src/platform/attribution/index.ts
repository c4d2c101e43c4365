import branch, { BranchEvent } from 'react-native-branch';
import { ignoreErrors } from '../ignoreErrors';
import type { Attribution } from './types';

// The build includes the native library only if there is a key. Calling it without one would crash
// the app.
const isSetUp = Boolean(process.env.EXPO_PUBLIC_ATTRIBUTION_KEY);

const reportIfSetUp = (report: () => unknown) => {
  if (isSetUp) ignoreErrors(report);
};

/**
 * Waits for the network: at the first start, the params are not known yet when the app requests
 * them.
 */
async function waitForReferringParams(): Promise<Record<string, unknown>> {
  let unsubscribe = () => {};
  const params = await new Promise<Record<string, unknown>>((resolve, reject) => {
    const resolveIfKnown = (params: Record<string, unknown> = {}) =>
      '+clicked_branch_link' in params && resolve(params);
    unsubscribe = branch.subscribe(({ params }) => resolveIfKnown(params));
    branch.getLatestReferringParams().then(resolveIfKnown, reject);
  });
  unsubscribe();
  return params;
}

export const attribution: Attribution = {
  subscribe: (listener) =>
    isSetUp
      ? branch.subscribe(({ params, error }) =>
          listener({ params: params ?? null, error: error ?? null }),
        )
      : () => {},
  getLatestReferringParams: async () => (isSetUp ? waitForReferringParams() : {}),
  setIdentity: (identity) => reportIfSetUp(() => branch.setIdentity(identity)),
  logout: () => reportIfSetUp(() => branch.logout()),
  logRegistration: ({ transaction_id, registration_id, customData, ...event }) =>
    reportIfSetUp(() =>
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

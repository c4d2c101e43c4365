import { getLaunchData, onSandboxEvent } from '../sandbox';
import type { Attribution } from './types';

/** Links of the sandbox contain their campaign in query params such as "~channel". */
function referringParams(link: string | undefined): Record<string, unknown> {
  const params = Object.fromEntries(new URLSearchParams(link?.split('#')[0]?.split('?')[1]));
  const isTracked = Object.keys(params).some((name) => name.startsWith('~'));
  return { ...params, '+clicked_branch_link': isTracked };
}

let latestParams: Record<string, unknown> | undefined;

export const attribution: Attribution = {
  subscribe: (listener) =>
    onSandboxEvent('link', ({ url }) => {
      latestParams = referringParams(url);
      listener({ params: latestParams, error: null });
    }),
  getLatestReferringParams: async () =>
    latestParams ?? referringParams((await getLaunchData()).link),
  setIdentity() {},
  logout() {},
  logRegistration() {},
  async logView() {},
  async logPurchase() {},
};

import type { CallerId } from './types';

/** Its libraries that still build speak a newer protocol than the servers. */
export const callerId: CallerId = {
  isUsable: async () => false,
  authenticate: () => Promise.reject(new Error('This build has no caller-id app to ask')),
};

import type { CallerId } from './types';

/** Disabled, since the libraries that still build use a newer protocol than the servers. */
export const callerId: CallerId = {
  isUsable: async () => false,
  authenticate: () => Promise.reject(new Error('This build has no caller-id app to ask')),
};

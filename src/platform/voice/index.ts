import type { Voice } from './types';

/** Not available, until this file is given the outside service. */
export const voice: Voice = {
  isAvailable: false,
  instance: () => null,
  create: () => Promise.reject(new Error('This build has no voice service')),
};

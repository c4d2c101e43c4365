import type { CrashLog } from './types';

/** The browser's own console keeps the errors. */
export const crashLog: CrashLog = {
  log() {},
  recordError: (error) => console.warn(error),
  setUserId() {},
};

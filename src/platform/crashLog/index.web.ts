import type { CrashLog } from './types';

export const crashLog: CrashLog = {
  log() {},
  recordError: (error) => console.warn(error),
  setUserId() {},
};

import type { CrashLog } from '../../src/platform/crashLog/types';
import { mockFunctions } from './mockFunctions';

export const crashLog = mockFunctions<CrashLog>({
  log: () => {},
  recordError: () => {},
  setUserId: () => {},
});

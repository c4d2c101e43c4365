import type { CrashLog } from '../../src/platform/crashLog/types';
import { recorded } from './recorded';

export const crashLog = recorded<CrashLog>({
  log: () => {},
  recordError: () => {},
  setUserId: () => {},
});

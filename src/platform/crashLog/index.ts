import { getCrashlytics, log, recordError, setUserId } from '@react-native-firebase/crashlytics';
import { ignoreErrors } from '../ignoreErrors';
import type { CrashLog } from './types';

export const crashLog: CrashLog = {
  log: (text) => ignoreErrors(() => log(getCrashlytics(), text)),
  recordError: (error) =>
    ignoreErrors(() =>
      recordError(getCrashlytics(), error instanceof Error ? error : new Error(String(error))),
    ),
  setUserId: (userId) => ignoreErrors(() => setUserId(getCrashlytics(), userId)),
};

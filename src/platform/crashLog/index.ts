import { getCrashlytics, log, recordError, setUserId } from '@react-native-firebase/crashlytics';
import { quietly } from '../quietly';
import type { CrashLog } from './types';

export const crashLog: CrashLog = {
  log: (text) => quietly(() => log(getCrashlytics(), text)),
  recordError: (error) =>
    quietly(() =>
      recordError(getCrashlytics(), error instanceof Error ? error : new Error(String(error))),
    ),
  setUserId: (userId) => quietly(() => setUserId(getCrashlytics(), userId)),
};

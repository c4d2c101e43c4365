import type { CrashReporter } from '../../src/platform/crashReporter/types';
import { mockFunctions } from './mockFunctions';

export const crashReporter = mockFunctions<CrashReporter>({
  start: () => {},
  recordError: () => {},
  setUser: () => {},
  withTouches: (component) => component,
});

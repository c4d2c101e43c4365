import type { CrashReporter } from '../../src/platform/crashReporter/types';
import { recorded } from './recorded';

export const crashReporter = recorded<CrashReporter>({
  start: () => {},
  recordError: () => {},
  setUser: () => {},
  withTouches: (component) => component,
});

import type { CrashReporter } from '../../src/platform/crashReporter/types';
import { recorded } from './recorded';

export const crashReporter = recorded<CrashReporter>({
  start: () => {},
  setUser: () => {},
  withTouches: (component) => component,
});

import type { CrashReporter } from './types';

/** A browser shows its errors in its own console and sends none. */
export const crashReporter: CrashReporter = {
  start() {},
  recordError() {},
  setUser() {},
  withTouches: (component) => component,
};

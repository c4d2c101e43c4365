import type { CrashReporter } from './types';

/** Errors in browsers are only logged to the console. */
export const crashReporter: CrashReporter = {
  start() {},
  recordError() {},
  setUser() {},
  withTouches: (component) => component,
};

import * as Sentry from '@sentry/react-native';
import type { CrashReporter } from './types';

export const crashReporter: CrashReporter = {
  start: (options) =>
    Sentry.init({
      dsn: options.endpoint,
      release: options.release,
      dist: options.dist,
      environment: options.environment,
      enableNative: options.native,
      debug: options.debug,
      enableAutoSessionTracking: options.trackSessions,
      tracesSampleRate: options.tracesSampleRate,
      beforeBreadcrumb: (breadcrumb) => (options.keepBreadcrumb(breadcrumb) ? breadcrumb : null),
    }),
  setUser: (user) => Sentry.setUser(user),
  withTouches: (component) => Sentry.withTouchEventBoundary(component),
};

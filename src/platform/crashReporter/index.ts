import * as Sentry from '@sentry/react-native';
import { removeQueries } from './removeQueries';
import type { CrashReporter } from './types';

/** Leaves out the library's internal data, which contains circular references. */
function withoutQueries<Event extends Sentry.Event>(event: Event): Event {
  const { sdkProcessingMetadata: _own, ...report } = event;
  removeQueries(report);
  return { ...event, ...report };
}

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
      beforeSend: withoutQueries,
      beforeSendTransaction: withoutQueries,
      beforeBreadcrumb: (breadcrumb) => (options.keepBreadcrumb(breadcrumb) ? breadcrumb : null),
    }),
  recordError: (error) => void Sentry.captureException(error),
  setUser: (user) => Sentry.setUser(user),
  withTouches: (component) => Sentry.withTouchEventBoundary(component),
};

import type { ComponentType } from 'react';

interface Breadcrumb {
  category?: string;
  message?: string;
}

interface CrashReporterOptions {
  /** The URL of the service, with its public key. */
  endpoint: string;
  release: string;
  dist: string;
  environment: 'production' | 'development';
  /** Also reports crashes of native code. */
  native: boolean;
  debug: boolean;
  trackSessions: boolean;
  /** From 0 to 1. */
  tracesSampleRate: number;
  keepBreadcrumb: (breadcrumb: Breadcrumb) => boolean;
}

/** Reports errors of the script. Does nothing before `start`. */
export interface CrashReporter {
  start: (options: CrashReporterOptions) => void;
  recordError: (error: unknown) => void;
  setUser: (user: { user_id: string } | null) => void;
  /** Adds taps inside the component to the breadcrumbs. */
  withTouches: <Props extends object>(component: ComponentType<Props>) => ComponentType<Props>;
}

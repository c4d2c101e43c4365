import type { ComponentType } from 'react';

interface Breadcrumb {
  category?: string;
  message?: string;
}

interface CrashReporterOptions {
  /** Address of the reporting service with its public key. */
  endpoint: string;
  release: string;
  dist: string;
  environment: 'production' | 'development';
  /** Also reports crashes of the native side. */
  native: boolean;
  debug: boolean;
  trackSessions: boolean;
  /** Share of the transactions that are traced, 0 to 1. */
  tracesSampleRate: number;
  keepBreadcrumb: (breadcrumb: Breadcrumb) => boolean;
}

/** The service that collects the errors of the script. Does nothing before `start`. */
export interface CrashReporter {
  start: (options: CrashReporterOptions) => void;
  recordError: (error: unknown) => void;
  setUser: (user: { user_id: string } | null) => void;
  /** Notes the user's touches inside the component as breadcrumbs. */
  withTouches: <Props extends object>(component: ComponentType<Props>) => ComponentType<Props>;
}

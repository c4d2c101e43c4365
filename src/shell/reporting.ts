import { LogBox } from 'react-native';

import { getRecentVersionFile } from '../api/hostedFiles/versionFile';
import {
  appVersion,
  crashReporterKey,
  isProduction,
  isProductionBuild,
  recorderKey,
} from '../core/config';
import { analytics } from '../platform/analytics';
import { crashReporter } from '../platform/crashReporter';
import { recorder } from '../platform/recorder';

/** Hides error messages from users, and sends reports to the developers instead. */
export function startCrashReports(): void {
  LogBox.ignoreAllLogs();
  Object.assign(console, { reportErrorsAsExceptions: false });
  if (!isProduction || !crashReporterKey) return;
  crashReporter.start({
    endpoint: crashReporterKey,
    release: `com.zorvani.s3_${appVersion}`,
    dist: '5',
    environment: isProductionBuild ? 'production' : 'development',
    native: false,
    debug: true,
    trackSessions: true,
    tracesSampleRate: 0.2,
    keepBreadcrumb: ({ category }) => category !== 'ui.click',
  });
}

/** Records sessions only if the version file enables it. */
export async function startRecorder(): Promise<void> {
  if (!isProduction || !recorderKey) return;
  const file = await getRecentVersionFile();
  if (file?.user_experior_enabled === true) recorder.start(recorderKey);
}

export function logScreen(name: string): void {
  try {
    analytics.setCollectionEnabled(true);
    analytics.logScreenView(name);
    if (isProduction) recorder.logScreen(name);
  } catch {
    // Reporting must not stop the navigation.
  }
}

import { recordError } from '../core/recordError';
import { crashLog } from '../platform/crashLog';

interface HermesEngine {
  enablePromiseRejectionTracker?: (options: {
    allRejections: boolean;
    onUnhandled: (id: number, error: unknown) => void;
  }) => void;
}

function record(error: unknown): void {
  console.error(error);
  recordError(error);
}

/**
 * In release builds, React Native closes the app after any uncaught error. After this call,
 * uncaught errors in event handlers, timers and promises are only recorded, as in a browser. Errors
 * while rendering still close the app, since they leave an empty screen. They don't reach this
 * handler.
 */
export function installErrorHandler(): void {
  // Developers see errors on the screen.
  if (__DEV__) return;
  // On its first use, Crashlytics installs its own global handler, which reports every error as a
  // crash. Calling it here lets the handler below replace that one.
  crashLog.log('The app has started');
  ErrorUtils.setGlobalHandler(record);
  const engine: HermesEngine | null = HermesInternal;
  engine?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, error) => record(error),
  });
}

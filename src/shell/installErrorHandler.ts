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
 * React Native ends a released app over any error that nobody has caught, where a browser writes it down and
 * goes on. From now on the app does the same with presses, timers, callbacks and promises. Only an error of
 * drawing still ends it, since it leaves nothing on the screen; it takes another way and never comes here.
 */
export function installErrorHandler(): void {
  // Developers see them on the screen.
  if (__DEV__) return;
  // With its first use the crash log takes its place in front of whoever is told, and calls each error a crash.
  crashLog.log('The app has started');
  ErrorUtils.setGlobalHandler(record);
  const engine: HermesEngine | null = HermesInternal;
  engine?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, error) => record(error),
  });
}

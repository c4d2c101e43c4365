import { crashLog } from '../platform/crashLog';
import { crashReporter } from '../platform/crashReporter';

/** Both services that collect faults for the people who can mend them. */
export function recordError(fault: unknown): void {
  crashLog.recordError(fault);
  crashReporter.recordError(fault);
}

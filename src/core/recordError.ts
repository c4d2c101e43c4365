import { crashLog } from '../platform/crashLog';
import { crashReporter } from '../platform/crashReporter';

/** Reports an error to both crash services. */
export function recordError(fault: unknown): void {
  crashLog.recordError(fault);
  crashReporter.recordError(fault);
}

/*
 * Hands the same fault to both crash reporters, one after the other.
 */
import { crashLog } from '../platform/crashLog';
import { crashReporter } from '../platform/crashReporter';

export function recordError(fault: unknown): void {
  crashLog.recordError(fault);
  crashReporter.recordError(fault);
}

import { callAllEvents } from '../core/analytics';
import { smsCode } from '../platform/smsCode';

/** The phone reads for one view at a time. */
let stopRunning: (() => void) | undefined;

/** Ends a reader that is still running; gives the way to stop this one. */
export function startSmsReader(onMessage: (text: string) => void): () => void {
  stopRunning?.();
  const stopSystemReader = smsCode.start((text) => {
    try {
      onMessage(text);
    } catch (error) {
      callAllEvents('catch-error', false, {
        function: 'startSmsReader',
        message: error instanceof Error ? error.message : String(error),
        fileName: 'OtpTextView',
      });
    }
  });
  const stop = () => {
    if (stopRunning !== stop) return;
    stopRunning = undefined;
    stopSystemReader();
  };
  stopRunning = stop;
  return stop;
}

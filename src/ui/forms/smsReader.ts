import { callAllEvents } from '../../core/analytics';
import { smsCode } from '../../platform/smsCode';

/** The phone supports one reader at a time. */
let stopRunning: (() => void) | undefined;

/** Starts an SMS reader and stops the previous one. Returns a function that stops it. */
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

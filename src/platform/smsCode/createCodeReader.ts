import type { SmsCode } from './types';

/** In ms. An SMS that arrives before its screen opens is kept for this long. */
const EARLY_CODE_TIMEOUT = 60_000;

/**
 * Listens only while an OTP is expected: the phone asks the user about every SMS that contains a
 * number, even those of their bank.
 */
export function createCodeReader(
  subscribe: (onMessage: (text: string) => void) => () => void,
): SmsCode {
  let reader: ((text: string) => void) | undefined;
  let earlyMessage: string | undefined;
  let stopListening: (() => void) | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const handleMessage = (text: string) => {
    if (reader) reader(text);
    else earlyMessage = text;
  };
  const endListening = () => {
    clearTimeout(timer);
    stopListening?.();
    stopListening = undefined;
    earlyMessage = undefined;
  };

  return {
    prepare() {
      if (reader) return;
      earlyMessage = undefined;
      stopListening ??= subscribe(handleMessage);
      clearTimeout(timer);
      timer = setTimeout(endListening, EARLY_CODE_TIMEOUT);
    },
    start(onMessage) {
      clearTimeout(timer);
      reader = onMessage;
      stopListening ??= subscribe(handleMessage);
      if (earlyMessage) onMessage(earlyMessage);
      earlyMessage = undefined;
      return () => {
        if (reader !== onMessage) return;
        reader = undefined;
        endListening();
      };
    },
  };
}

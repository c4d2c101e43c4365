import type { SmsCode } from './types';

/** For so many milliseconds a code may wait for the screen that wants it. */
const EARLY_CODE_TIMEOUT = 60_000;

/**
 * Listens only while a code is on its way or a view reads: a phone asks its user about every message with
 * figures in it, those of his bank, too.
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

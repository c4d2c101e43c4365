import type { SmsCode } from './types';

/** For so many milliseconds a code may wait for the screen that wants it. */
const EARLY = 60_000;

/**
 * Listens only while a code is on its way or a view reads: a phone asks its user about every message with
 * figures in it, those of his bank, too.
 */
export function createCodeReader(listen: (tell: (text: string) => void) => () => void): SmsCode {
  let read: ((text: string) => void) | undefined;
  let early: string | undefined;
  let stop: (() => void) | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tell = (text: string) => {
    if (read) read(text);
    else early = text;
  };
  const end = () => {
    clearTimeout(timer);
    stop?.();
    stop = undefined;
    early = undefined;
  };

  return {
    prepare() {
      if (read) return;
      early = undefined;
      stop ??= listen(tell);
      clearTimeout(timer);
      timer = setTimeout(end, EARLY);
    },
    start(onMessage) {
      clearTimeout(timer);
      read = onMessage;
      stop ??= listen(tell);
      if (early) onMessage(early);
      early = undefined;
      return () => {
        if (read !== onMessage) return;
        read = undefined;
        end();
      };
    },
  };
}

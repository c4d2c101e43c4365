import type { SmsCode } from './types';

/** Listens from now on: the first code may come while the screen that wants it is still on its way. */
export function codeReader(listen: (tell: (text: string) => void) => () => void): SmsCode {
  let read: ((text: string) => void) | undefined;
  let early: string | undefined;
  const tell = (text: string) => {
    if (read) read(text);
    else early = text;
  };
  let stop: (() => void) | undefined = listen(tell);

  return {
    start(onMessage) {
      read = onMessage;
      stop ??= listen(tell);
      if (early) onMessage(early);
      early = undefined;
      return () => {
        if (read !== onMessage) return;
        read = undefined;
        stop?.();
        stop = undefined;
      };
    },
  };
}

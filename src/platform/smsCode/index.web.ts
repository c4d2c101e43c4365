import { onSandboxEvent } from '../sandbox';
import type { SmsCode } from './types';

let read: ((text: string) => void) | undefined;

/** The first code may come while the screen that wants it is still being loaded. */
let early: string | undefined;
let isLoading = true;

onSandboxEvent('sms', ({ text }) => {
  if (read) read(text);
  else if (isLoading) early = text;
});

export const smsCode: SmsCode = {
  start: (onMessage) => {
    read = onMessage;
    isLoading = false;
    if (early) onMessage(early);
    early = undefined;
    return () => {
      if (read === onMessage) read = undefined;
    };
  },
};

import { onSandboxEvent } from '../sandbox';
import type { SmsCode } from './types';

const STAYS = 10_000;

let read: ((text: string) => void) | undefined;
/** It came while the screen that wants it was still loading. */
let unread: { text: string; until: number } | undefined;

onSandboxEvent('sms', ({ text }) => {
  if (read) read(text);
  else unread = { text, until: Date.now() + STAYS };
});

export const smsCode: SmsCode = {
  start: (onMessage) => {
    read = onMessage;
    if (unread && Date.now() < unread.until) onMessage(unread.text);
    unread = undefined;
    return () => {
      if (read === onMessage) read = undefined;
    };
  },
};

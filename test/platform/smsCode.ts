import { emitter } from '../../src/platform/emitter';
import type { SmsCode } from '../../src/platform/smsCode/types';
import { recorded } from './recorded';

const messages = emitter<string>();

/** `receive` plays a message that arrives; only a running reader hears it. */
export const smsCode = {
  ...recorded<SmsCode>({ prepare: () => {}, start: messages.subscribe }),
  receive: messages.emit,
};

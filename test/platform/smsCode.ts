import { createEmitter } from '../../src/platform/emitter';
import type { SmsCode } from '../../src/platform/smsCode/types';
import { mockFunctions } from './mockFunctions';

const messages = createEmitter<string>();

/** `receive` plays a message that arrives; only a running reader hears it. */
export const smsCode = {
  ...mockFunctions<SmsCode>({ prepare: () => {}, start: messages.subscribe }),
  receive: messages.emit,
};

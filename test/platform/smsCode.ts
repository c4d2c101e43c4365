import { createEmitter } from '../../src/platform/emitter';
import type { SmsCode } from '../../src/platform/smsCode/types';
import { mockFunctions } from './mockFunctions';

const messages = createEmitter<string>();

/** `receive` simulates an SMS. It is only noticed after `start`. */
export const smsCode = {
  ...mockFunctions<SmsCode>({ prepare: () => {}, start: messages.subscribe }),
  receive: messages.emit,
};

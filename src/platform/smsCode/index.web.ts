import { onSandboxEvent } from '../sandbox';
import type { SmsCode } from './types';

export const smsCode: SmsCode = {
  start: (onMessage) => onSandboxEvent('sms', ({ text }) => onMessage(text)),
};

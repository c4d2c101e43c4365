import { onSandboxEvent } from '../sandbox';
import { createCodeReader } from './createCodeReader';

export const smsCode = createCodeReader((onMessage) =>
  onSandboxEvent('sms', ({ text }) => onMessage(text)),
);

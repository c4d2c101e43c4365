import { onSandboxEvent } from '../sandbox';
import { createCodeReader } from './createCodeReader';

export const smsCode = createCodeReader((tell) => onSandboxEvent('sms', ({ text }) => tell(text)));

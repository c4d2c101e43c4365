import { onSandboxEvent } from '../sandbox';
import { codeReader } from './reader';

export const smsCode = codeReader((tell) => onSandboxEvent('sms', ({ text }) => tell(text)));

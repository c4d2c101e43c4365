import { startSmsHandling } from '@eabdullazyanov/react-native-sms-user-consent';
import type { SmsCode } from './types';

export const smsCode: SmsCode = {
  start: (onMessage) =>
    startSmsHandling((event) => {
      if (event?.sms) onMessage(event.sms);
    }),
};

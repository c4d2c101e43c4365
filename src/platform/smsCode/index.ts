import { startSmsHandling } from '@eabdullazyanov/react-native-sms-user-consent';
import { createCodeReader } from './createCodeReader';

export const smsCode = createCodeReader((onMessage) =>
  startSmsHandling((event) => {
    if (event?.sms) onMessage(event.sms);
  }),
);

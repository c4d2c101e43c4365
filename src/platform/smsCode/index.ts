import { startSmsHandling } from '@eabdullazyanov/react-native-sms-user-consent';
import { createCodeReader } from './createCodeReader';

export const smsCode = createCodeReader((tell) =>
  startSmsHandling((event) => {
    if (event?.sms) tell(event.sms);
  }),
);

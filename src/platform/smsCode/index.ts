import { startSmsHandling } from '@eabdullazyanov/react-native-sms-user-consent';
import { codeReader } from './reader';

export const smsCode = codeReader((tell) =>
  startSmsHandling((event) => {
    if (event?.sms) tell(event.sms);
  }),
);

import { dialogs } from '../dialogs';
import type { Sms } from './types';

/** Browsers can't send SMS, so this shows the message instead. */
export const sms: Sms = {
  compose: (recipient, message) =>
    new Promise((resolve, reject) => {
      const cancel = () => reject(new Error('The message was not sent'));
      const buttons = [
        { text: 'Cancel', style: 'cancel', onPress: cancel } as const,
        { text: 'Send', onPress: () => resolve() },
      ];
      const options = { cancelable: true, onDismiss: cancel };
      dialogs.alert(`SMS to ${recipient}`, message, buttons, options);
    }),
};

import { DeviceEventEmitter, NativeModules } from 'react-native';
import { noNumber, type PhoneHint } from './types';

const EVENT = 'PHONE_SELECTED_EVENT';

const native: { Service?: Pick<PhoneHint, 'phoneSelection'> } = NativeModules;

export const phoneHint: PhoneHint = {
  phoneSelection() {
    if (native.Service) native.Service.phoneSelection();
    // A build without the module has no numbers to pick from.
    else setTimeout(() => DeviceEventEmitter.emit(EVENT, noNumber));
  },
  subscribe(listener) {
    const subscription = DeviceEventEmitter.addListener(EVENT, listener);
    return () => subscription.remove();
  },
};

import { DeviceEventEmitter, NativeModules } from 'react-native';
import type { PhoneHint } from './types';

const EVENT = 'PHONE_SELECTED_EVENT';
const NONE_PICKED = 1001;

const native: { Service?: Pick<PhoneHint, 'phoneSelection'> } = NativeModules;

export const phoneHint: PhoneHint = {
  phoneSelection() {
    if (native.Service) native.Service.phoneSelection();
    // A build without the module has no numbers to pick from.
    else setTimeout(() => DeviceEventEmitter.emit(EVENT, { resultCode: NONE_PICKED }));
  },
  subscribe(listener) {
    const subscription = DeviceEventEmitter.addListener(EVENT, listener);
    return () => subscription.remove();
  },
};

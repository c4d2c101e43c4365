import * as Application from 'expo-application';
import * as ExpoDevice from 'expo-device';
import { Linking, Platform, Vibration } from 'react-native';
import { appUrlsFor } from './appUrlsFor';
import type { Device } from './types';

const isIos = Platform.OS === 'ios';

// iOS tells its id later only; it is there long before anybody signs in.
let iosId = '';
if (isIos) {
  Application.getIosIdForVendorAsync()
    .then((id) => {
      iosId = id ?? '';
    })
    .catch(() => {});
}

export const device: Device = {
  os: isIos ? 'ios' : 'android',
  systemName: isIos ? 'iOS' : 'Android',
  apiLevel: isIos ? 0 : Number(Platform.Version),
  brand: ExpoDevice.brand ?? '',
  model: ExpoDevice.modelName ?? '',
  uniqueId: () => (isIos ? iosId : Application.getAndroidId()),
  vibrate: (milliseconds) => Vibration.vibrate(milliseconds),
  async openUrl(url) {
    const [first = '', second] = appUrlsFor(url);
    // An empty address fails as one that no app takes.
    const opened = Linking.openURL(first);
    await (second ? opened.catch(() => Linking.openURL(second)) : opened);
  },
};

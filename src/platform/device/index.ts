import * as Application from 'expo-application';
import * as ExpoDevice from 'expo-device';
import { Linking, Platform, Vibration } from 'react-native';
import { getAppUrls } from './getAppUrls';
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
  getUniqueId: () => (isIos ? iosId : Application.getAndroidId()),
  vibrate: (milliseconds) => Vibration.vibrate(milliseconds),
  async openUrl(url) {
    const [first = '', second] = getAppUrls(url);
    // An empty address fails as one that no app takes.
    const opening = Linking.openURL(first);
    await (second ? opening.catch(() => Linking.openURL(second)) : opening);
  },
};

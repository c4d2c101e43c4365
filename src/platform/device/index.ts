import * as Application from 'expo-application';
import * as ExpoDevice from 'expo-device';
import { Linking, Platform, Vibration } from 'react-native';
import { getAppUrls } from './getAppUrls';
import type { Device } from './types';

const isIos = Platform.OS === 'ios';

// iOS returns the id asynchronously, but long before the user signs in.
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
    // An empty URL is rejected, like one that no app can open.
    const opening = Linking.openURL(first);
    await (second ? opening.catch(() => Linking.openURL(second)) : opening);
  },
};

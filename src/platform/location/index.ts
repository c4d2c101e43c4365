import {
  Accuracy,
  enableNetworkProviderAsync,
  getCurrentPositionAsync,
  getProviderStatusAsync,
} from 'expo-location';

import type { Location } from './types';

export const location: Location = {
  async isOn() {
    const { locationServicesEnabled, networkAvailable } = await getProviderStatusAsync();
    return networkAvailable ?? locationServicesEnabled;
  },
  turnOn: () =>
    enableNetworkProviderAsync().then(
      () => true,
      () => false,
    ),
  async getPosition(timeout) {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const tooLate = new Promise<never>((_, reject) => {
      timer = setTimeout(() => reject(new Error('The phone did not find its place.')), timeout);
    });
    try {
      const fix = getCurrentPositionAsync({ accuracy: Accuracy.High });
      return (await Promise.race([fix, tooLate])).coords;
    } finally {
      clearTimeout(timer);
    }
  },
};

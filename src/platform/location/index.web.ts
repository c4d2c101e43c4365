import type { Location } from './types';

export const location: Location = {
  isOn: async () => 'geolocation' in navigator,
  turnOn: async () => false,
  getPosition: (timeout) =>
    new Promise((resolve, reject) => {
      navigator.geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject, {
        enableHighAccuracy: true,
        timeout,
      });
    }),
};

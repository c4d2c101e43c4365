import type { Location } from './types';

/** Browsers use whatever the machine has. */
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

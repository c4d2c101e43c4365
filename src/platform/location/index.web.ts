import type { Location } from './types';

/** Browsers use whatever the machine has. */
export const location: Location = {
  isOn: async () => 'geolocation' in navigator,
  turnOn: async () => false,
  position: (timeout) =>
    new Promise((resolve, reject) => {
      navigator.geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject, {
        enableHighAccuracy: true,
        timeout,
      });
    }),
};

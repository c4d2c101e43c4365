import { findChromium } from '../scripts/setup.mjs';

/** As root, Chromium runs only without its sandbox. */
export const browserOptions = {
  executablePath: findChromium() ?? 'chromium',
  args: [
    // A camera that sees a moving picture.
    '--use-fake-device-for-media-stream',
    ...(process.getuid?.() === 0 ? ['--no-sandbox'] : []),
  ],
};

/** A phone in Bengaluru. */
export const phone = {
  locale: 'en-IN',
  timezoneId: 'Asia/Kolkata',
  permissions: ['geolocation'],
  geolocation: { latitude: 12.97, longitude: 77.59 },
};

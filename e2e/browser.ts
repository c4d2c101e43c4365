import { findChromium } from '../scripts/setup.mjs';

/** As root, Chromium only runs with `--no-sandbox`. */
export const browserOptions = {
  executablePath: findChromium() ?? 'chromium',
  args: [
    // Provides a camera with a moving test image.
    '--use-fake-device-for-media-stream',
    ...(process.getuid?.() === 0 ? ['--no-sandbox'] : []),
  ],
};

/** Located in Bengaluru. */
export const phone = {
  locale: 'en-IN',
  timezoneId: 'Asia/Kolkata',
  permissions: ['geolocation'],
  geolocation: { latitude: 12.97, longitude: 77.59 },
};

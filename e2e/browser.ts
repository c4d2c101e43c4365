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

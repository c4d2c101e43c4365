/*
 * Replaces getUserMedia with the video stream of a canvas, without an audio track. A reload of the
 * page brings the real one back.
 */
import type { Page } from 'playwright-core';

/** For machines without a camera and a microphone. */
export async function fakeMediaDevices(page: Page): Promise<void> {
  await page.evaluate(() => {
    navigator.mediaDevices.getUserMedia = async () => {
      const canvas = document.createElement('canvas');
      canvas.getContext('2d')?.fillRect(0, 0, 300, 150);
      return canvas.captureStream(10);
    };
  });
  await page.context().grantPermissions(['camera', 'microphone']);
}

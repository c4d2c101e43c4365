import { chromium, type Browser } from 'playwright-core';
import { browserOptions } from '../e2e/browser';
import { serveApp } from '../e2e/servedApp';
import { createSandbox } from '../sandbox/server';
import { build } from './webBuild';

/** Scrolls through a list of the gallery and counts the frames that took more than 50 ms. */
async function longFrames(browser: Browser, address: string, list: string, slowness: number) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(address);
  await page.getByRole('button', { name: list, exact: true }).click();
  await page.waitForTimeout(500);
  const debug = await page.context().newCDPSession(page);
  await debug.send('Emulation.setCPUThrottlingRate', { rate: slowness });
  const count = await page.evaluate<number>(`new Promise((resolve) => {
    const list = [...document.querySelectorAll('div')].find(
      (view) => getComputedStyle(view).overflowY === 'auto' && view.scrollHeight > 30000,
    );
    let long = 0;
    const scroll = (last) => requestAnimationFrame((now) => {
      if (now - last > 50) long += 1;
      list.scrollTop += 5 * (now - last);
      if (list.scrollTop + list.clientHeight < list.scrollHeight - 1) scroll(now);
      else resolve(long);
    });
    requestAnimationFrame(scroll);
  })`);
  await page.close();
  return count;
}

/** 200 cards made of the kit's components against 200 views with nothing in them. */
export async function bench(): Promise<void> {
  const sandbox = createSandbox({ log: () => {} });
  const gallery = build('.', '.cache/gallery', { EXPO_PUBLIC_GALLERY: '1' });
  const address = await serveApp(sandbox, gallery);
  const browser = await chromium.launch(browserOptions);
  for (const slowness of [1, 4]) {
    const bare = await longFrames(browser, address, 'Bare views', slowness);
    const cards = await longFrames(browser, address, 'Cards', slowness);
    const name = slowness === 1 ? 'scrolling 200 cards' : `the same, ${slowness} times slower`;
    // A single one may be the machine's.
    const excess = cards > Math.max(2 * bare, 1) ? '  ← too much' : '';
    console.log(
      `  ${name.padEnd(42)} ${cards} long frames, bare views ${bare} (at most twice)${excess}`,
    );
  }
  await browser.close();
  await sandbox.close();
}

import { chromium, type Browser } from 'playwright-core';
import { browserOptions } from '../e2e/browser';
import { serveApp } from '../e2e/servedApp';
import { createSandbox } from '../sandbox/server';
import { ratio, report } from './ratio';
import { build } from './webBuild';

const scroll = `new Promise((resolve) => {
  const list = [...document.querySelectorAll('div')].find(
    (view) => getComputedStyle(view).overflowY === 'auto' && view.scrollHeight > 30000,
  );
  const on = (frames) => requestAnimationFrame(() => {
    list.scrollTop += 100;
    if (frames > 0) on(frames - 1);
    else resolve();
  });
  on(100);
})`;

/** How long the browser works to open a page of the gallery, or to scroll it once it is open. */
async function work(browser: Browser, address: string, name: string, isScrolled: boolean) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(address);
  const debug = await page.context().newCDPSession(page);
  // Counts no time in which other programs had the processor.
  await debug.send('Performance.enable', { timeDomain: 'threadTicks' });
  const worked = async () => {
    const { metrics } = await debug.send('Performance.getMetrics');
    return metrics.find(({ name: metric }) => metric === 'TaskDuration')!.value;
  };
  const open = async (other: string) => {
    await page.getByRole('button', { name: other, exact: true }).click();
    await page.waitForTimeout(500);
  };

  // The first time, the browser reads the page's code.
  await open(name);
  if (!isScrolled) await open('Text');
  const before = await worked();
  if (isScrolled) await page.evaluate(scroll);
  else await open(name);
  const time = (await worked()) - before;
  await page
    .getByText(/^Win ₹/)
    .first()
    .waitFor();
  await page.close();
  return time;
}

/** The Join tab of a match against a bare list of the same cards. */
export async function bench(): Promise<void> {
  const sandbox = createSandbox({ log: () => {} });
  const gallery = build('.', '.cache/gallery', { EXPO_PUBLIC_GALLERY: '1' });
  const address = await serveApp(sandbox, gallery);
  const browser = await chromium.launch(browserOptions);
  for (const isScrolled of [false, true]) {
    const figure = await ratio(
      () => work(browser, address, 'Join tab', isScrolled),
      () => work(browser, address, 'Bare leagues', isScrolled),
      7,
    );
    const name = isScrolled ? 'scrolling' : 'opening';
    report(`${name} the Join tab with 500 leagues`, figure, '× a bare list', 1.5);
  }
  await browser.close();
  await sandbox.close();
}

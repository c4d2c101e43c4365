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
  on(120);
})`;

type Doing = 'opening' | 'scrolling' | 'a live answer in';

/** How long the browser works for it on a page of the gallery, in milliseconds. */
async function work(browser: Browser, address: string, name: string, row: RegExp, doing: Doing) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(address);
  const debug = await page.context().newCDPSession(page);
  // Counts no time in which other programs had the processor.
  await debug.send('Performance.enable', { timeDomain: 'threadTicks' });
  const worked = async () => {
    const { metrics } = await debug.send('Performance.getMetrics');
    return metrics.find(({ name: metric }) => metric === 'TaskDuration')!.value;
  };
  const press = async (button: string) => {
    await page.getByRole('button', { name: button, exact: true }).click();
    await page.waitForTimeout(500);
  };

  // The first time, the browser reads the page's code.
  await press(name);
  if (doing === 'opening') await press('Text');
  if (doing === 'a live answer in') await press('Live answer');
  const before = await worked();
  if (doing === 'opening') await press(name);
  else if (doing === 'scrolling') await page.evaluate(scroll);
  else await press('Live answer');
  const time = 1000 * ((await worked()) - before);
  await page.getByText(row).first().waitFor();
  await page.close();
  return time;
}

/** Pages of the gallery: a list of the app, as many plain elements, and how its rows begin. */
const lists = [
  {
    name: '5,000 standings',
    page: 'Standings',
    plain: 'Plain standings',
    row: /^Player /,
    live: true,
  },
  {
    name: 'the Join tab with 500 leagues',
    page: 'Join tab',
    plain: 'Plain leagues',
    row: /^Win ₹/,
  },
];

/** The app's long lists against lists of equally many plain elements. */
export async function bench(): Promise<void> {
  const sandbox = createSandbox({ log: () => {} });
  const gallery = build('.', '.cache/gallery', { EXPO_PUBLIC_GALLERY: '1' });
  const address = await serveApp(sandbox, gallery);
  const browser = await chromium.launch(browserOptions);
  for (const { name, page, plain, row, live } of lists) {
    const doings: Doing[] = [
      'opening',
      'scrolling',
      ...(live ? (['a live answer in'] as const) : []),
    ];
    for (const doing of doings) {
      const figure = await ratio(
        () => work(browser, address, page, row, doing),
        () => work(browser, address, plain, /^Row /, doing),
        7,
      );
      report(`${doing} ${name}`, figure, '× plain elements', 1.5);
    }
  }
  await browser.close();
  await sandbox.close();
}

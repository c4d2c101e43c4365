import { chromium, type Browser } from 'playwright-core';
import { browserOptions } from '../e2e/browser';
import { serveApp } from '../e2e/serveApp';
import { createSandbox } from '../sandbox/server';
import { measureRatios, report } from './measureRatio';
import { buildWebApp } from './buildWebApp';
import { createWorkTimer } from './createWorkTimer';

const scroll = `new Promise((resolve) => {
  const list = [...document.querySelectorAll('div')].find(
    (view) => getComputedStyle(view).overflowY === 'auto' && view.scrollHeight > 30000,
  );
  const on = (frames) => requestAnimationFrame(() => {
    list.scrollTop += 100;
    if (frames > 0) on(frames - 1);
    else resolve();
  });
  on(60);
})`;

/** A page of the gallery, and how the text of its rows begins. */
interface ListPage {
  name: string;
  row: RegExp;
}

/** Returns a function that opens the page, and returns the time of each action in ms. */
async function createVisitor(
  browser: Browser,
  address: string,
  { name, row }: ListPage,
  isLive: boolean,
) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(address);
  const timeOf = await createWorkTimer(page);
  const press = async (button: string) => {
    // A Playwright locator would search the whole page, which would be measured, too.
    await page.evaluate(`[...document.querySelectorAll('[role=button], button')]
      .find((each) => each.textContent === '${button}').click()`);
    await page.waitForTimeout(300);
  };

  return async () => {
    await press('Text');
    const times = [await timeOf(() => press(name))];
    await page.getByText(row).first().waitFor();
    if (isLive) times.push(await timeOf(() => press('Live answer')));
    times.push(await timeOf(() => page.evaluate(scroll)));
    return times;
  };
}

const lists = [
  {
    name: '5,000 standings',
    ours: { name: 'Standings', row: /^Player / },
    plain: { name: 'Plain standings', row: /^Row / },
    isLive: true,
  },
  {
    name: 'the Join tab with 500 leagues',
    ours: { name: 'Join tab', row: /^Win ₹/ },
    plain: { name: 'Plain leagues', row: /^Row / },
    isLive: false,
  },
];

/** Compares the app's long lists to lists with the same number of plain elements. */
export async function bench(): Promise<void> {
  const sandbox = createSandbox({ log: () => {} });
  const gallery = buildWebApp('.', '.cache/gallery', { EXPO_PUBLIC_GALLERY: '1' });
  const address = await serveApp(sandbox, gallery);
  const browser = await chromium.launch(browserOptions);
  for (const { name, ours, plain, isLive } of lists) {
    const figures = await measureRatios(
      await createVisitor(browser, address, ours, isLive),
      await createVisitor(browser, address, plain, isLive),
      9,
    );
    const actions = ['opening', ...(isLive ? ['a live answer in'] : []), 'scrolling'];
    actions.forEach((action, index) =>
      report(`${action} ${name}`, figures[index]!, '× plain elements', 2),
    );
  }
  await browser.close();
  await sandbox.close();
}

import { chromium, type Browser } from 'playwright-core';
import { browserOptions } from '../e2e/browser';
import { serveApp } from '../e2e/serveApp';
import { createSandbox } from '../sandbox/server';
import { measureRatio, report } from './measureRatio';
import { buildWebApp } from './buildWebApp';
import { createWorkTimer } from './createWorkTimer';

/** Measures the working time of the browser while a list of the gallery is scrolled to its end. */
async function measureScrolling(browser: Browser, address: string, list: string): Promise<number> {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(address);
  await page.getByRole('button', { name: list, exact: true }).click();
  await page.waitForTimeout(500);
  const timeOf = await createWorkTimer(page);
  const scroll = `new Promise((resolve) => {
    const list = [...document.querySelectorAll('div')].find(
      (view) => getComputedStyle(view).overflowY === 'auto' && view.scrollHeight > 30000,
    );
    const scroll = () => requestAnimationFrame(() => {
      list.scrollTop += 300;
      if (list.scrollTop + list.clientHeight < list.scrollHeight - 1) scroll();
      else resolve();
    });
    scroll();
  })`;
  const time = await timeOf(() => page.evaluate(scroll));
  await page.close();
  return time;
}

/** Compares 200 cards with components of `src/ui` to 200 empty views. */
export async function bench(): Promise<void> {
  const sandbox = createSandbox({ log: () => {} });
  const gallery = buildWebApp('.', '.cache/gallery', { EXPO_PUBLIC_GALLERY: '1' });
  const address = await serveApp(sandbox, gallery);
  const browser = await chromium.launch(browserOptions);
  const figure = await measureRatio(
    () => measureScrolling(browser, address, 'Cards'),
    () => measureScrolling(browser, address, 'Bare views'),
    3,
  );
  report('scrolling 200 cards', figure, '× bare views', 4);
  await browser.close();
  await sandbox.close();
}

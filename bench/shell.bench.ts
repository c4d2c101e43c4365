import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import { browserOptions } from '../e2e/browser';
import { serveApp } from '../e2e/servedApp';
import { enterNumber } from '../e2e/signInSteps';
import { player } from '../sandbox/users/people';
import { createSandbox } from '../sandbox/server';
import { ratio, report } from './ratio';
import { build } from './webBuild';

/** A page that tells when it first shows what the selector names. */
async function watched(folder: string, selector: string) {
  const sandbox = createSandbox({ log: () => {} });
  let tell = (_time: number) => {};
  const script = `<script>
    new MutationObserver((_, observer) => {
      if (!document.querySelector('${selector}')) return;
      observer.disconnect();
      const tell = () => navigator.sendBeacon('/shown?at=' + performance.now());
      requestAnimationFrame(() => setTimeout(tell));
    }).observe(document, { childList: true, subtree: true });
  </script>`;
  sandbox.app.post<{ Querystring: { at: string } }>('/shown', async ({ query }) => {
    tell(Number(query.at));
  });
  sandbox.app.addHook('onSend', async (_request, reply, content) =>
    String(reply.getHeader('content-type')).startsWith('text/html')
      ? String(content).replace('<head>', `<head>${script}`)
      : content,
  );
  const address = await serveApp(sandbox, folder);

  /** In a browser as it was installed. A debugger's eyes on the page would slow down large scripts. */
  async function open(): Promise<number> {
    const profile = mkdtempSync(join(tmpdir(), 'zorvani-'));
    const shown = new Promise<number>((show) => (tell = show));
    const flags = [
      ...browserOptions.args,
      '--headless',
      '--no-first-run',
      '--window-size=390,844',
      `--user-data-dir=${profile}`,
    ];
    const browser = spawn(browserOptions.executablePath, [...flags, address], {
      detached: true,
      stdio: 'ignore',
    });
    const time = await shown;
    process.kill(-browser.pid!, 'SIGKILL');
    await once(browser, 'exit');
    rmSync(profile, { recursive: true, force: true, maxRetries: 9 });
    return time;
  }
  return { open, close: () => sandbox.close() };
}

async function benchStart(app: string): Promise<void> {
  const ours = await watched(app, '[aria-label="Start"]');
  const empty = await watched(build('bench/emptyPage', '.cache/empty'), '#root div');
  const figure = await ratio(ours.open, empty.open, 15);
  report('onboarding screen of a new user', figure, '× an empty page', 2);
  await Promise.all([ours.close(), empty.close()]);
}

/** How many frames pass from a press until something is there. While a screen is at work there are none. */
const framesUntil = (page: Page, pressed: string, shown: string): Promise<number> =>
  page.evaluate(`new Promise((resolve) => {
    let frames = 0;
    const look = () => {
      frames += 1;
      if (document.querySelector('${shown}')) resolve(frames);
      else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
    [...document.querySelectorAll('${pressed}')].at(-1).click();
  })`);

async function benchMoves(app: string): Promise<void> {
  const sandbox = createSandbox({ log: () => {} });
  const address = await serveApp(sandbox, app);
  const browser = await chromium.launch(browserOptions);
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(address);

  await enterNumber(page, player);
  await page.getByRole('tab').last().waitFor();

  const frames: number[] = [];
  for (let round = 0; round < 4; round++) {
    for (const tab of [2, 3, 4, 5, 1]) {
      const place = `[role=tab]:nth-child(${tab})`;
      frames.push(await framesUntil(page, place, `${place}[aria-selected=true]`));
    }
  }
  // The first time a screen's script is loaded, too.
  const most = Math.max(...frames.slice(5));
  report('from tab to tab', most, "frames beside the screen's own work", 2);
  await browser.close();
  await sandbox.close();
}

export async function bench(): Promise<void> {
  const app = build('.', '.cache/web');
  await benchStart(app);
  await benchMoves(app);
}

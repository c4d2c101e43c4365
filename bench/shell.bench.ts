import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { cpSync, mkdtempSync } from 'node:fs';
import { rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import { browserOptions } from '../e2e/browser';
import { serveApp } from '../e2e/serveApp';
import { signIn } from '../e2e/signInSteps';
import { createSandbox } from '../sandbox/server';
import { measureRatio, report } from './measureRatio';
import { buildWebApp } from './buildWebApp';

/** Process groups allow ending a browser with all its processes. Windows has none. */
const hasGroups = process.platform !== 'win32';

const makeProfile = (): string => mkdtempSync(join(tmpdir(), 'zorvani-'));
/** Tries several times, since a browser that was killed still writes for a moment. */
const removeProfile = (profile: string): Promise<void> =>
  rm(profile, { recursive: true, force: true, maxRetries: 9 });

/**
 * Creates the browser profile of a user who has signed in and returned once. Then the browser has
 * stored the compiled code of the app, which phones have from the first start.
 */
async function createReturningProfile(address: string): Promise<string> {
  const profile = makeProfile();
  const viewport = { width: 390, height: 844 };
  const browser = await chromium.launchPersistentContext(profile, { ...browserOptions, viewport });
  const page = await browser.newPage();
  await page.goto(address);
  await signIn(page);
  await page.waitForTimeout(1000);
  await page.reload();
  await page.getByRole('tab').last().waitFor();
  await page.waitForTimeout(1000);
  await browser.close();
  return profile;
}

interface PageOptions {
  folder: string;
  /** The page is ready when this element exists. */
  selector: string;
  /** Creates the browser profile. By default, it is empty. */
  visitor?: (address: string) => Promise<string>;
}

/** Serves a page that reports how long it took to show an element. */
async function createMeasuredPage({ folder, selector, visitor }: PageOptions) {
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
  const initialProfile = await visitor?.(address);

  /** Starts a normal browser, since a debugger would slow down large scripts. */
  async function open(): Promise<number> {
    const profile = makeProfile();
    if (initialProfile) cpSync(initialProfile, profile, { recursive: true });
    const shown = new Promise<number>((show) => (tell = show));
    const flags = [
      ...browserOptions.args,
      '--headless',
      '--no-first-run',
      '--window-size=390,844',
      `--user-data-dir=${profile}`,
    ];
    const browser = spawn(browserOptions.executablePath, [...flags, address], {
      detached: hasGroups,
      stdio: 'ignore',
    });
    const time = await shown;
    process.kill(hasGroups ? -browser.pid! : browser.pid!, 'SIGKILL');
    await once(browser, 'exit');
    await removeProfile(profile);
    return time;
  }
  async function close(): Promise<void> {
    if (initialProfile) await removeProfile(initialProfile);
    await sandbox.close();
  }
  return { open, close };
}

async function benchStart(app: string): Promise<void> {
  const folder = buildWebApp('bench/emptyPage', '.cache/empty');
  const empty = await createMeasuredPage({ folder, selector: '#root div' });
  const newUser = await createMeasuredPage({ folder: app, selector: '[aria-label="Start"]' });
  // The icon of a sport, which appears with its matches.
  const matches = 'img[src*="/cricket."]';
  const returningUser = await createMeasuredPage({
    folder: app,
    selector: matches,
    visitor: createReturningProfile,
  });
  const pages = [
    ['onboarding screen of a new user', newUser],
    ['matches of a user who is signed in', returningUser],
  ] as const;
  for (const [name, page] of pages) {
    // The libraries alone take up to 1.8, depending on the processor.
    report(name, await measureRatio(page.open, empty.open, 11), '× an empty page', 2.5);
  }
  await Promise.all([empty, newUser, returningUser].map((page) => page.close()));
}

/** Counts the frames from a click until an element exists. A busy page renders no frames. */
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

async function benchNavigation(app: string): Promise<void> {
  const sandbox = createSandbox({ log: () => {} });
  const address = await serveApp(sandbox, app);
  const browser = await chromium.launch(browserOptions);
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(address);
  await signIn(page);

  const frames: number[] = [];
  for (let round = 0; round < 4; round++) {
    for (const tab of [2, 3, 4, 5, 1]) {
      const place = `[role=tab]:nth-child(${tab})`;
      frames.push(await framesUntil(page, place, `${place}[aria-selected=true]`));
    }
  }
  // Leaves out the first round, which also loads the scripts of the screens.
  const most = Math.max(...frames.slice(5));
  report('from tab to tab', most, "frames beside the screen's own work", 2);

  const opened: number[] = [];
  for (let round = 0; round < 4; round++) {
    opened.push(await framesUntil(page, 'button:has(img[src*="/logos/"])', '[aria-label=Close]'));
    await page.goBack();
    await page.waitForTimeout(1000);
  }
  report('a match that is opened', Math.max(...opened.slice(1)), 'frames', 3);
  await browser.close();
  await sandbox.close();
}

export async function bench(): Promise<void> {
  const app = buildWebApp('.', '.cache/web');
  await benchStart(app);
  await benchNavigation(app);
}

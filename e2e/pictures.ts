/**
 * `npm run pictures Leagues Wallet`: a sheet of pictures for each route, at three widths of phones, and with the
 * keyboard open on a small one.
 */
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { chromium, type Browser } from 'playwright-core';
import { build } from '../bench/webBuild';
import { createSandbox } from '../sandbox/server';
import type { RouteName } from '../src/shell/navigation/params';
import { authRouteNames, tabRoutes } from '../src/shell/navigation/routes';
import { browserOptions, phone } from './browser';
import { openScene, waitUntilStable } from './openScene';
import { fakeSystemBars, openKeyboard } from './phoneBars';
import { plainScene, type Scene, scenes } from './scenes';
import { serveApp } from './servedApp';
import { enterNumber } from './signInSteps';

const phones = [360, 390, 430].map((width) => ({ width, height: 800 }));
const small = { width: 360, height: 640, isTyping: true };
const folder = '.cache/pictures';

interface Phone {
  width: number;
  height: number;
  /** The keyboard is open; a screen without a field has no picture then. */
  isTyping?: boolean;
}

async function take(browser: Browser, app: string, name: RouteName, scene: Scene, size: Phone) {
  const { isTyping, ...viewport } = size;
  const sandbox = createSandbox();
  const address = await serveApp(sandbox, app);
  const page = await browser.newPage({
    ...phone,
    permissions: ['geolocation', 'camera'],
    viewport,
  });
  page.on('pageerror', (error) => console.log(`${name}: ${error.message}`));
  const { person, params, step } = { ...plainScene, ...scene };
  try {
    await fakeSystemBars(page);
    await page.goto(address);
    if (person) await enterNumber(page, person);
    await page
      .getByRole(person ? 'tab' : 'button')
      .first()
      .waitFor();
    await openScene(page, name, scene, params?.(sandbox.world));
    if (step) {
      await step(page);
      await waitUntilStable(page);
    }
    if (isTyping) {
      if (!(await openKeyboard(page))) return undefined;
      await waitUntilStable(page);
    }
    return await page.screenshot();
  } finally {
    await page.close();
    await sandbox.close();
  }
}

/** One row for each scene, one picture for each phone. */
async function drawSheet(browser: Browser, app: string, name: RouteName): Promise<void> {
  const rows: string[] = [];
  for (const scene of [scenes[name] ?? plainScene].flat()) {
    const pictures = await Promise.all(
      [...phones, small].map((size) => take(browser, app, name, scene, size)),
    );
    const images = pictures.map(
      (png) => png && `<img src="data:image/png;base64,${png.toString('base64')}">`,
    );
    rows.push(`<div>${images.join(' ')}</div>`);
  }
  const sheet = await browser.newPage({ viewport: { width: 1600, height: 800 } });
  await sheet.setContent(`<body style="margin:8px;background:#888">${rows.join('')}</body>`);
  await sheet.screenshot({ path: `${folder}/${name}.png`, fullPage: true });
  await sheet.close();
  console.log(`${folder}/${name}.png`);
}

async function run(names: string[]): Promise<void> {
  const known = new Set<string>([...authRouteNames, ...Object.keys(tabRoutes)]);
  const isRoute = (name: string): name is RouteName => known.has(name);
  const strangers = names.filter((name) => !isRoute(name));
  if (names.length === 0 || strangers.length > 0) {
    console.error(
      strangers.length > 0 ? `No such route: ${strangers.join(', ')}` : 'Name some routes.',
    );
    process.exitCode = 1;
    return;
  }
  mkdirSync(folder, { recursive: true });
  const app = build('.', mkdtempSync(`${folder}/app-`));
  const browser = await chromium.launch(browserOptions);
  try {
    for (const name of names.filter(isRoute)) await drawSheet(browser, app, name);
  } finally {
    await browser.close();
    rmSync(app, { recursive: true });
  }
}

void run(process.argv.slice(2));

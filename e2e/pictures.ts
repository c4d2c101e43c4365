/**
 * `npm run pictures Leagues Wallet` saves an image for each route, with its screenshots on phones
 * of three widths, and on a small phone with an open keyboard.
 */
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { chromium, type Browser } from 'playwright-core';
import { buildWebApp } from '../bench/buildWebApp';
import { createSandbox } from '../sandbox/server';
import type { RouteName } from '../src/shell/navigation/params';
import { authRouteNames, tabRoutes } from '../src/shell/navigation/routes';
import { browserOptions, phone } from './browser';
import { openScene, waitUntilStable } from './openScene';
import { fakeSystemBars, openKeyboard } from './phoneBars';
import { defaultScene, type Scene, scenes } from './scenes';
import { serveApp } from './serveApp';
import { enterNumber } from './signInSteps';

/**
 * Three phones of equal height, with the small phone after them, give four screenshots per scene
 * in this order.
 */
const largePhones = [360, 390, 430].map((width) => ({ width, height: 800 }));
const smallPhone = { width: 360, height: 640, hasKeyboard: true };
const folder = '.cache/pictures';

interface Phone {
  width: number;
  height: number;
  /** Screens without a text field are left out then. */
  hasKeyboard?: boolean;
}

/**
 * Each screenshot gets its own sandbox, address and page, so several can be taken at once without
 * sharing state. The result is undefined if a keyboard is wanted but no field is visible. The page
 * and the sandbox are closed in that case too.
 */
async function takeScreenshot(
  browser: Browser,
  app: string,
  name: RouteName,
  scene: Scene,
  size: Phone,
) {
  const { hasKeyboard, ...viewport } = size;
  const sandbox = createSandbox();
  const address = await serveApp(sandbox, app);
  const page = await browser.newPage({
    ...phone,
    permissions: ['geolocation', 'camera'],
    viewport,
  });
  page.on('pageerror', (error) => console.log(`${name}: ${error.message}`));
  // The scene wins over the defaults, even with a value of undefined. A scene can thus clear the
  // phone number and be shown signed out.
  const { phoneNumber, params, step } = { ...defaultScene, ...scene };
  try {
    // This has to come before the page is opened, since init scripts run only in documents loaded
    // later.
    await fakeSystemBars(page);
    await page.goto(address);
    if (phoneNumber) await enterNumber(page, phoneNumber);
    // Tabs show that the sign-in is done. Without a number, the first button shows that the app is
    // up.
    await page
      .getByRole(phoneNumber ? 'tab' : 'button')
      .first()
      .waitFor();
    await openScene(page, name, scene, params?.(sandbox.world));
    if (step) {
      await step(page);
      await waitUntilStable(page);
    }
    // The keyboard comes after the step, so a field that the step brings up counts as well.
    if (hasKeyboard) {
      if (!(await openKeyboard(page))) return undefined;
      await waitUntilStable(page);
    }
    return await page.screenshot();
  } finally {
    await page.close();
    await sandbox.close();
  }
}

/** One row per scene, one screenshot per phone. */
async function saveContactSheet(browser: Browser, app: string, name: RouteName): Promise<void> {
  const rows: string[] = [];
  for (const scene of [scenes[name] ?? defaultScene].flat()) {
    const pictures = await Promise.all(
      [...largePhones, smallPhone].map((size) => takeScreenshot(browser, app, name, scene, size)),
    );
    // A left out screenshot stays undefined here, and join turns it into nothing, so that row has
    // three images instead of four.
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
  const routeNames = new Set<string>([...authRouteNames, ...Object.keys(tabRoutes)]);
  const isRoute = (name: string): name is RouteName => routeNames.has(name);
  // A single unknown name ends the run before anything is built.
  const unknownNames = names.filter((name) => !isRoute(name));
  if (names.length === 0 || unknownNames.length > 0) {
    console.error(
      unknownNames.length > 0 ? `No such route: ${unknownNames.join(', ')}` : 'Name some routes.',
    );
    process.exitCode = 1;
    return;
  }
  mkdirSync(folder, { recursive: true });
  const app = buildWebApp('.', mkdtempSync(`${folder}/app-`));
  const browser = await chromium.launch(browserOptions);
  try {
    // Routes and scenes take turns while the four phones of a scene run together, so at most four
    // sandboxes are open at a time.
    for (const name of names.filter(isRoute)) await saveContactSheet(browser, app, name);
  } finally {
    // All routes share one build, so it is removed only after the last of them, or after a
    // failure.
    await browser.close();
    rmSync(app, { recursive: true });
  }
}

void run(process.argv.slice(2));

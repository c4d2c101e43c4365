import assert from 'node:assert/strict';
import { mkdirSync } from 'node:fs';
import { test } from 'node:test';
import { chromium, type Page } from 'playwright-core';
import { createSandbox, type Sandbox, type SandboxOptions } from '../sandbox/server';
import { browserOptions, phone } from './browser';
import { fakeSystemBars } from './phoneBars';
import { serveApp } from './serveApp';

const screenshotFolder = '.cache/flows';

interface FlowContext {
  page: Page;
  /** The app, just opened, on the phone of somebody else. */
  openPhone: () => Promise<Page>;
  /** Its world can be looked into and changed while the user walks. */
  sandbox: Sandbox;
}

/**
 * A way through the app as a user takes it, in a browser and a world of its own. It begins with the
 * app just opened, and fails as well when the app throws an error on the way.
 */
export function flow(
  name: string,
  run: (scene: FlowContext) => Promise<void>,
  options?: SandboxOptions,
): void {
  void test(name, { timeout: 240_000 }, async () => {
    const logs: string[] = [];
    const errors: string[] = [];
    const sandbox = createSandbox({ log: (line) => logs.push(`sandbox: ${line}`), ...options });
    const address = await serveApp(sandbox);
    const browser = await chromium.launch(browserOptions);
    const openPhone = async () => {
      const page = await browser.newPage({
        ...phone,
        viewport: { width: 390, height: 844 },
      });
      // A busy machine takes its time.
      page.setDefaultTimeout(30_000);
      page.on('console', (message) => logs.push(`${message.type()}: ${message.text()}`));
      page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
      await fakeSystemBars(page);
      await page.goto(address);
      return page;
    };
    try {
      const page = await openPhone();
      try {
        await run({ page, sandbox, openPhone });
        assert.deepEqual(errors, [], 'The app threw errors.');
      } catch (error) {
        mkdirSync(screenshotFolder, { recursive: true });
        const path = `${screenshotFolder}/${name.replace(/\W+/g, '-')}`;
        for (const [at, context] of browser.contexts().entries()) {
          await context.pages()[0]?.screenshot({ path: `${path}-${at + 1}.png` });
        }
        console.log(
          [`"${name}" failed, see ${path}-1.png`, ...errors, ...logs.slice(-20)].join('\n'),
        );
        throw error;
      }
    } finally {
      await browser.close();
      await sandbox.close();
    }
  });
}

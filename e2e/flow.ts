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
  /** Opens the app on the phone of another user. */
  openPhone: () => Promise<Page>;
  /** Tests can read and change its `world` while the flow runs. */
  sandbox: Sandbox;
}

/**
 * Tests a user's way through the app, with its own browser and sandbox. It starts with the app just
 * opened. Errors that the app throws also fail the test.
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
      // Allows for a busy machine.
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
        for (const [index, context] of browser.contexts().entries()) {
          await context.pages()[0]?.screenshot({ path: `${path}-${index + 1}.png` });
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

import type { Page } from 'playwright-core';

const status = 30;
const buttons = 48;

const look =
  'position: fixed; inset: auto 0; z-index: 2147483647; display: flex; align-items: center; ' +
  'justify-content: space-around; background: #8884; color: #fff; font: 14px sans-serif;';

const bars = `
  <div aria-hidden="true" style="${look} top: 0; height: ${status}px"></div>
  <div id="phoneButtons" aria-hidden="true" style="${look} bottom: 0; height: ${buttons}px">
    <span>◀</span><span>●</span><span>■</span>
  </div>`;

async function setInsets(page: Page, bottom: number): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setSafeAreaInsetsOverride', {
    insets: { top: status, topMax: status, bottom, bottomMax: bottom },
  });
}

/**
 * Gives a page the system's bars of a phone, before the app is opened in it. They lie over everything,
 * and take the touches that are meant for what is under them.
 */
export async function fakeSystemBars(page: Page): Promise<void> {
  await setInsets(page, buttons);
  await page.addInitScript((html) => {
    if (window !== window.top) return;
    document.addEventListener('DOMContentLoaded', () =>
      document.documentElement.insertAdjacentHTML('beforeend', html),
    );
  }, bars);
}

/** With the buttons under it. */
const keyboard = 300;

/** Goes into the first field in sight, if there is one, and leaves the page the room above the keyboard. */
export async function openKeyboard(page: Page): Promise<boolean> {
  const field = page.locator('input:not([type=file]), textarea').filter({ visible: true }).first();
  if (!(await field.isVisible())) return false;
  await field.focus();
  const { width, height } = page.viewportSize()!;
  await setInsets(page, 0);
  await page.addStyleTag({ content: '#phoneButtons { display: none !important }' });
  await page.setViewportSize({ width, height: height - keyboard });
  await field.scrollIntoViewIfNeeded();
  return true;
}

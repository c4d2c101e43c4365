import type { Page } from 'playwright-core';

const statusBarHeight = 30;
const navigationBarHeight = 48;

const barStyle =
  'position: fixed; inset: auto 0; z-index: 2147483647; display: flex; align-items: center; ' +
  'justify-content: space-around; background: #8884; color: #fff; font: 14px sans-serif;';

const bars = `
  <div aria-hidden="true" style="${barStyle} top: 0; height: ${statusBarHeight}px"></div>
  <div id="phoneButtons" aria-hidden="true" style="${barStyle} bottom: 0; height: ${navigationBarHeight}px">
    <span>◀</span><span>●</span><span>■</span>
  </div>`;

async function setInsets(page: Page, bottom: number): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setSafeAreaInsetsOverride', {
    insets: { top: statusBarHeight, topMax: statusBarHeight, bottom, bottomMax: bottom },
  });
}

/**
 * Adds the status bar and the navigation bar of a phone. They cover the app, and receive the
 * touches there. Call it before the app is opened.
 */
export async function fakeSystemBars(page: Page): Promise<void> {
  await setInsets(page, navigationBarHeight);
  await page.addInitScript((html) => {
    if (window !== window.top) return;
    document.addEventListener('DOMContentLoaded', () =>
      document.documentElement.insertAdjacentHTML('beforeend', html),
    );
  }, bars);
}

/** Including the navigation bar. */
const keyboardHeight = 300;

/** Focuses the first visible field, if any. Only the space above the keyboard stays visible. */
export async function openKeyboard(page: Page): Promise<boolean> {
  const field = page.locator('input:not([type=file]), textarea').filter({ visible: true }).first();
  if (!(await field.isVisible())) return false;
  await field.focus();
  const { width, height } = page.viewportSize()!;
  await setInsets(page, 0);
  await page.addStyleTag({ content: '#phoneButtons { display: none !important }' });
  await page.setViewportSize({ width, height: height - keyboardHeight });
  await field.scrollIntoViewIfNeeded();
  return true;
}

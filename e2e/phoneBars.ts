import type { Page } from 'playwright-core';

const status = 30;
const buttons = 48;

const look =
  'position: fixed; inset: auto 0; z-index: 2147483647; display: flex; align-items: center; ' +
  'justify-content: space-around; background: #8884; color: #fff; font: 14px sans-serif;';

const bars = `
  <div aria-hidden="true" style="${look} top: 0; height: ${status}px"></div>
  <div aria-hidden="true" style="${look} bottom: 0; height: ${buttons}px">
    <span>◀</span><span>●</span><span>■</span>
  </div>`;

/**
 * Gives a page the system's bars of a phone, before the app is opened in it. They lie over everything,
 * and take the touches that are meant for what is under them.
 */
export async function lendBars(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setSafeAreaInsetsOverride', {
    insets: { top: status, topMax: status, bottom: buttons, bottomMax: buttons },
  });
  await page.addInitScript((html) => {
    if (window !== window.top) return;
    document.addEventListener('DOMContentLoaded', () =>
      document.documentElement.insertAdjacentHTML('beforeend', html),
    );
  }, bars);
}

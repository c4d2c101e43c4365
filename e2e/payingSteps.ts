import type { Locator } from 'playwright-core';

/**
 * Presses what moves money, which takes no press that comes along with its screen or goes on with the
 * taps that led there.
 */
export async function pay(button: Locator, how: 'click' | 'dblclick' = 'click'): Promise<void> {
  await button.waitFor();
  await button.page().waitForTimeout(1700);
  await button[how]();
}

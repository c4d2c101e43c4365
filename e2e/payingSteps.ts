import type { Locator } from 'playwright-core';

/** Presses what moves money, which takes no press that comes along with its screen. */
export async function pay(button: Locator, how: 'click' | 'dblclick' = 'click'): Promise<void> {
  await button.waitFor();
  await button.page().waitForTimeout(1000);
  await button[how]();
}

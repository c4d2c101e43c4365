import type { Locator } from 'playwright-core';

/**
 * Waits until the user can see the middle of the element without scrolling, and nothing covers it.
 * A click would scroll first.
 */
export async function waitUntilUncovered(locator: Locator): Promise<void> {
  await locator.page().waitForFunction(
    (element) => {
      const { x, y, width, height } = element!.getBoundingClientRect();
      return element!.contains(document.elementFromPoint(x + width / 2, y + height / 2));
    },
    await locator.elementHandle(),
  );
}

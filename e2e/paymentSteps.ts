import type { FrameLocator, Locator, Page } from 'playwright-core';

/**
 * Presses what moves money, which takes no press that comes along with its screen or goes on with the
 * taps that led there.
 */
export async function tapPaymentButton(
  button: Locator,
  how: 'click' | 'dblclick' = 'click',
): Promise<void> {
  await button.waitFor();
  await button.page().waitForTimeout(1700);
  await button[how]();
}

/** The page of the payment service, which lies over the app. */
export const checkout = (page: Page): FrameLocator =>
  page.frameLocator('iframe[title="Payment page"]');

/** Ends the checkout by one of its buttons: pays, or has the payment fail. */
export const endCheckout = (page: Page, way = 'Pay by UPI'): Promise<void> =>
  checkout(page).getByRole('button', { name: way, exact: true }).click();

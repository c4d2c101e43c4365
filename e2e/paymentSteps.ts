import type { FrameLocator, Locator, Page } from 'playwright-core';

/** Payment buttons ignore early taps, since these may be meant for the previous screen. */
export async function tapPaymentButton(
  button: Locator,
  how: 'click' | 'dblclick' = 'click',
): Promise<void> {
  await button.waitFor();
  await button.page().waitForTimeout(1700);
  await button[how]();
}

/** The payment page, which covers the app. */
export const checkout = (page: Page): FrameLocator =>
  page.frameLocator('iframe[title="Payment page"]');

/** Presses a button of the payment page, such as "Pay by UPI" or "Cancel". */
export const endCheckout = (page: Page, way = 'Pay by UPI'): Promise<void> =>
  checkout(page).getByRole('button', { name: way, exact: true }).click();

import type { Locator, Page } from 'playwright-core';
import { player } from '../sandbox/users/people';

/** Of the newest screen: while it slides in, the one before is still there. */
export const button = (page: Page, name: string): Locator =>
  page.getByRole('button', { name }).last();

/** From the first screen to the code, which the phone reads from its message by itself. */
export async function enterNumber(page: Page, number: string): Promise<void> {
  await page.getByRole('button', { name: 'Start' }).click();
  await submitNumber(page, number);
}

/** From the first screen into the app. */
export async function signIn(page: Page, number = player): Promise<void> {
  await enterNumber(page, number);
  await page.getByRole('tab').first().waitFor();
}

export async function submitNumber(page: Page, number: string): Promise<void> {
  await page.getByRole('textbox', { name: 'Enter mobile number' }).fill(number);
  await page.getByRole('checkbox', { name: 'I confirm that I am 18+ years old.' }).click();
  await page.getByRole('button', { name: 'NEXT' }).click();
}

/** Passes the last page of the sign-up, which ignores taps in its first half second. */
export async function skipReferralCode(page: Page): Promise<void> {
  const skip = button(page, 'SKIP');
  await skip.waitFor();
  await page.waitForTimeout(700);
  await skip.click();
}

import type { Locator, Page } from 'playwright-core';
import { testUserNumber } from '../sandbox/users/people';

/** The last match is on the newest screen. During the transition, the previous one still exists. */
export const button = (page: Page, name: string): Locator =>
  page.getByRole('button', { name }).last();

/** Starts on the first screen. The phone reads the code from the SMS automatically. */
export async function enterNumber(page: Page, number: string): Promise<void> {
  await page.getByRole('button', { name: 'Start' }).click();
  await submitNumber(page, number);
}

/** Starts on the first screen, and ends in the app. */
export async function signIn(page: Page, number = testUserNumber): Promise<void> {
  await enterNumber(page, number);
  await page.getByRole('tab').first().waitFor();
}

export async function submitNumber(page: Page, number: string): Promise<void> {
  await page.getByRole('textbox', { name: 'Enter mobile number' }).fill(number);
  await page.getByRole('checkbox', { name: 'I confirm that I am 18+ years old.' }).click();
  await page.getByRole('button', { name: 'NEXT' }).click();
}

/** This page ignores taps in its first half second. */
export async function skipReferralCode(page: Page): Promise<void> {
  const skip = button(page, 'SKIP');
  await skip.waitFor();
  await page.waitForTimeout(700);
  await skip.click();
}

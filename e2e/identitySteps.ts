/*
 * Carries out the steps from the identity checks to the withdrawal, as a user would on the screen.
 * The caller chooses the order and has to bring up the right screen first. The steps for age,
 * email and PAN wait until their form is gone; the others end with a tap, and the caller waits for
 * the result.
 */
import type { Page } from 'playwright-core';
import type { World } from '../sandbox/world';
import { button } from './signInSteps';

/**
 * Without the exact match, 'DD' would also fit a name like 'Address', since parts of names count
 * and case does not. The last match is taken, as earlier screens may still be in the page.
 */
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true }).last();

export async function openWithdrawal(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'Others' }).click();
  await button(page, 'Money Withdrawal').click();
}

/** If the user's age is unknown, the app asks for it before any payment. */
export async function enterAge(page: Page, state?: string): Promise<void> {
  if (state) {
    await page.getByRole('combobox').last().click();
    await button(page, state).click();
  }
  await field(page, 'DD').click();
  // Typed from the day box on. The dashes separate the parts, as the month has one digit here.
  await page.keyboard.type('12-8-1994');
  await page.getByRole('checkbox').click();
  await button(page, 'SAVE CHANGES').click();
  await button(page, 'SAVE CHANGES').waitFor({ state: 'detached' });
}

/** Also enters a wrong code first. */
export async function verifyEmail(page: Page, { codes }: World, email: string): Promise<void> {
  await button(page, 'Email Address').click();
  await field(page, 'Enter your email id').fill(email);
  await field(page, 'Confirm email id').fill(email);
  await button(page, 'SEND VERIFICATION OTP').click();
  await page.getByLabel('Digit 1 of 4').click();
  await page.keyboard.type('0000');
  await page.getByText('OTP Failed').waitFor();
  // Back to the first box, so that the right code replaces the wrong one from its first digit.
  await page.getByLabel('Digit 1 of 4').click();
  await page.keyboard.type(codes.last(email)!);
  await page.getByRole('heading', { name: 'Verification OTP Sent' }).waitFor({ state: 'detached' });
}

/** The photo fills in the form, except for the name. */
export async function addPan(page: Page, name: string): Promise<void> {
  await button(page, 'PAN Card').click();
  await button(page, 'Take a photo of your PAN card').click();
  await button(page, 'Take photo').click();
  // The year from the photo shows that the form has been filled in. The name is entered after
  // that.
  await page.waitForFunction(() => document.querySelector('input[value="1994"]'));
  await field(page, 'Name on PAN Card').fill(name);
  await button(page, 'SAVE').click();
  await page.getByText('Name on PAN Card').waitFor({ state: 'detached' });
}

export async function addBank(page: Page, name: string): Promise<void> {
  await button(page, 'Bank Details').click();
  await page.getByRole('textbox', { name: 'Enter your name as in statement' }).fill(name);
  await field(page, 'Enter Account Number').fill('1234567890');
  await field(page, 'Confirm Account Number').fill('1234567890');
  await field(page, 'Enter IFSC code').fill('AMBR0000001');
  // Appears once the IFSC code has been looked up. Saving waits for it.
  await page.getByText('Amber Bank, Bengaluru').waitFor();
  await button(page, 'SAVE').click();
}

export async function withdraw(page: Page, amount: string): Promise<void> {
  // Needs the account that addBank has entered.
  await page.getByRole('radio', { name: /Amber Bank/ }).click();
  await page.getByRole('button', { name: /^Amount/ }).click();
  for (const key of amount) await button(page, key).click();
  await button(page, 'WITHDRAW ₹').click();
}

import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { minute } from '../sandbox/time';
import { placeUser } from '../sandbox/users/place';
import { flow } from './flow';
import { button, enterNumber } from './signInSteps';

const newcomer = '9000000002';
const email = 'ravi@zorvani.example';

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true }).last();

async function openWithdrawal(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'Others' }).click();
  await button(page, 'Money Withdrawal').click();
}

flow('a new user proves who he is, wins and is paid out', async ({ page, sandbox }) => {
  const { world } = sandbox;
  await page.context().grantPermissions(['camera']);
  await enterNumber(page, newcomer);
  const user = world.users.withNumber(newcomer)!;

  // First his age.
  await openWithdrawal(page);
  await field(page, 'DD').click();
  await page.keyboard.type('12081994');
  await page.getByRole('checkbox').click();
  await button(page, 'SAVE CHANGES').click();
  await button(page, 'SAVE CHANGES').waitFor({ state: 'detached' });
  await openWithdrawal(page);

  await button(page, 'Email Address').click();
  await field(page, 'Enter your email id').fill(email);
  await field(page, 'Confirm email id').fill(email);
  await button(page, 'SEND VERIFICATION OTP').click();
  await page.getByLabel('Digit 1 of 4').click();
  await page.keyboard.type('0000');
  await page.getByText('OTP Failed').waitFor();
  await page.getByLabel('Digit 1 of 4').click();
  await page.keyboard.type(world.codes.last(email)!);
  await page.getByRole('heading', { name: 'Verification OTP Sent' }).waitFor({ state: 'detached' });

  // The photo fills the form.
  await button(page, 'PAN Card').click();
  await button(page, 'Take a photo of your PAN card').click();
  await button(page, 'Take photo').click();
  await page.waitForFunction(() => document.querySelector('input[value="1994"]'));
  await field(page, 'Name on PAN Card').fill('ravi kumar');
  await button(page, 'SAVE').click();
  await page.getByText('Name on PAN Card').waitFor({ state: 'detached' });
  assert.equal(user.details.pan_name, 'RAVI KUMAR');

  await button(page, 'Bank Details').click();
  await page.getByRole('textbox', { name: 'Enter your name as in statement' }).fill('Ravi Kumar');
  await field(page, 'Enter Account Number').fill('1234567890');
  await field(page, 'Confirm Account Number').fill('1234567890');
  await field(page, 'Enter IFSC code').fill('AMBR0000001');
  await page.getByText('Amber Bank, Bengaluru').waitFor();
  await button(page, 'SAVE').click();

  // One proof is refused, corrected and accepted.
  world.settings.proofs = 'Rejected';
  const submit = button(page, 'Submit for Verification');
  await submit.click();
  await page.getByText('The picture is not readable.').waitFor();
  world.settings.proofs = 'Verified';
  await page.getByRole('button', { name: /^PAN Card/ }).click();
  await button(page, 'SAVE').click();
  await button(page, 'Bank Details').click();
  await page.getByText('The name differs from that on your PAN card.').last().waitFor();
  await button(page, 'SAVE').click();
  await submit.click();
  await button(page, "VERIFIED. Let's Go").click();

  placeUser(world, newcomer, { balance: { winnings: 1000 } });
  await openWithdrawal(page);
  await page.getByRole('radio', { name: /Amber Bank/ }).click();
  await page.getByRole('button', { name: /^Amount/ }).click();
  for (const key of '500') await button(page, key).click();
  await button(page, 'WITHDRAW ₹').click();
  await button(page, 'PROCEED').click();
  await page.getByText("It's Pending").first().waitFor();
  world.advance(3 * minute);
  assert.deepEqual(world.payouts.pending(user), []);
  assert.equal(world.ledger.balance(user.id).winnings, 500);
});

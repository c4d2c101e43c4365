import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Sandbox } from '../sandbox/server';
import { testUserNumber as asha } from '../sandbox/users/people';
import { formatIndianCurrency } from '../src/core/format/currency';
import { flow } from './flow';
import { openRoute } from './openRoute';
import { checkout, endCheckout } from './paymentSteps';
import { button, signIn } from './signInSteps';

const getTotal = ({ world }: Sandbox): number =>
  world.ledger.walletBalance(world.users.withNumber(asha)!.id).total_amount;

async function openDeposit(page: Page, amount: number): Promise<void> {
  await openRoute(page, 'AddMoney', { deposit_amount: amount });
  await button(page, 'ADD MONEY').click();
}

/** Exact, since toasts contain these words, too. */
const tryAgain = (page: Page) =>
  page.getByRole('button', { name: 'TRY AGAIN', exact: true }).click();

/** The tab of the wallet shows the total. */
const waitForTotal = (page: Page, sandbox: Sandbox) =>
  page.getByRole('tab', { name: formatIndianCurrency(getTotal(sandbox), true) }).waitFor();

flow('a deposit is booked once after a declined payment', async ({ page, sandbox }) => {
  await signIn(page);
  const before = getTotal(sandbox);
  await page.setViewportSize({ width: 360, height: 640 });
  await openRoute(page, 'AddMoney');
  // If the page scrolled on low phones, it would take some taps on the keys for drags.
  const { y, height } = (await button(page, 'ADD MONEY').boundingBox())!;
  assert.ok(y + height <= 640 - 64, 'The button, its margin and the navigation bar fit.');
  // The other half of the screen shows another app.
  await page.setViewportSize({ width: 390, height: 422 });
  for (const key of ['1', '0', '0']) await button(page, key).click();
  await button(page, 'ADD MONEY').click();
  await page.setViewportSize({ width: 390, height: 844 });
  await endCheckout(page, 'Let the bank decline it');
  await tryAgain(page);
  await endCheckout(page, 'Pay by UPI');
  await page.getByText('Deposit Success.').waitFor();
  await button(page, 'ADD MONEY').waitFor({ state: 'detached' });
  await waitForTotal(page, sandbox);
  // An offer adds ₹10 to this deposit.
  assert.equal(getTotal(sandbox), before + 110);
});

flow('unpaid deposits move no money, and the app says so', async ({ page, sandbox }) => {
  await signIn(page);
  const before = getTotal(sandbox);
  await openDeposit(page, 59);
  await page.getByRole('button', { name: 'Leave the payment' }).click();
  await tryAgain(page);
  await checkout(page).getByText('Pay ₹59').waitFor();
  await page.goBack();
  sandbox.world.settings.depositsStopped = true;
  await tryAgain(page);
  await page.getByText('Deposits are paused').waitFor();
  sandbox.world.settings.depositsStopped = false;

  // Until the refused order has ended, a tap would belong to it.
  await page.waitForTimeout(1000);
  await button(page, 'ADD MONEY').click();
  await endCheckout(page, 'Pay, but the bank takes its time');
  await button(page, 'ADD MONEY').waitFor({ state: 'detached' });
  assert.equal(getTotal(sandbox), before);

  // Reloading the wallet's lists must not hide the message.
  await openRoute(page, 'Wallet');
  await button(page, '+ADD MONEY').click();
  for (const key of ['5', '00']) await button(page, key).click();
  await button(page, 'ADD MONEY').click();
  await endCheckout(page, 'Pay, but the bank takes its time');
  await page.getByRole('tab', { name: 'Transactions', selected: true }).waitFor();
  await page.waitForTimeout(1000);
  assert.equal(await page.getByText("Don't pay again").isVisible(), true);

  const { deposits, ledger, users } = sandbox.world;
  await page.getByText('Pending', { exact: true }).first().waitFor();
  deposits.concludePosting(ledger.postings(users.withNumber(asha)!.id).at(-1)!, 'failed');
  await page.getByText('Failed', { exact: true }).waitFor();
});

flow('a paid deposit is found after the page was reloaded', async ({ page, sandbox }) => {
  await signIn(page);
  const before = getTotal(sandbox);
  await openDeposit(page, 59);
  await endCheckout(page, 'Pay by card');
  await page.getByText('waiting for confirmation').waitFor();
  await page.reload();
  await page.getByText('Money has been added to your wallet').waitFor();
  assert.equal(getTotal(sandbox), before + 59);
});

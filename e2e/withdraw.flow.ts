import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Sandbox } from '../sandbox/server';
import { testUserNumber as asha } from '../sandbox/users/people';
import { taxOf } from '../sandbox/wallet/tax';
import { formatIndianCurrency } from '../src/core/format/currency';
import { flow } from './flow';
import { openRoute } from './openRoute';
import { button, signIn } from './signInSteps';
import { waitUntilUncovered } from './waitUntilUncovered';

const getWinnings = ({ world }: Sandbox, number = asha) =>
  world.ledger.walletBalance(world.users.withNumber(number)!.id).withdrawal_amount;

async function openWithdrawal(page: Page, number = asha): Promise<void> {
  await signIn(page, number);
  await openRoute(page, 'Withdraw');
}

async function typeAmount(page: Page, amount: string): Promise<void> {
  await page.getByRole('button', { name: /^Amount/ }).click();
  for (const key of amount) await button(page, key).click();
}

flow('a withdrawal is paid once, and shows its tax first', async ({ page, sandbox }) => {
  const before = getWinnings(sandbox);
  await openWithdrawal(page);
  await typeAmount(page, '50');
  await page.getByText('Enter min ₹100 to max ₹9,999').waitFor();
  assert.equal(await button(page, 'WITHDRAW ₹35').isDisabled(), true);
  // The other half of the screen shows another app.
  await page.setViewportSize({ width: 390, height: 422 });
  await waitUntilUncovered(page.getByText('Enter min ₹100 to max ₹9,999').nth(1));
  await button(page, '0').click();
  await waitUntilUncovered(page.getByText('₹500 to asha@amber'));
  await page.setViewportSize({ width: 390, height: 844 });
  await button(page, 'WITHDRAW ₹350').click();
  sandbox.interference.add({ path: '/user/payments/verify-otp-and-withdraw', delay: 2500 });
  await button(page, 'PROCEED').dblclick();
  // A second tap while the first request is still open.
  await page.waitForTimeout(1300);
  await page.getByRole('button', { name: /^WITHDRAW/ }).click();
  await page.getByText('Withdraw Success.').waitFor();
  assert.equal(await button(page, 'PROCEED').count(), 0);
  await page.getByText('Withdraw Success.').waitFor({ state: 'detached' });
  assert.equal(Math.round((before - getWinnings(sandbox)) * 100) / 100, 500);

  await page.getByText('How much score will you give for us?').waitFor();
  await button(page, 'CLOSE').click();
  const user = sandbox.world.users.withNumber(asha)!;
  const owed = taxOf(sandbox.world.ledger, user.id).pending_tax_liability;
  await typeAmount(page, '9000');
  await button(page, `WITHDRAW ${formatIndianCurrency(9000 - owed, true)}`).waitFor();
});

flow('a low phone shows why an amount is refused, and the score slider', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await page.reload();
  await openWithdrawal(page);
  await typeAmount(page, '50');
  await waitUntilUncovered(page.getByText('Enter min ₹100 to max ₹9,999').last());
  await button(page, '0').click();
  await button(page, 'WITHDRAW ₹350').click();
  await button(page, 'PROCEED').click();
  await page.getByText('How much score will you give for us?').waitFor();
  await waitUntilUncovered(page.getByTestId('thumb'));
});

flow('a withdrawal that is booked late is not shown as failed', async ({ page, sandbox }) => {
  const { payouts, users } = sandbox.world;
  const user = users.withNumber(asha)!;
  const before = getWinnings(sandbox);
  await openWithdrawal(page);
  await typeAmount(page, '500');
  await button(page, 'WITHDRAW ₹350').click();
  // Browsers repeat a request whose connection was closed, so it must fail several times.
  const path = '/user/payments/verify-otp-and-withdraw';
  sandbox.interference.add({ path, delay: 1000, cut: true, times: 9 });
  await button(page, 'PROCEED').click();
  await page.getByText("Don't try again yet.").first().waitFor();
  await page.waitForTimeout(5000);
  assert.equal(await page.getByText('Withdraw failed').count(), 0);
  payouts.withdraw(user, payouts.listed(user).upi[0]!.beneId, 500);
  await page.getByText('Withdraw Success.').waitFor();
  assert.equal(Math.round(before - getWinnings(sandbox)), 500);
});

flow('a withdrawal to an account unlinked elsewhere is refused', async ({ page, sandbox }) => {
  const { payouts, users } = sandbox.world;
  const before = getWinnings(sandbox);
  await openWithdrawal(page);
  await typeAmount(page, '500');
  payouts.unlink(users.withNumber(asha)!, 'asha@amber');
  await button(page, 'WITHDRAW ₹350').click();
  await button(page, 'PROCEED').click();
  await page.getByText('Choose an account that is verified.').waitFor();
  await page.getByRole('button', { name: /^UPI ID/ }).waitFor();
  await page.getByRole('radio', { name: /Amber Bank/, checked: true }).waitFor();
  assert.equal(getWinnings(sandbox), before);
});

flow(
  'a UPI address is linked only with the right code, even if it arrives late',
  async ({ page, sandbox }) => {
    const number = '9100000003';
    sandbox.interference.add({ path: '/user/withdrawal/request-otp-verification', delay: 2500 });
    await openWithdrawal(page, number);
    await page.getByRole('button', { name: /^UPI ID/ }).click();
    await page.getByRole('textbox', { name: 'Enter your UPI ID' }).fill('ravi@amber');
    await button(page, 'CONTINUE').click();
    await button(page, 'Add UPI ID').click();
    // The other half of the screen shows the SMS.
    await page.setViewportSize({ width: 390, height: 422 });
    for (const key of '1234') await button(page, key).click();
    await page.getByText('OTP Verification Failed').waitFor();
    await page.getByLabel('Code, empty').waitFor();
    await page.getByRole('radio', { name: /ravi@amber/, checked: true }).waitFor();
    assert.equal(await page.getByText('OTP Verification Failed').count(), 0);
  },
);

flow('a balance that is loading or failed to load is not shown as 0', async ({ page, sandbox }) => {
  await signIn(page);
  await page.reload();
  await page.getByRole('tab').first().waitFor();
  sandbox.interference.add({ path: '/user/wallet/getwallet', delay: 1500, times: 2 });
  await openRoute(page, 'Withdraw');
  await page.getByText('Withdraw your balance').waitFor();
  await page
    .getByText(/Loading\.\.\.|Enter amount:|Not enough Balance/)
    .first()
    .waitFor();
  await page.getByText(/Enter amount:|Not enough Balance/).waitFor();
  assert.equal(await page.getByText('Not enough Balance').count(), 0);

  sandbox.interference.clear();
  sandbox.interference.add({ path: '/user/wallet/getwallet', status: 500, times: 99 });
  await page.reload();
  await page.getByRole('tab').first().waitFor();
  await openRoute(page, 'Withdraw');
  await page.getByText('We could not load your balance').waitFor();
  sandbox.interference.clear();
  await button(page, 'TRY AGAIN').click();
  await page.getByRole('radio', { name: /Amber Bank/ }).waitFor();

  // Accounts that failed to load are not shown as missing.
  sandbox.interference.add({ path: '/user/payments/payment-methods', status: 500, times: 99 });
  await page.reload();
  await page.getByRole('tab').first().waitFor();
  await openRoute(page, 'Withdraw');
  await page.getByText('We could not load your accounts').waitFor();
  sandbox.interference.clear();
  await button(page, 'TRY AGAIN').click();
  await page.getByRole('radio', { name: /Amber Bank/ }).waitFor();

  // The accounts are reloaded when the user returns.
  await button(page, 'Help').click();
  await page.getByText('Withdraw your balance').waitFor({ state: 'hidden' });
  const { payouts, users } = sandbox.world;
  payouts.unlink(users.withNumber(asha)!);
  await page.goBack();
  await page.getByRole('button', { name: /^Bank Account/ }).waitFor();
});

flow('a pending withdrawal shows its status', async ({ page, sandbox }) => {
  sandbox.world.settings.payouts = 'pending';
  await openWithdrawal(page);
  await typeAmount(page, '500');
  await button(page, 'WITHDRAW ₹350').click();
  await button(page, 'PROCEED').click();
  await page.getByText("It's Pending").first().waitFor();
  await openRoute(page, 'Withdraw');
  await page.getByText('We suggest you to wait').waitFor();

  // When the bank refuses it, the home screen says that the money is back.
  const { payouts, users, ledger } = sandbox.world;
  const user = users.withNumber(asha)!;
  payouts.conclude(payouts.pending(user)[0]!, 'failed');
  await openRoute(page, 'MatchesList');
  await page.getByText('The money is still in your wallet.').waitFor();
  const total = formatIndianCurrency(ledger.walletBalance(user.id).total_amount, true);
  await page.getByRole('tab', { name: `Wallet, ${total}` }).waitFor();
});

flow(
  'a UPI address and a bank account are linked after a mistake in each',
  async ({ page, sandbox }) => {
    const number = '9100000003';
    const user = sandbox.world.users.withNumber(number)!;
    await openWithdrawal(page, number);
    await page.getByRole('button', { name: /^UPI ID/ }).click();
    const address = page.getByRole('textbox', { name: 'Enter your UPI ID' });
    await address.fill('ravi');
    await page.getByText('Enter a valid UPI ID').waitFor();
    await address.fill('ravi@amber');
    await button(page, 'CONTINUE').click();
    await button(page, 'Add UPI ID').click();
    await page.getByRole('radio', { name: /ravi@amber/ }).waitFor();

    await page.getByRole('button', { name: /^Bank Account/ }).click();
    const fill = (name: string, text: string) =>
      page.getByRole('textbox', { name, exact: true }).fill(text);
    await fill('Enter your name', 'Ravi Kumar');
    await fill('Enter your name', 'रवि');
    const hint = page.getByText('Use English letters and spaces only.');
    await hint.waitFor();
    await fill('Bank Account Number', '1234567890');
    await hint.waitFor({ state: 'detached' });
    await fill('Confirm Bank Account Number', '12345678901');
    await page.getByText('Account number do not match.').waitFor();
    const account = page.getByRole('textbox', { name: 'Bank Account Number', exact: true });
    await account.press('End');
    await account.pressSequentially('1');
    await fill('IFSC Code', 'AMBR0000009');
    await page.getByText('You cannot add bank account from a restricted state').waitFor();
    sandbox.interference.add({ path: '/user/withdrawal/ifsc', status: 500 });
    await fill('IFSC Code', 'AMBR0000001');
    await page.getByText('Unable to process your request, please try again').waitFor();
    await button(page, 'CONTINUE').click();
    await page.getByText('Amber Bank, Bengaluru').waitFor();
    await fill('IFSC Code', 'अ');
    const codeHint = page.getByText('Use English letters and digits only.');
    await codeHint.waitFor();
    await account.focus();
    await codeHint.waitFor({ state: 'detached' });
    // The form keeps its content after a refusal.
    const inUse = { message: 'This account belongs to another user of Zorvani.' };
    sandbox.interference.add({ path: '/user/payments/add-bank', status: 400, body: inUse });
    await button(page, 'CONTINUE').click();
    await page.getByText(inUse.message).waitFor();
    sandbox.world.settings.proofs = 'Rejected';
    await button(page, 'CONTINUE').click();
    await page.getByText('please wait while we are verifying your bank details').waitFor();
    const { bank, upi } = sandbox.world.payouts.listed(user);
    assert.deepEqual([bank.length, upi.length], [1, 1]);

    // When the bank refuses the account, the user sees the reason and can link another one.
    sandbox.world.advance(60_000);
    await openRoute(page, 'Leaderboard');
    await page.getByRole('heading', { name: 'Leaderboard' }).waitFor();
    await page.goBack();
    await page.getByText('The name differs from that on your PAN card.').waitFor();
    await page.getByRole('button', { name: /^Bank Account/ }).click();
    await fill('Enter your name', 'Ravi Kumar');
  },
);

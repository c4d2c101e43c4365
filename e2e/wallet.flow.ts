import type { Page } from 'playwright-core';
import type { Sandbox } from '../sandbox/server';
import { testUserNumber as asha } from '../sandbox/users/people';
import { formatIndianCurrency } from '../src/core/format/currency';
import { CRICKET } from '../src/core/matches/sports';
import { control } from './control';
import { flow } from './flow';
import { openRoute } from './openRoute';
import { endCheckout, tapPaymentButton } from './paymentSteps';
import { button, enterNumber, signIn } from './signInSteps';

const getUser = ({ world }: Sandbox) => world.users.withNumber(asha)!;

async function openWallet(page: Page): Promise<void> {
  await signIn(page);
  await openRoute(page, 'Wallet');
}

/** Compares the wallet's balances and its latest transaction to the ledger. */
async function checkWallet(page: Page, sandbox: Sandbox): Promise<void> {
  const { ledger } = sandbox.world;
  const { id } = getUser(sandbox);
  const wallet = ledger.walletBalance(id);
  const amounts = {
    'Your Balance': formatIndianCurrency(wallet.total_amount, true),
    Deposits: formatIndianCurrency(wallet.unutilized_amount, true),
    Winnings: formatIndianCurrency(wallet.withdrawal_amount, true),
    Bonus: `₹${wallet.bonus_amount}`,
  };
  for (const [name, amount] of Object.entries(amounts)) {
    const label = page.getByText(name, { exact: true }).locator('visible=true').first();
    const beside = label.locator('xpath=following::*[starts-with(., "₹")][1]');
    await beside.filter({ hasText: new RegExp(`^${amount}$`) }).waitFor();
  }

  await page.getByRole('tab', { name: 'Transactions' }).click();
  const [newest] = ledger.transactions(id, { offset: 0, limit: 1 });
  const amount = formatIndianCurrency(newest!.amount!, true);
  const row = page
    .getByText(/^[-+] ₹/)
    .locator('visible=true')
    .first();
  await row.filter({ hasText: amount }).waitFor();
}

flow(
  'the wallet shows the amounts of the ledger after each type of payment',
  async ({ page, sandbox }) => {
    const { matches } = sandbox.world;
    const user = getUser(sandbox);
    await openWallet(page);
    await checkWallet(page, sandbox);

    await button(page, '+ADD MONEY').click();
    for (const key of ['5', '00']) await button(page, key).click();
    await button(page, 'ADD MONEY').click();
    await endCheckout(page);
    await button(page, 'Card 2').click();
    await page.getByText('Congratulations').waitFor();
    await button(page, 'Close').click();
    await checkWallet(page, sandbox);

    const [cancelled, played] = matches.matches.filter(
      ({ isUpcoming, joined, record }) =>
        isUpcoming && joined.has(user) && record.sport_id === CRICKET,
    );
    const league = cancelled!.leagues.find(
      ({ record, freeSlots }) =>
        record.league_type === 'pyramid' && record.entry_fee > 0 && freeSlots > 1,
    )!;
    await openRoute(page, 'JoinLeague', { league_id: league.record.id, match_id: cancelled!.id });
    await tapPaymentButton(page.getByRole('button', { name: /^JOIN (WITH|FOR)/ }).last());
    await page.getByText('League Joined Successfully').first().waitFor();
    await openRoute(page, 'Wallet');
    await checkWallet(page, sandbox);

    for (const end of [
      () => control(sandbox, `matches/${cancelled!.id}`, { cancel: true }),
      async () => {
        await control(sandbox, `matches/${played!.id}/start`);
        await control(sandbox, 'clock', { advance: 60_000 });
        await control(sandbox, `matches/${played!.id}/finish`);
      },
    ]) {
      await page.getByRole('tab', { name: 'Play' }).click();
      await end();
      await openRoute(page, 'Wallet');
      await checkWallet(page, sandbox);
    }

    await openRoute(page, 'Withdraw');
    await page.getByRole('button', { name: /^Amount/ }).click();
    for (const key of '500') await button(page, key).click();
    await page.getByRole('button', { name: /^WITHDRAW ₹/ }).click();
    await button(page, 'PROCEED').click();
    await page.getByText('Withdraw Success.').waitFor();
    await openRoute(page, 'Wallet');
    await checkWallet(page, sandbox);
  },
);

flow(
  'the wallet opens over a match, and says that deposits are stopped',
  async ({ page, sandbox }) => {
    sandbox.world.settings.depositsStopped = true;
    const match = sandbox.world.matches.matches.find(({ isUpcoming }) => isUpcoming)!;
    await signIn(page);
    const { sport_id } = match.record;
    await openRoute(page, 'Leagues', { matchId: match.id, sport_id });
    await button(page, 'Wallet').click();

    const offer = page.getByRole('button', { name: /^Get ₹10 at once/ });
    await page.getByText('Your Balance').hover();
    await page.mouse.down();
    await page.mouse.move(200, 300, { steps: 40 });
    await page.mouse.up();
    for (const way of [button(page, '+ADD MONEY'), offer]) {
      await way.click();
      await page.getByText("We're taking a break.").waitFor();
      await page.getByText('Account Blocked').waitFor({ state: 'detached' });
      await button(page, 'OKAY').click();
    }
    await page.goBack();
    await offer.waitFor({ state: 'detached' });
    await page.getByRole('tab', { name: 'H2H' }).waitFor();
  },
);

flow(
  'the blocking message of the wallet also covers it over a match',
  async ({ page, sandbox }) => {
    const number = '9000000008';
    const { ledger, users } = sandbox.world;
    ledger.credit(users.withNumber(number)!.id, 'winnings', 500, { transaction_type: 'Won' });
    await enterNumber(page, number);
    await page.getByRole('button', { name: / vs /i }).first().click();
    await button(page, 'Wallet').click();
    await button(page, 'Exit Game').click({ trial: true });
    await page.goBack();
    await page.getByRole('tab', { name: 'H2H' }).click();

    await openRoute(page, 'Wallet');
    await button(page, 'Exit Game').waitFor();
    for (const focused of [/^withdraw money$/i, /^exit game$/i]) {
      await page.keyboard.press('Tab');
      await page.locator(':focus', { hasText: focused }).waitFor();
    }
    await button(page, 'WITHDRAW MONEY').click();
    await page.getByText('This takes about 2 minutes.').waitFor();
  },
);

/*
 * Plays one user's evening from a deposit to a withdrawal. Steps on the screen alternate with
 * direct changes to the sandbox, which sets the balance, starts and finishes the match, and
 * weakens the rival. The wallet is compared with the ledger along the way. The order is fixed,
 * since each amount builds on the one before: 940 + 60 pays the fee of 1,000, and winnings that
 * start at 0 equal the prize after the match.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Sandbox } from '../sandbox/server';
import { testUserNumber as asha } from '../sandbox/users/people';
import { formatIndianCurrency } from '../src/core/format/currency';
import { CRICKET } from '../src/core/matches/sports';
import { control } from './control';
import { flow } from './flow';
import { endCheckout, tapPaymentButton } from './paymentSteps';
import { button, enterNumber } from './signInSteps';
import { createSquad } from './squadSteps';

const getUser = ({ world }: Sandbox) => world.users.withNumber(asha)!;
/**
 * Reads the ledger again on each call, so a wait for the total uses the balance at that moment.
 */
const getWallet = (sandbox: Sandbox) => sandbox.world.ledger.walletBalance(getUser(sandbox).id);

/** The tab of the wallet shows the total. */
const waitForTotal = (page: Page, sandbox: Sandbox) =>
  page
    .getByRole('tab', { name: formatIndianCurrency(getWallet(sandbox).total_amount, true) })
    .waitFor();

flow(
  'a user joins a paid league with too little money, wins, and withdraws the prize',
  async ({ page, sandbox }) => {
    const { world } = sandbox;
    // The user has ₹940, and no squad for the match.
    const user = getUser(sandbox);
    const { unutilized_amount: cash, withdrawal_amount: won } = getWallet(sandbox);
    // Brings the cash to 940 and the winnings to 0, whatever they were. With 1,500 and 200, the
    // posting is -560 and -200.
    const deduction = { deposited: 940 - cash, winnings: -won };
    world.ledger.post(user.id, deduction, { transaction_type: 'JoinedContest' });
    const match = world.matches.matches.find(
      (one) =>
        one.isUpcoming &&
        !one.isClosed &&
        one.record.sport_id === CRICKET &&
        !one.record.impact_player_enabled &&
        one.squads.of(user).length === 0,
    )!;
    // A fee of 1,000 leaves the user ₹60 short. With one free slot the rival is already in, and
    // the user's join fills the league.
    const league = match.leagues.find(
      ({ record, freeSlots }) =>
        record.league_type === 'head_to_head' && record.entry_fee === 1000 && freeSlots === 1,
    )!;
    const prize = Number(league.record.winning_amount);
    const { t1_short_name: one, t2_short_name: other } = match.record;

    await enterNumber(page, asha);
    await waitForTotal(page, sandbox);
    await page
      .getByRole('button', { name: new RegExp(`^${one}.*${other}`) })
      .first()
      .click();
    const picks = await createSquad(page, sandbox, match);
    assert.equal(match.squads.of(user).length, 1);

    await page.getByRole('tab', { name: 'H2H' }).click();
    await page.getByText('₹1,000', { exact: true }).click();
    await button(page, 'ADD ₹60 TO WALLET').click();
    await button(page, 'ADD MONEY').click();
    await endCheckout(page);
    await tapPaymentButton(button(page, 'JOIN WITH ₹1,000'));
    await page.getByText('League Joined Successfully').first().waitFor();
    // 940 + 60 - 1,000 leaves nothing, so the fee was taken once.
    assert.equal(getWallet(sandbox).unutilized_amount, 0);

    await control(sandbox, `matches/${match.id}/start`);
    await control(sandbox, 'clock', { advance: 20 * 60_000 });
    // The rival gets the same players, but the worst captains.
    const rival = league.standings().find((entry) => entry.user !== user)!;
    // The two players with the fewest points come first. The sorted copy leaves the order of the
    // picks as it was.
    const byPoints = picks.toSorted((a, b) => a.total_points - b.total_points);
    const worseSquad = { players: picks, captain: byPoints[0]!, viceCaptain: byPoints[1]! };
    match.squads.edit(rival.user, rival.squad, worseSquad);

    await page.getByRole('tab', { name: 'My Leagues' }).click();
    await page
      .getByRole('button', { name: new RegExp(`Win ₹${prize}`) })
      .first()
      .click();
    await page.getByText('C & VC').waitFor();
    await control(sandbox, `matches/${match.id}/finish`);
    // The same text may also be on a hidden screen, so the first visible one is awaited.
    await page.getByText(`Won ${prize}`).locator('visible=true').first().waitFor();
    assert.equal(getWallet(sandbox).withdrawal_amount, prize);

    await page.goBack();
    await button(page, 'Close').click();
    await waitForTotal(page, sandbox);
    await page.getByRole('tab', { name: /₹/ }).last().click();
    await page.getByRole('tab', { name: 'Transactions' }).click();
    await page
      .getByText(`+ ${formatIndianCurrency(prize, true)}`)
      .first()
      .waitFor();

    await page.getByRole('tab', { name: 'Others' }).click();
    await page.getByRole('button', { name: /^Money Withdrawal/ }).click();
    await button(page, 'Amount, ₹0').click();
    // Enters the prize digit by digit: 1800 would be the keys 1, 8, 0 and 0.
    for (const key of String(prize)) await button(page, key).click();
    await page.getByRole('button', { name: /^WITHDRAW ₹/ }).click();
    await page.getByText('Withdraw Success.').waitFor();
    assert.equal(getWallet(sandbox).withdrawal_amount, 0);
  },
);

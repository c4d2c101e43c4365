/*
 * Three flows create a private league step by step in the app, then count leagues and money in the
 * sandbox. The shared helpers sign in, open the form and pass the name step, and each flow goes on
 * from there. One flow pays after a deposit and lets a friend join by code, while the other two
 * disturb the creating request and still expect a single league. The match is searched anew at
 * each call, so app and checks agree on it as long as the same match comes first.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Sandbox } from '../sandbox/server';
import { testUserNumber as asha } from '../sandbox/users/people';
import { control } from './control';
import { flow } from './flow';
import { openRoute } from './openRoute';
import { endCheckout, tapPaymentButton } from './paymentSteps';
import { button, signIn } from './signInSteps';

const getUser = ({ world }: Sandbox) => world.users.withNumber(asha)!;

/** An upcoming match for which the user has several squads. */
const openMatch = (sandbox: Sandbox) =>
  sandbox.world.matches.matches.find(
    (match) => match.isUpcoming && match.squads.of(getUser(sandbox)).length > 1,
  )!;

const findLeagues = (sandbox: Sandbox, name: string) =>
  openMatch(sandbox).leagues.filter(({ record }) => record.name === name);

/**
 * The name is exact, so 'JOIN' does not match 'JOIN WITH ₹100'. If several buttons have the name,
 * the last in the document is used.
 */
const exactButton = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).last();

async function openFirstStep(page: Page, sandbox: Sandbox): Promise<void> {
  await signIn(page);
  const { id, record } = openMatch(sandbox);
  await openRoute(page, 'Leagues', { matchId: id, sport_id: record.sport_id });
  await button(page, 'Create a league').click();
}

/**
 * Waiting for 'For Cash' makes sure that the next step is there. Its NEXT button has the same
 * name, so a press straight away could hit the one of the name step.
 */
async function enterName(page: Page, name: string): Promise<void> {
  await page.getByRole('textbox', { name: 'Your League Name' }).fill(name);
  await exactButton(page, 'NEXT').click();
  await page.getByRole('radio', { name: 'For Cash' }).waitFor();
}

flow(
  'a private league is paid once after a deposit, and joined by its code',
  async ({ page, sandbox, openPhone }) => {
    const { world } = sandbox;
    const { id } = getUser(sandbox);
    const wallet = world.ledger.walletBalance(id);
    // Brings the deposited money to 40 and the winnings to 0, whatever the user had. With 100
    // deposited, for example, the entry is 40 - 100 = -60. A fee of 100 is then 60 short, which is
    // the amount the button has to offer later.
    world.ledger.post(
      id,
      { deposited: 40 - wallet.unutilized_amount, winnings: -wallet.withdrawal_amount },
      { transaction_type: 'JoinedContest' },
    );
    await openFirstStep(page, sandbox);
    const name = page.getByRole('textbox', { name: 'Your League Name' });
    await name.fill('Office*');
    await page.getByText('League name cannot have special characters').waitFor();
    assert.equal(await exactButton(page, 'NEXT').isDisabled(), true);
    await name.fill('The whole office');
    await exactButton(page, 'NEXT').click();
    await page.getByText('League name cannot be more than 15 characters').waitFor();
    await enterName(page, 'Office');
    await exactButton(page, 'NEXT').click();
    await page.getByRole('radio', { name: 'Squad 2' }).click();
    await exactButton(page, 'NEXT').click();

    const fee = page.getByRole('textbox', { name: 'Entry Fee' });
    // Typed key by key, so that the letter o brings up the message. Backspace leaves '1', and '00'
    // turns it into a fee of 100.
    await fee.pressSequentially('1o');
    await page.getByText('Entry fee should be whole numbers').waitFor();
    await fee.press('Backspace');
    await fee.pressSequentially('00');
    await page.getByText('115', { exact: true }).waitFor();
    await page.getByRole('switch', { name: 'Winner Takes All' }).click();
    await page.getByText('Rank 3-5').waitFor();
    await page.getByRole('radio', { name: 'Less' }).click();

    await exactButton(page, 'ADD RS. 60').click();
    await button(page, 'ADD MONEY').click();
    await endCheckout(page);
    // The double click has to create one league. A second one of the same name would end up in
    // `others` below.
    await tapPaymentButton(exactButton(page, 'CREATE'), 'dblclick');
    await page.getByText('League code to challenge your rivals is').waitFor();
    const [league, ...others] = findLeagues(sandbox, 'Office');
    assert.deepEqual(others, []);
    // The 40 from the start and the 60 just added, less the fee of 100, leave 0.
    assert.equal(world.ledger.walletBalance(id).unutilized_amount, 0);
    assert.equal(league!.record.winning_amount_splitup.minimum_entries, 4);
    const code = league!.record.referral_code;
    await page.getByText(code, { exact: true }).waitFor();

    const match = openMatch(sandbox);
    // Any other user with a squad in this match will do. The 500 posted below covers the fee of
    // 100, so the friend joins without a deposit.
    const friend = world.users
      .all()
      .find((user) => user.id !== id && match.squads.of(user).length > 0)!;
    Object.assign(friend.details, { dob: '1995-05-05', state: 'KA' });
    world.ledger.post(friend.id, { deposited: 500 }, { transaction_type: 'Deposited' });
    const phone = await openPhone();
    await signIn(phone, friend.mobileNumber);
    await openRoute(phone, 'Leagues', { matchId: match.id, sport_id: match.record.sport_id });
    await button(phone, 'Join by code').click();
    await phone.getByRole('textbox', { name: 'League Code' }).fill(code);
    await exactButton(phone, 'JOIN').click();
    await tapPaymentButton(button(phone, 'JOIN WITH ₹100'));
    await phone.getByText('League Joined Successfully').first().waitFor();
    // The creator and the friend.
    assert.equal(league!.record.total_count, 2);
  },
);

flow('a free private league is created once, despite a second tap', async ({ page, sandbox }) => {
  await openFirstStep(page, sandbox);
  await enterName(page, 'For fun');
  await page.getByRole('radio', { name: 'For Free' }).click();
  await exactButton(page, 'NEXT').click();
  await page.getByText('Select your squad').waitFor();
  const before = sandbox.world.ledger.walletBalance(getUser(sandbox).id).total_amount;
  // Set only now, so that the delay meets the creating request. It lasts longer than the 1500 ms
  // before the second tap.
  await control(sandbox, 'disturb', { path: '/match/leagues', method: 'POST', delay: 2500 });
  // A second tap while the first request is still open.
  await tapPaymentButton(exactButton(page, 'CREATE'));
  await page.waitForTimeout(1500);
  // Pressed directly, since `tapPaymentButton` would wait another 1700 ms. The tap would then come
  // 3200 ms after the first, when the delay is over.
  await exactButton(page, 'CREATE').click();
  await page.getByText('League code to challenge your rivals is').waitFor();
  assert.equal(findLeagues(sandbox, 'For fun').length, 1);
  // A free league must leave the balance as it was before the first tap.
  assert.equal(sandbox.world.ledger.walletBalance(getUser(sandbox).id).total_amount, before);
});

flow(
  'a private league is paid once if the gateway returns "not found" for a while',
  async ({ page, sandbox }) => {
    const { ledger } = sandbox.world;
    const { id } = getUser(sandbox);
    await openFirstStep(page, sandbox);
    await enterName(page, 'Office');
    await exactButton(page, 'NEXT').click();
    await page.getByRole('radio', { name: 'Squad 2' }).click();
    await exactButton(page, 'NEXT').click();
    await page.getByRole('textbox', { name: 'Entry Fee' }).pressSequentially('100');
    const before = ledger.walletBalance(id).total_amount;
    // The league is still created by this request, but the app has to find that out by other
    // means.
    sandbox.interference.add({ path: '/match/leagues', method: 'POST', lost: true });
    await tapPaymentButton(exactButton(page, 'CREATE'));
    // Looks into the sandbox and not at the page, so that the 404 answers start only once the
    // league exists.
    while (findLeagues(sandbox, 'Office').length === 0) await page.waitForTimeout(20);
    const notFound = { status: 404, body: 'default backend - 404', times: Infinity };
    sandbox.interference.add({ path: '/match', method: 'GET', ...notFound });
    // The app gets 404 for its match requests all this time. It must not report a failure, since
    // the league is there and a new attempt could be paid again.
    await page.waitForTimeout(10_000);
    assert.equal(await page.getByText('League Creation Failed').count(), 0);
    // From here on requests are answered normally, and the app has to find the league without
    // another press.
    sandbox.interference.clear();
    await page.getByText('League code to challenge your rivals is').waitFor();
    assert.equal(findLeagues(sandbox, 'Office').length, 1);
    // The fee was 100, so a second payment would make this difference 200.
    assert.equal(before - ledger.walletBalance(id).total_amount, 100);
  },
);

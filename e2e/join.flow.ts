/*
 * Joins leagues in the ways that could cost a user money twice or by mistake: double taps, lost
 * responses, late deposits, leagues that fill up, and taps that land on the next screen. The flows
 * pick a suitable match and league from the sandbox, open the app's routes with their ids, and
 * compare the ledger or the joined squads with what the screen promised. Balances are therefore
 * read before the tap that pays, and disturbances are added after the screen has loaded, so that
 * they hit the join itself.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { League } from '../sandbox/matches/league';
import type { LiveMatch } from '../sandbox/matches/match';
import type { Sandbox } from '../sandbox/server';
import { testUserNumber as asha } from '../sandbox/users/people';
import { FOOTBALL } from '../src/core/matches/sports';
import { control } from './control';
import { flow } from './flow';
import { openRoute } from './openRoute';
import { endCheckout, tapPaymentButton } from './paymentSteps';
import { button, signIn } from './signInSteps';
import { choosePicks, chooseRole, pickPlayers } from './squadSteps';

const getUser = ({ world }: Sandbox) => world.users.withNumber(asha)!;
const getBalance = (sandbox: Sandbox) => sandbox.world.ledger.walletBalance(getUser(sandbox).id);

/** A match for which the user has several squads. */
const openMatch = (sandbox: Sandbox): LiveMatch =>
  sandbox.world.matches.matches.find(
    (match) => match.isUpcoming && match.squads.of(getUser(sandbox)).length > 1,
  )!;

/**
 * Gives 0 if the user has joined nothing in this match, or not this league.
 */
const countJoinedSquads = (sandbox: Sandbox, match: LiveMatch, league: League) =>
  match.joined.get(getUser(sandbox))?.get(league)?.length ?? 0;

/**
 * Needs two free slots or more, so one more entry does not fill the league. Leagues for new users
 * are left out.
 */
const isOpen = ({ freeSlots, record }: League) =>
  freeSlots > 1 && !record.winning_amount_splitup.new_user_league;

/**
 * The label depends on the fee and the balance, so this also finds the button that asks for a
 * deposit. The last one is taken, as earlier screens may still be in the page.
 */
const joinButton = (page: Page) =>
  page.getByRole('button', { name: /^(JOIN (WITH|FOR)|ADD ₹)/ }).last();

flow('each type of league takes the shown fee once', async ({ page, sandbox }) => {
  await signIn(page);
  const match = openMatch(sandbox);
  const joinedKinds = new Set<string>();
  for (const league of match.leagues) {
    const { id, league_type: type, entry_fee: fee } = league.record;
    // For example 'head_to_head paid' or 'pyramid free'. One league of each kind is enough.
    const kind = `${type} ${fee > 0 ? 'paid' : 'free'}`;
    // The limit of 100 keeps down what the joins take from the wallet altogether.
    if (joinedKinds.has(kind) || !isOpen(league) || fee > 100) continue;
    if (countJoinedSquads(sandbox, match, league) > 0) continue;
    // Noted after the checks above, so a league that was skipped leaves its kind open for a later
    // one.
    joinedKinds.add(kind);

    await openRoute(page, 'Leagues', { matchId: match.id, sport_id: match.record.sport_id });
    await openRoute(page, 'JoinLeague', { league_id: id, match_id: match.id });
    const before = getBalance(sandbox);
    const label = await joinButton(page).innerText();
    // 'JOIN WITH ₹49' gives 49, and a label without ₹ gives 0. The pattern would stop at the comma
    // of ₹1,000, which does not occur here because of the limit on the fee.
    const shownPrice = Number(/₹(\d+)/.exec(label)?.[1] ?? 0);
    // The second tap of the double tap must neither pay again nor add another entry.
    await tapPaymentButton(joinButton(page), 'dblclick');
    await page.getByText('League Joined Successfully').first().waitFor();
    const after = getBalance(sandbox);
    assert.equal(countJoinedSquads(sandbox, match, league), 1, kind);
    // Rounds to two decimals, since differences of fractions are inexact: 0.3 - 0.1 gives
    // 0.19999999999999998, which becomes 0.2.
    assert.equal(
      Math.round((before.total_amount - after.total_amount) * 100) / 100,
      shownPrice,
      kind,
    );
    // The message may have disappeared already.
    const message = page.getByText('League Joined Successfully').first();
    // Tapped so that it does not linger and satisfy the wait for the next league's message.
    await message.click({ timeout: 5000 }).catch(() => {});
  }
  // Without this check, the flow would also pass if the loop had skipped nearly everything.
  assert.ok(joinedKinds.size >= 5, `Only ${[...joinedKinds].join(', ')} could be joined.`);
});

/** Leaves the user ₹60 short of a league's fee. Returns the params for joining it. */
function leaveTooLittleMoney(sandbox: Sandbox) {
  const match = openMatch(sandbox);
  const league = match.leagues.find(
    ({ record }) => record.league_type === 'head_to_head' && record.entry_fee === 1000,
  )!;
  const { unutilized_amount: cash, withdrawal_amount: won } = getBalance(sandbox);
  // Leaves 940 in cash and no winnings. With 2,000 and 300 before, the posting is -1,060 and -300.
  const left = { deposited: 940 - cash, winnings: -won };
  sandbox.world.ledger.post(getUser(sandbox).id, left, { transaction_type: 'JoinedContest' });
  return { league_id: league.record.id, match_id: match.id };
}

flow(
  'with too little money, the user makes a deposit and returns to the same league',
  async ({ page, sandbox }) => {
    // Taken from the ledger before the sign-in, so the app sees the low balance from the start.
    const params = leaveTooLittleMoney(sandbox);
    await signIn(page);
    await openRoute(page, 'JoinLeague', params);
    await button(page, 'ADD ₹60 TO WALLET').click();
    await button(page, 'ADD MONEY').click();
    await endCheckout(page);
    await tapPaymentButton(button(page, 'JOIN WITH ₹1,000'));
    await page.getByText('League Joined Successfully').first().waitFor();
    assert.equal(getBalance(sandbox).unutilized_amount, 0);
  },
);

flow(
  'a deposit that is confirmed late is not paid again to join a league',
  async ({ page, sandbox }) => {
    const { ledger, deposits } = sandbox.world;
    const params = leaveTooLittleMoney(sandbox);
    await signIn(page);
    await openRoute(page, 'JoinLeague', params);
    await button(page, 'ADD ₹60 TO WALLET').click();
    await button(page, 'ADD MONEY').click();
    await endCheckout(page, 'Pay, but the bank takes its time');
    // The deposit is not decided yet, so the wallet still holds 940 and the button still asks for
    // ₹60.
    await button(page, 'ADD ₹60 TO WALLET').waitFor();
    // Simulates a restart before the bank has decided.
    await page.reload();
    await page.getByRole('tab').first().waitFor();
    await openRoute(page, 'JoinLeague', params);
    await button(page, 'ADD ₹60 TO WALLET').waitFor();
    // The deposit has to be the user's latest posting here, as the last one is concluded.
    deposits.concludePosting(ledger.postings(getUser(sandbox).id).at(-1)!, 'success');
    await page.getByText('Money has been added to your wallet').waitFor();
    // The open screen has to notice the money by itself: with 940 + 60 the fee is covered, and no
    // second deposit is asked for.
    await button(page, 'JOIN WITH ₹1,000').waitFor();
  },
);

flow('a league that fills up while joining offers a similar one', async ({ page, sandbox }) => {
  await signIn(page);
  const match = openMatch(sandbox);
  const league = match.leagues.find(
    (one) =>
      one.record.league_type === 'head_to_head' &&
      one.freeSlots > 0 &&
      countJoinedSquads(sandbox, match, one) === 0,
  )!;
  await openRoute(page, 'Leagues', { matchId: match.id, sport_id: match.record.sport_id });
  await openRoute(page, 'JoinLeague', { league_id: league.record.id, match_id: match.id });
  await joinButton(page).waitFor();
  const before = getBalance(sandbox).total_amount;
  const slots = league.record.max_limit;
  // A limit equal to the number of entries leaves no free slot: with 1 of 2 taken, it drops from 2
  // to 1. This happens after the button is shown, so the app still believes that there is room.
  league.record.max_limit = league.record.total_count;
  await tapPaymentButton(joinButton(page));
  await button(page, 'YES, JOIN').waitFor();
  // Another slot opens, but the response to the join is lost.
  league.record.max_limit = slots;
  await control(sandbox, 'disturb', { path: '/match/leagues/re-join', lost: true });
  await button(page, 'YES, JOIN').click();
  await page.getByText('League Joined Successfully').first().waitFor();
  // The fee must be gone exactly once, although the app got no answer and had to find out or ask
  // again.
  assert.equal(before - getBalance(sandbox).total_amount, league.record.entry_fee);
});

flow(
  'a join whose response is lost is paid once and shown as successful',
  async ({ page, sandbox }) => {
    await signIn(page);
    const match = openMatch(sandbox);
    const league = match.leagues.find(
      (one) =>
        one.record.league_type === 'pyramid' &&
        one.record.entry_fee > 0 &&
        isOpen(one) &&
        countJoinedSquads(sandbox, match, one) === 0,
    )!;
    await openRoute(page, 'Leagues', { matchId: match.id, sport_id: match.record.sport_id });
    await openRoute(page, 'JoinLeague', { league_id: league.record.id, match_id: match.id });
    await joinButton(page).waitFor();
    // Added when the screen is ready, so that the next join is the request that loses its
    // response.
    await control(sandbox, 'disturb', { path: '/match/leagues/join-multiple', lost: true });
    await tapPaymentButton(joinButton(page));
    // Longer than the usual 30 seconds, since the app needs time to recover from the missing
    // response.
    await page.getByText('League Joined Successfully').first().waitFor({ timeout: 40_000 });
    assert.equal(countJoinedSquads(sandbox, match, league), 1);
  },
);

flow("further taps after saving a squad don't pay for its league", async ({ page, sandbox }) => {
  await signIn(page);
  const match = sandbox.world.matches.matches.find(
    (one) =>
      one.isUpcoming &&
      one.record.sport_id === FOOTBALL &&
      !one.record.is_unconfirmed_xi &&
      one.squads.of(getUser(sandbox)).length === 0,
  )!;
  // A league with a fee, as an accidental join would cost money there.
  const league = match.leagues.find((one) => one.record.entry_fee > 0 && isOpen(one))!;
  await openRoute(page, 'PickSquad', {
    matchId: match.id,
    sportId: 2,
    leagueCode: league.record.id,
  });
  const picks = choosePicks(sandbox, match);
  await pickPlayers(page, match, picks);
  await button(page, 'Proceed').click();
  await chooseRole(page, 'Captain', picks[0]!);
  await chooseRole(page, 'Vice-captain', picks[1]!);
  // Measured once, before the first tap. The later taps hit the same spot, whatever has opened
  // there by then.
  const { x, y, width, height } = (await button(page, 'save squad').boundingBox())!;
  for (let taps = 0; taps < 3; taps++) {
    await page.mouse.click(x + width / 2, y + height / 2);
    // The pause gives the next screen time to open under the following tap.
    await page.waitForTimeout(900);
  }
  await joinButton(page).waitFor();
  assert.equal(countJoinedSquads(sandbox, match, league), 0);
});

/** Presses Tab until the element has the focus. */
async function tabTo(page: Page, name: RegExp): Promise<void> {
  const focused = page.locator(':focus');
  // The limit ends the search if the element cannot be reached, for instance when the focus goes
  // round in a circle.
  for (let stops = 0; stops < 40; stops++) {
    await page.keyboard.press('Tab');
    // Takes the label if there is one, otherwise the text. If nothing has the focus, the list is
    // empty and the next press follows without a wait.
    const texts = await focused.evaluateAll((all) =>
      all.map((one) => one.getAttribute('aria-label') ?? one.textContent),
    );
    if (texts.some((text) => name.test(text ?? ''))) return;
  }
  assert.fail(`The tab key does not lead to ${name}.`);
}

flow('a league is joined with the keyboard only', async ({ page, sandbox }) => {
  await signIn(page);
  const match = openMatch(sandbox);
  const league = match.leagues.find(
    (one) =>
      isOpen(one) && one.record.entry_fee > 0 && countJoinedSquads(sandbox, match, one) === 0,
  )!;
  await openRoute(page, 'Leagues', { matchId: match.id, sport_id: match.record.sport_id });
  // The leagues have to be listed before Tab is pressed, or the focus order could still change.
  await button(page, 'Join ₹').waitFor();
  await tabTo(page, /^Offers/);
  await page.keyboard.press('Enter');
  await page.getByRole('tab', { name: 'All Offers' }).waitFor();
  await page.keyboard.press('Escape');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  // The focus returns to the button that has opened the sheet.
  await page.locator(':focus[aria-label^=Offers]').waitFor();
  // The next stop has to be the wallet, which shows that the order continues from the button and
  // does not start over.
  await page.keyboard.press('Tab');
  await page.locator(':focus[aria-label=Wallet]').waitFor();

  const params = { league_id: league.record.id, match_id: match.id };
  await openRoute(page, 'JoinLeague', params);
  await joinButton(page).waitFor();
  // The second squad exists because openMatch picks a match with more than one.
  await tabTo(page, /^Squad 2/);
  await page.keyboard.press('Space');
  await page.getByRole('checkbox', { name: /^Squad 2/, checked: true }).waitFor();
});

import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { LiveMatch } from '../sandbox/matches/match';
import { day, minute } from '../sandbox/time';
import { seedUser } from '../sandbox/users/seedUser';
import { FOOTBALL } from '../src/core/matches/sports';
import { requestAs } from '../test/requests';
import { control } from './control';
import { flow } from './flow';
import { addBank, addPan, enterAge, openWithdrawal, verifyEmail, withdraw } from './identitySteps';
import { fakeMediaDevices } from './fakeMediaDevices';
import { tapPaymentButton } from './paymentSteps';
import { button, enterNumber, skipReferralCode } from './signInSteps';
import { createSquad } from './squadSteps';

const newcomer = '9812345670';
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true }).last();
const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name }).last();

flow(
  'a new user plays, wins, withdraws, finds a rival and a club, and plays again',
  async ({ page, sandbox }) => {
    const { world } = sandbox;
    const openMatch = async ({ record }: LiveMatch) => {
      const { t1_short_name: one, t2_short_name: other } = record;
      await page
        .getByRole('button', { name: new RegExp(`^${one}.*${other}`) })
        .first()
        .click();
    };
    await fakeMediaDevices(page);

    // First day: the sign-up with the tour, a squad and a free league.
    await enterNumber(page, newcomer);
    await field(page, 'Enter your nick name').fill('WeekendHero');
    await field(page, 'Enter your nick name').press('Enter');
    await skipReferralCode(page);
    const first = world.matches.matches.find(
      ({ isUpcoming, isClosed, record }) =>
        isUpcoming && !isClosed && record.sport_id === FOOTBALL && !record.playing_xi_added,
    )!;
    await page.getByText('👇 Select a match here').waitFor();
    await openMatch(first);
    const picks = await createSquad(page, sandbox, first);
    await button(page, 'Free').click();
    await tapPaymentButton(page.getByRole('button', { name: 'JOIN FOR FREE' }).last());
    await page.getByText('League Joined Successfully').first().waitFor();

    const user = world.users.withNumber(newcomer)!;
    await control(sandbox, `matches/${first.id}/start`);
    await control(sandbox, 'clock', { advance: 20 * minute });
    const league = [...first.joined.get(user)!.keys()][0]!;
    const userEntry = league.standings().find((entry) => entry.user === user)!;
    const byPoints = picks.toSorted((a, b) => a.total_points - b.total_points);
    for (const entry of league.standings()) {
      const [captain, viceCaptain] = entry === userEntry ? byPoints.toReversed() : byPoints;
      first.squads.edit(entry.user, entry.squad, {
        players: picks,
        captain: captain!,
        viceCaptain: viceCaptain!,
      });
    }
    await control(sandbox, `matches/${first.id}/finish`);
    const won = world.ledger.walletBalance(user.id).withdrawal_amount;
    assert.ok(won > 0);
    // The page of the match is reloaded every minute.
    await page.getByText('TELL YOUR FRIENDS').first().waitFor({ timeout: 90_000 });
    await button(page, 'Close').click();

    // Two days later: identity checks and the withdrawal.
    await control(sandbox, 'clock', { advance: 2 * day });
    await openWithdrawal(page);
    await enterAge(page, 'Karnataka');
    await openWithdrawal(page);
    await verifyEmail(page, world, 'hero@zorvani.example');
    await addPan(page, 'arjun rao');
    await addBank(page, 'Arjun Rao');
    await button(page, 'Submit for Verification').click();
    await button(page, "VERIFIED. Let's Go").click();
    await openWithdrawal(page);
    await withdraw(page, '110');
    await button(page, 'PROCEED').click();
    await page.getByText("It's Pending").first().waitFor();
    assert.equal(world.ledger.balance(user.id).winnings, won - 110);
    await page.goBack();
    await button(page, 'AWESOME !').click();

    // A rival is found by name, and replies immediately.
    const rival = world.users.withNumber('9100000007')!;
    await tab(page, /^Chat/).click();
    await button(page, 'Your rivals').click();
    await button(page, 'Search rivals').click();
    await button(page, 'SKIP').click();
    await tab(page, 'With Team Name').click();
    await field(page, 'Enter team name to find your rival').fill(rival.teamName);
    await button(page, rival.teamName).click();
    await button(page, '+ ADD RIVAL').click();
    await page.getByText('REQUEST SENT').waitFor();
    await requestAs(sandbox, rival)('PUT', '/user/social/friendrequest', {
      id: user.id,
      status: 'Accepted',
    });
    await page.goBack();
    await button(page, rival.teamName).click();
    await field(page, 'Send Message').fill('Ready for Sunday?');
    await button(page, 'Send').click();
    await page.getByText('Ready for Sunday?').waitFor();
    for (let steps = 0; steps < 3; steps++) await page.goBack();
    await page.getByText('Ready for Sunday?').waitFor();

    // A club that accepts everyone, and its voice room.
    const club = world.social.clubs
      .all()
      .find(({ needsApproval, members }) => !needsApproval && members.length < 15)!;
    await button(page, 'Create or Join Club').click();
    await field(page, 'Enter club name').fill(club.name);
    await button(page, club.name).click();
    await page.getByRole('button', { name: 'Join', exact: true }).last().click();
    await tab(page, 'Talk').click();
    await button(page, 'START CLUB TALK').click();
    await button(page, 'LEAVE').waitFor();
    assert.equal(club.voiceRoom?.users.size, 1);
    await page.goBack();
    await page.goBack();

    // The voice room stays open while the user is on other screens.
    await tab(page, 'Play').click();
    await page.getByText('ZVT - Season 1 is LIVE').click();
    await page.getByText('Claim Rs. 10').click();
    await page.getByText('claimed Rs. 10').waitFor();
    await page.goBack();
    seedUser(world, newcomer, { balance: { perq: 60, deposited: 100 } });
    await tab(page, 'Others').click();
    await button(page, 'Refer & Earn').click();
    await button(page, 'Redeem Glimmo').click();
    await button(page, '25% off').click();
    await button(page, 'GET IT FOR').click();
    await page.getByText('Successfully Redeemed your reward').waitFor();
    assert.equal(world.ledger.balance(user.id).perq, 10);
    await page.goBack();
    await page.goBack();

    // Another match on Sunday.
    await tab(page, 'Play').click();
    const next = world.matches.matches.find(
      ({ isUpcoming, isClosed, record }) =>
        isUpcoming && !isClosed && record.sport_id === FOOTBALL && !record.playing_xi_added,
    )!;
    await openMatch(next);
    await button(page, "OKAY I'll use").click();
    await createSquad(page, sandbox, next);
    await page
      .getByRole('button', { name: /Join ₹25/ })
      .first()
      .click();
    await tapPaymentButton(page.getByRole('button', { name: /^JOIN WITH/ }).last());
    await page.getByText('League Joined Successfully').first().waitFor();

    // A logout also leaves the voice room.
    await button(page, 'Close').click();
    await tab(page, 'Others').click();
    await button(page, 'Logout').click();
    await button(page, 'Logout').last().click();
    await field(page, 'Enter mobile number').waitFor();
    assert.equal(club.voiceRoom, null);
  },
);

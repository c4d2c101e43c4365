import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { League } from '../sandbox/matches/league';
import type { LiveMatch } from '../sandbox/matches/match';
import { day, minute } from '../sandbox/time';
import { placeUser } from '../sandbox/users/place';
import { askAs } from '../test/requests';
import { flow } from './flow';
import { addBank, addPan, openWithdrawal, proveEmail, tellAge, withdraw } from './identitySteps';
import { pay } from './payingSteps';
import { button, enterNumber } from './signInSteps';
import { choose, choosePicks, pickAll, save } from './squadSteps';

const newcomer = '9812345670';
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true }).last();
const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name }).last();

flow(
  'a week: sign up, learn, play, win, prove it, withdraw, find a rival and a club, talk, and play on',
  async ({ page, sandbox }) => {
    const { world } = sandbox;
    const control = (path: string, body: object = {}) =>
      fetch(`${world.address}/control/${path}`, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify(body),
      });
    const home = async () => {
      await page.getByRole('tab', { name: /^Play/ }).click();
    };
    const open = async ({ record }: LiveMatch) => {
      const { t1_short_name: one, t2_short_name: other } = record;
      await page
        .getByRole('button', { name: new RegExp(`^${one}.*${other}`) })
        .first()
        .click();
    };
    const makeSquad = async (match: LiveMatch) => {
      await button(page, 'pick squad').click();
      const picks = choosePicks(sandbox, match);
      await pickAll(page, match, picks);
      await button(page, 'Proceed').click();
      await choose(page, 'Captain', picks[0]!);
      await choose(page, 'Vice-captain', picks[1]!);
      await save(page);
      return picks;
    };
    await page.context().grantPermissions(['camera', 'microphone']);

    // The first day: a name, the tour, a squad, and a league that costs nothing.
    await enterNumber(page, newcomer);
    await field(page, 'Enter your nick name').fill('WeekendHero');
    await field(page, 'Enter your nick name').press('Enter');
    await button(page, 'SKIP').click();
    const first = world.matches.matches.find(
      ({ isUpcoming, isClosed, record }) =>
        isUpcoming && !isClosed && record.sport_id === 2 && !record.playing_xi_added,
    )!;
    await page.getByText('👇 Select a match here').waitFor();
    await open(first);
    const picks = await makeSquad(first);
    await button(page, 'Free').click();
    await pay(page.getByRole('button', { name: 'JOIN FOR FREE' }).last());
    await page.getByText('League Joined Successfully').first().waitFor();

    // The match is followed to its prize.
    const user = world.users.withNumber(newcomer)!;
    await control(`matches/${first.id}/start`);
    await control('clock', { advance: 20 * minute });
    const league = [...first.joined.get(user)!.keys()][0]!;
    const own = league.standings().find((entry) => entry.user === user)!;
    const least = picks.toSorted((a, b) => a.total_points - b.total_points);
    for (const entry of league.standings()) {
      const [captain, viceCaptain] = entry === own ? least.toReversed() : least;
      first.squads.edit(entry.user, entry.squad, {
        players: picks,
        captain: captain!,
        viceCaptain: viceCaptain!,
      });
    }
    await control(`matches/${first.id}/finish`);
    const won = world.ledger.walletBalance(user.id).withdrawal_amount;
    assert.ok(won > 0);
    await page.getByText('TELL YOUR FRIENDS').first().waitFor();
    await button(page, 'Close').click();

    // Two days later he proves who he is, and the money leaves.
    await control('clock', { advance: 2 * day });
    await openWithdrawal(page);
    await tellAge(page, 'Karnataka');
    await openWithdrawal(page);
    await proveEmail(page, world, 'hero@zorvani.example');
    await addPan(page, 'arjun rao');
    await addBank(page, 'Arjun Rao');
    await button(page, 'Submit for Verification').click();
    await button(page, "VERIFIED. Let's Go").click();
    await openWithdrawal(page);
    await withdraw(page, '110');
    await page.getByText('Withdraw Success.').waitFor();
    assert.equal(world.ledger.balance(user.id).winnings, won - 110);
    await page.getByText('How much score will you give for us?').waitFor();
    await button(page, 'CLOSE').click();
    await page.goBack();

    // A rival, found by name.
    const rival = world.users.withNumber('9100000007')!;
    await tab(page, /^Chat/).click();
    await page.waitForTimeout(2500);
    await page.screenshot({ path: '/tmp/lead/week1.png' });
    await button(page, 'Your rivals').click();
    await page.waitForTimeout(2500);
    await page.screenshot({ path: '/tmp/lead/week2.png' });
    void rival;
  },
);

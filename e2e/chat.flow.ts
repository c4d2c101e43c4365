import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import type { League } from '../sandbox/matches/league';
import type { LiveMatch } from '../sandbox/matches/match';
import type { Sandbox } from '../sandbox/server';
import { testUserNumber as asha } from '../sandbox/users/people';
import { seedUser } from '../sandbox/users/seedUser';
import type { User } from '../sandbox/users/users';
import { flow } from './flow';
import { openRoute } from './openRoute';
import { tapPaymentButton } from './paymentSteps';
import { button, enterNumber } from './signInSteps';

/** Finds a match for which both users have squads, and opens an empty duel in it. */
function prepare({ world }: Sandbox): { match: LiveMatch; duel: League; me: User; rival: User } {
  const me = world.users.withNumber(asha)!;
  for (const match of world.matches.matches) {
    if (!match.isUpcoming || match.isClosed || match.squads.of(me).length === 0) continue;
    const rival = [...match.joined.keys()].find(
      (user) => user !== me && !world.social.rivals.between(me, user) && user.mobileNumber,
    );
    const template = match.leagues.find(({ record }) => record.league_type === 'head_to_head');
    if (!rival || !template) continue;
    seedUser(world, rival.mobileNumber, {
      balance: { deposited: 5000 },
      details: { dob: '1995-05-05', state: 'KA' },
    });
    const duel = world.matches.openLeague(match, {
      ...structuredClone(template.record),
      total_count: 0,
    });
    return { match, duel, me, rival };
  }
  throw new Error('No match is near for which two strangers have squads.');
}

const joinButton = (page: Page): Locator =>
  page.getByRole('button', { name: /^JOIN (WITH|FOR)/ }).last();

/** Covered screens stay in the page, so elements may exist several times. */
const visible = (what: Locator): Locator => what.locator('visible=true').last();

async function sendMessage(page: Page, text: string): Promise<void> {
  await visible(page.getByLabel('Send Message')).fill(text);
  await visible(page.getByRole('button', { name: 'Send', exact: true })).click();
}

flow(
  'two strangers become rivals, chat, and play a duel',
  async ({ page: myPage, sandbox, openPhone }) => {
    const { match, duel, me, rival } = prepare(sandbox);
    const rivalPage = await openPhone();
    for (const [page, number] of [
      [myPage, asha],
      [rivalPage, rival.mobileNumber],
    ] as const) {
      await enterNumber(page, number);
      await page.getByRole('tab', { name: /^Chat/ }).waitFor();
    }

    await openRoute(myPage, 'AddFriend');
    await myPage.getByText('SKIP').click();
    await myPage.getByRole('tab', { name: 'With Team Name' }).click();
    await myPage.getByLabel('Enter team name to find your rival').last().fill(rival.teamName);
    await myPage.getByText(rival.teamName, { exact: true }).last().click();
    await button(myPage, '+ ADD RIVAL').click();
    await button(myPage, 'REQUEST SENT').waitFor();
    await rivalPage.getByRole('tab', { name: /^Chat/ }).click();
    await rivalPage.getByText('Wants to be Your Rival!').first().click();
    await button(rivalPage, 'ACCEPT REQUEST').click();

    await sendMessage(rivalPage, 'A duel tonight?');
    await myPage.getByRole('tab', { name: 'Chat', exact: true }).last().click();
    await myPage.getByText('A duel tonight?').last().waitFor();
    await sendMessage(myPage, 'You are on!');
    await rivalPage.getByText('You are on!').last().waitFor();

    const { id: leagueId, match_id: matchId } = duel.record;
    await openRoute(myPage, 'JoinLeague', { league_id: leagueId, match_id: matchId });
    await tapPaymentButton(joinButton(myPage));
    await myPage.getByText('League Joined Successfully').first().waitFor();
    await openRoute(myPage, 'LeagueInvite', { leagueDetails: duel.record });
    await button(myPage, 'SHARE THE CODE').waitFor();
    await visible(myPage.getByLabel('Enter team name to find your rival')).fill(rival.teamName);
    await visible(myPage.getByText(rival.teamName, { exact: true })).click();
    await button(myPage, 'CHALLENGE RIVALS').click();
    await rivalPage.goBack();
    await rivalPage.getByText('Can you beat me?').first().click();
    await rivalPage.getByRole('button', { name: 'ACCEPT CHALLENGE' }).click();
    await tapPaymentButton(joinButton(rivalPage));
    await rivalPage.getByText('League Joined Successfully').first().waitFor();
    assert.deepEqual(new Set(duel.entries.map(({ user }) => user)), new Set([me, rival]));

    match.startNow(sandbox.world);
    for (const page of [myPage, rivalPage]) {
      await openRoute(page, 'Leagues', {
        matchId,
        sport_id: match.record.sport_id,
        matchStatus: 'ongoing',
        activeTab: 'lobby',
      });
      await page.getByText('Who will win?').last().waitFor();
    }
    await sendMessage(myPage, 'Here we go');
    await rivalPage.getByText('Here we go').last().waitFor();
  },
);

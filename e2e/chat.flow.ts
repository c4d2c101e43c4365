import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import type { League } from '../sandbox/matches/league';
import type { LiveMatch } from '../sandbox/matches/match';
import type { Sandbox } from '../sandbox/server';
import { player as asha } from '../sandbox/users/people';
import { seedUser } from '../sandbox/users/seedUser';
import type { User } from '../sandbox/users/users';
import { flow } from './flow';
import { openRoute } from './openRoute';
import { pay } from './payingSteps';
import { button, enterNumber } from './signInSteps';

/** A match for which both have squads, a duel in it that nobody has joined, and the two. */
function prepare({ world }: Sandbox): { match: LiveMatch; duel: League; me: User; rival: User } {
  const me = world.users.withNumber(asha)!;
  for (const match of world.matches.matches) {
    if (!match.isUpcoming || match.isClosed || match.squads.of(me).length === 0) continue;
    const rival = [...match.joined.keys()].find(
      (user) => user !== me && !world.social.rivals.between(me, user) && user.mobileNumber,
    );
    const like = match.leagues.find(({ record }) => record.league_type === 'head_to_head');
    if (!rival || !like) continue;
    seedUser(world, rival.mobileNumber, {
      balance: { deposited: 5000 },
      details: { dob: '1995-05-05', state: 'KA' },
    });
    const duel = world.matches.openLeague(match, {
      ...structuredClone(like.record),
      total_count: 0,
    });
    return { match, duel, me, rival };
  }
  throw new Error('No match is near for which two strangers have squads.');
}

const joinButton = (page: Page): Locator =>
  page.getByRole('button', { name: /^JOIN (WITH|FOR)/ }).last();

/** Screens that are covered are still there. */
const seen = (what: Locator): Locator => what.locator('visible=true').last();

async function write(page: Page, text: string): Promise<void> {
  await seen(page.getByLabel('Send Message')).fill(text);
  await seen(page.getByRole('button', { name: 'Send', exact: true })).click();
}

flow(
  'two strangers become rivals, chat, and play a duel that they follow in the lobby',
  async ({ page: own, sandbox, openPhone }) => {
    const { match, duel, me, rival } = prepare(sandbox);
    const other = await openPhone();
    for (const [page, number] of [
      [own, asha],
      [other, rival.mobileNumber],
    ] as const) {
      await enterNumber(page, number);
      await page.getByRole('tab', { name: /^Chat/ }).waitFor();
    }

    // They find each other.
    await openRoute(own, 'AddFriend');
    await own.getByText('SKIP').click();
    await own.getByRole('tab', { name: 'With Team Name' }).click();
    await own.getByLabel('Enter team name to find your rival').last().fill(rival.teamName);
    await own.getByText(rival.teamName, { exact: true }).last().click();
    await button(own, '+ ADD RIVAL').click();
    await button(own, 'REQUEST SENT').waitFor();
    await other.getByRole('tab', { name: /^Chat/ }).click();
    await other.getByText('Wants to be Your Rival!').first().click();
    await button(other, 'ACCEPT REQUEST').click();

    // They chat.
    await write(other, 'A duel tonight?');
    await own.getByRole('tab', { name: 'Chat', exact: true }).last().click();
    await own.getByText('A duel tonight?').last().waitFor();
    await write(own, 'You are on!');
    await other.getByText('You are on!').last().waitFor();

    // One joins a duel and challenges the other to it.
    const { id: leagueId, match_id: matchId } = duel.record;
    await openRoute(own, 'JoinLeague', { league_id: leagueId, match_id: matchId });
    await pay(joinButton(own));
    await own.getByText('League Joined Successfully').first().waitFor();
    await openRoute(own, 'LeagueInvite', { leagueDetails: duel.record });
    await button(own, 'SHARE THE CODE').waitFor();
    await seen(own.getByLabel('Enter team name to find your rival')).fill(rival.teamName);
    await seen(own.getByText(rival.teamName, { exact: true })).click();
    await button(own, 'CHALLENGE RIVALS').click();
    await other.goBack();
    await other.getByText('Can you beat me?').first().click();
    await other.getByRole('button', { name: 'ACCEPT CHALLENGE' }).click();
    await pay(joinButton(other));
    await other.getByText('League Joined Successfully').first().waitFor();
    assert.deepEqual(new Set(duel.entries.map(({ user }) => user)), new Set([me, rival]));

    // The match begins, and both are in its lobby.
    match.startNow(sandbox.world);
    for (const page of [own, other]) {
      await openRoute(page, 'Leagues', {
        matchId,
        sport_id: match.record.sport_id,
        matchStatus: 'ongoing',
        activeTab: 'lobby',
      });
      await page.getByText('Who will win?').last().waitFor();
    }
    await write(own, 'Here we go');
    await other.getByText('Here we go').last().waitFor();
  },
);

import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { LiveMatch } from '../sandbox/matches/match';
import type { MatchPlayer } from '../sandbox/matches/players';
import type { Sandbox } from '../sandbox/server';
import { testUserNumber as asha } from '../sandbox/users/people';
import { control } from './control';
import { flow } from './flow';
import { openRoute } from './openRoute';
import { button, signIn } from './signInSteps';
import { choosePicks, chooseRole, countWithSame, pickPlayers, saveSquad } from './squadSteps';

const squadsOf = ({ world }: Sandbox, match: LiveMatch) =>
  match.squads.of(world.users.withNumber(asha)!);

/** An upcoming match for which the user has no squad. */
const findMatchWithoutSquad = (sandbox: Sandbox, sportId: number, isImpact = false): LiveMatch =>
  sandbox.world.matches.matches.find(
    (match) =>
      match.isUpcoming &&
      match.record.sport_id === sportId &&
      !!match.record.impact_player_enabled === isImpact &&
      !match.record.is_unconfirmed_xi &&
      squadsOf(sandbox, match).length === 0,
  )!;

async function openBuilder(page: Page, match: LiveMatch, params?: object): Promise<void> {
  const { id: matchId, record } = match;
  await openRoute(page, 'PickSquad', { matchId, sportId: record.sport_id, ...params });
}

for (const [sport, sportId, isImpact] of [
  ['cricket', 1, false],
  ['cricket with impact players', 1, true],
  ['football', 2, false],
  ['kabaddi', 3, false],
] as const) {
  flow(`a squad of ${sport} is built, edited and copied`, async ({ page, sandbox }) => {
    const match = findMatchWithoutSquad(sandbox, sportId, isImpact);
    const picks = choosePicks(sandbox, match);
    const [one, two, three] = picks as [MatchPlayer, MatchPlayer, MatchPlayer];
    const getSquads = () => squadsOf(sandbox, match);
    await signIn(page);

    await openBuilder(page, match);
    if (isImpact) await button(page, 'GOT IT').click();
    await pickPlayers(page, match, picks);
    await button(page, 'Proceed').click();
    if (isImpact) {
      await button(page, 'Understood').click();
      await button(page, 'Got It').click();
      await button(page, 'GOT IT').click();
      const spare = picks
        .slice(3)
        .find(
          (pick) =>
            countWithSame(picks, pick, 'team_id') > 4 && countWithSame(picks, pick, 'role') > 1,
        )!;
      await chooseRole(page, 'Supersub', spare);
    }
    await chooseRole(page, 'Captain', one);
    await chooseRole(page, 'Vice-captain', two);
    if (sport === 'kabaddi') {
      await button(page, 'Proceed').click();
      await button(page, 'Skip').click();
      const bench = match.players.find((player) => !picks.includes(player))!;
      await page.getByRole('button', { name: bench.name }).click();
      // The chosen captain is still selected after going back.
      await page.goBack();
      // The button ignores a second press within a second.
      await page.waitForTimeout(1200);
      await button(page, 'Proceed').click();
    }
    await saveSquad(page);
    assert.deepEqual([getSquads().length, getSquads()[0]?.captain], [1, one.id]);

    for (const action of ['EDIT', 'COPY']) {
      const { id: matchId, record } = match;
      await openRoute(page, 'Leagues', {
        matchId,
        sport_id: record.sport_id,
        activeTab: 'mysquads',
      });
      await button(page, action).click();
      await button(page, 'Proceed').click();
      if (isImpact) await button(page, 'Understood').click();
      await chooseRole(page, 'Captain', action === 'EDIT' ? three : one);
      if (sport === 'kabaddi') await button(page, 'Proceed').click();
      await saveSquad(page);
    }
    assert.deepEqual(
      getSquads().map(({ captain }) => captain),
      [three.id, one.id],
    );
  });
}

flow(
  'back closes one layer at a time, and keeps the selected players',
  async ({ page, sandbox }) => {
    const match = findMatchWithoutSquad(sandbox, 2);
    await signIn(page);
    await openBuilder(page, match);
    await pickPlayers(page, match, choosePicks(sandbox, match));
    await button(page, 'Proceed').click();
    await page.getByText('Select Captain').waitFor();
    await page.goBack();
    await button(page, 'Preview').click();
    await page.goBack();
    await button(page, 'Preview').waitFor();
    await page.goBack();
    await button(page, 'NO, STAY').click();
    await page.getByText('11/11').waitFor();
    await page.goBack();
    await button(page, 'YES, GO BACK').click();
    await page.getByText('11/11').waitFor({ state: 'detached' });
  },
);

flow('saving a squad for a league does not block later links', async ({ page, sandbox }) => {
  const match = findMatchWithoutSquad(sandbox, 3);
  const picks = choosePicks(sandbox, match);
  await signIn(page);
  await openBuilder(page, match, { leagueCode: match.leagues[0]!.record.id });
  await pickPlayers(page, match, picks);
  await button(page, 'Proceed').click();
  await chooseRole(page, 'Captain', picks[0]!);
  await chooseRole(page, 'Vice-captain', picks[1]!);
  await button(page, 'Proceed').click();
  await button(page, 'Skip').click();
  const bench = match.players.find((player) => !picks.includes(player))!;
  await page.getByRole('button', { name: bench.name }).click();
  // By then, the squad builder below is frozen.
  await page.waitForTimeout(2000);
  await saveSquad(page);
  await page.getByText('Select Your Squads').waitFor();
  await control(sandbox, 'link', { url: 'zorvani://matches', mobile_number: asha });
  await page.getByRole('heading', { name: 'My Matches' }).waitFor();
});

flow(
  'a squad is saved at the second attempt after the connection has failed',
  async ({ page, sandbox }) => {
    const match = findMatchWithoutSquad(sandbox, 2);
    const picks = choosePicks(sandbox, match);
    await signIn(page);
    await openBuilder(page, match);
    await pickPlayers(page, match, picks);
    await button(page, 'Proceed').click();
    await chooseRole(page, 'Captain', picks[0]!);
    await chooseRole(page, 'Vice-captain', picks[1]!);
    // Browsers repeat such a request, so it must fail every time.
    const fault = { path: '/match/squad', method: 'POST', cut: true, times: Infinity };
    sandbox.interference.add(fault);
    await button(page, 'save squad').click();
    await page.getByText('Check your connection and try again.').waitFor();
    assert.equal(squadsOf(sandbox, match).length, 0);
    sandbox.interference.clear();
    await saveSquad(page);
    assert.equal(squadsOf(sandbox, match).length, 1);
  },
);

flow('the squad builder closes when the match starts', async ({ page, sandbox }) => {
  const match = findMatchWithoutSquad(sandbox, 2);
  await signIn(page);
  await control(sandbox, `matches/${match.id}`, { startsIn: 3000 });
  await openBuilder(page, match);
  await page.getByText('0/11').waitFor();
  await button(page, 'Show upcoming matches').click();
  await page.getByRole('heading', { name: 'My Matches' }).waitFor();
});

flow(
  'lineups that are announced while a squad is built are checked on Proceed',
  async ({ page, sandbox }) => {
    const match = findMatchWithoutSquad(sandbox, 1);
    match.delay(sandbox.world.now() + 30.5 * 60_000 - match.startsAt);
    await signIn(page);
    await openBuilder(page, match);
    await pickPlayers(page, match, choosePicks(sandbox, match));
    match.announceLineups();
    await button(page, 'Proceed').click();
    await page.getByText('These players aren’t in the Lineups.').waitFor();
  },
);

/*
 * Checks that open screens follow a running match without being reloaded. The flows move the
 * sandbox's clock forward through `control` and then compare the page with the match object in the
 * sandbox, which is read directly. Because points go on changing, expected values are computed
 * again at each check instead of being stored. The first flow watches the score and the players of
 * a cricket match, and the second keeps a football squad open from before the start.
 */
import assert from 'node:assert/strict';
import { testUserNumber as asha } from '../sandbox/users/people';
import { CRICKET, FOOTBALL } from '../src/core/matches/sports';
import { control } from './control';
import { flow } from './flow';
import { openRoute } from './openRoute';
import { enterNumber } from './signInSteps';

flow('the score of a match is updated while the screen is open', async ({ page, sandbox }) => {
  const match = sandbox.world.matches.matches.find(
    ({ record }) => record.sport_id === CRICKET && record.match_status === 'ongoing',
  )!;
  const { innings1, innings2 } = match.details;
  // The clock takes milliseconds, so 20 minutes are sent as 1,200,000.
  const advance = (minutes: number) => control(sandbox, 'clock', { advance: minutes * 60_000 });
  const tab = (name: string) => page.getByRole('tab', { name });

  await enterNumber(page, asha);
  await tab('Play').waitFor();
  await openRoute(page, 'Leagues', { matchId: match.id, sport_id: 1, activeTab: 'fullscore' });
  const batting = page.getByText(`${innings1!.team_name} Batting`);
  await batting.waitFor();
  // `count` doesn't wait, so the check has a meaning only after the batting table has appeared. At
  // this point the second innings must not have a tab yet.
  assert.equal(await tab(innings2!.team_name!).count(), 0);

  await advance(20);
  await tab(innings2!.team_name!).waitFor();
  // The text is built after the clock has moved. Hidden copies of the score are left out, as the
  // first match in the page might not be the visible one.
  await page
    .getByText(`${innings1!.score}/${innings1!.wkts}`)
    .locator('visible=true')
    .first()
    .waitFor();
  await batting.waitFor();

  await tab('Full Squad').click();
  await page.getByRole('button', { name: 'Sort by Points' }).click();
  // A function, so that each call reads the current points. It looks at the players of team A,
  // whose list is expected on the screen.
  const mostPoints = () =>
    Math.max(
      ...match.players
        .filter(({ team_id }) => team_id === match.record.team_a_id)
        .map(({ total_points }) => total_points),
    );
  const best = () => page.getByRole('button', { name: String(mostPoints()) }).first();
  await best().waitFor();
  await advance(10);
  // The number keeps changing, so the button is found by its last digit.
  await page.getByRole('button', { name: /\d$/ }).first().click();
  await page.goBack();
  await tab('Full Squad').waitFor();
});

flow(
  'a squad that was opened before the start gets its points during the match',
  async ({ page, sandbox }) => {
    const { matches, users } = sandbox.world;
    const user = users.withNumber(asha)!;
    const match = matches.matches.find(
      (one) => one.record.sport_id === FOOTBALL && one.isUpcoming && one.squads.of(user).length > 0,
    )!;
    // Moves the start to 15 seconds from now, which leaves a short time to sign in and open the
    // squad before the match begins.
    await control(sandbox, `matches/${match.id}`, { startsIn: 15_000 });
    await enterNumber(page, asha);
    await page.getByRole('tab', { name: 'Play' }).waitFor();
    await openRoute(page, 'Leagues', { matchId: match.id, sport_id: 2, activeTab: 'mysquads' });
    await page.getByText('Squad 1', { exact: true }).first().click();

    const [squad] = match.squads.of(user);
    // Picks the player with the most points apart from the captain and vice-captain. In a tie the
    // earlier one stays, so with equal points before the start it is the first of these players.
    const best = () =>
      squad!.squad
        .filter(({ id }) => id !== squad!.captain && id !== squad!.vice_captain)
        .reduce((one, other) => (other.total_points > one.total_points ? other : one));
    /** Checks repeatedly, since the number keeps changing. */
    const waitForBest = async () => {
      // `isVisible` answers at once, so each round compares the page with the newest number. A
      // single wait would hold on to a number that may already be outdated.
      while (!(await page.getByText(`${best().total_points} pts`).first().isVisible())) {
        await page.waitForTimeout(250);
      }
    };
    await page.getByText(best().name!).waitFor();
    // Waits in real time for the start while the squad stays open, since the flow is about a
    // screen that was loaded before it.
    while (match.isUpcoming) await page.waitForTimeout(1000);
    await control(sandbox, 'clock', { advance: 10 * 60_000 });
    await waitForBest();
    // A second step forward shows that the updates continue and don't stop after the first one.
    await control(sandbox, 'clock', { advance: 10 * 60_000 });
    await waitForBest();
  },
);

/*
 * Signs in, opens a finished cricket match that the test user has joined, and goes from its league
 * page to the leaderboard and on to a player's profile and back. The match is looked up in the
 * sandbox's world, so its id and status in the route params agree with what the servers return.
 */
import { testUserNumber } from '../sandbox/users/people';
import { CRICKET } from '../src/core/matches/sports';
import { flow } from './flow';
import { openRoute } from './openRoute';
import { button, signIn } from './signInSteps';

flow('a finished match leads to the weekly leaderboard, and to other users', async (scene) => {
  const { page, sandbox } = scene;
  const { matches, users } = sandbox.world;
  const user = users.withNumber(testUserNumber)!;
  const match = matches.matches.find(
    ({ isOver, record, joined }) => isOver && record.sport_id === CRICKET && joined.has(user),
  )!;
  await signIn(page);
  const { sport_id, match_status: matchStatus } = match.record;
  await openRoute(page, 'Leagues', {
    matchId: match.id,
    matchStatus,
    sport_id,
    activeTab: 'joined',
  });

  await page.getByRole('button', { name: /Check your/ }).click();
  await page.getByText('Cash Prizes').waitFor();
  // 'Cash Prizes' had to be visible before this press. Otherwise the wait for it to be hidden
  // would pass without any change.
  await button(page, 'Earlier').click();
  await page.getByText('Cash Prizes').waitFor({ state: 'hidden' });
  await page
    .getByRole('button', { name: /^Profile of/ })
    .first()
    .click();
  await page.getByText('Stats in comparision').waitFor();
  await page.goBack();
  await page.getByRole('heading', { name: 'Weekly Leaderboards' }).waitFor();
});

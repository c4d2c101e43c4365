/*
 * Checks what users meet on the home screen: offers and links to other screens, sections that load
 * late or fail, and the tour. The sandbox supplies the matches that the app should show, slows
 * down or fails single requests, and sends a link to the user's device. Most waits are for a
 * heading, so a flow first makes sure that an old one is gone where the same heading is awaited
 * again.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { testUserNumber as asha } from '../sandbox/users/people';
import { FOOTBALL } from '../src/core/matches/sports';
import { flow } from './flow';
import { button, enterNumber, skipReferralCode } from './signInSteps';
import { createSquad } from './squadSteps';

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/**
 * Returns when the user's own matches are shown. Flows that delay this section, or use a number
 * without matches, call enterNumber directly instead.
 */
async function signIn(page: Page): Promise<void> {
  await enterNumber(page, asha);
  await heading(page, 'My Matches').waitFor();
}

async function pullDown(page: Page): Promise<void> {
  await page.mouse.move(200, 60);
  await page.mouse.down();
  // The intermediate steps produce a series of move events, as a finger would, instead of one jump
  // from 60 to 400.
  await page.mouse.move(200, 400, { steps: 8 });
  await page.mouse.up();
}

flow(
  'offers and links open their screens, and lead back to the home screen',
  async ({ page, sandbox }) => {
    const match = sandbox.world.matches.matches.find(
      ({ isUpcoming, isClosed, sport }) => isUpcoming && !isClosed && sport === 'cricket',
    )!;
    const { t1_short_name: one, t2_short_name: other } = match.record;
    const matchHeading = heading(page, `${one} VS ${other}`);
    await signIn(page);
    await page.goBack();
    await button(page, 'No').click();

    await button(page, 'Mega league').click();
    await matchHeading.waitFor();
    await page.goBack();
    // The link below leads to the same heading. If the old one were still there, the last wait
    // would pass without the link.
    await matchHeading.waitFor({ state: 'detached' });

    await button(page, 'Share and earn').click();
    await button(page, 'Start sharing').click();
    await page.waitForURL('**/ShareEarnPerqs');
    await page.goBack();
    await page.waitForURL('**/matches');

    const code = match.leagues[0]!.record.referral_code;
    const link = new URL(`/join?c=${code}`, page.url()).href;
    sandbox.devices.sendTo(asha, { type: 'link', url: link });
    await matchHeading.waitFor();
  },
);

flow("late sections don't move the others, and a pull reloads a failed one", async (scene) => {
  const { page, sandbox } = scene;
  const matches = heading(page, 'Fantasy Cricket');
  // Gives undefined if the heading has no box. Two such values would compare as equal, so the
  // heading is awaited before the first measurement and after the reload.
  const getPosition = async () => (await matches.boundingBox())?.y;
  sandbox.interference.add({ path: '/match/matches/past-matches', delay: 2000 });
  sandbox.interference.add({ path: '/user/social/banners', delay: 3000 });
  await enterNumber(page, asha);
  await matches.waitFor();
  // Measured while the past matches and the banners are held back for 2 and 3 seconds, so it is
  // the position without them.
  const before = await getPosition();
  await heading(page, 'My Matches').waitFor();
  assert.equal(await getPosition(), before);

  sandbox.interference.add({ path: '/match/matches/past-matches', status: 500, times: 99 });
  sandbox.interference.add({ path: '/user/social/banners', delay: 2000, times: 1 });
  await page.reload();
  await matches.waitFor();
  assert.equal(await getPosition(), before);
  await button(page, 'Mega league').waitFor();
  assert.equal(await getPosition(), before);

  // Without this, the pull would run into the remaining failures of the 99.
  sandbox.interference.clear();
  // The section must be missing now, or its appearance after the pull would prove nothing.
  assert.equal(await heading(page, 'My Matches').count(), 0);
  await pullDown(page);
  await heading(page, 'My Matches').waitFor();
  assert.equal(await getPosition(), before);
});

flow('an unfinished tour ends for a user who has joined a league', async ({ page }) => {
  // Stored before the sign-in, so that the app finds a tour without any recorded progress.
  await page.evaluate(() => localStorage.setItem('tooltipCoachMarkASData', '{}'));
  await signIn(page);
  await page.getByRole('tab', { name: /₹/ }).waitFor();
  assert.equal(await page.getByText('👇 Select a match here').count(), 0);
});

flow('the tour leads a new user from the matches to a squad', async ({ page, sandbox }) => {
  const number = '9812345670';
  await enterNumber(page, number);
  const name = page.getByRole('textbox', { name: 'Enter your nick name' });
  await name.fill('TourGuest');
  await name.press('Enter');
  await skipReferralCode(page);

  const match = sandbox.world.matches.matches.find(
    ({ isUpcoming, isClosed, record }) =>
      isUpcoming && !isClosed && record.sport_id === FOOTBALL && !record.playing_xi_added,
  )!;
  await page.getByText('👇 Select a match here').waitFor();
  const { t1_short_name: one, t2_short_name: other } = match.record;
  await page.getByRole('button', { name: new RegExp(`^${one}.*${other}`) }).click();
  // The other half of the screen shows another app.
  await page.setViewportSize({ width: 390, height: 422 });
  // The height of 422 is half of the 844 that flow.ts sets. The squad has to be completed in that
  // space.
  await createSquad(page, sandbox, match);
  const user = sandbox.world.users.withNumber(number)!;
  assert.equal(match.squads.of(user).length, 1);
});

import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { testUserNumber as asha } from '../sandbox/users/people';
import { flow } from './flow';
import { openRoute } from './openRoute';
import { tapPaymentButton } from './paymentSteps';
import { button, signIn } from './signInSteps';

const openMenu = (page: Page) => page.getByRole('tab', { name: 'Others' }).click();

flow('web pages open in the app, and lead back to the menu', async ({ page }) => {
  const web = page.frameLocator('iframe');
  await signIn(page);
  await openMenu(page);

  await page.route('**/site/faq*', (route) => route.abort());
  await button(page, 'FAQ').click();
  await button(page, 'TRY AGAIN').waitFor();
  await page.unroute('**/site/faq*');
  await button(page, 'TRY AGAIN').click();
  await web.getByText('Pick a squad').waitFor();
  // The app hides the header of the web site, since it shows its own.
  await web.getByText('Zorvani', { exact: true }).waitFor({ state: 'hidden' });
  await web.getByRole('link', { name: 'How to play' }).click();
  await web.getByText('Choose a match').waitFor();
  await page.goBack();
  await web.getByText('Pick a squad').waitFor();
  await page.goBack();
  await page.locator('iframe').waitFor({ state: 'detached' });

  await button(page, 'Contact us').click();
  assert.equal(await web.getByLabel('E-mail').inputValue(), 'asha@zorvani.example');
  await web.getByLabel('Message').fill('Where is my money?');
  await web.getByRole('button', { name: 'Send' }).click();
  await web.getByText('We will write to you soon.').waitFor();
  await button(page, 'Back').click();
  await page.locator('iframe').waitFor({ state: 'detached' });
});

flow('settings are saved, and an update is downloaded from the menu', async ({ page, sandbox }) => {
  const user = sandbox.world.users.withNumber(asha)!;
  await signIn(page);
  // Set after the start, since the app has already checked for updates.
  sandbox.world.settings.update = JSON.stringify({ version: 'v9', silentUpdate: true });
  await openMenu(page);
  await button(page, 'Settings').click();
  await page.getByRole('checkbox', { name: 'League Invites' }).click();
  const isWanted = await page.getByRole('checkbox', { name: 'League Invites' }).isChecked();
  await button(page, 'SAVE CHANGES').click();
  await button(page, 'Settings').click();
  await page.getByRole('checkbox', { name: 'League Invites', checked: isWanted }).waitFor();
  assert.equal(user.details.preferences?.leagueInvites, isWanted);
  // The second click must not hit the menu below.
  await button(page, 'Back').dblclick();

  await page.getByRole('button', { name: 'Update', exact: true }).click();
  await button(page, 'Close and reopen the app').click();
  await page.getByRole('heading', { name: 'My Matches' }).waitFor();
});

flow('a user is asked for feedback once after joining a league', async ({ page, sandbox }) => {
  const { matches, settings, surveyed, users } = sandbox.world;
  const user = users.withNumber(asha)!;
  settings.survey = 'rating';
  await signIn(page);
  const match = matches.matches.find((each) => each.isUpcoming && each.squads.of(user).length > 1)!;
  const league = match.leagues.find(
    (each) =>
      each.freeSlots > 1 &&
      each.record.entry_fee > 0 &&
      each.record.entry_fee < 100 &&
      !each.record.winning_amount_splitup.new_user_league &&
      !match.joined.get(user)?.has(each),
  )!;
  await openRoute(page, 'Leagues', { matchId: match.id, sport_id: match.record.sport_id });
  await openRoute(page, 'JoinLeague', { league_id: league.record.id, match_id: match.id });
  await tapPaymentButton(page.getByRole('button', { name: /^JOIN (WITH|FOR)/ }).last());
  await page.getByText('How do you like joining a league?').waitFor();
  await page.getByRole('radio', { name: 'Loved it!' }).click();
  await tapPaymentButton(button(page, 'SUBMIT'));
  await page.getByText('for the feedback').waitFor();
  await page.getByText('for the feedback').waitFor({ state: 'detached' });
  assert.ok(surveyed.has(user.id));
});

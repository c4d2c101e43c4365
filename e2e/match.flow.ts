/*
 * Two flows on the league page of an upcoming match. The first checks that back closes a sheet
 * before it leaves the match, then brings the start of the match close and expects the page to
 * lead away. The second opens the page with a league code in its params and expects the code field
 * to be filled in. Both take the match from the sandbox's world, so the expected names and codes
 * come from the record itself.
 */
import assert from 'node:assert/strict';
import { testUserNumber as asha } from '../sandbox/users/people';
import { control } from './control';
import { flow } from './flow';
import { openRoute } from './openRoute';
import { button, signIn } from './signInSteps';

flow(
  'back closes sheets before the match, and the start of the match ends joining',
  async ({ page, sandbox }) => {
    await signIn(page);
    const match = sandbox.world.matches.matches.find(({ isUpcoming }) => isUpcoming)!;
    const { t1_short_name: one, t2_short_name: other, sport_id } = match.record;
    const open = () => openRoute(page, 'Leagues', { matchId: match.id, sport_id });
    const heading = page.getByRole('heading', { name: `${one} VS ${other}` });

    await open();
    await heading.waitFor();
    await page.getByRole('tab', { name: 'Lobby' }).click();
    await button(page, 'Community guidelines').click();
    const rules = page.getByText('Zorvani Gaming Community Guidelines');
    await rules.waitFor();
    await page.goBack();
    await rules.waitFor({ state: 'detached' });
    // The first back may close only the sheet. The selected Lobby tab shows that the match page
    // was neither left nor reset.
    assert.equal(
      await page.getByRole('tab', { name: 'Lobby' }).getAttribute('aria-selected'),
      'true',
    );
    await page.goBack();
    await heading.waitFor({ state: 'detached' });

    // The user is taken out of the match before the page opens again, so the start is met by
    // someone who has not joined.
    match.joined.delete(sandbox.world.users.withNumber(asha)!);
    await open();
    await heading.waitFor();
    await control(sandbox, `matches/${match.id}`, { startsIn: 3000 });
    // Shortly before the start, each tab reloads the match.
    await page.getByRole('tab', { name: 'My Squads' }).click();
    await page.getByRole('tab', { name: 'Join' }).click();
    await button(page, 'Show upcoming matches').click();
    await heading.waitFor({ state: 'detached' });
  },
);

flow(
  "a friend's league code opens its league, and the other tabs still work",
  async ({ page, sandbox }) => {
    await signIn(page);
    const match = sandbox.world.matches.matches.find(({ isUpcoming }) => isUpcoming)!;
    const { referral_code: leagueCode } = match.leagues[0]!.record;
    await openRoute(page, 'Leagues', { matchId: match.id, leagueCode });
    const field = page.getByRole('textbox', { name: 'League Code' });
    await field.waitFor();
    assert.equal(await field.inputValue(), leagueCode);
    await page.goBack();
    await page.getByRole('tab', { name: 'Join' }).click();
    await page.getByRole('tab', { name: 'Superstars' }).waitFor();
  },
);

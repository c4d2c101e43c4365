/*
 * Tries three codes in the same field: one with an extra letter, one of another match, and the
 * right one. Two upcoming matches are taken from the sandbox, so that the second can supply a real
 * code that is wrong here. Success shows in the field going away, which neither wrong code may
 * cause.
 */
import assert from 'node:assert/strict';
import type { LiveMatch } from '../sandbox/matches/match';
import { testUserNumber as asha } from '../sandbox/users/people';
import { flow } from './flow';
import { openRoute } from './openRoute';
import { button, signIn } from './signInSteps';

flow('a league is joined by its code after two wrong codes', async ({ page, sandbox }) => {
  await signIn(page);
  const { matches, users } = sandbox.world;
  const user = users.withNumber(asha)!;
  const [match, other] = matches.matches.filter(
    (one) => one.isUpcoming && one.squads.of(user).length > 0,
  );
  const codeIn = ({ leagues }: LiveMatch) =>
    leagues.find(({ record }) => record.league_type === 'double_your_money')!.record.referral_code;

  await openRoute(page, 'Leagues', { matchId: match!.id, sport_id: match!.record.sport_id });
  await page.getByText('Mega Leagues').click();
  await page
    .getByText(/^Win ₹/)
    .first()
    .click();
  await button(page, 'Join Now').waitFor();
  await page.goBack();
  // The league opened for a look has to be gone before the code sheet is opened from the page
  // below it.
  await button(page, 'Join Now').waitFor({ state: 'detached' });

  await button(page, 'Join by code').click();
  const field = page.getByRole('textbox', { name: 'League Code' });
  const join = page.getByRole('button', { name: 'JOIN', exact: true });
  const code = codeIn(match!);
  await field.fill(`${code}X`);
  await page.getByText('Enter valid code').waitFor();
  assert.equal(await join.isDisabled(), true);

  // A code of another match gets past the check of the field and even shows its league. The
  // refusal comes only after JOIN.
  await field.fill(codeIn(other!));
  await page.getByText('Double Your Money').waitFor();
  await join.click();
  await page.getByText('This league code not belong to this match').waitFor();

  await field.fill(code);
  await page.getByText('Double Your Money').waitFor();
  await join.click();
  await field.waitFor({ state: 'detached' });
});

import assert from 'node:assert/strict';
import { testUserNumber as asha } from '../sandbox/users/people';
import { CRICKET } from '../src/core/matches/sports';
import { control } from './control';
import { flow } from './flow';
import { openRoute } from './openRoute';
import { button, signIn } from './signInSteps';

flow(
  'the standings follow a match to its prizes, even after a lost connection',
  async ({ page, sandbox }) => {
    const { matches, users } = sandbox.world;
    const user = users.withNumber(asha)!;
    const match = matches.matches.find(
      ({ isUpcoming, record, joined }) =>
        isUpcoming && record.sport_id === CRICKET && joined.has(user),
    )!;
    const [league] = [...match.joined.get(user)!.keys()].filter(
      ({ record }) => record.league_type === 'pyramid',
    );

    await signIn(page);
    // Leaves enough time to open the league on a busy machine.
    await control(sandbox, `matches/${match.id}`, { startsIn: 15_000 });
    const { sport_id } = match.record;
    await openRoute(page, 'Leagues', { matchId: match.id, sport_id, activeTab: 'joined' });
    const card = page.getByRole('button', { name: `Win ₹${league!.record.winning_amount}` });
    await card.first().click();
    await button(page, 'REJOIN LEAGUE').waitFor();

    await page.getByText('Last updated at').waitFor();
    const own = page
      .getByRole('button', { name: /AshaXI/ })
      .locator('visible=true')
      .first();
    const before = await own.innerText();

    await page.context().setOffline(true);
    await page.getByText('NO INTERNET AVAILABLE').waitFor();
    await control(sandbox, 'clock', { advance: 30 * 60_000 });
    await page.context().setOffline(false);
    const [squad] = league!.match.joined.get(user)!.get(league!)!;
    await own.getByText(String(squad!.squad.total_points), { exact: true }).waitFor();
    assert.notEqual(await own.innerText(), before);

    await control(sandbox, `matches/${match.id}/finish`, { paid: false });
    await page.getByText('POINTS REVIEW IN PROGRESS').waitFor();
    await control(sandbox, 'clock', { advance: 11 * 60_000 });
    await page.getByText('Won', { exact: true }).locator('visible=true').first().waitFor();

    await page.goBack();
    await page.getByRole('tab', { name: 'Full Score' }).waitFor();
    await button(page, 'Close').click();
    await page.getByRole('tab', { name: 'Play' }).waitFor();
  },
);

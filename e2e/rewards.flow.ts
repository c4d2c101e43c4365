/*
 * Runs two browser flows against the sandbox and checks the result both on the page and in the
 * sandbox's ledger. The first goes through sharing, buying and tracking a reward, and submitting
 * an article, with each step starting from the screen that the one before it left or opened. The
 * second covers a single purchase that is interrupted by a reload. In both, an interference rule
 * drops the response to the purchase, so the balance in the ledger shows how often the reward was
 * really bought.
 */
import assert from 'node:assert/strict';
import { minute } from '../sandbox/time';
import { testUserNumber as asha } from '../sandbox/users/people';
import { seedUser } from '../sandbox/users/seedUser';
import { flow } from './flow';
import { openRoute } from './openRoute';
import { button, signIn } from './signInSteps';

flow(
  'a user shares, buys a reward, follows its delivery, and submits an article',
  async ({ page, sandbox }) => {
    const { world } = sandbox;
    await signIn(page);

    // Glimmo is earned if a friend who has received the image starts to play.
    await openRoute(page, 'ShareEarnPerqs');
    await page.getByText('Your Referral Code', { exact: true }).waitFor();
    // The wait for the new page is registered before the click takes effect. If the click were
    // awaited first, the page could open before anyone listens, and the wait would never end.
    const [shared] = await Promise.all([
      page.context().waitForEvent('page'),
      button(page, 'WhatsApp').click(),
    ]);
    await shared.getByText(/^text: AshaXI is ready/).waitFor();
    await shared.close();
    seedUser(world, asha, { balance: { perq: 1000 } });

    await button(page, 'Redeem Glimmo').click();
    await page.getByText('1,000').last().waitFor();
    await button(page, 'Zorvani Cap').click();
    await button(page, 'GET IT FOR').click();
    const write = (field: string, text: string) =>
      page.getByRole('textbox', { name: field }).fill(text);
    await write('Contact Person Name', 'Asha Kulkarni');
    await write('Door number & street', '14, Lake View Road');
    await page.getByRole('combobox').click();
    await button(page, 'Karnataka').click();
    // After the list has closed, the focus moves to the next field.
    await page.locator('[aria-label="City name"]:focus').waitFor();
    await write('City name', 'Mysuru');
    await write('Pincode', '570001');
    await write('Contact Mobile number', '9812345670');
    await page.getByRole('checkbox').click();

    // The response is lost, and the user taps again. The reward must still be bought only once.
    const path = '/user/rewards/purchase-reward';
    // The rule has to be in place before the first tap, since it acts on the request which that
    // tap sends.
    sandbox.interference.add({ path, lost: true });
    const submit = button(page, 'SUBMIT');
    await submit.click();
    await submit.click();
    await page.getByText('Successfully Redeemed your reward').waitFor();
    const user = world.users.withNumber(asha)!;
    // One purchase takes 200 from the seeded 1000 and leaves 800. If both taps had been charged,
    // 600 would be left.
    assert.equal(world.ledger.balance(user.id).perq, 800);

    await page.getByRole('tab', { name: 'Redeemed', selected: true }).waitFor();
    await page.getByText('800').last().waitFor();
    // The delivery of the older reward is already further along.
    await page.getByText('Ordered', { exact: true }).waitFor();
    await page.getByRole('button', { name: 'Zorvani Cap' }).first().click();
    await page.getByText('Tracking Number').waitFor();
    await button(page, 'GO BACK').click();

    // The margin of 30 minutes keeps the match from starting while the article is being written.
    // Without such a match, reading its id below throws.
    const match = world.matches.matches.find(
      ({ isUpcoming, startsAt }) => isUpcoming && startsAt > world.now() + 30 * minute,
    )!;
    const { id: matchId, record } = match;
    await openRoute(page, 'Leagues', { matchId, sport_id: record.sport_id, activeTab: 'academy' });
    await button(page, 'Share your analysis').click();
    await button(page, 'Close').click();
    const field = page.getByRole('textbox', { name: 'Enter URL' }).first();
    // Text that is no URL must show the error first. The next `fill` replaces this text, so the
    // field doesn't need to be cleared.
    await field.fill('five captains');
    await page.getByText(/^Enter a valid url/).waitFor();
    await field.fill('https://www.ashaplays.test/five-captains');
    await page.getByText('Five captains', { exact: true }).waitFor();
    await button(page, 'SUBMIT FOR REVIEW').click();
    await page.getByText('Article Submitted!').waitFor();
    await page.getByText('Five captains', { exact: true }).last().waitFor();
  },
);

flow(
  'a reward whose response is lost is bought once, and confirmed after a restart',
  async (scene) => {
    const { page, sandbox } = scene;
    const { ledger, social, users } = sandbox.world;
    const { id } = users.withNumber(asha)!;
    seedUser(sandbox.world, asha, { balance: { perq: 1000 } });
    const coupon = social.store.offers.find(({ reward_type }) => reward_type === 'promo_code')!;
    await signIn(page);
    await openRoute(page, 'RedeemPerqsOffers');
    await button(page, coupon.data!.title!).click();
    await button(page, 'GET IT FOR').waitFor();
    sandbox.interference.add({ path: '/user/rewards/purchase-reward', lost: true });
    await button(page, 'GET IT FOR').click();
    // Computed from the offer itself, so the flow doesn't depend on a fixed price. For example, a
    // cost of 200 leaves 800.
    const left = 1000 - coupon.reward_cost;
    // The page can't show that the purchase went through, because the response is lost. So the
    // ledger is polled until the cost is deducted, since an earlier reload could cancel the
    // request before it has bought anything.
    while (ledger.balance(id).perq > left) await page.waitForTimeout(20);
    await page.reload();
    await page.getByText('Successfully Redeemed your reward').waitFor();
    // Checked again after the confirmation, since the restarted app must not pay a second time to
    // get it.
    assert.equal(ledger.balance(id).perq, left);
  },
);

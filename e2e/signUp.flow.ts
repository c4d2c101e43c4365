import assert from 'node:assert/strict';
import { flow } from './flow';
import { button, enterNumber } from './signInSteps';

flow(
  'a new user chooses a name, enters a referral code, and opens an invitation',
  async ({ page, sandbox }) => {
    await enterNumber(page, '9812345670');

    const name = page.getByRole('textbox', { name: 'Enter your nick name' });
    await name.fill('Asha$');
    await page.getByText('Username cannot have special characters').waitFor();
    await name.fill('AshaXI');
    await page.getByText('Username is not available').waitFor();
    await page.getByRole('button', { name: 'TheAshaXI' }).click();
    assert.equal(await name.inputValue(), 'TheAshaXI');
    await button(page, 'NEXT').click();

    const code = page.getByRole('textbox', { name: 'Enter referral code' });
    await code.fill('NobodyAtAll');
    await page.getByText('referral is not available').waitFor();
    await code.fill('AshaXI');
    await page.getByText('referral is not available').waitFor({ state: 'hidden' });
    const { matches, users } = sandbox.world;
    const match = matches.matches.find(({ isUpcoming, isClosed }) => isUpcoming && !isClosed)!;
    const url = new URL(`/join?c=${match.leagues[0]!.record.referral_code}`, page.url()).href;
    sandbox.devices.sendTo('9812345670', { type: 'link', url });
    await page.getByRole('button', { name: "LET'S PLAY" }).click();

    await page.getByRole('heading', { name: 'Join League' }).waitFor();
    const friend = users.withTeamName('AshaXI');
    assert.equal(users.withNumber('9812345670')?.teamName, 'TheAshaXI');
    assert.equal(users.withNumber('9812345670')?.referredBy, friend?.id);
  },
);

flow('an unfinished sign-up continues where it was left', async ({ page, sandbox }) => {
  const name = page.getByRole('textbox', { name: 'Enter your nick name' });
  await enterNumber(page, '9812345671');
  await name.waitFor();
  await page.reload();

  await enterNumber(page, '9812345671');
  await name.fill('Returner');
  await name.press('Enter');
  await page.getByRole('button', { name: 'SKIP' }).waitFor();
  // The phone has closed the app while the user asked a friend for the code.
  await page.reload();
  await page.getByRole('textbox', { name: 'Enter referral code' }).fill('AshaXI');
  await button(page, "LET'S PLAY").click();
  await page.waitForURL('**/matches');
  assert.ok(sandbox.world.users.withNumber('9812345671')?.referredBy);
  await page.reload();
  await page.waitForURL('**/matches');
});

flow('a user without a photo gets one, and chooses a password', async ({ page, sandbox }) => {
  const next = button(page, 'NEXT');
  await enterNumber(page, '9000000004');

  await page.getByText('Hey NoFaceYet, reveal your face to the world.').waitFor();
  await next.click();

  const password = page.getByRole('textbox', { name: 'Enter password in 5+ characters' });
  await password.fill('short');
  await page.getByText('Password should be greater than five digits').waitFor();
  await password.fill('long enough');
  await next.click();
  await page.getByText('You must agree before submitting.').waitFor();
  await page.getByRole('checkbox', { name: /^I am 18\+ years old/ }).click();
  await next.click();

  const skip = page.getByRole('button', { name: 'SKIP' });
  await skip.waitFor();
  // SKIP ignores taps in the first half second.
  await page.waitForTimeout(700);
  await skip.click();
  await page.waitForURL('**/matches');
  const user = sandbox.world.users.withNumber('9000000004');
  assert.equal(user?.password, 'long enough');
  assert.match(user.photo, /default-profile-image\/\d+\.png$/);
});

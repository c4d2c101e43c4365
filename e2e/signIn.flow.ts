import assert from 'node:assert/strict';
import type { Page, Route } from 'playwright-core';
import { testUserNumber as asha } from '../sandbox/users/people';
import { seedUser } from '../sandbox/users/seedUser';
import { flow } from './flow';
import { button, enterNumber, submitNumber } from './signInSteps';

const sendCode = '/user/auth/send-otp-new';
const checkCode = '/user/auth/verify-otp';

const waitForTabs = (page: Page) => page.getByRole('tab').first().waitFor();

flow('a known user signs in with the latest code after a wrong one', async ({ page, sandbox }) => {
  // The server sends another code while the app submits the first one.
  let code = '';
  const sendAnother = (route: Route) => {
    code = sandbox.world.codes.issue(asha);
    return route.continue();
  };
  await page.route(`**${checkCode}`, sendAnother, { times: 1 });
  await enterNumber(page, asha);
  await page.getByText(`OTP sent to ${asha}`).waitFor();
  await page.getByText('This code is wrong. You have 2 more tries.').waitFor();
  await page.getByRole('textbox', { name: 'Digit 1 of 4' }).click();
  await page.keyboard.type(code);
  await waitForTabs(page);
  assert.equal(await page.getByRole('alert').count(), 0);

  await page.reload();
  await waitForTabs(page);

  const address = page.url();
  await page.goto('about:blank');
  seedUser(sandbox.world, asha, { session: 'ended' });
  await page.goto(address);
  const number = page.getByRole('textbox', { name: 'Enter mobile number' });
  await number.waitFor();
  assert.equal(await number.inputValue(), '');
  const storedData = await page.evaluate(() => JSON.stringify(localStorage));
  assert.doesNotMatch(storedData, /secret\.|AshaXI|9000000001/);
});

flow('the phone number can be corrected while its code is being sent', async ({ page }) => {
  const number = page.getByRole('textbox', { name: 'Enter mobile number' });
  const correct = async (route: Route) => {
    await number.fill('9812345670');
    await route.continue();
  };
  await page.route(`**${sendCode}`, correct, { times: 1 });
  const sent = page.waitForResponse(`**${sendCode}`);
  await enterNumber(page, '9812345671');
  await sent;
  await number.press('Enter');
  await page.getByText('OTP sent to 9812345670').waitFor();
});

flow('a user who leaves while the code is being checked is not signed in', async ({ page }) => {
  const leave = async (route: Route) => {
    await page.getByRole('button', { name: 'Log out' }).click();
    await route.continue();
  };
  await page.route(`**${checkCode}`, leave, { times: 1 });
  const checked = page.waitForResponse(`**${checkCode}`);
  await enterNumber(page, asha);
  await checked;
  await submitNumber(page, '9000000002');
  await page.getByText('OTP sent to 9000000002').waitFor();
});

const passwordField = (page: Page) =>
  page.getByRole('textbox', { name: 'Enter password in 5+ characters' }).last();

flow('the user signs in with a password if no code can be sent', async ({ page, sandbox }) => {
  sandbox.interference.add({ path: sendCode, status: 500 });
  await enterNumber(page, asha);
  await page.getByText('Welcome back, AshaXI. Enter Password').waitFor();
  await passwordField(page).fill('forgotten');
  await passwordField(page).press('Enter');
  await page.getByText('The number or the password is wrong.').waitFor();

  await passwordField(page).fill('zorvani1');
  const login = page.getByRole('button', { name: 'LOGIN', exact: true });
  seedUser(sandbox.world, asha, { standing: 'blocked' });
  await login.click();
  await page.getByText(/^Your account has been blocked/).waitFor();
  await page.getByRole('button', { name: 'EXIT' }).click();
  seedUser(sandbox.world, asha, { standing: 'active' });
  await login.click();
  await waitForTabs(page);
});

flow('a forgotten password is replaced after entering a code', async ({ page, sandbox }) => {
  sandbox.interference.add({ path: sendCode, status: 500 });
  await enterNumber(page, asha);
  await page.getByRole('button', { name: 'Forgot Password ?' }).click();
  await page.getByText('Now enter your new password').waitFor();
  await passwordField(page).fill('remembered');
  await page.getByRole('button', { name: 'SAVE & LOGIN' }).click();
  await waitForTabs(page);
  assert.equal(sandbox.world.users.withNumber(asha)?.password, 'remembered');
});

flow('refused users see the reason, and can enter another number', async ({ page, sandbox }) => {
  const number = page.getByRole('textbox', { name: 'Enter mobile number' });
  const submit = async (mobileNumber: string) => {
    await number.fill(mobileNumber);
    await number.press('Enter');
  };
  sandbox.world.settings.signUpStopped = true;

  await enterNumber(page, '9000000005');
  await page.getByText(/^Your account has been blocked/).waitFor();
  await page.getByRole('button', { name: 'EXIT' }).click();

  await submit('9812345670');
  await page.getByText("We're taking a break.").waitFor();
  await page.getByRole('button', { name: 'OKAY' }).click();

  await submit('9000000006');
  await page.getByText('Account Deactivated').waitFor();

  sandbox.interference.add({ path: '/user/auth/check_mobile_exists', status: 500 });
  await submit(asha);
  await page.getByText('Unable to process your request, please try again').waitFor();

  await submit(asha);
  await waitForTabs(page);
});

flow('the caller ID app signs the user in with one tap', async ({ page, sandbox }) => {
  sandbox.world.settings.callerId = { usable: true, mobileNumber: asha };
  await page.getByRole('button', { name: 'Start' }).click();
  await page.getByRole('button', { name: 'ONE CLICK LOGIN' }).click();
  await waitForTabs(page);
});

flow('a logout removes the data of the user', async ({ page }) => {
  await enterNumber(page, asha);
  await page.getByRole('tab', { name: /₹/ }).waitFor();
  await page.getByRole('tab', { name: 'Others' }).click();
  await button(page, 'Logout').click();
  await button(page, 'Cancel').click();
  await button(page, 'Logout').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Logout' }).click();
  await submitNumber(page, '9000000002');
  await page.getByRole('tab').first().waitFor();
  await page.getByRole('tab', { name: 'Wallet' }).waitFor();
  assert.equal(await page.getByText('AshaXI').count(), 0);
});

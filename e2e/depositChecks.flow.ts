/*
 * Drives the app through the conditions for adding money: age and state are known, the profile is
 * loaded, and the location is permitted and not restricted. Each flow signs in and opens the
 * AddMoney route directly, then waits for the form, cover or question that stands in the way, or
 * for the step that follows. Obstacles such as slow or failing responses are set up in the sandbox
 * before the visit that should meet them.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { testUserNumber as asha } from '../sandbox/users/people';
import { control } from './control';
import { flow } from './flow';
import { openRoute } from './openRoute';
import { checkout, tapPaymentButton } from './paymentSteps';
import { button, signIn } from './signInSteps';

const newcomer = '9000000002';

/**
 * Clicks the day box and types the whole date from there, so the form has to move the focus on to
 * month and year by itself. '01012015' becomes 01, 01 and 2015.
 */
async function typeBirthDate(page: Page, digits: string): Promise<void> {
  await page.getByRole('textbox', { name: 'DD' }).click();
  await page.keyboard.type(digits);
}

flow('a new user must enter age and state before a deposit', async ({ page, sandbox }) => {
  await signIn(page, newcomer);
  await openRoute(page, 'AddMoney');
  const save = button(page, 'SAVE CHANGES');
  const state = page.getByRole('combobox', { name: 'Select your State' });
  await state.click();
  await page.getByText('Assam', { exact: true }).click();
  await page.getByText('You are from a restricted state').waitFor();
  await button(page, 'Okay').click();
  await typeBirthDate(page, '01012015');
  await page.getByText('You should be above 18 years old').waitFor();
  // Ticked before the assertion, so that a missing tick cannot be the reason for the disabled
  // button.
  await page.getByRole('checkbox').click();
  assert.equal(await save.isDisabled(), true);

  await state.click();
  await page.getByText('Goa', { exact: true }).click();
  // Replaces just the year. Day and month are still 01 and 01, which makes 1 January 2000.
  await page.getByRole('textbox', { name: 'YYYY' }).fill('2000');
  await save.click();
  // The sandbox is read after the form has closed, when the details have been saved. The state is
  // stored as a code: 'Goa' becomes 'GA'.
  await save.waitFor({ state: 'detached' });
  assert.equal(sandbox.world.users.withNumber(newcomer)?.details.state, 'GA');
  await openRoute(page, 'AddMoney');
  await button(page, 'ADD MONEY').waitFor();
});

flow('a deposit waits until the profile is loaded', async ({ page, sandbox }) => {
  await signIn(page, newcomer);
  await page.getByText('FreshGuard').first().waitFor();
  sandbox.interference.add({ path: '/user/auth/profile', delay: 8000, times: 20 });
  await page.reload();
  await page.getByRole('tab').first().waitFor();
  await openRoute(page, 'AddMoney');
  const cover = page.getByText('Loading your details');
  await cover.waitFor();
  // After going back, the check must not open another screen.
  await page.goBack();
  await cover.waitFor({ state: 'detached' });
  await openRoute(page, 'Leaderboard');
  // Longer than the delay of 8000 ms, so the late profile has arrived by now. The count below does
  // not wait, and an earlier look would prove nothing.
  await page.waitForTimeout(8500);
  assert.equal(await button(page, 'SAVE CHANGES').count(), 0);
  await page.getByRole('heading', { name: 'Leaderboard' }).waitFor();
  await openRoute(page, 'AddMoney');
  await button(page, 'SAVE CHANGES').waitFor();
});

flow(
  'a failed profile request does not block deposits after a restart',
  async ({ page, sandbox }) => {
    await signIn(page, asha);
    // The profile has to load once before its requests start to fail.
    await button(page, 'Profile of AshaXI').waitFor();
    for (const path of ['/user/auth/profile', '/user/social/profile']) {
      sandbox.interference.add({ path, status: 500, times: 99 });
    }
    await page.reload();
    await page.getByRole('tab').first().waitFor();
    await openRoute(page, 'AddMoney');
    // Taps the keys 6 and 0 on the screen, for a deposit of ₹60.
    for (const key of '60') await button(page, key).click();
    await tapPaymentButton(button(page, 'ADD MONEY'));
    await checkout(page).getByRole('button', { name: 'Pay by UPI', exact: true }).waitFor();
  },
);

flow('deposits are blocked in restricted states', async ({ page, sandbox }) => {
  sandbox.world.settings.place = { state: 'TG', country: 'IN', pincode: '500001' };
  await signIn(page, asha);
  // Leaving before the location is known does not skip the check next time.
  await control(sandbox, 'disturb', { path: '/geocoding', delay: 6000 });
  await openRoute(page, 'AddMoney');
  const progress = page.getByText('Fetching your location...');
  await progress.waitFor();
  await page.goBack();
  await progress.waitFor({ state: 'detached' });
  await openRoute(page, 'AddMoney');
  await button(page, 'Exit Game').waitFor();

  // Loads the app anew at another address of the same origin. The restriction has to show up there
  // too.
  await page.goto(new URL('/wallet', page.url()).href);
  await button(page, 'Exit Game').waitFor();
  // Changing the state in the profile would not help, since only the location is restricted.
  await page.getByText('Your location is restricted').waitFor();
  assert.equal(await button(page, 'Change state').count(), 0);
  // The keyboard cannot reach the screen below, either.
  await page.keyboard.press('Tab');
  await page.locator(':focus', { hasText: /^exit game$/i }).waitFor();
});

flow('without permission for the location, the user is asked and can leave', async ({ page }) => {
  await signIn(page, asha);
  // Withdrawn after the sign-in and before the first visit to AddMoney, which then has to ask.
  await page.context().clearPermissions();
  const question = page.getByText('We need your permission to access your Location');
  await openRoute(page, 'AddMoney');
  await question.waitFor();
  // Another screen opens, as after a tap on a message.
  await openRoute(page, 'Leaderboard');
  await question.waitFor({ state: 'detached' });
  await page.getByRole('heading', { name: 'Leaderboard' }).waitFor();
  // The first step back returns to AddMoney, where the question must appear again. The second one
  // leaves, and has to close both the question and the screen below it.
  await page.goBack();
  await question.waitFor();
  await page.goBack();
  await question.waitFor({ state: 'detached' });
  await page.getByRole('heading', { name: 'ADD MONEY' }).waitFor({ state: 'detached' });
});

/*
 * Takes one user through the profile form, the daily game and a mission, and compares each result
 * with the sandbox's world. The streak of 9 is seeded before the sign-in, so that one finished
 * game completes the tenth check-in. The game runs in a frame of its own, where its variables are
 * read while the mouse of the outer page steers it.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { testUserNumber } from '../sandbox/users/people';
import { seedUser } from '../sandbox/users/seedUser';
import { flow } from './flow';
import { button, enterNumber } from './signInSteps';
import { waitUntilUncovered } from './waitUntilUncovered';

/** Keeps the ball in the air until the score is reached, then drops it. */
async function play(page: Page, goal: number): Promise<void> {
  const game = page.frames().find((frame) => frame.url().includes('headball'))!;
  // Evaluated as a string, since these are variables of the game's own script. Without a ball, `x`
  // is no number and the pointer falls back to 195.
  const state = () =>
    game.evaluate<{ step: string; score: number; x?: number }>(
      '({ step, score, x: ball && ball.x })',
    );
  for (let now = await state(); now.step !== 'over'; now = await state()) {
    if (now.step === 'waiting') await page.mouse.click(195, 300);
    const x = now.x ?? 195;
    // Below the goal, the pointer follows the ball. After that it goes to the opposite side: a
    // ball at 250 sends it to 20, one at 100 sends it to 370.
    await page.mouse.move(now.score < goal ? x : x > 195 ? 20 : 370, 300);
  }
}

flow(
  'a user edits the profile, plays the daily game, and completes a mission',
  async ({ page, sandbox }) => {
    const { world } = sandbox;
    const user = seedUser(world, testUserNumber, { streak: 9 });
    await enterNumber(page, testUserNumber);
    await button(page, 'Profile of AshaXI').click();

    await button(page, 'Edit profile').click();
    await page.getByLabel('Your Full name').fill('Asha V. Rao');
    await page.getByRole('combobox', { name: 'Choose your Gender' }).click();
    // The phone's buttons must not cover the end of the list.
    await waitUntilUncovered(button(page, 'Other'));
    await button(page, 'Other').click();
    await button(page, 'Back').click();
    await page.getByText('NO', { exact: true }).click();
    await button(page, 'SAVE CHANGES').click();
    await page.getByText('Profile Updated Successfully').waitFor();
    assert.equal(user.details.name, 'Asha V. Rao');
    assert.equal(user.details.gender, 'Other');

    await button(page, 'Daily Strike').click();
    await button(page, 'PLAY NOW').click();
    await page.getByText('Rewards', { exact: true }).last().waitFor();
    await button(page, 'PLAY NOW').click();
    await button(page, 'GOT IT').click();
    await play(page, 5);
    await page.getByText('You Got', { exact: true }).waitFor();
    await button(page, 'Close').click();
    await page.getByText('Unlocks in').waitFor();
    assert.equal(world.social.checkins.stateOf(user).checkins_completed, 10);

    await button(page, 'CLOSE').click();
    await button(page, 'Back').click();
    await page.getByText('ZVT - Season 1 is LIVE').click();
    // Read right before the claim, so that a bonus from the earlier steps does not count towards
    // the 25.
    const { bonus } = world.ledger.balance(user.id);
    await page.getByText('Claim Rs. 25').click();
    await page.getByText('claimed Rs. 25').waitFor();
    assert.equal(world.ledger.balance(user.id).bonus, bonus + 25);
  },
);

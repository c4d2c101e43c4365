/*
 * Takes a new user through the identity checks to a withdrawal, including a refused document. The
 * steps on the screen come from identitySteps.ts, while the sandbox is told directly what the user
 * owns and how the documents are judged. These settings have to precede the step that depends on
 * them.
 */
import assert from 'node:assert/strict';
import { minute } from '../sandbox/time';
import { seedUser } from '../sandbox/users/seedUser';
import { flow } from './flow';
import { addBank, addPan, enterAge, openWithdrawal, verifyEmail, withdraw } from './identitySteps';
import { button, enterNumber } from './signInSteps';

const newcomer = '9000000002';

flow('a new user is verified, wins and withdraws', async ({ page, sandbox }) => {
  const { world } = sandbox;
  await page.context().grantPermissions(['camera']);
  await enterNumber(page, newcomer);
  const user = world.users.withNumber(newcomer)!;

  // Identity checks only start if there is enough money to withdraw.
  await openWithdrawal(page);
  await page.getByText('Not enough Balance').waitFor();
  await page.goBack();
  seedUser(world, newcomer, { balance: { winnings: 100 } });
  // The first visit leads to the form for the age. After that is saved, the withdrawal is opened
  // again for the other checks.
  await openWithdrawal(page);
  await enterAge(page);
  await openWithdrawal(page);
  await verifyEmail(page, world, 'ravi@zorvani.example');
  await addPan(page, 'ravi kumar');
  assert.equal(user.details.pan_name, 'RAVI KUMAR');
  await addBank(page, 'Ravi Kumar');

  // One document is refused, corrected and accepted.
  world.settings.proofs = 'Rejected';
  const submit = button(page, 'Submit for Verification');
  await submit.click();
  await page.getByText('The picture is not readable.').waitFor();
  world.settings.proofs = 'Verified';
  await page.getByRole('button', { name: /^PAN Card/ }).click();
  await button(page, 'SAVE').click();
  await button(page, 'Bank Details').click();
  await page.getByText('The name differs from that on your PAN card.').last().waitFor();
  await button(page, 'SAVE').click();
  await submit.click();
  await button(page, "VERIFIED. Let's Go").click();

  // Sets the winnings to 1,000 and does not add to the earlier 100: after a withdrawal of 500,
  // exactly 500 are left.
  seedUser(world, newcomer, { balance: { winnings: 1000 } });
  await openWithdrawal(page);
  await withdraw(page, '500');
  await button(page, 'PROCEED').click();
  await page.getByText("It's Pending").first().waitFor();
  // Moves the sandbox's clock, so that the pending payout is concluded without a real wait.
  world.advance(3 * minute);
  assert.deepEqual(world.payouts.pending(user), []);
  assert.equal(world.ledger.balance(user.id).winnings, 500);
});

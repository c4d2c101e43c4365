/*
 * Gives users a financial past by writing ledger entries with dates before the world starts.
 * Ordinary active users get a deposit, a sign-up bonus and sometimes perqs, with amounts from one
 * random source. The main test user then gets a scripted history with linked accounts, a failed
 * deposit, referrals, lucky cards and taxed withdrawals. Entries are not written in order of date,
 * so each one carries its own time.
 */
import type { Transaction } from '../../src/core/records/wallet';
import type { Note } from '../ledger';
import { randomInt } from '../random';
import { day } from '../time';
import { testUserNumber } from '../users/people';
import type { User } from '../users/users';
import type { World } from '../world';
import { bonusNote, changeGlimmo, payReferralBonus, setReferrer } from './bonuses';
import { taxNote, taxRate } from './tax';

const deposit = (amount: number): Note => ({
  transaction_type: 'Deposited',
  details: { amount, gst_deducted: 0, additional_description: 'UPI' },
});

/** Creates balances and transactions from before the start of the world. */
export function fillWallets(world: World): void {
  const { ledger, users } = world;
  const random = world.random('wallets');
  for (const user of users.all()) {
    if (!user.profileCreated || user.standing !== 'active') continue;
    if (user.mobileNumber.startsWith('9000000')) continue;
    const amount = 500 * randomInt(random, 4, 40);
    ledger.credit(user.id, 'deposited', amount, deposit(amount), user.joinedAt);
    ledger.credit(user.id, 'bonus', 100, bonusNote('Sign-up Bonus'), user.joinedAt);
    // Roughly four in five users stop here. Anything that all users should get has to come before
    // this line.
    if (random() > 0.2) continue;
    changeGlimmo(world, user, 10 * randomInt(random, 1, 60), 'Share and earn', user.joinedAt);
  }

  fillTestUserWallet(world, users.withNumber(testUserNumber)!);
}

/** The main test user has transactions of nearly every type. */
function fillTestUserWallet(world: World, user: User): void {
  const { ledger, payouts, users } = world;
  const { id } = user;
  const daysAfterJoining = (days: number) => user.joinedAt + days * day;
  const payOut = (amount: number, at: number, more: Partial<Transaction>) => {
    // The whole amount leaves the winnings, while the details split it into the paid part and the
    // tax. The second posting only documents the tax and changes no balance, as it would otherwise
    // be taken twice.
    const tax = amount * taxRate;
    const details = { ...more, amount: amount - tax, tds_deducted: tax, payment_mode: 'UPI' };
    ledger.credit(id, 'winnings', -amount, { transaction_type: 'Withdrawal', details }, at);
    ledger.post(id, {}, taxNote(amount, tax, more), at);
  };
  payouts.link(user, 'upi', 'asha@amber', '', daysAfterJoining(30));
  payouts.link(user, 'bank', '100000000001', 'AMBR0000001', daysAfterJoining(30));
  payouts.check(user, daysAfterJoining(30));
  ledger.credit(id, 'bonus', 100, bonusNote('Sign-up Bonus'), daysAfterJoining(0));
  ledger.credit(id, 'deposited', 500, deposit(500), daysAfterJoining(1));
  // The empty changes leave the balance alone: a failed deposit appears in the history only.
  ledger.post(
    id,
    {},
    {
      ...deposit(1000),
      transaction_status: 'failed',
      details: { amount: 1000, gst_deducted: 0, additional_description: 'AUTHORIZATION_FAILED' },
    },
    daysAfterJoining(20),
  );
  ledger.credit(id, 'deposited', 1000, deposit(1000), daysAfterJoining(21));
  ledger.credit(id, 'bonus', 20, { transaction_type: 'Aadhaar Verified' }, daysAfterJoining(30));
  ledger.credit(id, 'deposited', 5000, deposit(5000), daysAfterJoining(45));
  ledger.credit(id, 'bonus', 150, bonusNote('Success'), daysAfterJoining(60));
  // No deposits are credited to the two friends; 125 only serves to compute the bonus. Each friend
  // brings 25 for the first deposit and 20% of 125, again 25, for the second, which makes 100 in
  // total.
  for (const friend of users.all().slice(-2)) {
    setReferrer(friend, user);
    payReferralBonus(world, friend, 125, daysAfterJoining(65));
    payReferralBonus(world, friend, 125, daysAfterJoining(66));
  }
  const opened = world.luckyCards.draw(id, 1000);
  // The first card is opened, which credits its prize, and the second stays closed, so both states
  // exist. A deposit of 1000 always yields a card, so the id is present.
  world.luckyCards.open(id, Number(opened?.bonus_id));
  world.luckyCards.draw(id, 5000);
  changeGlimmo(world, user, 250, 'Daily Strike reward', daysAfterJoining(90));
  ledger.credit(id, 'bonus', -20, { transaction_type: 'Expired' }, daysAfterJoining(120));

  // Large wins that were partly withdrawn, for the screens about tax.
  const match = { match_name: 'Malwa Monsoons vs Konkan Comets', entry_fee: 59 };
  // Must cover the two payouts below, which take 3000 and 1000 from these winnings and leave
  // 12,000.
  ledger.credit(
    id,
    'winnings',
    16_000,
    { transaction_type: 'Won', details: match },
    daysAfterJoining(70),
  );
  const certificate = { tds_certificate_url: world.file('tds/first quarter.pdf') };
  payOut(3000, daysAfterJoining(75), { ...match, ...certificate });
  payOut(1000, daysAfterJoining(180), match);
}

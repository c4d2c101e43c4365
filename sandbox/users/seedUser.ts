import type { Purse } from '../ledger';
import type { World } from '../world';
import type { User } from './users';

export interface UserSeed extends Partial<
  Pick<
    User,
    | 'standing'
    | 'teamName'
    | 'profileCreated'
    | 'photo'
    | 'password'
    | 'xp'
    | 'signUpBonus'
    | 'details'
  >
> {
  /** In rupees. */
  balance?: Partial<Record<Purse, number>>;
  /** "expired": the app must refresh its token. "ended": the user must sign in again. */
  session?: 'expired' | 'ended';
  /** Completed days of the Daily Strike. Today's game is not played yet. */
  streak?: number;
}

/** Listed by hand, since types don't exist at run time. The type check finds missing fields. */
export const userSeedFields = Object.keys({
  standing: 0,
  teamName: 0,
  profileCreated: 0,
  photo: 0,
  password: 0,
  xp: 0,
  signUpBonus: 0,
  details: 0,
  balance: 0,
  session: 0,
  streak: 0,
} satisfies Record<keyof UserSeed, 0>);

/** Creates the user if the number is new. */
export function seedUser(world: World, mobileNumber: string, seed: UserSeed): User {
  const { balance = {}, session, teamName, xp, details, streak, ...userFields } = seed;
  const user = world.users.withNumber(mobileNumber) ?? world.users.add(mobileNumber);
  Object.assign(user, userFields);
  user.details = { ...user.details, ...details };
  if (teamName !== undefined) world.users.rename(user, teamName);
  if (xp !== undefined) world.users.earnXp(user, xp - user.xp);
  const currentBalance = world.ledger.balance(user.id);
  for (const purse of ['bonus', 'deposited', 'winnings', 'perq'] as const) {
    const change = (balance[purse] ?? currentBalance[purse]) - currentBalance[purse];
    if (change === 0) continue;
    const isWon = purse === 'winnings' && change > 0;
    const transaction_type = isWon ? 'Won' : 'Adjusted';
    world.ledger.credit(user.id, purse, change, { transaction_type });
  }
  if (streak !== undefined) world.social.checkins.setStreak(user, streak);
  if (session) world.sessions.end(user, session === 'ended');
  return user;
}

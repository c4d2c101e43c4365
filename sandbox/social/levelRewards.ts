import type { RewardEntry } from '../../src/core/records/social';
import { xpOfLevel } from '../users/levels';
import type { User } from '../users/users';
import { bonusNote } from '../wallet/bonuses';
import type { World } from '../world';

/** In rupees. Every second level has a bonus. */
export const rewardOf = (level: number): number => (level % 2 === 0 ? 5 * Math.ceil(level / 5) : 0);

/** Pays a bonus for each new level. */
export class LevelRewards {
  private readonly reached = new Map<User, number>();

  constructor(private readonly world: World) {}

  /** Pays nothing for the level that users have when they are first checked. */
  catchUp(): void {
    for (const user of this.world.users.all()) {
      const reached = this.reached.get(user) ?? user.level;
      for (let level = reached + 1; level <= user.level; level++) this.pay(user, level);
      this.reached.set(user, user.level);
    }
  }

  private pay(user: User, level: number): void {
    const amount = rewardOf(level);
    if (amount > 0) {
      this.world.ledger.credit(user.id, 'bonus', amount, bonusNote(`Level ${level} Reward`));
    }
  }

  /** The next level with a bonus. */
  next({ level }: User): RewardEntry {
    const paying = rewardOf(level + 1) > 0 ? level + 1 : level + 2;
    return {
      level: paying,
      from: xpOfLevel(paying),
      rewards: [{ type: 'cash_bonus', amount: rewardOf(paying) }],
    };
  }
}

import type { CheckinRewardBand, DailyCheckinGameData } from '../../src/core/records/social';
import { refuse } from '../http';
import { day, startOfDay } from '../time';
import type { User } from '../users/users';
import { bonusNote, changeGlimmo } from '../wallet/bonuses';
import type { World } from '../world';

const longestStreak = 30;
/** In Glimmo. The app offers a replay to all users with some Glimmo, so it cannot cost more. */
const replayPrice = 1;

type Kind = 'duck' | 'xp' | 'perq' | 'cash';
interface Band extends CheckinRewardBand {
  score: { from: number; to: number };
  reward_type: Kind;
  reward: number;
}

const band = (from: number, to: number, reward_type: Kind, reward: number): Band => ({
  score: { from, to },
  reward_type,
  reward,
});
const rewardBands: readonly Band[] = [
  band(0, 4, 'duck', 0),
  band(5, 9, 'xp', 10),
  band(10, 19, 'perq', 10),
  band(20, 34, 'xp', 40),
  band(35, 54, 'perq', 25),
  band(55, 79, 'cash', 2),
  band(80, 9999, 'cash', 5),
];

interface Streak {
  days: number;
  lastPlayedAt: number;
  latest: number;
  highest: number;
  earned: Record<Kind, number>;
}

const noStreak = (): Streak => ({
  days: 0,
  lastPlayedAt: 0,
  latest: 0,
  highest: 0,
  earned: { duck: 0, xp: 0, perq: 0, cash: 0 },
});

/** The daily game. It has rewards for scores, and counts consecutive days. */
export class Checkins {
  readonly streaks = new Map<User, Streak>();

  constructor(private readonly world: World) {}

  hasPlayedToday(user: User): boolean {
    return (this.streaks.get(user)?.lastPlayedAt ?? 0) >= startOfDay(this.world.now());
  }

  /** The streak ends after a day without a game, and after 30 days. */
  private daysOf(streak: Streak): number {
    const today = startOfDay(this.world.now());
    if (streak.lastPlayedAt >= today) return streak.days;
    return streak.lastPlayedAt >= today - day && streak.days < longestStreak ? streak.days : 0;
  }

  /** Sets the streak as if the user had last played yesterday. */
  setStreak(user: User, days: number): void {
    const lastPlayedAt = startOfDay(this.world.now()) - 1;
    this.streaks.set(user, { ...(this.streaks.get(user) ?? noStreak()), days, lastPlayedAt });
  }

  stateOf(user: User): DailyCheckinGameData {
    const streak = this.streaks.get(user) ?? noStreak();
    return {
      enable_checkin: !this.hasPlayedToday(user),
      checkins_completed: this.daysOf(streak),
      unlocks_at: new Date(startOfDay(this.world.now()) + day).toISOString(),
      highestScore: streak.highest,
      latestScore: streak.latest,
      total_xp_earned: streak.earned.xp,
      total_cash_earned: streak.earned.cash,
      total_perq_earned: streak.earned.perq,
      pointsAndRewards: [...rewardBands],
    };
  }

  play(user: User, score: number, isReplay: boolean) {
    const at = rewardBands.findIndex(({ score: { from, to } }) => score >= from && score <= to);
    const won = rewardBands[at];
    if (!won) return refuse(400, 'Daily Strike', 'This is no score.');
    if (isReplay !== this.hasPlayedToday(user)) {
      refuse(409, 'Daily Strike', isReplay ? 'Play the first game.' : 'Come back tomorrow.');
    }
    const { ledger, users } = this.world;
    if (isReplay) changeGlimmo(this.world, user, -replayPrice, 'Daily Strike replay');

    const streak = this.streaks.get(user) ?? noStreak();
    if (!isReplay) streak.days = this.daysOf(streak) + 1;
    streak.lastPlayedAt = this.world.now();
    streak.latest = score;
    streak.highest = Math.max(streak.highest, score);
    streak.earned[won.reward_type] += won.reward;
    this.streaks.set(user, streak);
    if (won.reward_type === 'xp') users.earnXp(user, won.reward);
    if (won.reward_type === 'cash') {
      ledger.credit(user.id, 'bonus', won.reward, bonusNote('Daily Strike'));
    }
    if (won.reward_type === 'perq') {
      changeGlimmo(this.world, user, won.reward, 'Daily Strike reward');
    }

    const next = rewardBands[at + 1];
    const earned = (kind: Kind) => (won.reward_type === kind ? won.reward : 0);
    return {
      scores: { latest: score },
      claimed_reward: {
        reward_type: won.reward_type,
        cash_earned: earned('cash'),
        perq_earned: earned('perq'),
        xp_earned: earned('xp'),
      },
      nextTarget: next
        ? {
            maximumReward: false,
            score: next.score.from,
            reward_type: next.reward_type,
            reward_count: next.reward,
          }
        : { maximumReward: true },
    };
  }
}

/*
 * Works out daily tasks and season missions for a user and pays their rewards. Progress is not
 * stored: tasksOf and seasonOf compute it from the ledger, rivals, check-ins and clubs at each
 * call. Only claims are remembered, under keys that contain the start of the day or season, so a
 * new period starts unclaimed without a reset. Both claim methods look the entry up in those
 * lists, refuse if it is unfinished or claimed, record the claim and then pay.
 */
import type { XpTask } from '../../src/core/records/social';
import type { Season, SeasonMission } from '../../src/core/records/user';
import { refuse } from '../http';
import { day, startOfDay } from '../time';
import type { User } from '../users/users';
import { bonusNote } from '../wallet/bonuses';
import type { World } from '../world';

interface Task {
  id: number;
  name: string;
  category: string;
  xp: number;
  /**
   * Here since is the start of today; a task may ignore it.
   */
  isDone: (world: World, user: User, since: number) => boolean;
}

/**
 * Serves both the daily task, counting from the start of today, and the mission, counting from the
 * start of the season. A posting made exactly at that time counts.
 */
const paidLeaguesSince = (world: World, user: User, since: number): number =>
  world.ledger
    .postings(user.id)
    .filter(
      ({ createdAt, transaction_type }) =>
        createdAt >= since && transaction_type === 'JoinedContest',
    ).length;

/**
 * Ids must differ from each other and from the 5 of the extra task, because claims are looked up
 * by id.
 */
const tasks: readonly Task[] = [
  { id: 1, name: 'Open Zorvani', category: 'daily', xp: 5, isDone: () => true },
  {
    id: 2,
    name: 'Play the Daily Strike',
    category: 'daily',
    xp: 10,
    isDone: (world, user) => world.social.checkins.hasPlayedToday(user),
  },
  {
    id: 3,
    name: 'Join a paid league',
    category: 'daily',
    xp: 20,
    isDone: (world, user, since) => paidLeaguesSince(world, user, since) > 0,
  },
  {
    id: 4,
    name: 'Ask for a new rival',
    category: 'daily',
    xp: 10,
    isDone: (world, user, since) => world.social.rivals.hasSentRequestSince(user, since),
  },
];
/**
 * Kept apart because it has no test of its own: it is done when all other tasks are. A full day
 * brings 5 + 10 + 20 + 10 + 50 = 95 XP.
 */
const extra = { id: 5, name: 'Extra Xp', category: 'extra xp', xp: 50 };

interface Mission {
  id: number;
  name: string;
  text: string;
  goal: number;
  /**
   * May return more than the goal, since seasonOf limits the progress.
   */
  count: (world: World, user: User, since: number) => number;
  reward: { xp: number } | { cash: number };
  /** An additional prize. */
  extras?: string;
  color: string;
}

const missions: readonly Mission[] = [
  {
    id: 1,
    name: 'League Hopper',
    text: 'Join 20 paid leagues',
    goal: 20,
    count: paidLeaguesSince,
    reward: { xp: 200 },
    extras: 'ZVT Tshirt',
    color: '#2F6BFF',
  },
  {
    id: 2,
    name: 'Good Company',
    text: 'Have 5 rivals',
    goal: 5,
    // Counts the present rivals, including those from before the season, so progress can fall
    // again if one is lost.
    count: (world, user) => world.social.rivals.of(user).length,
    reward: { xp: 100 },
    color: '#00A878',
  },
  {
    id: 3,
    name: 'Every Day',
    text: 'Play the Daily Strike on 10 days in a row',
    goal: 10,
    count: (world, user) => world.social.checkins.stateOf(user).checkins_completed ?? 0,
    reward: { cash: 25 },
    color: '#F08C28',
  },
  {
    id: 4,
    name: 'Clubber',
    text: 'Play for a club',
    goal: 1,
    // With a goal of 1, progress is either 0 or 100 percent.
    count: (world, user) => (world.social.clubs.of(user) ? 1 : 0),
    reward: { cash: 10 },
    color: '#9B51E0',
  },
];

const seasonLength = 30 * day;

/** Daily tasks and missions of a season. Each reward can be claimed once. */
export class Goals {
  private readonly claimed = new Set<string>();

  constructor(private readonly world: World) {}

  tasksOf(user: User): Required<XpTask>[] {
    const today = startOfDay(this.world.now());
    const isClaimed = (id: number) => this.claimed.has(`task ${id} of ${today}: ${user.id}`);
    // Takes isDone out of each task, because the function is not part of the answer.
    const listed = tasks.map(({ isDone, ...task }) => ({
      ...task,
      is_completed: isDone(this.world, user, today),
      xp_claimed: isClaimed(task.id),
    }));
    const is_completed = listed.every((task) => task.is_completed);
    // The extra task is in the same list, so claimTask handles it like the others.
    return [...listed, { ...extra, is_completed, xp_claimed: isClaimed(extra.id) }];
  }

  claimTask(user: User, id: number): number {
    const task = this.tasksOf(user).find((other) => other.id === id);
    if (!task) return refuse(404, 'No such task', 'This task is not in the list any more.');
    if (!task.is_completed) refuse(409, 'Not done yet', 'Finish the task first.');
    if (task.xp_claimed) refuse(409, 'Already claimed', 'You have the XP of this task.');
    // Must have the same form as the key in tasksOf, or the task would never show as claimed.
    this.claimed.add(`task ${id} of ${startOfDay(this.world.now())}: ${user.id}`);
    this.world.users.earnXp(user, task.xp);
    return task.xp;
  }

  private get seasonStart(): number {
    // Seasons are blocks of 30 days counted from the Unix epoch. On day 20005 the season began on
    // day 666 * 30 = 19980 and ends at day 20010, at midnight UTC.
    return Math.floor(this.world.now() / seasonLength) * seasonLength;
  }

  seasonOf(user: User): Season & { mission: SeasonMission[] } {
    const { seasonStart: start } = this;
    const mission = missions.map((one) => {
      // Joining 5 of 20 leagues gives 0.25, shown as 25. Joining 23 is limited to 1, which
      // is_completed relies on.
      const progress = Math.min(1, one.count(this.world, user, start) / one.goal);
      const isXp = 'xp' in one.reward;
      return {
        id: one.id,
        mission_name: one.name,
        user_progress: Math.floor(progress * 100),
        is_completed: progress === 1,
        is_rewarded: this.claimed.has(`mission ${one.id} of ${start}: ${user.id}`),
        mission_details: {
          color: one.color,
          wrapper_image: this.world.file(`season/cover.svg`),
          card_image: this.world.file(`season/${one.id}.svg`),
          short_description: one.text,
          full_description: `${one.text} before the season ends, then claim your reward here.`,
          reward_type: isXp ? 'xp' : 'cash',
          ...('xp' in one.reward ? { xp: one.reward.xp } : { reward: one.reward.cash }),
          ...(one.extras && { extras: one.extras }),
        },
      };
    });
    // The plain average, rounded down: 25, 40, 100 and 0 add up to 165, and a quarter of that
    // gives 41.
    const sum = mission.reduce((total, { user_progress }) => total + user_progress, 0);
    return {
      mission,
      end_date: new Date(start + seasonLength).toISOString(),
      season_progress: Math.floor(sum / mission.length),
    };
  }

  claimMission(user: User, id: number): SeasonMission {
    const mission = this.seasonOf(user).mission.find((other) => other.id === id);
    if (!mission) return refuse(404, 'No such mission', 'This season has no such mission.');
    if (!mission.is_completed) refuse(409, 'Not done yet', 'Finish the mission first.');
    if (mission.is_rewarded) refuse(409, 'Already claimed', 'You have this reward.');
    this.claimed.add(`mission ${id} of ${this.seasonStart}: ${user.id}`);
    // seasonOf sets either xp or reward, never both, so only one of the payments below is made.
    const { xp, reward } = mission.mission_details ?? {};
    if (xp) this.world.users.earnXp(user, xp);
    if (reward) {
      const note = bonusNote(`Season: ${mission.mission_name}`);
      this.world.ledger.credit(user.id, 'bonus', reward, note);
    }
    // The mission was computed before the claim was recorded, so the flag is set by hand.
    return { ...mission, is_rewarded: true };
  }
}

import type { LeaderboardPeriod, PeriodStandings } from '../../src/core/records/leaderboard';
import { randomInt } from '../random';
import { day, startOfDay } from '../time';
import { testUserNumber } from '../users/people';
import type { User } from '../users/users';
import type { World } from '../world';
import { tournaments } from './history';
import type { LiveMatch } from './match';

/** Weeks and months in India's time zone, with consecutive numbers. */
interface Calendar {
  numberAt: (time: number) => number;
  startOf: (number: number) => number;
}

const firstMonday = startOfDay(4 * day);
const weeks: Calendar = {
  numberAt: (time) => Math.floor((time - firstMonday) / (7 * day)),
  startOf: (number) => firstMonday + number * 7 * day,
};
const months: Calendar = {
  numberAt(time) {
    const date = new Date(startOfDay(time) + day / 2);
    return date.getUTCFullYear() * 12 + date.getUTCMonth();
  },
  startOf: (number) => startOfDay(Date.UTC(Math.floor(number / 12), number % 12)),
};

interface Kind {
  type: string;
  name: string;
  calendar: Calendar;
  /** The number of listed periods, including the current one. */
  periods: number;
  includes: (match: LiveMatch) => boolean;
}

const isOfTournament = ({ record }: LiveMatch): boolean => record.is_ipl === true;

/** Don't change the order: the app opens some of them by index. */
const kinds: readonly Kind[] = [
  {
    type: 'cricket_weekly',
    name: 'Cricket',
    calendar: weeks,
    periods: 4,
    includes: ({ sport }) => sport === 'cricket',
  },
  {
    type: 'football_weekly',
    name: 'Football',
    calendar: weeks,
    periods: 4,
    includes: ({ sport }) => sport === 'football',
  },
  { type: 'monthly', name: 'Monthly', calendar: months, periods: 3, includes: () => true },
  {
    type: 'event_weekly',
    name: tournaments.cricket.short,
    calendar: weeks,
    periods: 3,
    includes: isOfTournament,
  },
];

/** The leaderboard of the whole tournament. The app uses this id as a default. */
const tournamentId = 350;

const prizes = [10_000, 5_000, 2_500, 1_000, 1_000, 500, 500, 500, 250, 250];

interface Period {
  id: number;
  type: string;
  from: number;
  to: number;
  includes: Kind['includes'];
}

const formatDate = (time: number): string =>
  new Date(time).toLocaleDateString('en-IN', {
    day: 'numeric',
    month: 'short',
    timeZone: 'Asia/Kolkata',
  });

/** The points of the user's best squad. */
export const bestPoints = (match: LiveMatch, user: User): number =>
  Math.max(0, ...match.squads.of(user).map(({ total_points }) => total_points));

export interface Club {
  id: number;
  name: string;
  picture: string;
  members: readonly User[];
}

/** For each member of the three best clubs. */
const clubRewards = [
  { amount: 10, type: 'bonus' },
  { amount: 5, type: 'xp' },
  { amount: 2, type: 'glimmo' },
];

/** Ranks clubs by the sum of their members' best squads. */
export const clubStandings = (match: LiveMatch, clubs: readonly Club[], ownId?: number) =>
  clubs
    .map((club) => ({
      club,
      points: club.members.reduce((sum, member) => sum + bestPoints(match, member), 0),
    }))
    .filter(({ points }) => points > 0)
    .sort((a, b) => b.points - a.points)
    .map(({ club, points }, index) => ({
      club_id: club.id,
      club_name: club.name,
      dp: club.picture,
      rank: index + 1,
      total_points: Math.round(points * 100) / 100,
      is_users_club: club.id === ownId,
      ...(clubRewards[index] && { winning_details: clubRewards[index] }),
    }));

/** Ranks all users by week, month or tournament. */
export class Leaderboards {
  constructor(private readonly world: World) {}

  /** Starts with the current period. */
  private of({ type, calendar, periods, includes }: Kind): Period[] {
    const current = calendar.numberAt(this.world.now());
    return Array.from({ length: periods }, (_, back) => {
      const number = current - back;
      const id = (kinds.findIndex((kind) => kind.type === type) + 1) * 100_000 + number;
      return {
        id,
        type,
        from: calendar.startOf(number),
        to: calendar.startOf(number + 1),
        includes,
      };
    });
  }

  private get tournament(): Period {
    const { startsAt } = this.world;
    return {
      id: tournamentId,
      type: 'event',
      from: startsAt - 30 * day,
      to: startsAt + 60 * day,
      includes: isOfTournament,
    };
  }

  private period(id: number): Period | undefined {
    return [this.tournament, ...kinds.flatMap((kind) => this.of(kind))].find(
      (period) => period.id === id,
    );
  }

  /** One old week is disabled and another one hidden, to show how the app treats them. */
  list(): { type: string; name: string; periods: LeaderboardPeriod[] }[] {
    return kinds.map((kind) => ({
      type: kind.type,
      name: kind.name,
      periods: this.of(kind).map(({ id, from, to }, back) => ({
        id,
        name: `${formatDate(from)} - ${formatDate(to - day)}`,
        disabled: back === 3 && kind.type === 'cricket_weekly',
        hidden: back === 3 && kind.type === 'football_weekly',
      })),
    }));
  }

  /** The leaderboards for the series screens. */
  series() {
    const [cricket, , monthly, tournament] = kinds.map((kind) => this.of(kind));
    return [{ ...cricket![0]!, type: 'weekly' }, monthly![0]!, ...tournament!, this.tournament].map(
      (period) => ({
        type: period.type,
        ref_id: period.id,
        is_payment_done: this.isPaid(period),
      }),
    );
  }

  /** Prizes are paid for periods that ended before the start of the world. */
  private isPaid({ to }: Period): boolean {
    return to <= this.world.startsAt;
  }

  standings(id: number): PeriodStandings | undefined {
    const period = this.period(id);
    if (!period) return undefined;
    const ranked = [...this.pointsIn(period)].sort(([, a], [, b]) => b - a);
    let rank = 0;
    return {
      leaderboard: ranked.slice(0, 100).map(([user, own], index) => {
        if (own !== ranked[index - 1]?.[1]) rank = index + 1;
        return {
          rank,
          user_id: user.id,
          id: user.id,
          user_profile_name: user.teamName,
          profile_photo_small: user.photo,
          level: user.level,
          points: own,
          amount: this.isPaid(period) ? (prizes[rank - 1] ?? 0) : 0,
        };
      }),
      winning_split_up: prizes.map((amount, index) => ({ rank: index + 1, amount })),
      is_payment_done: this.isPaid(period),
    };
  }

  /** The user's ranks on all current leaderboards, or on those that include a match. */
  ranksOf(user: User, match?: LiveMatch) {
    return kinds
      .filter(({ includes }) => !match || includes(match))
      .flatMap((kind) => {
        const { id, type } = this.of(kind)[0]!;
        const points = this.pointsIn(this.of(kind)[0]!);
        const own = points.get(user);
        if (own === undefined) return [];
        const rank = [...points.values()].filter((other) => other > own).length + 1;
        return [{ id, type, points: own, rank }];
      });
  }

  private pointsIn(period: Period): Map<User, number> {
    const { world } = this;
    const points = new Map<User, number>();
    // Earlier matches are not stored, so their points are made up.
    const days = Math.max(4, (Math.min(period.to, world.startsAt) - period.from) / day);
    for (const user of world.users.all()) {
      if (user.xp === 0 || user.joinedAt >= world.startsAt) continue;
      const random = world.random(`leaderboard ${period.id} of ${user.id}`);
      // Fewer than most users get, since the main test user plays more matches and would always
      // lead.
      const daily = user.mobileNumber === testUserNumber ? 120 : randomInt(random, 50, 250);
      points.set(user, daily * Math.round(days));
    }
    for (const match of world.matches.matches) {
      const isInside = match.startsAt >= period.from && match.startsAt < period.to;
      if (!match.isOver || !isInside || !period.includes(match)) continue;
      for (const user of match.joined.keys()) {
        const sum = (points.get(user) ?? 0) + bestPoints(match, user);
        points.set(user, Math.round(sum * 100) / 100);
      }
    }
    return points;
  }
}

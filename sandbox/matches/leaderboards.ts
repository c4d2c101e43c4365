import type { LeaderboardPeriod, PeriodStandings } from '../../src/core/records/leaderboard';
import type { User } from '../users/users';
import type { World } from '../world';
import { day } from '../time';
import { tournaments } from './history';
import type { LiveMatch } from './match';
import { between } from '../random';

interface Kind {
  type: string;
  name: string;
  days: number;
  /** How many periods are listed, the running one included. */
  periods: number;
  /** Only the matches of the great tournament count. */
  isTournament?: boolean;
}

const kinds: readonly Kind[] = [
  { type: 'weekly', name: 'Weekly', days: 7, periods: 4 },
  { type: 'monthly', name: 'Monthly', days: 30, periods: 3 },
  {
    type: 'event_weekly',
    name: `${tournaments.cricket.short} Weekly`,
    days: 7,
    periods: 3,
    isTournament: true,
  },
];

/** The whole tournament, under the id that the app asks for when it knows none. */
const tournamentId = 350;
const whole: Kind = {
  type: 'event',
  name: tournaments.cricket.name,
  days: 90,
  periods: 1,
  isTournament: true,
};

const prizes = [10_000, 5_000, 2_500, 1_000, 1_000, 500, 500, 500, 250, 250];

interface Period {
  id: number;
  kind: Kind;
  from: number;
  to: number;
}

const date = (time: number): string =>
  new Date(time).toLocaleDateString('en-IN', {
    day: 'numeric',
    month: 'short',
    timeZone: 'Asia/Kolkata',
  });

/** The best of a user's squads in a match. */
export const bestPoints = (match: LiveMatch, user: User): number =>
  Math.max(0, ...match.squads.of(user).map(({ total_points }) => total_points));

/** A club as its battle in a match needs it. */
export interface Club {
  id: number;
  name: string;
  picture: string;
  members: readonly User[];
}

/** What each player of the three best clubs gets. */
const clubRewards = [
  { amount: 50, type: 'bonus' },
  { amount: 100, type: 'xp' },
  { amount: 20, type: 'glimmo' },
];

/** The clubs of a match by what their members' best squads have earned together. */
export const clubStandings = (match: LiveMatch, clubs: readonly Club[], viewer?: User) =>
  clubs
    .map((club) => ({
      club,
      points: club.members.reduce((sum, member) => sum + bestPoints(match, member), 0),
    }))
    .filter(({ points }) => points > 0)
    .sort((a, b) => b.points - a.points)
    .map(({ club, points }, at) => ({
      club_id: club.id,
      club_name: club.name,
      dp: club.picture,
      rank: at + 1,
      total_points: Math.round(points * 100) / 100,
      is_users_club: viewer !== undefined && club.members.includes(viewer),
      ...(clubRewards[at] && { winning_details: clubRewards[at] }),
    }));

/** The boards that rank everybody over a week, a month or a tournament. */
export class Leaderboards {
  private readonly periods: readonly Period[];

  constructor(private readonly world: World) {
    this.periods = kinds.flatMap((kind, at) => {
      const length = kind.days * day;
      const current = Math.floor(world.startsAt / length);
      return Array.from({ length: kind.periods }, (_, back) => {
        const from = (current - back) * length;
        return { id: (at + 1) * 100 + back, kind, from, to: from + length };
      });
    });
    this.periods = [
      ...this.periods,
      {
        id: tournamentId,
        kind: whole,
        from: world.startsAt - 30 * day,
        to: world.startsAt + 60 * day,
      },
    ];
  }

  /** By type, the running period first. */
  list(): { type: string; name: string; periods: LeaderboardPeriod[] }[] {
    return kinds.map(({ type, name }) => ({
      type,
      name,
      periods: this.of(type).map((period) => ({
        id: period.id,
        name: `${date(period.from)} - ${date(period.to - day)}`,
      })),
    }));
  }

  private of(type: string): Period[] {
    return this.periods.filter(({ kind }) => kind.type === type);
  }

  /** The running boards, as the series screens list them. */
  running() {
    return [...kinds, whole].map(({ type }) => {
      const [period] = this.of(type);
      return { type, ref_id: period!.id, is_payment_done: this.isPaid(period!) };
    });
  }

  /** Prizes of what ended before this world began are paid. */
  private isPaid({ to }: Period): boolean {
    return to <= this.world.startsAt;
  }

  standings(id: number): PeriodStandings | undefined {
    const period = this.periods.find((other) => other.id === id);
    if (!period) return undefined;
    const points = this.pointsIn(period);
    const ranked = [...points].sort(([, a], [, b]) => b - a);
    let rank = 0;
    return {
      leaderboard: ranked.slice(0, 100).map(([user, own], at) => {
        if (own !== ranked[at - 1]?.[1]) rank = at + 1;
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
      winning_split_up: prizes.map((amount, at) => ({ rank: at + 1, amount })),
      is_payment_done: this.isPaid(period),
    };
  }

  /** The user's place on a board, or nothing before a match of its time has ended. */
  rankOf(user: User, id: number): { points: number; rank: number } | undefined {
    const points = this.pointsIn(this.periods.find((other) => other.id === id)!);
    const own = points.get(user);
    if (own === undefined) return undefined;
    return { points: own, rank: [...points.values()].filter((other) => other > own).length + 1 };
  }

  private pointsIn(period: Period): Map<User, number> {
    const points = new Map<User, number>();
    const add = (user: User, more: number) =>
      points.set(user, Math.round(((points.get(user) ?? 0) + more) * 100) / 100);
    if (this.isPaid(period)) {
      // Its matches are forgotten, their outcome isn't.
      const random = this.world.random(`leaderboard ${period.id}`);
      for (const user of this.world.users.all()) {
        if (user.xp > 0) add(user, between(random, 200, 900) * (period.kind.days / 7));
      }
      return points;
    }
    for (const match of this.world.matches.matches) {
      const isCounted = match.isOver && match.startsAt >= period.from && match.startsAt < period.to;
      if (!isCounted || (period.kind.isTournament && match.sport !== 'cricket')) continue;
      for (const user of match.joined.keys()) add(user, bestPoints(match, user));
    }
    return points;
  }
}

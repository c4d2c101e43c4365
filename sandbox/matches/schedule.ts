import { shuffled, type Random } from '../random';
import { hour } from '../time';
import type { Fixture } from './match';
import { sportNames, type Sport } from './sports/sports';
import type { Team } from './teams';

/** All times are in hours. `at` is the start, counted from the start of the world. */
interface Plan extends Omit<Fixture, 'teams' | 'startsAt' | 'isClosed'> {
  sport: Sport;
  at: number;
  /** The interval between matches. Without it, there is only one. */
  interval?: number;
  /** The match is listed this long before it starts. */
  listedAhead: number;
  /** If the clock jumps ahead, this many matches that have already started are created, too. */
  startedCount?: number;
}

const season = { interval: 72, listedAhead: 78 };
const past = { listedAhead: 0 };
/** Frequent matches, so that one is always live and the next one starts soon. */
const rounds = { listedAhead: 1.5, startedCount: 3, isPopular: true };

const plans: readonly Plan[] = [
  { sport: 'cricket', at: -70, format: 'TEST', ...past },
  { sport: 'cricket', at: -22, format: 'ODI', ...past },
  { sport: 'cricket', at: -20, format: 'ODI', isCancelled: true, ...past },
  { sport: 'cricket', at: -0.6, interval: 0.75, format: 'T20', ...rounds },
  { sport: 'football', at: -0.6, interval: 1.5, ...rounds },
  { sport: 'kabaddi', at: -0.25, interval: 0.65, ...rounds },
  { sport: 'cricket', at: 4, format: 'T20', hasImpact: true, ...season },
  { sport: 'football', at: 6, isUnconfirmed: true, ...season },
  { sport: 'cricket', at: 21, format: 'ODI', ...season },
  { sport: 'kabaddi', at: 25, ...season },
  { sport: 'football', at: 27, ...season },
  { sport: 'cricket', at: 28, format: 'T20', ...season },
  { sport: 'cricket', at: 46, format: 'T20', ...season },
  { sport: 'football', at: 50, ...season },
  { sport: 'cricket', at: 52, format: 'TEST', ...season },
  { sport: 'cricket', at: 70, format: 'T20', ...season },
];

/** In ms before the start of the match. */
export const leagueLead = 72 * hour;

/** Decides which teams play when. The schedule never ends. */
export class Schedule {
  private readonly teamQueues: ReadonlyMap<Sport, Team[]>;
  private readonly listedKeys = new Set<string>();

  constructor(
    teams: readonly Team[],
    private readonly startsAt: number,
    random: Random,
  ) {
    this.teamQueues = new Map(
      sportNames.map((sport) => [
        sport,
        shuffled(
          random,
          teams.filter((team) => team.sport === sport),
        ),
      ]),
    );
  }

  /** Returns newly listed matches in the order of their start. Returns each match once. */
  next(now: number): Fixture[] {
    const time = (now - this.startsAt) / hour;
    const due = plans.flatMap(
      ({ at, interval, listedAhead, startedCount = 0, ...plan }, number) => {
        if (!interval) return [{ ...plan, at, key: `${number}` }];
        const first = Math.ceil((time - at) / interval) - startedCount;
        const last = Math.floor((time + listedAhead - at) / interval);
        return Array.from({ length: last - first + 1 }, (_, count) => ({
          ...plan,
          at: at + (first + count) * interval,
          key: `${number}/${first + count}`,
        }));
      },
    );
    return due
      .filter(({ key }) => !this.listedKeys.has(key))
      .sort((a, b) => a.at - b.at)
      .map(({ key, sport, at, ...plan }) => {
        this.listedKeys.add(key);
        const startsAt = this.startsAt + Math.round(at * hour);
        const isClosed = startsAt > now + leagueLead;
        return { ...plan, isClosed, teams: this.pair(sport), startsAt };
      });
  }

  /** Teams take turns, so that none plays two matches at the same time. */
  private pair(sport: Sport): [Team, Team] {
    const queue = this.teamQueues.get(sport)!;
    const [home] = queue.splice(0, 1) as [Team];
    const [away] = queue.splice(2, 1) as [Team];
    queue.push(home, away);
    return [home, away];
  }
}

import { randomFrom, type Random } from './matches/random';
import { makeMatchWorld, type MatchWorld } from './matches/world';
import { makeSocialWorld, type SocialWorld } from './social/world';
import { Ledger } from './ledger';
import { Sessions } from './users/sessions';
import { Users } from './users/users';

export interface WorldPlan {
  /** The same seed gives the same world, as seen from `startsAt`. */
  seed: string;
  startsAt: number;
  /** Where the sandbox is reached, for addresses inside answers. */
  address: string;
}

/** Everything the servers know. It lives in memory, and a new one replaces it whole. */
export class World {
  readonly seed: string;
  readonly startsAt: number;
  readonly address: string;
  readonly users: Users;
  readonly sessions: Sessions;
  readonly ledger: Ledger;
  readonly matches: MatchWorld;
  readonly social: SocialWorld;
  private ahead: number;
  private lastId = 0;

  constructor({ seed, startsAt, address }: WorldPlan) {
    this.seed = seed;
    this.startsAt = startsAt;
    this.address = address;
    this.ahead = startsAt - Date.now();
    this.users = new Users(this);
    this.sessions = new Sessions(this);
    this.ledger = new Ledger(this);
    this.users.settle();
    this.matches = makeMatchWorld(this);
    this.social = makeSocialWorld(this);
  }

  /** The time in this world, in milliseconds since 1970. */
  now(): number {
    return Date.now() + this.ahead;
  }

  isoNow(): string {
    return new Date(this.now()).toISOString();
  }

  /** Lets time pass at once. */
  advance(milliseconds: number): void {
    this.ahead += milliseconds;
    this.catchUp();
  }

  /** What has come due by now happens. Called before each request, so it has to be cheap. */
  catchUp(): void {
    this.matches.catchUp();
  }

  /** A stream of numbers of its own for each name: the same in every world of this seed. */
  random(name: string): Random {
    return randomFrom(`${this.seed}/${name}`);
  }

  /** A number that nothing else in this world has. */
  nextId(): number {
    return ++this.lastId;
  }

  /** The address of a hosted file, such as "avatars/7.svg". */
  file(path: string): string {
    return `${this.address}/files/production/${path}`;
  }
}

export const createWorld = (
  seed: string,
  { startsAt = Date.now(), address = 'http://localhost' }: Partial<WorldPlan> = {},
): World => new World({ seed, startsAt, address });

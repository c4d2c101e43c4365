/*
 * Builds one world and holds its state. The parts receive the world itself and reach each other
 * through it, so the order of construction matters. The clock stands still until the constructor
 * ends, then follows the real time at a fixed distance, and `catchUp` brings the parts up to the
 * present.
 */
import { Agenda } from './agenda';
import { Uploads } from './files/uploads';
import { Ledger } from './ledger';
import { MatchWorld } from './matches/world';
import { randomFrom, type Random } from './random';
import { defaultSettings, type Settings } from './settings';
import { SocialWorld } from './social/world';
import { TokenSigner } from './tokenSigner';
import { Codes } from './users/codes';
import { seedPeople } from './users/people';
import { Sessions } from './users/sessions';
import { Users } from './users/users';
import { LuckyCards } from './wallet/bonuses';
import { Deposits } from './wallet/deposits';
import { fillWallets } from './wallet/fillWallets';
import { Payouts } from './wallet/payouts';
import { PromoCodes } from './wallet/promoCodes';
import type { World } from './world';

interface WorldOptions {
  /** The time in the new world. The default is the real time. */
  startsAt?: number;
  url?: string;
}

/** Connects all parts of the sandbox. Everything is in memory. */
export class SandboxWorld implements World {
  readonly startsAt: number;
  readonly url: string;
  /**
   * In ms, from the real time to the world's. Null while the world is created: its clock stands
   * still then.
   */
  private clockOffset: number | null = null;
  private lastId = 0;

  readonly settings: Settings = defaultSettings();
  readonly restrictedDevices = new Set<string>();
  readonly surveyed = new Set<number>();
  readonly shortLinks = new Map<number, string>();
  readonly savedUpi = new Map<number, string>();
  readonly agenda = new Agenda();
  readonly tokenSigner: TokenSigner;
  /**
   * Field initializers run before the constructor body, so `startsAt`, `url` and `codes` are still
   * unset when these parts are created.
   */
  readonly users = new Users(this);
  readonly sessions = new Sessions(this);
  readonly uploads = new Uploads(this);
  readonly ledger = new Ledger(this);
  readonly codes: Codes;
  readonly luckyCards: LuckyCards;
  readonly deposits = new Deposits(this);
  readonly payouts = new Payouts(this);
  readonly promoCodes: PromoCodes;
  readonly matches: MatchWorld;
  readonly social: SocialWorld;

  /** The same seed and `startsAt` create the same world. */
  constructor(
    readonly seed: string,
    { startsAt = Date.now(), url = 'http://localhost' }: WorldOptions,
  ) {
    this.startsAt = startsAt;
    this.url = url;
    this.tokenSigner = new TokenSigner(seed);
    this.codes = new Codes(this);
    this.luckyCards = new LuckyCards(this);
    this.promoCodes = new PromoCodes(this);
    // `matches` and `social` are still undefined in these two steps; `social` comes last and finds
    // `matches` in place.
    seedPeople(this);
    fillWallets(this);
    this.matches = new MatchWorld(this);
    this.social = new SocialWorld(this);
    // Set last, so that however long creation takes, `now` returns `startsAt` throughout.
    this.clockOffset = startsAt - Date.now();
  }

  now(): number {
    return this.clockOffset === null ? this.startsAt : Date.now() + this.clockOffset;
  }

  isoNow(): string {
    return new Date(this.now()).toISOString();
  }

  advance(milliseconds: number): void {
    // Steps add up: two calls with 6,000 move the clock by 12 seconds.
    this.clockOffset = (this.clockOffset ?? 0) + milliseconds;
    this.catchUp();
  }

  catchUp(): void {
    this.agenda.runUntil(this.now());
    this.matches.catchUp();
    this.social.catchUp();
  }

  random(name: string): Random {
    // A second call with the same name starts the same sequence again, so independent numbers need
    // different names.
    return randomFrom(`${this.seed}/${name}`);
  }

  nextId(): number {
    return ++this.lastId;
  }

  file(path: string): string {
    // `encodeURI` keeps slashes: "a b/c.png" becomes "a%20b/c.png".
    return `${this.url}/files/production/${encodeURI(path)}`;
  }
}

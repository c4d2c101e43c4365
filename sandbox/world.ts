import type { Agenda } from './agenda';
import type { Random } from './random';
import type { Settings } from './settings';
import type { TokenSigner } from './tokenSigner';

/**
 * The state of all servers. Each folder adds its own part with `declare module`, so no folder needs
 * to import another one to reach its data.
 */
export interface World {
  readonly seed: string;
  readonly startsAt: number;
  /** The base URL of the sandbox, for links in responses. */
  readonly url: string;
  readonly settings: Settings;
  readonly agenda: Agenda;
  readonly tokenSigner: TokenSigner;
  /** Ids of devices that were used with too many accounts. */
  readonly restrictedDevices: Set<string>;
  /** Ids of users who have answered or closed the survey. */
  readonly surveyed: Set<number>;
  /** The targets of short links, by id. */
  readonly shortLinks: Map<number, string>;
  /** The UPI IDs that users deposit from, by user id. */
  readonly savedUpi: Map<number, string>;

  /** In ms since 1970, by the world's clock. */
  now(): number;
  isoNow(): string;
  advance(milliseconds: number): void;
  /** Updates the world to the current time. Runs before each request, so it must be fast. */
  catchUp(): void;
  /** Returns a sequence of random numbers that depends on the seed and the name only. */
  random(name: string): Random;
  /** Ids are unique in the whole world. */
  nextId(): number;
  /** Returns the URL of a hosted file, such as "default-profile-image/8.png". */
  file(path: string): string;
}

import type { Agenda } from './agenda';
import type { Random } from './random';
import type { Settings } from './settings';
import type { TokenSigner } from './tokenSigner';

/**
 * Everything the servers know. Each area declares its own part of it beside the class that holds it,
 * so this file needs none of them, and they need only this file to reach each other.
 */
export interface World {
  readonly seed: string;
  readonly startsAt: number;
  /** Where the sandbox is reached, for addresses inside answers. */
  readonly address: string;
  readonly settings: Settings;
  readonly agenda: Agenda;
  readonly tokenSigner: TokenSigner;
  /** Devices on which too many accounts were used. */
  readonly restrictedDevices: Set<string>;
  /** Who has answered the survey, or closed it. */
  readonly surveyed: Set<number>;
  /** Where short links lead, by their id. */
  readonly shortLinks: Map<number, string>;
  /** The UPI addresses that users pay from. */
  readonly savedUpi: Map<number, string>;

  /** The time in this world, in milliseconds since 1970. */
  now(): number;
  isoNow(): string;
  /** Lets time pass at once. */
  advance(milliseconds: number): void;
  /** What has come due by now happens. Called before each request, so it has to be cheap. */
  catchUp(): void;
  /** A stream of numbers of its own for each name: the same in every world of this seed. */
  random(name: string): Random;
  /** A number that nothing else in this world has. */
  nextId(): number;
  /** The address of a hosted file, such as "default-profile-image/8.png". */
  file(path: string): string;
}

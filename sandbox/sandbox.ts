import type { FastifyInstance } from 'fastify';
import type { Devices } from './devices';
import type { Interference } from './interference';
import type { World } from './world';

export interface Sandbox {
  readonly app: FastifyInstance;
  /** The current world: ask for it anew in each request. */
  readonly world: World;
  readonly devices: Devices;
  readonly interference: Interference;
  readonly log: (line: string) => void;
  /** Listens on loopback only; port 0 takes a free one. Gives the address. */
  listen(port: number): Promise<string>;
  close(): Promise<void>;
  /** A fresh world, of the same seed unless another is named. */
  reset(seed?: string): void;
}

/** A group of routes. It writes them out in full, such as "/match/leagues/:id". */
export type RouteGroup = (app: FastifyInstance, sandbox: Sandbox) => void;

import type { FastifyInstance } from 'fastify';
import type { Devices } from './devices';
import type { Interference } from './interference';
import type { World } from './world';

export interface Sandbox {
  readonly app: FastifyInstance;
  /** Read it again in each request, since a reset replaces it. */
  readonly world: World;
  readonly devices: Devices;
  readonly interference: Interference;
  readonly log: (line: string) => void;
  /** Listens on localhost only, and returns the URL. Port 0 picks a free port. */
  listen(port: number): Promise<string>;
  close(): Promise<void>;
  /** Creates a new world, with the same seed by default. */
  reset(seed?: string): void;
}

/** Registers routes with their full paths, such as "/match/leagues/:id". */
export type RouteGroup = (app: FastifyInstance, sandbox: Sandbox) => void;

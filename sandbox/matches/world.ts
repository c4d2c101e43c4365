import type { World } from '../world';

export interface MatchWorld {
  /** Matches begin, move and end by the world's clock; what has come due happens now. */
  catchUp(): void;
}

export const makeMatchWorld = (_world: World): MatchWorld => ({ catchUp() {} });

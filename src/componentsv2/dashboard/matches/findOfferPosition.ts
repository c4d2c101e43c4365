import { sameId, type Id } from '../../../core/records/id';
import type { Match } from '../../../core/records/match';

const CARD = 175;
const GAP = 10;
const EDGE = 16;
export const HINT_WIDTH = 145;

export interface OfferPosition {
  /** How far the row moves so that the match comes first. The last ones cannot. */
  scroll: number;
  /** Where the hint then stands above it. */
  left: number;
}

/** Among the first five cards of a row. */
export function findOfferPosition(
  matches: readonly Match[],
  matchId: Id,
  windowWidth: number,
): OfferPosition | undefined {
  const position = matches.slice(0, 5).findIndex(({ id }) => sameId(id, matchId));
  if (position < 0) return undefined;
  const rowWidth = 2 * EDGE + Math.min(matches.length, 6) * (CARD + GAP) - GAP;
  const scroll = Math.max(Math.min(position * 190, rowWidth - windowWidth), 0);
  return { scroll, left: EDGE + position * (CARD + GAP) + (CARD - HINT_WIDTH) / 2 - scroll };
}

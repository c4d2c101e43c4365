import { sameId, type Id } from '../../../core/records/id';
import type { Match } from '../../../core/records/match';

const CARD_WIDTH = 175;
const GAP = 10;
const PADDING = 16;
export const HINT_WIDTH = 145;

export interface OfferPosition {
  /** Scroll offset that makes the match the first visible card, or the largest possible one. */
  scroll: number;
  /** Left edge of the hint after scrolling. */
  left: number;
}

/** Undefined if the match isn't among the first five cards. */
export function findOfferPosition(
  matches: readonly Match[],
  matchId: Id,
  windowWidth: number,
): OfferPosition | undefined {
  const index = matches.slice(0, 5).findIndex(({ id }) => sameId(id, matchId));
  if (index < 0) return undefined;
  const rowWidth = 2 * PADDING + Math.min(matches.length, 6) * (CARD_WIDTH + GAP) - GAP;
  const scroll = Math.max(Math.min(index * 190, rowWidth - windowWidth), 0);
  return {
    scroll,
    left: PADDING + index * (CARD_WIDTH + GAP) + (CARD_WIDTH - HINT_WIDTH) / 2 - scroll,
  };
}

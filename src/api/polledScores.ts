import type { Id } from '../core/records/id';

/** In ms. Screens that poll a score request it twice in this time. */
const VALID_TIME = 20_000;

const polledAt = new Map<string, number>();

export const notePolledScore = (matchId: Id): void =>
  void polledAt.set(String(matchId), performance.now());

/**
 * True if a screen polls the score of this match. Then other data can wait until the score changes.
 */
export const isScorePolled = (matchId: Id): boolean =>
  performance.now() - (polledAt.get(String(matchId)) ?? -Infinity) < VALID_TIME;

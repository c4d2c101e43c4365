import type { Id } from '../core/records/id';

/** Whoever follows a score asks for it twice in this time. */
const VALID_TIME = 20_000;

const polledAt = new Map<string, number>();

export const notePolledScore = (matchId: Id): void =>
  void polledAt.set(String(matchId), performance.now());

/** Whether somebody keeps the match's score fresh: what moves with it need not be asked for before. */
export const isScorePolled = (matchId: Id): boolean =>
  performance.now() - (polledAt.get(String(matchId)) ?? -Infinity) < VALID_TIME;

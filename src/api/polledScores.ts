import type { Id } from '../core/records/id';

/** Whoever follows a score asks for it twice in this time. */
const FRESH = 20_000;

const heardAt = new Map<string, number>();

export const notePolledScore = (matchId: Id): void =>
  void heardAt.set(String(matchId), performance.now());

/** Whether somebody keeps the match's score fresh: what moves with it need not be asked for before. */
export const isScorePolled = (matchId: Id): boolean =>
  performance.now() - (heardAt.get(String(matchId)) ?? -Infinity) < FRESH;

import { currentSession } from '../api/http/client';
import type { Id } from '../core/records/id';
import { retryWithBackoff } from '../core/retryWithBackoff';

const SPREAD = 10_000;
/** For so many milliseconds, what was asked for at once is not asked for again. */
const MOMENT = 1000;

const asked = new Set<{ creator: unknown; matchId?: Id }>();

/**
 * Asks once for what several countdowns of a screen want to know, and again while it fails: a countdown
 * reaches its marks a single time. All phones reach the start of a match together, so each of them asks at
 * some moment of the ten seconds that follow. Who sees it late, since he was elsewhere, need not wait.
 */
export function loadWithJitter<Args extends [matchId?: Id]>(
  isLate: boolean,
  creator: ((...args: Args) => Promise<boolean>) | undefined,
  ...args: Args
): void {
  const [matchId] = args;
  const isAsked = [...asked].some((one) => one.creator === creator && one.matchId === matchId);
  if (!creator || isAsked) return;
  const question = { creator, matchId };
  asked.add(question);
  const session = currentSession();
  const ask = () => retryWithBackoff(async () => session !== currentSession() || creator(...args));
  if (isLate) ask();
  const end = () => {
    asked.delete(question);
    if (!isLate) ask();
  };
  setTimeout(end, isLate ? MOMENT : SPREAD * Math.random());
}

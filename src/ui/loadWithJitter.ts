import { currentSession } from '../api/http/client';
import type { Id } from '../core/records/id';
import { retryWithBackoff } from '../core/retryWithBackoff';

const MAX_DELAY = 10_000;
/** For so many milliseconds, what was asked for at once is not asked for again. */
const REPEAT_WINDOW = 1000;

const recentRequests = new Set<{ action: unknown; matchId?: Id }>();

/**
 * Asks once for what several countdowns of a screen want to know, and again while it fails: a countdown
 * reaches its marks a single time. All phones reach the start of a match together, so each of them asks at
 * some moment of the ten seconds that follow. Who sees it late, since he was elsewhere, need not wait.
 */
export function loadWithJitter<Args extends [matchId?: Id]>(
  isLate: boolean,
  action: ((...args: Args) => Promise<boolean>) | undefined,
  ...args: Args
): void {
  const [matchId] = args;
  const isRequested = [...recentRequests].some(
    (one) => one.action === action && one.matchId === matchId,
  );
  if (!action || isRequested) return;
  const request = { action, matchId };
  recentRequests.add(request);
  const session = currentSession();
  const load = () => retryWithBackoff(async () => session !== currentSession() || action(...args));
  if (isLate) load();
  const finish = () => {
    recentRequests.delete(request);
    if (!isLate) load();
  };
  setTimeout(finish, isLate ? REPEAT_WINDOW : MAX_DELAY * Math.random());
}

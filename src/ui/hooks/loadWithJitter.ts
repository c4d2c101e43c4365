import { currentSession } from '../../api/http/client';
import { retryWithBackoff } from '../../core/async/retryWithBackoff';
import type { Id } from '../../core/records/id';

const MAX_DELAY = 10_000;
/** In ms. The same request is not repeated within this time. */
const REPEAT_WINDOW = 1000;

const recentRequests = new Set<{ action: unknown; matchId?: Id }>();

/**
 * Sends a request that several countdowns need only once, and repeats it until it succeeds. It has
 * a random delay of up to ten seconds, since all phones reach the start of a match together. With
 * `isLate`, such as after the user's return, it is sent immediately.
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

import { currentSession } from './client';
import { hasReason } from './ownResponse';
import type { ApiResponse } from './request';

/** In ms. */
const CERTAIN_AFTER = 5000;

/** Since when each address has had nothing. Infinity if it has returned something. */
const emptySince = new Map<string, number>();

/**
 * True if the response says that the user has none: it is empty, or "not found".
 * A gateway that has lost the server also says "not found", but gives no reason. Without a reason,
 * it counts only if the address has never returned anything, and says so again later.
 */
export function isNone(url: string, { failed, status, data }: ApiResponse<unknown>): boolean {
  if (failed && status !== 404) return false;
  const address = `${currentSession()} ${url}`;
  const now = performance.now();
  if (failed && !hasReason(data)) {
    const since = emptySince.get(address) ?? now;
    emptySince.set(address, since);
    return now - since >= CERTAIN_AFTER;
  }
  const isEmpty = failed || !data || (Array.isArray(data) && data.length === 0);
  emptySince.set(address, isEmpty ? -Infinity : Infinity);
  return failed || !data;
}

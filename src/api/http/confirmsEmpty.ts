import { currentSession } from './client';
import { hasReason } from './ownResponse';
import type { ApiResponse } from './request';

/** In ms. */
const CERTAIN_AFTER = 5000;

/**
 * When each URL first returned 404 without a reason. -Infinity if it was surely empty, Infinity if
 * it has returned data.
 */
const emptySince = new Map<string, number>();

/**
 * True if the response says that the user has none: its body is empty, or it is a 404. Gateways
 * that cannot reach the server send 404 as well, but without a reason. Such a 404 counts only if
 * the URL has never returned data, and responds the same after `CERTAIN_AFTER`.
 */
export function confirmsEmpty(
  url: string,
  { failed, status, data }: ApiResponse<unknown>,
): boolean {
  if (failed && status !== 404) return false;
  const key = `${currentSession()} ${url}`;
  const now = performance.now();
  if (failed && !hasReason(data)) {
    const since = emptySince.get(key) ?? now;
    emptySince.set(key, since);
    return now - since >= CERTAIN_AFTER;
  }
  const isEmpty = failed || !data || (Array.isArray(data) && data.length === 0);
  emptySince.set(key, isEmpty ? -Infinity : Infinity);
  return failed || !data;
}

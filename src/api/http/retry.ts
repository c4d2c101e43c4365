import { withTimeout } from '../../core/withTimeout';
import { currentSession, http, SessionEnded } from './client';
import type { ApiResponse } from './request';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** The first request has no response yet. */
    isRetry?: boolean;
  }
}

/** In ms without a response. Then a request is sent again, or its result is looked up. */
export const RETRY_AFTER = 10_000;

http.interceptors.request.use((config) => {
  // Browsers would hold the second request back until the first has its response.
  if (config.isRetry) config.headers.set('Cache-Control', 'no-cache');
  return config;
});

/**
 * Sends a request a second time if the first gets no response in time. The first response counts.
 * On weak connections, a single request may get lost while all others arrive.
 */
export async function retryWhenSilent<Any extends ApiResponse<unknown, unknown>>(
  first: Promise<Any>,
  retry: () => Promise<Any>,
  retryAfter = RETRY_AFTER,
): Promise<Any> {
  const session = currentSession();
  const early = await withTimeout(first, retryAfter);
  if (early) return early;
  // Nothing is sent again for the next user of this phone.
  if (session !== currentSession()) throw new SessionEnded();
  return firstResponse(first, retry());
}

/** Returns the response that arrives first. If one request gets none, the other one counts. */
export function firstResponse<Any extends ApiResponse<unknown, unknown>>(
  one: Promise<Any>,
  other: Promise<Any>,
): Promise<Any> {
  const orElse = async (own: Promise<Any>, its: Promise<Any>) => {
    const response = await own;
    return response.status === undefined ? its : response;
  };
  return Promise.race([orElse(one, other), orElse(other, one)]);
}

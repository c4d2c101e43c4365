import { withTimeout } from '../../core/async/withTimeout';
import { currentSession, http, SessionEnded } from './client';
import type { ApiResponse } from './request';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Sent while the first request has no response. */
    isRetry?: boolean;
  }
}

/** In ms without a response. Then the request is sent again, or its result is looked up. */
export const RETRY_AFTER = 10_000;

http.interceptors.request.use((config) => {
  // Browsers would hold the second request back until the first has its response.
  if (config.isRetry) config.headers.set('Cache-Control', 'no-cache');
  return config;
});

/**
 * Sends a request a second time if the first gets no response in time, and returns whichever
 * response comes first. On weak connections, a single request may get lost while all others arrive.
 */
export async function retryWhenSilent<AnyResponse extends ApiResponse<unknown, unknown>>(
  first: Promise<AnyResponse>,
  retry: () => Promise<AnyResponse>,
  retryAfter = RETRY_AFTER,
): Promise<AnyResponse> {
  const session = currentSession();
  const inTime = await withTimeout(first, retryAfter);
  if (inTime) return inTime;
  // Must not be sent for the next user of this phone.
  if (session !== currentSession()) throw new SessionEnded();
  return firstResponse(first, retry());
}

/** Returns the first response. If one request gets none, waits for the other. */
function firstResponse<AnyResponse extends ApiResponse<unknown, unknown>>(
  one: Promise<AnyResponse>,
  other: Promise<AnyResponse>,
): Promise<AnyResponse> {
  const withFallback = async (own: Promise<AnyResponse>, fallback: Promise<AnyResponse>) => {
    const response = await own;
    return response.status === undefined ? fallback : response;
  };
  return Promise.race([withFallback(one, other), withFallback(other, one)]);
}

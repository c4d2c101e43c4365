import { inTime } from '../../core/inTime';
import { currentSession, http, SessionEnded } from './client';
import type { Answer } from './request';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** The first has not been answered. */
    isAgain?: boolean;
  }
}

/** After so many milliseconds without an answer something is done about it. */
export const SILENCE = 10_000;

http.interceptors.request.use((config) => {
  // A browser would keep it back until the first is answered.
  if (config.isAgain) config.headers.set('Cache-Control', 'no-cache');
  return config;
});

/**
 * A weak line may lose a single request while all others go through. After the silence `again` sends it once
 * more, and the first answer counts.
 */
export async function orAgain<Any extends Answer<unknown, unknown>>(
  first: Promise<Any>,
  again: () => Promise<Any>,
): Promise<Any> {
  const session = currentSession();
  const early = await inTime(first, SILENCE);
  if (early) return early;
  // The next user of this phone has nothing to do with it.
  if (session !== currentSession()) throw new SessionEnded();
  return firstOf(first, again());
}

/** The answer that comes first. Where one of the requests is lost, the other counts. */
export function firstOf<Any extends Answer<unknown, unknown>>(
  one: Promise<Any>,
  other: Promise<Any>,
): Promise<Any> {
  const orElse = async (own: Promise<Any>, its: Promise<Any>) => {
    const answer = await own;
    return answer.status === undefined ? its : answer;
  };
  return Promise.race([orElse(one, other), orElse(other, one)]);
}

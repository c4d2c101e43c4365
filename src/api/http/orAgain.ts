import { inTime } from '../../core/inTime';
import { currentSession, http, SessionEnded } from './client';
import type { Answer } from './request';

declare module 'axios' {
  interface AxiosRequestConfig {
    sentAt?: number;
    /** The first has not been answered. */
    isAgain?: boolean;
  }
}

/** What is asked for is asked for once more after so many milliseconds without an answer. */
export const SILENCE = 6000;

const pathOf = (url = ''): string => url.split('?')[0] ?? '';

/** Where the last answer took longer than that. */
const slow = new Set<string>();

/** When the last quick answer came, and who waits for the next. */
let answeredAt = -Infinity;
const waiting = new Set<() => void>();

/** Something has been sent again, and is under way. */
let isTried = false;

http.interceptors.request.use((config) => {
  config.sentAt = performance.now();
  // A browser would keep it back until the first is answered.
  if (config.isAgain) config.headers.set('Cache-Control', 'no-cache');
  return config;
});
http.interceptors.response.use((response) => {
  const { url, sentAt = -Infinity } = response.config;
  const now = performance.now();
  if (now - sentAt >= SILENCE) slow.add(pathOf(url));
  else {
    slow.delete(pathOf(url));
    answeredAt = now;
    waiting.forEach((goOn) => goOn());
    waiting.clear();
  }
  return response;
});

/**
 * A weak line may lose a single request while all others go through. After the silence `again` sends it once
 * more, and the first answer counts. Servers that are slow for everybody do not get everything twice: where
 * nobody is answered, one request tries it for all, and an address that was slow the last time is left alone.
 */
export async function orAgain<Any extends Answer<unknown, unknown>>(
  url: string,
  first: Promise<Any>,
  again: () => Promise<Any>,
  silence = SILENCE,
): Promise<Any> {
  const session = currentSession();
  const askedAt = performance.now();
  const early = await inTime(first, silence);
  if (early || slow.has(pathOf(url))) return early ?? first;
  if (answeredAt < askedAt && isTried) {
    const next = new Promise<undefined>((resolve) => waiting.add(() => resolve(undefined)));
    const late = await Promise.race([first, next]);
    if (late) return late;
  }
  // The next user of this phone has nothing to do with it.
  if (session !== currentSession()) throw new SessionEnded();
  isTried = true;
  return firstOf(
    first,
    again().finally(() => (isTried = false)),
  );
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

import dayjs from 'dayjs';

/**
 * Local time with 12 hours and without AM or PM, such as "03:04:05". Used in URLs of hosted files.
 */
export const formatClockTime = (time: Date): string => dayjs(time).format('hh:mm:ss');

/** Local time for analytics and attribution, with 12 hours and without AM or PM. */
export const formatTimestamp = (time: Date): string => dayjs(time).format('YYYY-MM-DD hh:mm:ss');

/**
 * Returns how many seconds the phone's clock is ahead of the server's. The server has read its
 * clock between request and response. Differences up to five seconds count as 0.
 */
export function getServerTimeDiff(
  serverTime: string | undefined,
  requestedAt: number,
  receivedAt: number,
): number {
  const serverMs = new Date(serverTime ?? NaN).getTime();
  const phoneTime = Math.min(Math.max(serverMs, requestedAt), receivedAt);
  const seconds = (phoneTime - serverMs) / 1000;
  return Math.abs(seconds) > 5 ? seconds : 0;
}

/** In ms. `serverTimeDiff` is how many seconds the phone's clock is ahead. */
export const serverTimeFrom = (serverTimeDiff = 0): number => Date.now() - serverTimeDiff * 1000;

/** In ms, since servers write times with "Z" or "+05:30". 0 if missing or invalid. */
export const parseServerTime = (time: string | undefined): number => Date.parse(time ?? '') || 0;

/** Returns NaN if the time is missing or invalid. */
export const wholeDaysSince = (time: string | undefined, now: number): number =>
  Math.trunc((now - Date.parse(time ?? '')) / 86_400_000);

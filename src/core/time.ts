import dayjs from 'dayjs';

/** Local time of day on the 12-hour clock without AM or PM, "03:04:05": the form that the hosted files are asked with. */
export const formatClockTime = (time: Date): string => dayjs(time).format('hh:mm:ss');

/** How analytics and attribution are told a time: local, "2024-05-01 03:04:05", without AM or PM. */
export const formatTimestamp = (time: Date): string => dayjs(time).format('YYYY-MM-DD hh:mm:ss');

/**
 * Seconds by which this phone's clock is ahead of the server's, which has told its time somewhere between
 * the question and the answer; small differences do not count.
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

/** The server's time in milliseconds, by a phone whose clock is `serverTimeDiff` seconds ahead of it. */
export const serverTimeFrom = (serverTimeDiff = 0): number => Date.now() - serverTimeDiff * 1000;

/**
 * A time as servers write it, to compare with others: some end in "Z", some in "+05:30". What cannot be
 * read lies before all others.
 */
export const parseServerTime = (time: string | undefined): number => Date.parse(time ?? '') || 0;

/** Elapsed periods of 24 hours since a time as servers write it; NaN for one that cannot be read. */
export const wholeDaysSince = (time: string | undefined, now: number): number =>
  Math.trunc((now - Date.parse(time ?? '')) / 86_400_000);

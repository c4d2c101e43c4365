import dayjs from 'dayjs';

const MINUTE = 60_000;
export const DAY = 24 * 60 * MINUTE;
const LAST_MINUTES = 30 * MINUTE;

/** In ms since 1970, or NaN without a date. */
export const parseMatchStart = (matchDate: string | undefined): number =>
  dayjs(matchDate ?? NaN).valueOf();

/** Also true after the start. */
export const isSoon = (start: number, now: number): boolean => start - now < LAST_MINUTES;

/** True until one day before the start, when the countdown begins. */
export const isDaysAhead = (start: number, now: number): boolean => start - now >= DAY;

/** When the countdown begins, and when `isSoon` becomes true. */
export const getStatusChangeTimes = (start: number): number[] => [
  start - DAY,
  start - LAST_MINUTES,
];

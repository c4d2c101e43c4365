import dayjs from 'dayjs';

const MINUTE = 60_000;
export const DAY = 24 * 60 * MINUTE;
const LAST_MINUTES = 30 * MINUTE;

/** The start in milliseconds; NaN where none is known. */
export const parseMatchStart = (matchDate: string | undefined): number =>
  dayjs(matchDate ?? NaN).valueOf();

/** Also of a match that has begun. */
export const isSoon = (start: number, now: number): boolean => start - now < LAST_MINUTES;

/** From a day before the start on, the hours are counted instead. */
export const isDaysAhead = (start: number, now: number): boolean => start - now >= DAY;

/** When a match begins to be counted down, and when it is soon. */
export const getStatusChangeTimes = (start: number): number[] => [
  start - DAY,
  start - LAST_MINUTES,
];

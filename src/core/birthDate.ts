import dayjs from 'dayjs';

/** As typed: "DD", "MM" and "YYYY". */
export interface DateParts {
  date: string;
  month: string;
  year: string;
}

/** India is so far ahead of universal time, in milliseconds. */
const INDIA_OFFSET = 5.5 * 3_600_000;

/**
 * The day that the server has. It may tell the plain date, midnight by either clock, or what
 * `toServerBirthDate` has sent: in India all of them are the same day, wherever the phone is.
 */
export function parseBirthDate(dob: string | undefined): DateParts {
  const timestamp = Date.parse(dob ?? '');
  if (Number.isNaN(timestamp)) return { date: '', month: '', year: '' };
  const [year = '', month = '', date = ''] = new Date(timestamp + INDIA_OFFSET)
    .toISOString()
    .split(/[-T]/);
  return { date, month, year };
}

const isComplete = ({ date, month, year }: DateParts) => !!date && !!month && !!year;

const toLocalMidnight = ({ date, month, year }: DateParts): Date =>
  new Date(Number(year), Number(month) - 1, Number(date));

/** The calendar has this day: 31 February does not exist. */
export const isRealDate = (parts: DateParts): boolean =>
  isComplete(parts) && toLocalMidnight(parts).getDate() === Number(parts.date);

/**
 * The day as the server gets it. Some hours after midnight it is the same day by universal time, too,
 * as far east as India.
 */
export const toServerBirthDate = (parts: DateParts): Date =>
  dayjs(toLocalMidnight(parts)).add(6, 'hour').toDate();

/** Who is 18 today is old enough. */
export function isUnderAge(parts: DateParts, now: number): boolean {
  return isRealDate(parts) && dayjs(now).diff(toLocalMidnight(parts), 'year') < 18;
}

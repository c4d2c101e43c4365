import dayjs from 'dayjs';

/** As typed by the user: "DD", "MM" and "YYYY". */
export interface DateParts {
  date: string;
  month: string;
  year: string;
}

/** India's offset from UTC, in ms. */
const INDIA_OFFSET = 5.5 * 3_600_000;

/**
 * Reads a birth date from the server, which may be a plain date, midnight in UTC or in India, or
 * the value of `toServerBirthDate`. In India, all of them are on the same day, so the phone's time
 * zone is ignored.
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

/** False for dates like 31 February. */
export const isRealDate = (parts: DateParts): boolean =>
  isComplete(parts) && toLocalMidnight(parts).getDate() === Number(parts.date);

/** Returns six o'clock in the morning, which is the same day in UTC, even for a phone in India. */
export const toServerBirthDate = (parts: DateParts): Date =>
  dayjs(toLocalMidnight(parts)).add(6, 'hour').toDate();

export function isUnderAge(parts: DateParts, now: number): boolean {
  return isRealDate(parts) && dayjs(now).diff(toLocalMidnight(parts), 'year') < 18;
}

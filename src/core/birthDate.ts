import dayjs from 'dayjs';

/** As typed: "DD", "MM" and "YYYY". */
export interface DateParts {
  date: string;
  month: string;
  year: string;
}

export function partsOf(dob: string | undefined): DateParts {
  const day = dayjs(dob ?? Number.NaN);
  if (!day.isValid()) return { date: '', month: '', year: '' };
  return { date: day.format('DD'), month: day.format('MM'), year: day.format('YYYY') };
}

const isComplete = ({ date, month, year }: DateParts) => !!date && !!month && !!year;

const midnight = ({ date, month, year }: DateParts): Date =>
  new Date(Number(year), Number(month) - 1, Number(date));

/** The calendar has this day: 31 February does not exist. */
export const existsDay = (parts: DateParts): boolean =>
  isComplete(parts) && midnight(parts).getDate() === Number(parts.date);

/**
 * The day as the server gets it. Some hours after midnight it is the same day by universal time, too,
 * as far east as India.
 */
export const birthInstant = (parts: DateParts): Date =>
  dayjs(midnight(parts)).add(6, 'hour').toDate();

/** Who is 18 today is old enough. */
export function isUnderAge(parts: DateParts, now: Date): boolean {
  return existsDay(parts) && dayjs(now).diff(midnight(parts), 'year') < 18;
}

import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';

dayjs.extend(advancedFormat);

/** Adds "Do" to the formats of dayjs, for days such as "1st" or "2nd". */
export const formatOrdinalDate = (date: string | undefined, format: string): string =>
  date ? dayjs(date).format(format) : '';

import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';

dayjs.extend(advancedFormat);

/** For formats with the day as "1st", "2nd" or "3rd", written "Do". */
export const formatOrdinalDate = (date: string | undefined, format: string): string =>
  date ? dayjs(date).format(format) : '';

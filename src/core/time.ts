import dayjs from 'dayjs';

/** Local time of day on the 12-hour clock without AM or PM, "03:04:05": the form that the hosted files are asked with. */
export const clockTime = (time: Date): string => dayjs(time).format('hh:mm:ss');

/** How analytics and attribution are told a time: local, "2024-05-01 03:04:05", without AM or PM. */
export const timeStamp = (time: Date): string => dayjs(time).format('YYYY-MM-DD hh:mm:ss');

export const day = 24 * 60 * 60_000;
const indiaAhead = 5.5 * 60 * 60_000;

/** When the day of this time began in India, where the app is played. */
export const startOfDay = (time: number): number =>
  Math.floor((time + indiaAhead) / day) * day - indiaAhead;

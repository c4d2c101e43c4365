/** In ms. */
export const minute = 60_000;
export const hour = 60 * minute;
export const day = 24 * hour;

const indiaUtcOffset = 5.5 * hour;

/** Returns midnight in India. */
export const startOfDay = (time: number): number =>
  Math.floor((time + indiaUtcOffset) / day) * day - indiaUtcOffset;

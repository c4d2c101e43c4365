const MINUTE = 60_000;

/** Whether a match starts within ten minutes, or began in this one. */
export function isAboutToStart(start: number, now: number): boolean {
  const minutesLeft = Math.trunc((start - now) / MINUTE);
  return minutesLeft >= 0 && minutesLeft <= 10;
}

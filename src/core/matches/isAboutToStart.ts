const MINUTE = 60_000;

/** True from ten minutes before the start until one minute after it. Both times are in ms. */
export function isAboutToStart(start: number, now: number): boolean {
  const minutesLeft = Math.trunc((start - now) / MINUTE);
  return minutesLeft >= 0 && minutesLeft <= 10;
}

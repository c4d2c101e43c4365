const LAST_MINUTES = 10;

/** Whether the match starts within ten minutes, or began in this one, by the phone's own clock. */
export function isAboutToStart(matchDate: string | undefined, now = Date.now()): boolean {
  const minutesLeft = Math.trunc((Date.parse(matchDate ?? '') - now) / 60_000);
  return minutesLeft >= 0 && minutesLeft <= LAST_MINUTES;
}

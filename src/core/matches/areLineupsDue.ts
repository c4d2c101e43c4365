import { serverTime } from '../serverTime';

const HALF_AN_HOUR = 30;

/** Lineups are announced half an hour before the match. True if the date is unknown. */
export function areLineupsDue(matchDate: string | undefined): boolean {
  const minutesLeft = Math.trunc((Date.parse(matchDate ?? '') - serverTime()) / 60_000);
  return !(minutesLeft > HALF_AN_HOUR);
}

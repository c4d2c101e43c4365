import { serverTime } from './serverTime';

const HALF_AN_HOUR = 30;

/**
 * True from half an hour before the match, when lineups are announced, and if the date is unknown.
 */
export function areLineupsDue(matchDate: string | undefined): boolean {
  const minutesLeft = Math.trunc((Date.parse(matchDate ?? '') - serverTime()) / 60_000);
  return !(minutesLeft > HALF_AN_HOUR);
}

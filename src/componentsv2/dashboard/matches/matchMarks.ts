import type { Match } from '../../../core/records/match';
import { isSoon, parseMatchStart } from './matchTimes';

const LIVE = '#F95F5F';
const SOON = '#00CE22';
const AHEAD = '#743DD5';
const NONE = 'rgba(255,255,255,0.08)';

/** `now` is the server's time. */
export function getBorderColour(match: Match, now: number): string {
  const start = parseMatchStart(match.match_date);
  if (match.match_status === 'ongoing') return LIVE;
  if (match.playing_xi_added || isSoon(start, now)) return SOON;
  if (match.leagues_joined) return AHEAD;
  return match.match_status === 'upcoming' ? AHEAD : NONE;
}

/** Returns what the card shows between the teams. A number is that of the joined leagues. */
export function getCentreMark(match: Match): 'Lineups Out' | number | undefined {
  const { match_status, playing_xi_added, leagues_joined: joined = 0 } = match;
  if (match_status === 'upcoming' && playing_xi_added) return 'Lineups Out';
  return joined > 0 ? joined : undefined;
}

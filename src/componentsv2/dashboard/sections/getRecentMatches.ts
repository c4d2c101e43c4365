import { isOver } from '../../../core/matches/matchPhase';
import type { Match } from '../../../core/records/match';

const MAX_MATCHES = 10;
const MAX_AGE = 23 * 60 * 60_000;

/** Returns the user's latest matches. Past matches are included for 23 hours. */
export const getRecentMatches = (matches: readonly Match[] = [], now: number): Match[] =>
  matches
    .slice(0, MAX_MATCHES)
    .filter(
      ({ match_status, match_completed_at }) =>
        !isOver(match_status) ||
        !match_completed_at ||
        now - Date.parse(match_completed_at) <= MAX_AGE,
    );

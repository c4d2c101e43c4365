import { isOver } from '../../../core/matchPhase';
import type { Match } from '../../../core/records/match';

const MAX_MATCHES = 10;
const MAX_AGE = 23 * 60 * 60_000;

/** The user's latest matches: those that are on, and for a day the ones that are over. */
export const getRecentMatches = (matches: readonly Match[] = [], now: number): Match[] =>
  matches
    .slice(0, MAX_MATCHES)
    .filter(
      ({ match_status, match_completed_at }) =>
        !isOver(match_status) ||
        !match_completed_at ||
        now - Date.parse(match_completed_at) <= MAX_AGE,
    );

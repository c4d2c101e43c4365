import { leaguesParams } from '../../../core/leagues/leaguesParams';
import type { MatchData } from '../../../core/records/match';

/** Returns the params that `Leagues` gets if the user opens the match from a list. */
export const getMatchScreenParams = (match: MatchData = {}) => ({
  ...leaguesParams({ ...match, match_date: match.match_date ?? match.matchDate }),
  coachMarkPhase: false as const,
  toss_details: match.toss_details,
  is_ipl: match.is_ipl,
});

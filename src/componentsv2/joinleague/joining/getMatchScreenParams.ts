import { leaguesParams } from '../../../core/leaguesParams';
import type { MatchData } from '../../../core/records/match';

/** Opens the match's own screen as if it came from a list. */
export const getMatchScreenParams = (match: MatchData = {}) => ({
  ...leaguesParams({ ...match, match_date: match.match_date ?? match.matchDate }),
  coachMarkPhase: false as const,
  toss_details: match.toss_details,
  is_ipl: match.is_ipl,
});

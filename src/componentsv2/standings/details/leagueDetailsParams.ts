import type { Id } from '../../../core/records/id';
import type { JoinedLeague } from '../../../core/records/league';
import type { MatchStatus } from '../../../core/records/match';

/** Params of `LeagueDetails`. Callers pass what they know about the league. */
export interface LeagueDetailsParams {
  league: JoinedLeague;
  leagueId: Id;
  matchId: Id;
  matchStatus: MatchStatus;
  maxLimit: JoinedLeague['max_limit'];
  leagueType: string;
  leagueCancelled: boolean;
  /** True after the user has sent invitations. */
  fromInviteLeague: boolean;
  /** True for the match's mega league, which the user may not have joined. */
  isMegaLeagueComparison: boolean;
}

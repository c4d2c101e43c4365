import type { Id } from '../../../core/records/id';
import type { JoinedLeague } from '../../../core/records/league';
import type { MatchStatus } from '../../../core/records/match';

/** What `LeagueDetails` is opened with: the league, as far as whoever opens it knows it. */
export interface LeagueDetailsParams {
  league: JoinedLeague;
  leagueId: Id;
  matchId: Id;
  matchStatus: MatchStatus;
  maxLimit: JoinedLeague['max_limit'];
  leagueType: string;
  leagueCancelled: boolean;
  /** Comes from sending invitations to it. */
  fromInviteLeague: boolean;
  /** Shows the match's mega league, in which the user may have no squad. */
  isMegaLeagueComparison: boolean;
}

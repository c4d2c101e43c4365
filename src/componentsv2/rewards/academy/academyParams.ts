import type { Id } from '../../../core/records/id';
import type { MatchStatus } from '../../../core/records/match';

/** What the academy's screens hand on to each other. */
export interface AcademyParams {
  matchData: { matchId?: Id };
  matchStatus?: MatchStatus;
  sportId?: Id;
  user_id?: Id;
  /** Asks whether the servers are back. */
  serverRefresh: () => void;
}

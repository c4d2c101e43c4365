import type { Id } from '../../../core/records/id';
import type { MatchStatus } from '../../../core/records/match';

/** The params that the academy's screens pass on to each other. */
export interface AcademyParams {
  matchData: { matchId?: Id };
  matchStatus?: MatchStatus;
  sportId?: Id;
  user_id?: Id;
  /** Checks whether the servers are available again. */
  serverRefresh: () => void;
}

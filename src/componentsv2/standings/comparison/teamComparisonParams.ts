import type { Id } from '../../../core/records/id';
import type { LeagueEntry } from '../../../core/records/league';
import type { MatchStatus } from '../../../core/records/match';

/** Params of `TeamComparison`. */
export interface TeamComparisonParams {
  matchId: Id;
  sport_id: Id;
  matchStatus: MatchStatus;
  leagueId: Id;
  rivalInfo: LeagueEntry;
  userId: Id;
  isMegaLeagueComparison: boolean;
  /** The number of the rival's squad. */
  squadName: string;
}

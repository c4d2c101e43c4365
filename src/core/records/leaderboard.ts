import type { Id } from './id';
import type { TopUserList } from './user';

/** A week, a month or a tournament. */
export interface LeaderboardPeriod {
  id?: Id;
  name?: string;
  hidden?: boolean;
  disabled?: boolean;
  /** Undefined until loaded. */
  leaderboardData?: PeriodStandings;
}

export interface PeriodStandings extends TopUserList {
  is_payment_done?: boolean;
}

export interface LeaderboardType {
  type?: string;
  name?: string;
}

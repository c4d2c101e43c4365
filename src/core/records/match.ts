import type { Id } from './id';
import type { MatchDetails } from './score';

export type MatchStatus = 'upcoming' | 'ongoing' | 'completed' | 'cancelled';

export interface TossDetails {
  /** The team that won the toss. */
  team?: Id;
  /** "Batting" or "Fielding" */
  decision?: string;
}

/** Asks users which team will win. */
export interface TeamVoteQuestion {
  id?: Id;
  question?: string;
  /** The answers for the left team and the right team. */
  options?: string[];
  /** Reward for a correct vote. */
  xp?: number;
}

export interface TeamVoting {
  answer?: string;
}

export interface TeamVoteCount {
  answer1_count?: number;
  answer2_count?: number;
}

export interface Match {
  id?: Id;
  match_id?: Id;
  name?: string;
  short_name?: string;
  /** The name of the series. */
  event_name?: string;
  event_type?: string;
  /** 1 is cricket, 2 football, 3 kabaddi. */
  sport_id?: Id;
  sport_type?: string;
  match_status?: MatchStatus;
  /** Cricket only, such as "ODI". */
  match_type?: string;
  /** Start time in responses about a single match. */
  date?: string;
  /** Start time in lists of matches. */
  match_date?: string;
  match_completed_at?: string;
  t1_name?: string;
  t2_name?: string;
  t1_short_name?: string;
  t2_short_name?: string;
  t1_image?: string;
  t2_image?: string;
  team_a_id?: Id;
  team_b_id?: Id;
  match_details?: MatchDetails;
  question?: TeamVoteQuestion;
  toss_details?: TossDetails | null;
  /** The lineups are announced. */
  playing_xi_added?: boolean;
  /** The lineups come from unofficial sources. */
  is_unconfirmed_xi?: boolean;
  /** Cricket squads have a twelfth player. */
  impact_player_enabled?: boolean;
  is_points_verified?: boolean;
  in_review?: boolean;
  is_ipl?: boolean;
  /** "disabled" until the leagues of the match are open. */
  match_result?: string;
  /** How many leagues the user has joined, and how many squads the user has created. */
  leagues_joined?: number;
  squad?: number;
  /** 0 while the results are in review, 1 when the winnings are paid. */
  league_winning_done?: number;
  won_amount?: number;
  refund_amount?: number;
}

/** A match with the additional field names that match screens use. See `normalizeMatch`. */
export interface MatchData extends Match {
  matchId?: Id;
  t1name?: string;
  t2name?: string;
  t1image?: string;
  t2image?: string;
  matchDate?: string;
  matchStatus?: MatchStatus;
  sportId?: Id;
  matchType?: string;
  team1Id?: Id;
  team2Id?: Id;
  /** The live score. Undefined until loaded. */
  matchDetails?: MatchDetails;
}

export interface UpcomingMatches {
  server_time?: string;
  matches?: { cricket?: Match[]; football?: Match[]; kabaddi?: Match[] };
  /** Home's sections from top to bottom. */
  order?: string[];
}

export interface LiveMatches {
  matches?: Match[];
}

/** Matches by status. Screens use them to find a match by its id. */
export interface UserLeagues {
  upcoming?: Match[];
  live?: Match[];
  past?: Match[];
}

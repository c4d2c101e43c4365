import type { Id } from './id';
import type { MatchDetails } from './score';

/** Where a match stands. */
export type MatchStatus = 'upcoming' | 'ongoing' | 'completed' | 'cancelled';

export interface TossDetails {
  /** The side that won the toss. */
  team?: Id;
  /** "Batting" or "Fielding" */
  decision?: string;
}

/** Asks the users who will win. */
export interface TeamVoteQuestion {
  id?: Id;
  question?: string;
  /** The left side's answer and the right side's. */
  options?: string[];
  /** What the winners get. */
  xp?: number;
}

/** The user's own vote. */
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
  /** The series. */
  event_name?: string;
  event_type?: string;
  /** 1 cricket, 2 football, 3 kabaddi. */
  sport_id?: Id;
  sport_type?: string;
  match_status?: MatchStatus;
  /** Of cricket: the format, such as "ODI". */
  match_type?: string;
  /** The start, in answers about one match. */
  date?: string;
  /** The start, in lists of matches. */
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
  /** Cricket squads carry a twelfth player. */
  impact_player_enabled?: boolean;
  is_points_verified?: boolean;
  in_review?: boolean;
  is_ipl?: boolean;
  /** "disabled" while the match's leagues are not open. */
  match_result?: string;
  /** How many leagues the user joined, and how many squads they made. */
  leagues_joined?: number;
  squad?: number;
  /** 0 while the results are in review, 1 once the winnings are paid. */
  league_winning_done?: number;
  won_amount?: number;
  refund_amount?: number;
}

/** A match as the match screens read it. */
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
  /** The live score, once it was asked for. */
  matchDetails?: MatchDetails;
}

/** The dashboard's matches. */
export interface UpcomingMatches {
  server_time?: string;
  matches?: { cricket?: Match[]; football?: Match[]; kabaddi?: Match[] };
  /** The dashboard's sections from top to bottom. */
  order?: string[];
}

export interface LiveMatches {
  matches?: Match[];
}

/** The matches in which the user can look one up by its id. */
export interface UserLeagues {
  upcoming?: Match[];
  live?: Match[];
  past?: Match[];
}

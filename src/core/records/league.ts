import type { Id } from './id';
import type { Match, TeamVoting } from './match';
import type { Player } from './squad';

export interface WinnersBreakupRow {
  /** The ranks, counted from 1, both included. */
  from?: number;
  to?: number;
  /** What each rank gets. */
  payout?: number;
  /** The same once the prizes were adjusted to the entries. */
  adjusted_payout?: number;
  /** Share of the prize total. */
  percentage?: number;
  /** What an all-star league pays. */
  type?: 'amount' | 'xp' | 'coupon';
  xp?: number;
}

/** What a league pays and who may enter it how often. */
export interface WinningAmountSplitup {
  breakup?: WinnersBreakupRow[];
  /** Entries that confirm the league. */
  minimum_entries?: number;
  isConfirmed?: boolean;
  /** The prizes shrink when the league does not fill. */
  winnings_adjustable?: boolean;
  revival_league?: boolean;
  /** Of an unlimited revival pyramid: the prize as a multiple of the entry fee. */
  winning_amount_percent?: number;
  totalWinners?: number;
  winners_percent?: number;
  winnersPercentage?: number;
  totalWinningAmount?: number;
  multipleEntryAllowed?: boolean;
  /** Most squads of one user. */
  multipleEntries?: number;
  /** Which of the user's entries are free, counted from 1. */
  nthFreeSquads?: number[];
  /** How many of the user's entries may use bonus cash. */
  squadsWithBonus?: number;
  is_mega_league?: boolean;
  new_user_league?: boolean;
  is_expandable?: boolean;
  offer_ends_at?: string;
  /** Even null counts as there. */
  extraWinningsPercentage?: number | null;
  /** The first prize includes a collectible token. */
  nft_reward?: boolean;
  blogger_name?: string;
  blogger_league_description?: string;
}

/** Whoever created a league or invites to it. */
export interface LeagueHost {
  profile_photo_small?: string;
  team_name?: string;
  level?: number;
}

export interface League {
  id?: Id;
  match_id?: Id;
  /** Of a league that was looked up by its code. */
  sport_id?: Id;
  /** Of private leagues. */
  name?: string;
  /**
   * "pyramid", "winner_takes_all", "head_to_head", "double_your_money", "hit_a_four", "hit_a_six",
   * "all_star", "blogger_contest" or "auto_scaling".
   */
  league_type?: string;
  /** The list in which the league screens show it. */
  category?: string;
  entry_fee?: number;
  /** "unlimited" when the prize grows with the entries. */
  winning_amount?: number | string;
  adjusted_winning_amount?: number;
  /** Most entries, or "unlimited". */
  max_limit?: number | string;
  /** Entries so far. */
  total_count?: number;
  /** The user's squads: those entered, those paid partly with bonus cash, and all of the match. */
  total_joined_squads?: number;
  total_bonus_joined_squads?: number;
  total_squads?: number;
  joined_squad_ids?: Id[];
  /** The same as `total_joined_squads`, where the user was invited. */
  joined_squads?: number;
  /** The invite code. */
  referral_code?: string;
  /** "user_created" for a private league, whose creator `user_id` is. */
  owner_type?: string;
  user_id?: Id;
  profile_photo_small?: string;
  userData?: LeagueHost;
  invited_by?: LeagueHost | LeagueHost[];
  /** Of a one-to-one league: who is in it. */
  squads?: { id?: Id; profile_photo_small?: string; user_profile_name?: string }[];
  /** The user's balances, where a league is being joined. */
  wallet_total_amount?: number;
  wallet_bonus_amount?: number;
  wallet_unutilized_amount?: number;
  wallet_withdrawal_amount?: number;
  winning_amount_splitup?: WinningAmountSplitup;
}

/** A league in which the user has a squad. */
export interface JoinedLeague extends League {
  /** The user's best. */
  rank?: number;
  won_amount?: number;
  refunded_amount?: number;
  is_cancelled?: boolean;
  points_last_updated?: string;
  /** The standings as far as they were loaded. */
  leaderboard?: LeagueEntry[];
}

/** One squad's row in the standings of a league. */
export interface LeagueEntry {
  /** The squad. */
  id?: Id;
  /** Its entry in this league. */
  league_user_team_id?: Id;
  user_id?: Id;
  /** The squad's name; its last word is the number. */
  team_name?: string;
  user_profile_name?: string;
  profile_photo_small?: string;
  level?: number;
  rank?: number;
  total_points?: number;
  /** The winnings, or the refund when `is_won` is false. */
  won_amount?: number;
  is_won?: boolean;
  is_payment_done?: boolean;
  xp_earned?: number;
  promo_code_id?: Id;
  captain?: Id;
  vice_captain?: Id;
  squad?: (Id | Player)[];
  super_sub_player?: Id | Player | null;
}

/** The leagues of a match, of one category or of all. */
export interface LeaguesResponse {
  leagues?: League[];
  private_leagues?: League[];
  league_types?: string[];
  match?: Match;
  team_voting?: TeamVoting;
}

export interface MegaLeagueComparison {
  mega_league?: JoinedLeague;
}

export interface MegaLeagueWinner {
  user_id?: Id;
  team_name?: string;
  profile_photo_small?: string;
  level?: number;
}

/** What the user's best squad would have won in the leagues that they did not join. */
export interface SuperStarLeagueComparison {
  my_top_squad?: { team_name?: string; total_points?: number };
  super_star_league_comparisons?: {
    winning_amount?: number;
    total_count?: number;
    entry_fee?: number;
    rank?: number;
    won_amount?: number;
  }[];
}

export interface JoinedLeaguesResponse {
  leagues?: JoinedLeague[];
  match?: Match;
  mega_league_comparison?: MegaLeagueComparison;
  mega_league_winner?: MegaLeagueWinner;
  team_voting?: TeamVoting;
  max_squad_limit?: number;
  super_star_league_comparison?: SuperStarLeagueComparison;
}

/** The prize splits that a private league can choose from, by their ids. */
export type PrivateLeagueBreakup = Record<
  string,
  { minimum_entries?: number; breakup?: WinnersBreakupRow[] }
>;

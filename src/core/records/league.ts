import type { Id } from './id';
import type { Match, TeamVoting } from './match';
import type { Player } from './squad';

export interface WinnersBreakupRow {
  /** First and last rank of the row, counted from 1. */
  from?: number;
  to?: number;
  /** Per rank, in rupees. */
  payout?: number;
  /** `payout` after the prizes were adjusted to the number of entries. */
  adjusted_payout?: number;
  /** Share of the total prize money. */
  percentage?: number;
  /** All-star leagues only. */
  type?: 'amount' | 'xp' | 'coupon';
  xp?: number;
}

/** The prizes of a league, and its rules for entries. */
export interface WinningAmountSplitup {
  breakup?: WinnersBreakupRow[];
  /** The league takes place if it has this many entries. */
  minimum_entries?: number;
  isConfirmed?: boolean;
  /** Prizes are reduced if the league does not fill. */
  winnings_adjustable?: boolean;
  revival_league?: boolean;
  /** Unlimited revival leagues only. A multiple of the entry fee, not a percentage. */
  winning_amount_percent?: number;
  totalWinners?: number;
  winners_percent?: number;
  winnersPercentage?: number;
  totalWinningAmount?: number;
  multipleEntryAllowed?: boolean;
  /** Maximum number of squads per user. */
  multipleEntries?: number;
  /** Which of a user's squads enter free, counted from 1. */
  nthFreeSquads?: number[];
  /** How many of a user's squads may use bonus cash. */
  squadsWithBonus?: number;
  is_mega_league?: boolean;
  new_user_league?: boolean;
  is_expandable?: boolean;
  offer_ends_at?: string;
  /** Null means 0%, a missing field means no extra winnings. */
  extraWinningsPercentage?: number | null;
  /** The first prize includes an NFT. */
  nft_reward?: boolean;
  blogger_name?: string;
  blogger_league_description?: string;
}

/** The creator of a league, or a user who invites to it. */
export interface LeagueHost {
  profile_photo_small?: string;
  team_name?: string;
  level?: number;
}

export interface League {
  id?: Id;
  match_id?: Id;
  /** Only if the league was found by its code. */
  sport_id?: Id;
  /** Private leagues only. */
  name?: string;
  /**
   * "pyramid", "winner_takes_all", "head_to_head", "double_your_money", "hit_a_four", "hit_a_six",
   * "all_star", "blogger_contest" or "auto_scaling".
   */
  league_type?: string;
  /** The list in which screens show the league. Set by the app. */
  category?: string;
  entry_fee?: number;
  /** "unlimited" if the prize grows with the entries. */
  winning_amount?: number | string;
  adjusted_winning_amount?: number;
  /** Maximum number of entries, or "unlimited". */
  max_limit?: number | string;
  /** Number of entries. */
  total_count?: number;
  /** How many squads the user has: in this league, in it with bonus cash, and for the match. */
  total_joined_squads?: number;
  total_bonus_joined_squads?: number;
  total_squads?: number;
  joined_squad_ids?: Id[];
  /** Like `total_joined_squads`, in leagues to which the user was invited. */
  joined_squads?: number;
  /** The code with which other users can join. */
  referral_code?: string;
  /** "user_created" for private leagues. Their creator is `user_id`. */
  owner_type?: string;
  user_id?: Id;
  profile_photo_small?: string;
  userData?: LeagueHost;
  invited_by?: LeagueHost | LeagueHost[];
  /** Head-to-head leagues only: the squads that have joined. */
  squads?: { id?: Id; profile_photo_small?: string; user_profile_name?: string }[];
  /** The user's balances. Sent only for a league that is being joined. */
  wallet_total_amount?: number;
  wallet_bonus_amount?: number;
  wallet_unutilized_amount?: number;
  wallet_withdrawal_amount?: number;
  winning_amount_splitup?: WinningAmountSplitup;
}

export interface JoinedLeague extends League {
  /** The best rank of the user's squads. */
  rank?: number;
  won_amount?: number;
  refunded_amount?: number;
  is_cancelled?: boolean;
  points_last_updated?: string;
  /** The pages of the standings that are loaded. */
  leaderboard?: LeagueEntry[];
}

/** One squad's row in the standings of a league. */
export interface LeagueEntry {
  /** The squad's id. */
  id?: Id;
  /** The id of its entry in this league. */
  league_user_team_id?: Id;
  user_id?: Id;
  /** The squad's name. Its last word is the squad's number. */
  team_name?: string;
  user_profile_name?: string;
  profile_photo_small?: string;
  level?: number;
  rank?: number;
  total_points?: number;
  /** The winnings, or the refund if `is_won` is false. */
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

/** What the user's best squad would have won in leagues that the user did not join. */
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

/** The prize tables for private leagues, by id. */
export type PrivateLeagueBreakup = Record<
  string,
  { minimum_entries?: number; breakup?: WinnersBreakupRow[] }
>;

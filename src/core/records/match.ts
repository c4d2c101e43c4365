import type { Id } from './id';
import type { TopUserList } from './user';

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

export interface BattingRow {
  name?: string;
  /** How the batsman got out. */
  out_str?: string;
  runs?: number;
  balls?: number;
  fours?: number;
  sixes?: number;
  strike_rate?: number;
}

export interface BowlingRow {
  name?: string;
  overs?: number;
  maiden?: number;
  runs?: number;
  wickets?: number;
  economy?: number;
}

export interface Innings {
  team_name?: string;
  score?: number;
  wkts?: number;
  overs?: number;
  runrate?: number;
  req_run_rate?: number;
  batting_stats?: BattingRow[];
  /** The bowling of this innings' own side, so it belongs below the other side's batting. */
  bowling_stats?: BowlingRow[];
}

/** Something that happened in a football or a kabaddi match. */
export interface MatchEvent {
  comment?: string;
  player_name?: string;

  // Football.
  type?: string;
  minute?: number | string;
  related_player_name?: string;
  /** The score after a goal. */
  result?: string;
  /** In spite of its name the team's id. */
  team_name?: Id;

  // Kabaddi.
  /** "successful", "unsuccessful" or "empty". */
  raid_event?: string;
  /** What is no raid: "substitution" or "card". */
  event_type?: string;
  /** "green", "yellow" or "red". */
  card?: string;
  /** The half: 1 or 2. */
  game_state?: number;
  /** "MM:SS" */
  event_time?: string;
  point_home?: number;
  point_away?: number;
  raider_name?: string;
  defender_name?: string;
  player_out_name?: string;
  player_in_name?: string;
  raiding_team_name?: string;
  team_id?: Id;
}

export interface FootballTeamStats {
  shots?: { total?: number; ongoal?: number };
  /** Per cent. */
  possessiontime?: number;
  fouls?: number;
  yellowcards?: number;
  redcards?: number;
  offsides?: number;
  corners?: number;
}

export interface KabaddiTeamScores {
  totalpoint?: number;
  raidtotal?: number;
  tackletotalpoint?: number;
  allouts?: number;
  superraid?: number;
  extrapoint?: number;
  supertackles?: number;
}

export interface WeatherReport {
  code?: number | string;
  type?: string;
  temperature?: { temp?: number | string };
  wind?: { speed?: number | string };
}

/** The live score. Each sport fills its own part. */
export interface MatchDetails {
  /** "Completed" when the match is over. */
  status?: string;
  description?: string;
  announcement?: string;
  announcement_details?: {
    image?: string;
    instruction_title?: string;
    instructions?: string[];
    buttonText?: string;
  };
  /** Kabaddi sends the ground as a record. */
  venue?: string | { name?: string };
  /** By team id. */
  coaches?: Record<string, { name?: string }>;
  weather_report?: WeatherReport;
  events?: MatchEvent[];

  // Cricket.
  /** "test" for four innings. */
  format?: string;
  toss?: string;
  tossDetails?: TossDetails;
  innings1?: Innings;
  innings2?: Innings;
  innings3?: Innings;
  innings4?: Innings;

  // Football.
  minute?: number | string;
  added_time?: number | string;
  team1_goals?: number;
  team2_goals?: number;
  /** By team id; the first record holds the figures. */
  stats?: Record<string, FootballTeamStats[]>;

  // Kabaddi.
  /** A `status` of 2: the match is over. */
  match_info_match_info?: { status?: number; status_str?: string; result?: { text?: string } };
  team1_id?: Id;
  team2_id?: Id;
  team1_name?: string;
  team2_name?: string;
  team1_scores?: KabaddiTeamScores;
  team2_scores?: KabaddiTeamScores;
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
  type?: 'amount' | 'xp';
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

/** A squad that the user saved for a match. */
export interface Squad {
  id?: Id;
  match_id?: Id;
  /** "Squad " and a number. */
  team_name?: string;
  captain?: Id;
  vice_captain?: Id;
  squad?: Player[];
  super_sub_player?: Player | null;
  total_points?: number;
}

/** A squad in a comparison, which may name its players by their ids only. */
export interface ComparedSquad extends Omit<Squad, 'squad' | 'super_sub_player'> {
  squad?: (Id | Player)[];
  super_sub_player?: Id | Player | null;
}

export interface Player {
  id?: Id;
  /** The player's key in the points statistics. */
  player_id?: Id;
  name?: string;
  short_name?: string;
  /** "Batsman", "Goal-Keeper", "Raider" and others. */
  role?: string;
  /** Of football: "G", "D", "M" or "F". */
  position?: string;
  team_id?: Id;
  team_short_name?: string;
  team_logo?: string;
  /** In the announced lineup. */
  is_playing?: boolean;
  is_substitute?: boolean;
  is_extra_player?: boolean;
  previous_played?: boolean;
  /** What the player costs in a squad. */
  event_player_credit?: number;
  /** Points in the series so far, and in this match. */
  event_total_points?: number;
  total_points?: number;
  /** Per cent of the squads. */
  picked_by?: number;
  picked_as_c?: number;
  picked_as_vc?: number;
  /** "fast", "spin" or another. */
  bowling_type?: string;
  player_stats_available?: boolean;
}

/** The leagues of a match, of one category or of all. */
export interface LeaguesAnswer {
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

export interface JoinedLeaguesAnswer {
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

/** A week, a month or a tournament of a leaderboard. */
export interface LeaderboardPeriod {
  id?: Id;
  name?: string;
  hidden?: boolean;
  disabled?: boolean;
  /** Once it was loaded. */
  leaderboardData?: PeriodStandings;
}

export interface PeriodStandings extends TopUserList {
  is_payment_done?: boolean;
}

export interface LeaderboardType {
  type?: string;
  name?: string;
}

/** A count or a measure, and the points that it brought or cost. */
export interface Statistic {
  value?: number | string;
  points?: number;
}

export interface CricketStatistics {
  /** The player's `player_id`. */
  id?: Id;
  runs?: Statistic;
  sixes?: Statistic;
  fours?: Statistic;
  maiden?: Statistic;
  wicket?: Statistic;
  dotball?: Statistic;
  strikerate?: Statistic;
  economy?: Statistic;
  fielding_catch?: Statistic;
  fielding_stumbed?: Statistic;
  fielding_run_out?: Statistic;
  duck_out?: number;
  run_bonus_points?: number;
}

export interface FootballStatistics {
  id?: Id;
  minutes_played?: Statistic;
  goal_scored?: Statistic;
  total_assists?: Statistic;
  total_passes?: Statistic;
  shots_on_goal?: Statistic;
  shots_saved?: Statistic;
  total_tackles?: Statistic;
  yellow_card?: Statistic;
  red_card?: Statistic;
  own_goal?: Statistic;
  penalty_missed?: Statistic;
  penalty_saved?: Statistic;
  goal_conceded?: Statistic;
  clean_sheet?: Statistic;
}

export interface KabaddiStatistics {
  id?: Id;
  points?: Record<string, Statistic>;
  /** "true" or "false" */
  played?: string;
  starting7?: string;
  substitute?: string;
}

/** The hosted statistics file of a match: one record a player. */
export type CricketPointStatistics = Record<string, CricketStatistics>;
export type FootballPointStatistics = Record<string, FootballStatistics>;
export type KabaddiPointStatistics = Record<string, KabaddiStatistics>;

/** One line of what brought a player their points. */
export interface PointsBreakdownRow {
  name: string;
  /** Absent where only the points are known. */
  value?: number | string;
  points?: number;
  /** Of cricket. */
  type?: 'batting' | 'bowling' | 'fielding';
  /** Of kabaddi: the statistic. */
  key?: string;
}

/** A section without rows is absent. */
export interface CricketBreakdown {
  batting?: PointsBreakdownRow[];
  bowling?: PointsBreakdownRow[];
  fielding?: PointsBreakdownRow[];
}

/** How a player did in an earlier match. Each sport fills its own part. */
export interface PlayerBreakdown
  extends
    Omit<CricketStatistics, 'strikerate' | 'economy'>,
    FootballStatistics,
    Omit<KabaddiStatistics, 'id'> {
  /** The two rates of cricket come as plain points here. */
  batting_strikerate?: number;
  bowling_economy?: number;
  /** The cricket rows, once they were built, under the record's own id. */
  [playerId: number]: CricketBreakdown | undefined;
}

export interface PlayerForm {
  total_points?: { total_points?: number; matchName?: string }[];
  form?: boolean;
  department?: Record<string, { percentage?: number; total_points?: number }>;
}

export interface PlayerMatch {
  player_id?: Id;
  /** In a player's first entry only. */
  playerForm?: PlayerForm;
  t_image?: string;
  team_name?: string;
  event_name?: string;
  date?: string;
  /** Per cent of the squads, or "-". */
  selected_by?: number | string;
  total_points?: number;
  player_breakdown?: PlayerBreakdown;
}

/** The recent matches of each player of a match. */
export type PlayerStatsHistory = PlayerMatch[][];

export interface PromoCodeRule {
  /** "league", "league_type", "league_type_entry_fee" or "league_type_entry_fee_above". */
  type?: string;
  league_id?: Id;
  league_type?: string;
  entry_fee?: number;
  match_id?: Id;
  /** Which of the user's squads in the league it covers, counted from 1. */
  nThSquad?: number[];
  /** "any": the next squad, where `nThSquad` names none. */
  squad_position?: 'any' | number[];
  /** "discount" takes `discount` per cent off the entry fee, "free" all of it. */
  discount_type?: string;
  discount?: number;
  promoType?: 'discount' | 'n_free' | 'n+m_free';
  promoTitle?: string;
  promoDescription?: string;
  title?: string;
  details?: string;
  color?: string;
  image?: string;
  tooltipText?: string;
}

export interface PromoCodeEntry {
  id?: Id;
  promo_code?: string;
  title?: string;
  description?: string;
  expiry_date?: string;
  /** The user has applied it. */
  is_applied?: boolean;
  /** It fits the league being joined. */
  is_applicable?: boolean;
  /** Uses so far and uses allowed. */
  redeemed_count?: number;
  redemption_count?: number;
  user_feedback?: 'LIKE' | 'DISLIKE';
  data?: PromoCodeRule;
}

export interface DepositOffer {
  /** "deposit_bonus" */
  type?: string;
  description?: string;
  expiry?: string;
  deposit_amount?: number;
  deposit_amount_min?: number;
  deposit_amount_max?: number;
}

export interface ProfileTask {
  name?: string;
  xp?: number;
  is_completed?: boolean;
}

/** The user's own numbers on the dashboard. */
export interface ProfileStats {
  id?: Id;
  team_name?: string;
  level?: number;
  xp_earned?: number;
  xp_for_last_level?: number;
  xp_for_next_level?: number;
  reward_for_this_level?: number;
  match_played?: number;
  /** How much of the season is done, in per cent. */
  seasonProgress?: number;
  /** By user id. */
  stats?: Record<
    string,
    {
      battles_joined?: number;
      matches_played?: number;
      series_played?: number;
      squad_battles_created?: number;
      total_winnings?: number;
    }
  >;
  tasks?: ProfileTask[];
}

import type { Id } from './id';

/** A count or a rate, and the points for it. */
export interface Statistic {
  value?: number | string;
  points?: number;
}

export interface CricketStatistics {
  /** The `player_id` of the player. */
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

/** The statistics file of a match, by player. */
export type CricketPointStatistics = Record<string, CricketStatistics>;
export type FootballPointStatistics = Record<string, FootballStatistics>;
export type KabaddiPointStatistics = Record<string, KabaddiStatistics>;

export interface PointsBreakdownRow {
  name: string;
  /** Undefined if only the points are known. */
  value?: number | string;
  points?: number;
  /** Cricket only. */
  type?: 'batting' | 'bowling' | 'fielding';
  /** Kabaddi only: the name of the statistic. */
  key?: string;
}

/** A section without rows is undefined. */
export interface CricketBreakdown {
  batting?: PointsBreakdownRow[];
  bowling?: PointsBreakdownRow[];
  fielding?: PointsBreakdownRow[];
}

/** A player's statistics in an earlier match. Each sport has its own fields. */
export interface PlayerBreakdown
  extends
    Omit<CricketStatistics, 'strikerate' | 'economy'>,
    FootballStatistics,
    Omit<KabaddiStatistics, 'id'> {
  /** Only the points, unlike `strikerate` and `economy` of `CricketStatistics`. */
  batting_strikerate?: number;
  bowling_economy?: number;
  /** The cricket rows, under the id of this object. Added by `getPlayerStatsBreakup`. */
  [playerId: number]: CricketBreakdown | undefined;
}

export interface PlayerForm {
  total_points?: { total_points?: number; matchName?: string }[];
  form?: boolean;
  department?: Record<string, { percentage?: number; total_points?: number }>;
}

export interface PlayerMatch {
  player_id?: Id;
  /** Only in the first match of each player. */
  playerForm?: PlayerForm;
  t_image?: string;
  team_name?: string;
  event_name?: string;
  date?: string;
  /** Percentage of all squads, or "-". */
  selected_by?: number | string;
  total_points?: number;
  player_breakdown?: PlayerBreakdown;
}

/** The recent matches of each player. */
export type PlayerStatsHistory = PlayerMatch[][];

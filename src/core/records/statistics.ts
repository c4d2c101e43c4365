import type { Id } from './id';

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

import type { Id } from './id';
import type { TossDetails } from './match';

/** Shown as the server sends it, such as "150.00". */
type Figure = number | string;

export interface BattingRow {
  name?: string;
  /** How the batsman got out, such as "c Rao b Khan". */
  out_str?: string;
  runs?: number;
  balls?: number;
  fours?: number;
  sixes?: number;
  strike_rate?: Figure;
}

export interface BowlingRow {
  name?: string;
  overs?: Figure;
  maiden?: number;
  runs?: number;
  wickets?: number;
  economy?: Figure;
}

export interface Innings {
  team_name?: string;
  score?: number;
  wkts?: number;
  overs?: Figure;
  runrate?: Figure;
  req_run_rate?: Figure;
  batting_stats?: BattingRow[];
  /** This team's own bowling. Screens show it below the other team's batting. */
  bowling_stats?: BowlingRow[];
}

export interface MatchEvent {
  comment?: string;
  player_name?: string;

  // Football.
  type?: string;
  minute?: number | string;
  related_player_name?: string;
  /** The score after a goal. */
  result?: string;
  /** The team's id, despite the name. */
  team_name?: Id;

  // Kabaddi.
  /** "successful", "unsuccessful" or "empty". */
  raid_event?: string;
  /** "substitution" or "card", if the event is not a raid. */
  event_type?: string;
  /** "green", "yellow" or "red". */
  card?: string;
  /** The half, 1 or 2. */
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
  /** In percent. */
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

interface WeatherReport {
  code?: number | string;
  type?: string;
  temperature?: { temp?: number | string };
  wind?: { speed?: number | string };
}

/** The live score. Each sport has its own fields. */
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
  /** Kabaddi matches have an object. */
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
  /** By team id. Only the first item is used. */
  stats?: Record<string, FootballTeamStats[]>;

  // Kabaddi.
  /** A `status` of 2 means that the match is over. */
  match_info_match_info?: { status?: Id; status_str?: string; result?: { text?: string } };
  team1_id?: Id;
  team2_id?: Id;
  team1_name?: string;
  team2_name?: string;
  team1_scores?: KabaddiTeamScores;
  team2_scores?: KabaddiTeamScores;
}

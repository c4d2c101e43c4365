import type { Id } from './id';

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
  /** The squad cannot be selected for the league. */
  isAlreadyJoined?: boolean;
}

/** A squad in a comparison. It may contain only the ids of its players. */
export interface ComparedSquad extends Omit<Squad, 'squad' | 'super_sub_player'> {
  squad?: (Id | Player)[];
  super_sub_player?: Id | Player | null;
}

export interface Player {
  id?: Id;
  /** The player's id in the points statistics. */
  player_id?: Id;
  name?: string;
  short_name?: string;
  /** "Batsman", "Goal-Keeper", "Raider" and others. */
  role?: string;
  /** Football only: "G", "D", "M" or "F". */
  position?: string;
  team_id?: Id;
  team_short_name?: string;
  team_logo?: string;
  /** The player is in the announced lineup. */
  is_playing?: boolean;
  is_substitute?: boolean;
  is_extra_player?: boolean;
  previous_played?: boolean;
  /** The credits that the player costs. */
  event_player_credit?: number;
  /** Points in the whole series, and in this match. */
  event_total_points?: number;
  total_points?: number;
  /** These three are percentages of all squads. */
  picked_by?: number;
  picked_as_c?: number;
  picked_as_vc?: number;
  /** "fast", "spin" or another. */
  bowling_type?: string;
  player_stats_available?: boolean;
}

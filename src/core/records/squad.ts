import type { Id } from './id';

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
  /** It cannot be chosen for a league. */
  isAlreadyJoined?: boolean;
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

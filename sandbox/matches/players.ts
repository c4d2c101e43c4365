import type { Player } from '../../src/core/records/squad';

/** A player in one match. `total_points` changes while the match is live. */
export interface MatchPlayer extends Player {
  id: number;
  player_id: number;
  name: string;
  short_name: string;
  role: string;
  team_id: number;
  event_player_credit: number;
  event_total_points: number;
  total_points: number;
  is_playing: boolean;
}

/*
 * Describes a user's level, XP, tasks and totals; every field is optional, so code that reads them
 * must handle undefined.
 */
import type { Id } from './id';

/**
 * Not exported, so other modules can name this type only as an item of `ProfileStats['tasks']`.
 */
interface ProfileTask {
  name?: string;
  xp?: number;
  is_completed?: boolean;
}

export interface ProfileStats {
  id?: Id;
  team_name?: string;
  level?: number;
  xp_earned?: number;
  xp_for_last_level?: number;
  xp_for_next_level?: number;
  reward_for_this_level?: number;
  match_played?: number;
  /** In percent. */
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
  /** Deposits are taxed. */
  gst_regulation_enabled?: boolean;
}

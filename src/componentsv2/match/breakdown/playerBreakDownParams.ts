/*
 * Types what a caller passes to a player's breakdown screen.
 */
import type { Id } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';

export interface PlayerBreakDownParams {
  player: Player;
  is_playing: boolean;
  matchId?: Id;
}

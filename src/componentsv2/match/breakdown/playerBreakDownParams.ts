import type { Id } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';

/** What the three screens of a player's points are opened with. */
export interface PlayerBreakDownParams {
  player: Player;
  is_playing: boolean;
  matchId?: Id;
}

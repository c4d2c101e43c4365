/*
 * Describes what is handed to the squad preview: chosen props of the ground view, picked by name
 * so their types stay in step, plus the players.
 */
import type { Id } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import type { GroundScreen, GroundViewProps } from './groundViewProps';

type GroundViewKeys =
  | 'captainId'
  | 'viceCaptainId'
  | 'squadName'
  | 'userData'
  | 'rsuperSub'
  | 'type'
  | 'squadList'
  | 'matchId';

export interface SquadPreviewParams extends Pick<GroundViewProps, GroundViewKeys> {
  sportId: Id;
  selectedPlayers: readonly Player[];
  /** Default: "SquadPreview". */
  screen?: GroundScreen;
}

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

/** What `SquadPreview` is opened with: the squad, and what its ground is to say about it. */
export interface SquadPreviewParams extends Pick<GroundViewProps, GroundViewKeys> {
  sportId: Id;
  selectedPlayers: readonly Player[];
  /** "SquadPreview" unless told otherwise. */
  screen?: GroundScreen;
}

import type { SquadSaveBody } from '../../../api/squads';
import type { Id } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import type { SquadListType } from '../rules/pickSquadParams';
import type { KabaddiBench } from './squadSaveBody';

/** What the kabaddi squad is saved with once its supersub is chosen. */
export interface SuperSubParams {
  squadName: string;
  /** The league to join with the squad. */
  league_id?: Id;
  isEdit: boolean;
  matchDate?: string;
  matchId: Id;
  /** The saved squad that an edit replaces. */
  userTeamId?: Id;
  squadData: SquadSaveBody;
  type?: SquadListType;
  /** The saved squad's. */
  superSub?: Player;
  allNonSelectedPlayers: KabaddiBench;
  serverTimeDiff?: number;
}

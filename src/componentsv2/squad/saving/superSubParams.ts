import type { SquadSaveBody } from '../../../api/squads';
import type { Id } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import type { SquadListType } from '../rules/pickSquadParams';

/** Players who are not in the squad, by role. Each sport uses its own lists. */
type Bench = Partial<
  Record<
    'raider' | 'defenders' | 'allRounders' | 'batsman' | 'allRounder' | 'wicketKeeper' | 'bowler',
    Player[]
  >
>;

export interface SuperSubParams {
  squadName: string;
  /** The league to join with the squad. */
  league_id?: Id;
  isEdit: boolean;
  matchDate?: string;
  matchId: Id;
  userTeamId?: Id;
  squadData: SquadSaveBody;
  type?: SquadListType;
  superSub?: Player;
  /** Keeps the choice if the user goes back and returns. */
  onSuperSubChange?: (player?: Player) => void;
  /** Called after the save. The squad builder then closes without confirmation. */
  onSaved?: () => void;
  allNonSelectedPlayers: Bench;
}

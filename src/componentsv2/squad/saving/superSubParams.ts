import type { SquadSaveBody } from '../../../api/squads';
import type { Id } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import type { SquadListType } from '../rules/pickSquadParams';

/** Whoever is not in the squad, by role: each sport fills its own lists. */
type Bench = Partial<
  Record<
    'raider' | 'defenders' | 'allRounders' | 'batsman' | 'allRounder' | 'wicketKeeper' | 'bowler',
    Player[]
  >
>;

/** What a squad is saved with once its supersub is chosen from the bench. */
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
  /** The saved squad's, or who was chosen before. */
  superSub?: Player;
  /** Keeps the choice for whoever goes back and comes again. */
  onSuperSubChange?: (player?: Player) => void;
  /** Nothing is lost any more by leaving the squad builder. */
  onSaved?: () => void;
  allNonSelectedPlayers: Bench;
}

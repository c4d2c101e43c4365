import type { Id } from '../../../core/records/id';
import type { LeagueEntry } from '../../../core/records/league';
import type { Player, Squad } from '../../../core/records/squad';
import type { SquadListType } from '../rules/pickSquadParams';

export type GroundScreen = 'PickSquad' | 'SquadPreview' | 'Leagues' | 'TeamComparison' | 'lineups';

export interface GroundViewProps {
  players: readonly Player[];
  screen: GroundScreen;
  matchId?: Id;
  captainId?: Id;
  viceCaptainId?: Id;
  /** "Squad 3", or the number alone. */
  squadName?: string;
  /** The user who owns the squad. */
  userData?: LeagueEntry;
  /** The header has a button back to the comparison of squads. */
  showVsLogo?: boolean;
  showTooltip?: boolean;
  type?: SquadListType;
  /** The saved squad, for editing. */
  squadList?: Squad;
  /** The supersub if the squad belongs to another user. */
  rsuperSub?: Player;

  // These are only set while the squad is being built.
  /** Cricket only. */
  superSubId?: Id;
  isCricketSuperSub?: boolean;
  /** Opens the players of a role, by the index of its tab. */
  openRole?: (tab: number) => void;
}

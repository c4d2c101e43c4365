import type { Id } from '../../../core/records/id';
import type { LeagueEntry } from '../../../core/records/league';
import type { Player, Squad } from '../../../core/records/squad';
import type { SquadListType } from '../rules/pickSquadParams';

/** Where a squad is shown on the ground, which decides what is shown with it. */
export type GroundScreen = 'PickSquad' | 'SquadPreview' | 'Leagues' | 'TeamComparison' | 'lineups';

/** One for the grounds of all three sports. */
export interface GroundViewProps {
  players: readonly Player[];
  screen: GroundScreen;
  /** The match of the squad, to edit it. */
  matchId?: Id;
  captainId?: Id;
  viceCaptainId?: Id;
  /** "Squad 3", or the number alone. */
  squadName?: string;
  /** Whose squad it is. */
  userData?: LeagueEntry;
  /** The header leads back to the comparison of squads. */
  showVsLogo?: boolean;
  showTooltip?: boolean;
  type?: SquadListType;
  /** The saved squad, to edit it. */
  squadList?: Squad;
  /** The supersub of a squad that is not the user's own. */
  rsuperSub?: Player;

  // While the squad is being built.
  /** Cricket's supersub, as far as one was chosen. */
  superSubId?: Id;
  isCricketSuperSub?: boolean;
  /** Returns to the list of a role, by the place of its tab. */
  openRole?: (tab: number) => void;
}

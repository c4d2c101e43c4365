import type { Actions } from '../../api';
import type { Id } from '../../core/records/id';
import type { MatchStatus } from '../../core/records/match';
import type { Navigation } from '../../shell/NavigationService';
import type { LeaguesParams, LeaguesTab } from './leaguesRoute';
import type { ShowPickSquad } from './leaguescomponent/gates/joinGates';

/**
 * What every tab of a match is handed. It selects from the store what else it shows, so that a new score
 * or a league that fills draws only what tells of it.
 */
export interface MatchSceneProps {
  matchId: Id;
  sportId?: Id;
  matchStatus?: MatchStatus;
  navigation: Navigation<LeaguesParams>;
  actions: Actions;
  onTabChange: (tab: LeaguesTab) => void;
  showPickSquadModal: ShowPickSquad;
  /** After a pull-down refresh: who won the toss is pointed out once. */
  showTossData: () => void;
}

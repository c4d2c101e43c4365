import type { Id } from '../../../../core/records/id';
import type { League } from '../../../../core/records/league';
import type { MatchStatus } from '../../../../core/records/match';
import type { LeagueScreenProps } from '../../../../shell/wrappers';
import type { LeaguesParams, LeaguesTab } from '../../leaguesRoute';
import type { ShowPickSquad } from '../gates/joinGates';

/**
 * Props for the content of each tab. It selects everything else from the store, so that a new score
 * only re-renders the components that show it.
 */
export interface SceneProps extends Pick<
  LeagueScreenProps<LeaguesParams>,
  'actions' | 'navigation'
> {
  matchId: Id;
  sportId: Id;
  /** Undefined until the match is loaded. */
  matchStatus?: MatchStatus;
}

/** Shows the toss hint if it is new. Each pull-to-refresh calls it. */
export type ShowTossData = () => void;

export interface LeagueCategoryTabsProps extends SceneProps {
  showPickSquadModal: ShowPickSquad;
  showTossData: ShowTossData;
  /** The gift icon in the header opens this sheet. */
  isOffersSheetOpen: boolean;
  closeOffersSheet: () => void;
}

export interface MatchLobbyProps extends SceneProps {
  feedOnClick: (kind: string, value?: string) => void;
  /** "joined" opens the joined leagues, "challenge" joins the league. */
  inviteLeagueInLobby: (kind: 'joined' | 'challenge', leagueId: Id) => void;
  resetUnread: () => void;
}

export interface AcademyTabProps extends SceneProps {
  /** Opens the league with this code when the tab opens. */
  leagueCode?: string;
  showPickSquadModal: ShowPickSquad;
}

export interface JoinedLeaguesProps extends SceneProps {
  /** True if the points were still in review when the screen opened. */
  inReview?: boolean;
  /** The code of a league that the user was invited to. */
  code?: string;
  onTabChange: (tab: LeaguesTab) => void;
  showPickSquadModal: ShowPickSquad;
  showTossData: ShowTossData;
}

export interface InsufficientBalanceModalProps extends Pick<SceneProps, 'navigation' | 'actions'> {
  leagueData: League;
  hideBonusModal: () => void;
  /** Closes the modal and opens the deposit. */
  goToWallet: (amount: number) => void;
  showPickSquadModal: ShowPickSquad;
}

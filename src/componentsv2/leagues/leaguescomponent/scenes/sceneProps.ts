import type { Id } from '../../../../core/records/id';
import type { League } from '../../../../core/records/league';
import type { MatchStatus } from '../../../../core/records/match';
import type { LeagueScreenProps } from '../../../../shell/wrappers';
import type { LeaguesParams, LeaguesTab } from '../../leaguesRoute';
import type { ShowPickSquad } from '../gates/joinGates';

/**
 * What the Leagues screen hands to every scene of a match. The scene selects from the store what else it
 * shows, so that a new score or a league that fills draws only what tells of it.
 */
export interface SceneProps extends Pick<
  LeagueScreenProps<LeaguesParams>,
  'actions' | 'navigation'
> {
  matchId: Id;
  sportId: Id;
  /** Missing until the match's record has come. */
  matchStatus?: MatchStatus;
}

/** Refreshes the hint about the toss; every list that is pulled down calls it. */
export type ShowTossData = () => void;

/** The match's leagues, by their kinds. */
export interface LeagueCategoryTabsProps extends SceneProps {
  showPickSquadModal: ShowPickSquad;
  showTossData: ShowTossData;
  /** The header's gift opens the sheet with the match's offers. */
  isOffersSheetOpen: boolean;
  closeOffersSheet: () => void;
}

/** The match's public chat and feed. It stands inside the chat client's provider. */
export interface MatchLobbyProps extends SceneProps {
  /** A tap on an item of the feed. */
  feedOnClick: (kind: string, value?: string) => void;
  /** "joined" shows a league among the user's, "challenge" joins it. */
  inviteLeagueInLobby: (kind: 'joined' | 'challenge', leagueId: Id) => void;
  /** The messages have been seen. */
  resetUnread: () => void;
}

/** Challenges of rivals, and articles about the match. */
export interface AcademyTabProps extends SceneProps {
  /** A league to join by its code, as soon as the tab opens. */
  leagueCode?: string;
  showPickSquadModal: ShowPickSquad;
}

/** The leagues in which the user has squads. */
export interface JoinedLeaguesProps extends SceneProps {
  /** Whether the match's points were still being checked when the screen opened. */
  inReview?: boolean;
  /** Of a league to which the user was invited. */
  code?: string;
  onTabChange: (tab: LeaguesTab) => void;
  showPickSquadModal: ShowPickSquad;
  showTossData: ShowTossData;
}

/** The wallet does not cover the fee. */
export interface InsufficientBalanceModalProps extends Pick<SceneProps, 'navigation' | 'actions'> {
  leagueData: League;
  hideBonusModal: () => void;
  /** Closes it, and leads on to a deposit. */
  goToWallet: (amount: number) => void;
  showPickSquadModal: ShowPickSquad;
}

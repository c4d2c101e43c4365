import type { Id } from '../../../../core/records/id';
import type { MatchData, MatchStatus, TossDetails } from '../../../../core/records/match';
import type { MatchDetails } from '../../../../core/records/score';
import type { Squad } from '../../../../core/records/squad';
import type { UserData } from '../../../../core/records/user';
import type { LeagueScreenProps } from '../../../../shell/wrappers';
import type { LeaguesParams, LeaguesTab } from '../../leaguesRoute';
import type { ShowPickSquad } from '../gates/joinGates';

/*
 * What the Leagues screen hands to the scenes of its tabs. Slices, actions and navigation are the
 * screen's own.
 */

type Screen = LeagueScreenProps<LeaguesParams>;

interface OfMatch {
  matchId: Id;
  sportId: Id;
  matchStatus?: MatchStatus;
}

/** Refreshes the hint about the toss; every list that is pulled down calls it. */
export type ShowTossData = () => void;

/** The match's public chat and feed. It stands inside the chat client's provider. */
export interface MatchLobbyProps extends Pick<
  Screen,
  | 'actions'
  | 'navigation'
  | 'theme'
  | 'matchReducer'
  | 'userReducer'
  | 'socialReducer'
  | 'leaguesReducer'
> {
  matchId: Id;
  matchStatus?: MatchStatus;
  matchData: MatchData;
  userData: UserData;
  /** A tap on an item of the feed. */
  feedOnClick: (kind: string, value?: Id) => void;
  /** "joined" shows a league among the user's, "challenge" joins it. */
  inviteLeagueInLobby: (kind: 'joined' | 'challenge', leagueId: Id) => void;
  /** The messages have been seen. */
  resetUnread: () => void;
}

/** Challenges of rivals, and articles about the match. */
export interface AcademyTabProps extends Pick<
  Screen,
  'actions' | 'navigation' | 'commonReducer' | 'matchReducer' | 'userReducer' | 'leaguesReducer'
> {
  sportId: Id;
  matchStatus?: MatchStatus;
  matchData: MatchData;
  /** A league to join by its code, as soon as the tab opens. */
  leagueCode?: string;
  showJoin: boolean;
  /** The hint about the toss: whether it was seen, is due, and who won. */
  tooltip?: boolean;
  tossDetails: boolean;
  tossDetailDecision: TossDetails['decision'] | boolean;
  team1Toss: boolean;
  team2Toss: boolean;
  navigateToScreens: (screen: string) => void;
  showPickSquadModal: ShowPickSquad;
  serverRefresh: () => void;
}

/** The leagues in which the user has squads. */
export interface JoinedLeaguesProps
  extends
    OfMatch,
    Pick<Screen, 'actions' | 'navigation' | 'leaguesReducer' | 'userReducer' | 'socialReducer'> {
  userId?: Id;
  matchName?: string;
  inReview?: boolean;
  isIpl?: boolean;
  mySquads: readonly Squad[];
  currentSquadCount: number;
  totalJoinedSquads?: number;
  /** Of a league to which the user was invited. */
  code?: string;
  onTabChange: (tab: LeaguesTab) => void;
  showPickSquadModal: ShowPickSquad;
  showTossData: ShowTossData;
}

/** The user's squads of the match, with places for more. */
export interface MySquadsListProps
  extends OfMatch, Pick<Screen, 'actions' | 'navigation' | 'leaguesReducer'> {
  userId?: Id;
  /** The lineups come from unofficial sources. */
  isPoorBroadcastMatch?: boolean;
  /** Joined with the next squad. */
  leagueId?: Id;
  mySquads: readonly Squad[];
  type: 'upcoming';
  showTossData: ShowTossData;
}

/** The score in full: one scene for cricket, one for football and kabaddi. */
export interface FullScoreProps
  extends OfMatch, Pick<Screen, 'actions' | 'navigation' | 'leaguesReducer'> {
  userId?: Id;
  matchDetails?: MatchDetails;
  team1Id?: Id;
  team2Id?: Id;
  team1Name?: string;
  team2Name?: string;
  t1image?: string;
  t2image?: string;
}

/** The wallet over the match. */
export type WalletSheetProps = Screen & { onClosed: () => void };

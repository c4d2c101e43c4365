import type { LeagueLists } from '../leagues/leagueLists';
import type { Id } from '../records/id';
import type { LeaderboardPeriod, LeaderboardType } from '../records/leaderboard';
import type {
  JoinedLeague,
  League,
  LeagueEntry,
  MegaLeagueComparison,
  MegaLeagueWinner,
  PrivateLeagueBreakup,
} from '../records/league';
import type { MatchData, TeamVoteCount, TeamVoteQuestion, TeamVoting } from '../records/match';
import type { PromoCodeEntry } from '../records/offers';
import type { ComparedSquad, Player, Squad } from '../records/squad';
import type {
  CricketBreakdown,
  KabaddiPointStatistics,
  PlayerStatsHistory,
  PointsBreakdownRow,
} from '../records/statistics';
import type { UserData } from '../records/user';

type ByPlayer<Value> = Record<string, Value>;
export type ByLeaderboardType<Value> = Record<string, Value>;

export interface MatchSquads {
  /** The user's squads. */
  squads?: Squad[];
  /** True after the user has saved a squad, until `squads` is reloaded. */
  areSquadsStale?: boolean;
  /** All players who can be picked. Those in the announced lineup come first. */
  players?: Player[];
}

export interface SelectedMessage {
  messageId?: Id;
  myId?: Id;
  name?: string;
  content?: string;
  profilePicture?: string;
}

// Empty strings while the sheet is closed.
export interface LeagueInfoSheet {
  league?: League | '';
  /** The screen that has opened the sheet. The available actions depend on it. */
  screen?: string;
  from?: string;
}

export interface SquadInfoSheet {
  squad?: Squad | '';
  screen?: string;
  teamName?: string;
}

/** What is stored about one match. In `LeaguesState`, each field contains all matches, by id. */
export interface MatchState {
  matchData: MatchData;
  leaguesByMatchId: LeagueLists;
  privateLeaguesByMatchId: League[] | undefined;
  /** The categories of leagues that the match has. */
  leagueTypeAvailable: string[] | undefined;
  invitedLeagues: League[];
  squadsByMatchId: MatchSquads;
  joinedLeaguesByMatchId: JoinedLeague[] | undefined;
  /**
   * True after an entry until the server lists the league. An empty list means "not loaded" then.
   */
  isLeagueAwaited: boolean;
  /** The match when `joinedLeaguesByMatchId` was loaded. */
  joinedMatchData: MatchData;
  megaLeagueComparison: MegaLeagueComparison | undefined;
  megaLeagueWinner: MegaLeagueWinner | undefined;
  teamVoting: TeamVoting | undefined;
  question: TeamVoteQuestion | undefined;
  /** The leagues that the user is joining, by their ids. */
  joinLeagueDetailsByMatchId: Record<string, League>;
}

type MatchesState = { [Field in keyof MatchState]: Record<string, MatchState[Field]> };

export interface LeaguesState extends MatchesState {
  /** The match that was updated last. */
  matchId: Id;
  /** False if a player of the user's squads is not in the announced lineup. */
  correctLineUpSelected: boolean;
  teamVoteCount: TeamVoteCount;
  maxAllowedSquads: number;
  /** The user when the standings were loaded last. */
  userData: UserData;
  joinLeagueLoading: boolean;
  /** The user comes from an invitation, whose league must be loaded by its code. */
  showJoin: boolean;

  /** The match to which the breakdowns belong. */
  breakDownMatchId?: Id;
  matchPlayerBreakDown: ByPlayer<CricketBreakdown>;
  footballMatchPlayerBreakDown: ByPlayer<PointsBreakdownRow[]>;
  kabaddiMatchPlayerBreakDown: ByPlayer<PointsBreakdownRow[]>;
  kabaddiMatchPlayerBreakDownRaw: KabaddiPointStatistics;
  playerStats: PlayerStatsHistory;
  /** The match to which `playerStats` belongs. */
  playerStatsMatchId?: Id;

  /** Undefined if it is unknown which codes are applied. */
  promoCodes?: PromoCodeEntry[];
  /** The last request for promo codes has failed. */
  havePromoCodesFailed: boolean;
  appliedPromoCode: PromoCodeEntry;
  promoCodeAnimationVisible: boolean;
  /** The codes that are shown on league cards. */
  promocodeForLeague: PromoCodeEntry[];

  newLeaderboardList?: ByLeaderboardType<LeaderboardPeriod[]>;
  /** Undefined until loaded. */
  leaderboardTypes?: LeaderboardType[];
  /** The selected period of each leaderboard. */
  leaderboardIds: ByLeaderboardType<Id | undefined>;

  rivalSquad?: ComparedSquad;
  /** The user's squads in the compared league, best first. */
  userSquad?: ComparedSquad[];
  rivalInfo?: LeagueEntry;

  getPrivateLeagueBreakup?: PrivateLeagueBreakup;
  unreadArticles?: number;
  showLeagueCardOfferTooltip: boolean;
  leagueInfoModal: { show: boolean } & LeagueInfoSheet;
  bonusInfoModal: { show: boolean; league?: League | '' };
  squadInfoModal: { show: boolean; league: '' } & SquadInfoSheet;
  giphyModal: { show: boolean; messageDetails?: SelectedMessage };
}

export const initialState: LeaguesState = {
  matchData: {},
  matchId: '',
  leaguesByMatchId: {},
  privateLeaguesByMatchId: {},
  leagueTypeAvailable: {},
  invitedLeagues: {},
  squadsByMatchId: {},
  correctLineUpSelected: true,
  joinedLeaguesByMatchId: {},
  isLeagueAwaited: {},
  joinedMatchData: {},
  megaLeagueComparison: {},
  megaLeagueWinner: {},
  teamVoting: {},
  question: {},
  teamVoteCount: {},
  maxAllowedSquads: 20,
  userData: {},
  joinLeagueDetailsByMatchId: {},
  joinLeagueLoading: false,
  showJoin: false,
  matchPlayerBreakDown: {},
  footballMatchPlayerBreakDown: {},
  kabaddiMatchPlayerBreakDown: {},
  kabaddiMatchPlayerBreakDownRaw: {},
  playerStats: [],
  havePromoCodesFailed: false,
  appliedPromoCode: {},
  promoCodeAnimationVisible: false,
  promocodeForLeague: [],
  newLeaderboardList: {},
  leaderboardIds: {},
  unreadArticles: 0,
  showLeagueCardOfferTooltip: false,
  leagueInfoModal: { show: false, league: '', screen: '' },
  bonusInfoModal: { show: false, league: '' },
  squadInfoModal: { show: false, league: '', screen: '', teamName: '' },
  giphyModal: { show: false, messageDetails: {} },
};

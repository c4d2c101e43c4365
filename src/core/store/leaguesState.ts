import type { LeagueLists } from '../leagueLists';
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

type ByMatch<Value> = Record<string, Value>;
type ByPlayer<Value> = Record<string, Value>;
export type ByLeaderboardType<Value> = Record<string, Value>;

export interface MatchSquads {
  /** The user's own. */
  squads?: Squad[];
  /** One more has been saved than `squads` holds. */
  areSquadsStale?: boolean;
  /** Everybody who may be picked, the announced lineup first. */
  players?: Player[];
}

/** A chat message on which the user acts. */
export interface SelectedMessage {
  messageId?: Id;
  myId?: Id;
  name?: string;
  content?: string;
  profilePicture?: string;
}

// A closed sheet holds empty texts.
export interface LeagueInfoSheet {
  league?: League | '';
  /** Where it was opened, which decides what it offers. */
  screen?: string;
  from?: string;
}

export interface SquadInfoSheet {
  squad?: Squad | '';
  screen?: string;
  teamName?: string;
}

/** What the match screens show of a match and of the user's part in it. */
export interface LeaguesState {
  matchData: ByMatch<MatchData>;
  /** The match of which something came last. */
  matchId: Id;
  leaguesByMatchId: ByMatch<LeagueLists>;
  privateLeaguesByMatchId: ByMatch<League[] | undefined>;
  /** The categories that a match offers. */
  leagueTypeAvailable: ByMatch<string[] | undefined>;
  invitedLeagues: ByMatch<League[]>;
  squadsByMatchId: ByMatch<MatchSquads>;
  /** Every player of the user's squads is in the lineup, as far as that is known. */
  correctLineUpSelected: boolean;
  joinedLeaguesByMatchId: ByMatch<JoinedLeague[] | undefined>;
  /** The user has just entered a league: that he has none there is not known, whatever a server says. */
  isLeagueAwaited: ByMatch<boolean>;
  /** The match as it was when those leagues came. */
  joinedMatchData: ByMatch<MatchData>;
  megaLeagueComparison: ByMatch<MegaLeagueComparison | undefined>;
  megaLeagueWinner: ByMatch<MegaLeagueWinner | undefined>;
  teamVoting: ByMatch<TeamVoting | undefined>;
  question: ByMatch<TeamVoteQuestion | undefined>;
  teamVoteCount: TeamVoteCount;
  maxAllowedSquads: number;
  /** The user as stored when the last standings came. */
  userData: UserData;
  /** The leagues being joined, by match and by league. */
  joinLeagueDetailsByMatchId: ByMatch<Record<string, League>>;
  joinLeagueLoading: boolean;
  /** The code of an invitation is to be asked about. */
  showJoin: boolean;

  /** The match that the breakdowns are of. */
  breakDownMatchId?: Id;
  matchPlayerBreakDown: ByPlayer<CricketBreakdown>;
  footballMatchPlayerBreakDown: ByPlayer<PointsBreakdownRow[]>;
  kabaddiMatchPlayerBreakDown: ByPlayer<PointsBreakdownRow[]>;
  kabaddiMatchPlayerBreakDownRaw: KabaddiPointStatistics;
  playerStats: PlayerStatsHistory;
  /** The match whose players these are. */
  playerStatsMatchId?: Id;

  /** Missing while it is not known which of them are applied. */
  promoCodes?: PromoCodeEntry[];
  /** The last question about them came to nothing. */
  havePromoCodesFailed: boolean;
  appliedPromoCode: PromoCodeEntry;
  promoCodeAnimationVisible: boolean;
  /** The codes that are offered on league cards. */
  promocodeForLeague: PromoCodeEntry[];

  newLeaderboardList?: ByLeaderboardType<LeaderboardPeriod[]>;
  /** Missing until they have come. */
  leaderboardTypes?: LeaderboardType[];
  /** The period on show. */
  leaderboardIds: ByLeaderboardType<Id | undefined>;

  rivalSquad?: ComparedSquad;
  /** The user's squads in the compared league, the best first. */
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

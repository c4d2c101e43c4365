import type { PrivateLeagueKind } from '../../componentsv2/joinleague/privateleague/privateLeague';
import type { CardPhoto } from '../../componentsv2/kyc/photo/acceptPhoto';
import type { LeaguesParams } from '../../componentsv2/leagues/leaguesRoute';
import type { PlayerBreakDownParams } from '../../componentsv2/match/breakdown/playerBreakDownParams';
import type { SquadPreviewParams } from '../../componentsv2/squad/ground/squadPreviewParams';
import type { PickSquadParams } from '../../componentsv2/squad/rules/pickSquadParams';
import type { SuperSubParams } from '../../componentsv2/squad/saving/superSubParams';
import type { CardInfo } from '../../componentsv2/standings/banners/rankCards';
import type { ClubDuel } from '../../componentsv2/standings/clubs/clubBoard';
import type { TeamComparisonParams } from '../../componentsv2/standings/comparison/teamComparisonParams';
import type { LeagueDetailsParams } from '../../componentsv2/standings/details/leagueDetailsParams';
import type { ChatPerson } from '../../api/chat/users';
import type { AcademyParams } from '../../componentsv2/rewards/academy/academyParams';
import type { Id } from '../../core/records/id';
import type { RedeemedReward, RewardOffer } from '../../core/records/social';
import type { League } from '../../core/records/league';
import type { MatchStatus } from '../../core/records/match';
import type { Transaction } from '../../core/records/wallet';
import type { Squad } from '../../core/records/squad';
import type { LuckyCard } from '../../core/records/wallet';
import type { UpdateNotice } from '../../core/versionFile';
import type { AuthRouteName, RootRouteName, TabName, TabRouteName } from './routes';

/** What the steps of a new private league hand on. */
interface PrivateLeagueParams {
  matchId: Id;
  leagueName: string;
}

/** Another user, as far as the caller knows him. */
interface RivalParams {
  user_id: Id;
  myId: Id;
  myGraphqlId: string;
  friendDetails: ChatPerson;
  /** "chat", "club", "leagueChat" or "matchLobby": what he was met in. */
  src: string;
}

/** A page of the web. */
interface WebPageParams {
  /** "Chat with us" and "Fair Play Hub" also change how the screen looks. */
  title: string;
  webUrl: string;
  /** "academy", "games" or "nftglimmo"; the last two ask before they are left. */
  from: string;
  /** The academy's article on the page, whose readers are counted. */
  articleId: Id;
}

/**
 * What the screen of each route reads of its params, in the order of the alphabet. A screen brings its
 * own lines; a route that has none here is given nothing.
 */
export interface Routes {
  AddMoney: {
    deposit_amount: number | string;
    /** The match for which the money is needed, and not after its start. */
    matchId: Id;
    /** Opens a tab of the wallet below: 0 for rewards, 1 for transactions. */
    changeTab: (tab: number) => void;
    /** Opens the lucky card that came with the deposit. */
    luckyCardOpen: (card: LuckyCard) => void;
  };
  /** The good to be delivered. */
  AddressDetails: RewardOffer;
  AppUpdate: UpdateNotice;
  BalanceBall: {
    /** Today's game has been played already. */
    repeat: boolean;
  };
  ChatRoom: RivalParams;
  ClubComparisons: ClubDuel & {
    /** The match. */
    matchid: Id;
  };
  ClubDetail: {
    clubId: Id;
    /** Begins with the talk: its notification was tapped. */
    notification: boolean;
    /** "club_leaderboard" where going back always leads to the last screen. */
    from: string;
    /** The user has just founded the club. */
    JoinClub: boolean;
  };
  ClubInvite: { clubId: Id };
  ClubKick: { clubId: Id };
  CreateArticle: AcademyParams;
  ContactMatches: {
    /** The name of the category whose questions are shown. */
    title: string;
    /** Its key in `faqByCategory`. */
    key: string;
    email: string;
  };
  ContactTellUs: {
    /** What the message is about. */
    title: string;
    email: string;
  };
  CreatePrivateLeague: PrivateLeagueParams & {
    selectedLeague: PrivateLeagueKind;
    selectedSquad: Id;
  };
  CricketPlayerBreakDown: PlayerBreakDownParams;
  CricketSuperSub: SuperSubParams;
  EditClub: {
    clubId: Id;
    /** What the club is now. */
    clubName: string;
    clubDp: string;
    description: string;
    permission: boolean;
  };
  FootballPlayerBreakDown: PlayerBreakDownParams;
  ForgotPassword: {
    /** The code that has just been checked. */
    otp: string;
  };
  FriendProfile: RivalParams;
  IPLLeaderboard: {
    /** The tournament. */
    event_id: Id;
  };
  JoinLeague: {
    /** Its id, or its code where the user typed one. */
    league_id: Id;
    match_id: Id;
    /** "chat" or "leaguedetails": where the header's back button leads. */
    from_component: string;
    /** The header's back button opens `JoinLeagueByCode` again. */
    fromJoinLeagueByCode: boolean;
    /** Comes from a squad that was just made. */
    fromPickSquad: boolean;
  };
  JoinLeagueByCode: {
    /** The match whose leagues are looked for; else the one that was loaded last. */
    matchId: Id;
    /** A code or a league's id, to look up at once. */
    leagueCode: Id;
    /** The user's squads in that league. */
    totalJoined: number;
    matchStatus: MatchStatus;
    /** "ckt" or "fb", for analytics. */
    sportName: string;
  };
  KBPlayerBreakDown: PlayerBreakDownParams;
  KycAadhaar: {
    /** Where to go on once the user is known. */
    fromScreen: string;
    /** What is to be paid in there. */
    depositAmount: number;
  };
  KycAadhaarOtp: {
    /** Which code was asked for. */
    ref_id: string;
    aadhaarNumber: string;
    /** For statistics. */
    timeOpened: unknown;
  };
  KycAadharCamera: {
    /** A photo to begin with. */
    images: CardPhoto;
  };
  KycEmail: {
    /** The proof to hand in: "email", "pan", "bank" or "address". */
    action_type: string;
  };
  Leaderboard: {
    /** The user's rank that was shown, with the week and the tab where it stands. */
    cardInfo: CardInfo;
    /** The tab to begin with. */
    index: number;
  };
  LeagueDetails: LeagueDetailsParams;
  LeagueInvite: {
    /** What to invite to. */
    leagueDetails: League;
    /** The league was just made, and is shown next. */
    fromPrivateLeague: boolean;
    matchStatus: MatchStatus;
  };
  LeaguePdf: {
    pdf_link: string;
    title: string;
  };
  Leagues: LeaguesParams;
  MyProfile: {
    /** "chat" begins with the rivals, the others with the statistics and the user's details. */
    src: string;
    showMyProfile: boolean;
    showInfo: boolean;
  };
  OtherUser: RivalParams;
  OtherUserProfile: RivalParams;
  Otp: {
    /** "forgotPassword": the code is for a new password and signs nobody in. */
    from: string;
  };
  Permission: { mobile_number: string };
  PickPrivateLeagueSquad: PrivateLeagueParams & { selectedLeague: PrivateLeagueKind };
  PickSquad: PickSquadParams;
  PrivateLeagueName: { matchId: Id };
  PromoCode: {
    /** The league that the code is for. */
    leagueData: League;
  };
  RedeemPerqsDetail: { offer: RewardOffer };
  RedeemPerqsOffers: {
    /** The tab to begin with: 0 for what is on sale, 1 for what was bought. */
    route: number;
  };
  Reactions: {
    chatId: string;
    messageId: string;
  };
  SelectPrivateLeague: PrivateLeagueParams;
  ShippingDetails: { offer: RedeemedReward };
  SquadPreview: SquadPreviewParams;
  StaticWebView: WebPageParams;
  StaticWebViewT: WebPageParams;
  SuperSub: SuperSubParams;
  Survey: { survey_id: Id };
  SwitchSquad: {
    /** The squad to take out of the league. */
    squadList: Squad;
    /** The user's squads that are in it already. */
    joinedSquads: readonly Squad[];
    leagueId: Id;
    matchId: Id;
  };
  TeamComparison: TeamComparisonParams;
  TransactionDetails: {
    transaction: Transaction;
    /** What the wallet held after it. */
    balance: number;
    /** The withdrawal has just been asked for. */
    fromWithdraw: boolean;
  };
  UpcomingMatches: {
    /** "cricket", "football" or "kabaddi". */
    sport_type: string;
    /** Popular matches alone, where there are any. */
    is_ipl: boolean;
  };
  YourAcademy: AcademyParams;
}

export type RouteName = RootRouteName | AuthRouteName | TabName | TabRouteName;

/** Params whose names and types nobody vouches for. */
export type RouteParams = Record<string, unknown>;

export type ParamsOf<Name extends RouteName> = Name extends keyof Routes ? Routes[Name] : unknown;

/** Read by the navigator itself, whatever the route. */
type TransitionParam = { transition?: 'default' | 'bottomTransition' };

/** What a route is opened with. An open one keeps the params that are left out, so none is required. */
export type NavigateParams<Name extends RouteName> = Name extends RouteName
  ? Partial<ParamsOf<Name>> & TransitionParam
  : never;

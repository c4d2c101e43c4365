import type { ChatPerson } from '../../api/chat/users';
import type { PrivateLeagueKind } from '../../componentsv2/joinleague/privateleague/privateLeague';
import type { CardPhoto } from '../../componentsv2/kyc/photo/acceptPhoto';
import type { LeaguesParams } from '../../componentsv2/leagues/leaguesRoute';
import type { PlayerBreakDownParams } from '../../componentsv2/match/breakdown/playerBreakDownParams';
import type { AcademyParams } from '../../componentsv2/rewards/academy/academyParams';
import type { SquadPreviewParams } from '../../componentsv2/squad/ground/squadPreviewParams';
import type { PickSquadParams } from '../../componentsv2/squad/rules/pickSquadParams';
import type { SuperSubParams } from '../../componentsv2/squad/saving/superSubParams';
import type { CardInfo } from '../../componentsv2/standings/banners/rankCards';
import type { ClubDuel } from '../../componentsv2/standings/clubs/clubBoard';
import type { TeamComparisonParams } from '../../componentsv2/standings/comparison/teamComparisonParams';
import type { LeagueDetailsParams } from '../../componentsv2/standings/details/leagueDetailsParams';
import type { Id } from '../../core/records/id';
import type { League } from '../../core/records/league';
import type { MatchStatus } from '../../core/records/match';
import type { RedeemedReward, RewardOffer } from '../../core/records/social';
import type { Squad } from '../../core/records/squad';
import type { Transaction } from '../../core/records/wallet';
import type { LuckyCard } from '../../core/records/wallet';
import type { UpdateNotice } from '../../core/versionFile';
import type { AuthRouteName, RootRouteName, TabName, TabRouteName } from './routes';

/** Passed from step to step while the user creates a private league. */
interface PrivateLeagueParams {
  matchId: Id;
  leagueName: string;
}

/** Another user. Contains only what the caller knows. */
interface RivalParams {
  user_id: Id;
  myId: Id;
  myGraphqlId: string;
  friendDetails: ChatPerson;
  /** Where the user met them: "chat", "club", "leagueChat" or "matchLobby". */
  src: string;
}

interface WebPageParams {
  /** "Chat with us" and "Fair Play Hub" also change the screen's style. */
  title: string;
  webUrl: string;
  /** "academy", "games" or "nftglimmo". The last two ask before the user leaves. */
  from: string;
  /** The academy article that the page shows, to count its readers. */
  articleId: Id;
}

/**
 * The params that each screen reads, in alphabetical order. Routes that are missing here have no
 * params.
 */
export interface Routes {
  AddMoney: {
    deposit_amount: number | string;
    /** The match that the user wants to join. The deposit ends when the match starts. */
    matchId: Id;
    /** Selects a tab of the wallet screen below: 0 for rewards, 1 for transactions. */
    changeTab: (tab: number) => void;
    /** Opens the lucky card that the user won with the deposit. */
    luckyCardOpen: (card: LuckyCard) => void;
  };
  /** The item to deliver. */
  AddressDetails: RewardOffer;
  AppUpdate: UpdateNotice;
  BalanceBall: {
    /** The user has already played today. */
    repeat: boolean;
  };
  ChatRoom: RivalParams;
  ClubComparisons: ClubDuel & {
    matchid: Id;
  };
  ClubDetail: {
    clubId: Id;
    /** Opens the voice room, since the user tapped its notification. */
    notification: boolean;
    /** "club_leaderboard" if "back" must return to the previous screen, even for new members. */
    from: string;
    /** The user has just created the club. */
    JoinClub: boolean;
  };
  ClubInvite: { clubId: Id };
  ClubKick: { clubId: Id };
  CreateArticle: AcademyParams;
  ContactMatches: {
    /** The category's name. */
    title: string;
    /** The category's key in `faqByCategory`. */
    key: string;
    email: string;
  };
  ContactTellUs: {
    /** The subject of the message. */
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
    /** The current values of the club. */
    clubName: string;
    clubDp: string;
    description: string;
    permission: boolean;
  };
  FootballPlayerBreakDown: PlayerBreakDownParams;
  ForgotPassword: {
    /** The OTP that was just verified. */
    otp: string;
  };
  FriendProfile: RivalParams;
  IPLLeaderboard: {
    /** The tournament. */
    event_id: Id;
  };
  JoinLeague: {
    /** The league's id, or the code that the user typed. */
    league_id: Id;
    match_id: Id;
    /** "chat" or "leaguedetails": where the header's back button leads. */
    from_component: string;
    /** The header's back button opens `JoinLeagueByCode` again. */
    fromJoinLeagueByCode: boolean;
    fromPickSquad: boolean;
  };
  JoinLeagueByCode: {
    /** Only leagues of this match are found. Defaults to the match that was loaded last. */
    matchId: Id;
    /** A code or a league's id. The search starts immediately. */
    leagueCode: Id;
    /** The number of the user's squads in that league. */
    totalJoined: number;
    matchStatus: MatchStatus;
    /** "ckt" or "fb", for analytics. */
    sportName: string;
  };
  KBPlayerBreakDown: PlayerBreakDownParams;
  KycAadhaar: {
    /** The route to open after the verification. */
    fromScreen: string;
    /** The amount to suggest there, in rupees. */
    depositAmount: number;
  };
  KycAadhaarOtp: {
    /** Identifies the OTP request. */
    ref_id: string;
    aadhaarNumber: string;
    /** For analytics. */
    timeOpened: unknown;
  };
  KycAadharCamera: {
    /** The photo that is shown first. */
    images: CardPhoto;
  };
  KycEmail: {
    /** The proof to submit: "email", "pan", "bank" or "address". */
    action_type: string;
  };
  Leaderboard: {
    /** The rank that the user tapped, with its week and tab. */
    cardInfo: CardInfo;
    /** The initial tab. */
    index: number;
  };
  LeagueDetails: LeagueDetailsParams;
  LeagueInvite: {
    leagueDetails: League;
    /** The league was just created. Its details open next. */
    fromPrivateLeague: boolean;
    matchStatus: MatchStatus;
  };
  LeaguePdf: {
    pdf_link: string;
    title: string;
  };
  Leagues: LeaguesParams;
  MyProfile: {
    /**
     * "chat" opens the rivals first, `showMyProfile` the statistics, `showInfo` the user's details.
     */
    src: string;
    showMyProfile: boolean;
    showInfo: boolean;
  };
  OtherUser: RivalParams;
  OtherUserProfile: RivalParams;
  Otp: {
    /** "forgotPassword" if the OTP is for a new password. It does not sign the user in then. */
    from: string;
  };
  Permission: { mobile_number: string };
  PickPrivateLeagueSquad: PrivateLeagueParams & { selectedLeague: PrivateLeagueKind };
  PickSquad: PickSquadParams;
  PrivateLeagueName: { matchId: Id };
  PromoCode: {
    /** The league that the promo code is for. */
    leagueData: League;
  };
  RedeemPerqsDetail: { offer: RewardOffer };
  RedeemPerqsOffers: {
    /** The initial tab: 0 for the store, 1 for the user's purchases. */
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
    /** The squad to replace in the league. */
    squadList: Squad;
    /** The user's squads in the league. */
    joinedSquads: readonly Squad[];
    leagueId: Id;
    matchId: Id;
  };
  TeamComparison: TeamComparisonParams;
  TransactionDetails: {
    transaction: Transaction;
    /** The wallet's balance after the transaction. */
    balance: number;
    /** The withdrawal was just requested. */
    fromWithdraw: boolean;
  };
  UpcomingMatches: {
    /** "cricket", "football" or "kabaddi". */
    sport_type: string;
    /** Shows only popular matches, if there are any. */
    is_ipl: boolean;
  };
  YourAcademy: AcademyParams;
}

export type RouteName = RootRouteName | AuthRouteName | TabName | TabRouteName;

/** Untyped params, for example from a server. */
export type RouteParams = Record<string, unknown>;

export type ParamsOf<Name extends RouteName> = Name extends keyof Routes ? Routes[Name] : unknown;

/** Read by the navigator, for every route. */
type TransitionParam = { transition?: 'default' | 'bottomTransition' };

/** All params are optional, since a route that is already open keeps its old ones. */
export type NavigateParams<Name extends RouteName> = Name extends RouteName
  ? Partial<ParamsOf<Name>> & TransitionParam
  : never;

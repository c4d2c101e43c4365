import type { ComponentProps, FunctionComponent } from 'react';

import { Base } from '../../componentsv2/auth/Base';
import { AuthLoading } from '../AuthLoading';
import type { AuthScreenProps, BareScreenProps } from '../wrappers';
import type * as wrappers from '../wrappers';
import type { ParamsOf, RouteName } from './params';
import type { AuthRouteName, TabRouteName, Wrapper, tabRoutes } from './routes';

type Wrappers = typeof wrappers;

type WrappedProps<Name extends Wrapper> = Name extends keyof Wrappers
  ? ComponentProps<Parameters<Wrappers[Name]>[0]>
  : BareScreenProps;

/** Checks that a screen reads only the params that `Routes` lists for its route. */
type Screen<Name extends RouteName, Props> = FunctionComponent<
  Omit<Props, 'navigation'> & BareScreenProps<ParamsOf<Name>>
>;

type Load<Screen> = () => Promise<Screen>;

type Screens = {
  AuthLoading: Load<Screen<'AuthLoading', WrappedProps<'withAppScreen'>>>;
} & {
  [Name in AuthRouteName]: Load<Screen<Name, AuthScreenProps>>;
} & {
  [Name in Exclude<TabRouteName, AuthRouteName>]: Load<
    Screen<Name, WrappedProps<(typeof tabRoutes)[Name]['wrapper']>>
  >;
};

/**
 * Loads the screen of each route when it is first opened. The screen names its params, which are
 * listed in params.ts: `LeagueScreenProps<Routes['Leagues']>`.
 */
export const screens: Screens = {
  AuthLoading: async () => AuthLoading,
  AddFriend: () => import('../../componentsv2/chat/AddFriend').then((file) => file.AddFriend),
  AddMoney: () => import('../../componentsv2/wallet/AddMoney').then((file) => file.AddMoney),
  Alerts: () => import('../../componentsv2/chat/ChatTab').then((file) => file.ChatTab),
  Affiliate: () => import('../../componentsv2/support/Affiliate').then((file) => file.Affiliate),
  AppUpdate: () => import('../AppUpdate').then((file) => file.AppUpdate),
  BalanceBall: () =>
    import('../../componentsv2/profile/BalanceBall').then((file) => file.BalanceBall),
  Base: async () => Base,
  EditClub: () => import('../../componentsv2/clubs/EditClub').then((file) => file.EditClub),
  EnterMobile: () => import('../../componentsv2/auth/EnterMobile').then((file) => file.EnterMobile),
  Otp: () => import('../../componentsv2/auth/Otp').then((file) => file.Otp),
  LoginWithOtp: () =>
    import('../../componentsv2/auth/LoginWithOtp').then((file) => file.LoginWithOtp),
  LoginWithPassword: () =>
    import('../../componentsv2/auth/LoginWithPassword').then((file) => file.LoginWithPassword),
  ForgotPassword: () =>
    import('../../componentsv2/auth/ForgotPassword').then((file) => file.ForgotPassword),
  Permission: () => import('../updates/Permission').then((file) => file.Permission),
  TeamName: () => import('../../componentsv2/auth/TeamName').then((file) => file.TeamName),
  ReferralCode: () =>
    import('../../componentsv2/auth/ReferralCode').then((file) => file.ReferralCode),
  SelectState: () => import('../../componentsv2/auth/SelectState').then((file) => file.SelectState),
  UploadProfile: () =>
    import('../../componentsv2/auth/UploadProfile').then((file) => file.UploadProfile),
  Chat: () => import('../../componentsv2/chat/ChatTab').then((file) => file.ChatTab),
  ChatRoom: () =>
    import('../../componentsv2/chat/ChatRoomScreen').then((file) => file.ChatRoomScreen),
  ClubComparisons: () =>
    import('../../componentsv2/clubs/ClubComparisons').then((file) => file.ClubComparisons),
  ClubDetail: () => import('../../componentsv2/clubs/ClubDetail').then((file) => file.ClubDetail),
  ClubInvite: () => import('../../componentsv2/clubs/ClubInvite').then((file) => file.ClubInvite),
  ClubKick: () => import('../../componentsv2/clubs/ClubKick').then((file) => file.ClubKick),
  Clubs: () => import('../../componentsv2/clubs/Clubs').then((file) => file.Clubs),
  ContactMatches: () =>
    import('../../componentsv2/support/ContactMatches').then((file) => file.ContactMatches),
  ContactTellUs: () =>
    import('../../componentsv2/support/ContactTellUs').then((file) => file.ContactTellUs),
  ContactUs: () => import('../../componentsv2/support/ContactUs').then((file) => file.ContactUs),
  CreatePassword: () =>
    import('../../componentsv2/auth/CreatePassword').then((file) => file.CreatePassword),
  CreateArticle: () =>
    import('../../componentsv2/rewards/CreateArticle').then((file) => file.CreateArticle),
  CreatePrivateLeague: () =>
    import('../../componentsv2/joinleague/CreatePrivateLeague').then(
      (file) => file.CreatePrivateLeague,
    ),
  CricketSuperSub: () =>
    import('../../componentsv2/squad/CricketSuperSub').then((file) => file.CricketSuperSub),
  FriendProfile: () =>
    import('../../componentsv2/chat/OtherUserProfile').then((file) => file.OtherUserProfile),
  DailyCheckIn: () =>
    import('../../componentsv2/profile/DailyCheckIn').then((file) => file.DailyCheckIn),
  EditProfile: () =>
    import('../../componentsv2/profile/EditProfile').then((file) => file.EditProfile),
  InviteFriends: () =>
    import('../../componentsv2/support/InviteFriends').then((file) => file.InviteFriends),
  IPLLeaderboard: () =>
    import('../../componentsv2/standings/IPLLeaderboard').then((file) => file.IPLLeaderboard),
  JoinLeague: () =>
    import('../../componentsv2/joinleague/JoinLeague').then((file) => file.JoinLeague),
  JoinLeagueByCode: () =>
    import('../../componentsv2/joinleague/JoinLeagueByCode').then((file) => file.JoinLeagueByCode),
  Kyc: () => import('../../componentsv2/kyc/Kyc').then((file) => file.Kyc),
  KycAadhaar: () => import('../../componentsv2/kyc/KycAadhaar').then((file) => file.KycAadhaar),
  KycAadhaarOtp: () =>
    import('../../componentsv2/kyc/KycAadhaarOtp').then((file) => file.KycAadhaarOtp),
  KycAadharCamera: () =>
    import('../../componentsv2/kyc/KycAadharCamera').then((file) => file.KycAadharCamera),
  KycEmail: () => import('../../componentsv2/kyc/KycEmail').then((file) => file.KycEmail),
  Leaderboard: () =>
    import('../../componentsv2/standings/Leaderboard').then((file) => file.Leaderboard),
  LeagueDetails: () =>
    import('../../componentsv2/standings/LeagueDetails').then((file) => file.LeagueDetails),
  LeagueInvite: () =>
    import('../../componentsv2/standings/LeagueInvite').then((file) => file.LeagueInvite),
  Leagues: () => import('../../componentsv2/leagues/Leagues').then((file) => file.Leagues),
  MatchesList: () =>
    import('../../componentsv2/dashboard/Dashboard').then((file) => file.Dashboard),
  MyProfile: () => import('../../componentsv2/profile/MyProfile').then((file) => file.MyProfile),
  OthersScreen: () =>
    import('../../componentsv2/support/OthersScreen').then((file) => file.OthersScreen),
  OldAddFriends: () =>
    import('../../componentsv2/chat/OldAddFriends').then((file) => file.OldAddFriends),
  OtherUser: () =>
    import('../../componentsv2/chat/OtherUserProfile').then((file) => file.OtherUserProfile),
  OtherUserProfile: () =>
    import('../../componentsv2/chat/OtherUserProfile').then((file) => file.OtherUserProfile),
  PrivateLeagueName: () =>
    import('../../componentsv2/joinleague/PrivateLeagueName').then(
      (file) => file.PrivateLeagueName,
    ),
  QuickCheck: () => import('../../componentsv2/kyc/QuickCheck').then((file) => file.QuickCheck),
  CricketPlayerBreakDown: () =>
    import('../../componentsv2/match/PlayerBreakDowns').then((file) => file.CricketPlayerBreakDown),
  FootballPlayerBreakDown: () =>
    import('../../componentsv2/match/PlayerBreakDowns').then(
      (file) => file.FootballPlayerBreakDown,
    ),
  KBPlayerBreakDown: () =>
    import('../../componentsv2/match/PlayerBreakDowns').then((file) => file.KBPlayerBreakDown),
  TeamComparison: () =>
    import('../../componentsv2/standings/TeamComparison').then((file) => file.TeamComparison),
  PromoCode: () => import('../../componentsv2/joinleague/PromoCode').then((file) => file.PromoCode),
  PickPrivateLeagueSquad: () =>
    import('../../componentsv2/joinleague/PickPrivateLeagueSquad').then(
      (file) => file.PickPrivateLeagueSquad,
    ),
  PickSquad: () => import('../../componentsv2/squad/PickSquad').then((file) => file.PickSquad),
  Reactions: () =>
    import('../../componentsv2/chat/ReactionsScreen').then((file) => file.ReactionsScreen),
  SelectPrivateLeague: () =>
    import('../../componentsv2/joinleague/SelectPrivateLeague').then(
      (file) => file.SelectPrivateLeague,
    ),
  AddressDetails: () =>
    import('../../componentsv2/rewards/AddressDetails').then((file) => file.AddressDetails),
  PerqsHow: () => import('../../componentsv2/rewards/PerqsHow').then((file) => file.PerqsHow),
  RedeemPerqsDetail: () =>
    import('../../componentsv2/rewards/RedeemPerqsDetail').then((file) => file.RedeemPerqsDetail),
  RedeemPerqsOffers: () =>
    import('../../componentsv2/rewards/RedeemPerqsOffers').then((file) => file.RedeemPerqsOffers),
  ShippingDetails: () =>
    import('../../componentsv2/rewards/ShippingDetails').then((file) => file.ShippingDetails),
  ShareEarnPerqs: () =>
    import('../../componentsv2/rewards/ShareEarnPerqs').then((file) => file.ShareEarnPerqs),
  SquadPreview: () =>
    import('../../componentsv2/squad/SquadPreview').then((file) => file.SquadPreview),
  Settings: () => import('../../componentsv2/support/Settings').then((file) => file.Settings),
  Streaks: () => import('../../componentsv2/profile/Streaks').then((file) => file.Streaks),
  StaticWebView: () =>
    import('../../componentsv2/support/StaticWebView').then((file) => file.StaticWebView),
  StaticWebViewT: () =>
    import('../../componentsv2/support/StaticWebView').then((file) => file.StaticWebView),
  SuperSub: () => import('../../componentsv2/squad/SuperSub').then((file) => file.SuperSub),
  Survey: () => import('../../componentsv2/support/Survey').then((file) => file.Survey),
  SwitchSquad: () =>
    import('../../componentsv2/squad/SwitchSquad').then((file) => file.SwitchSquad),
  History: () => import('../../componentsv2/dashboard/History').then((file) => file.History),
  CompletedMatches: () =>
    import('../../componentsv2/dashboard/History').then((file) => file.History),
  UpcomingMatches: () =>
    import('../../componentsv2/dashboard/UpcomingMatches').then((file) => file.UpcomingMatches),
  TellUs: () => import('../../componentsv2/auth/TellUs').then((file) => file.TellUs),
  LeaguePdf: () => import('../../componentsv2/standings/LeaguePdf').then((file) => file.LeaguePdf),
  TransactionDetails: () =>
    import('../../componentsv2/wallet/TransactionDetails').then((file) => file.TransactionDetails),
  TransactionPaginationList: () =>
    import('../../componentsv2/wallet/TransactionPaginationList').then(
      (file) => file.TransactionPaginationList,
    ),
  TDSCertificate: () =>
    import('../../componentsv2/wallet/TDSCertificate').then((file) => file.TDSCertificate),
  Wallet: () => import('../../componentsv2/wallet/Wallet').then((file) => file.Wallet),
  WalletOthers: () => import('../../componentsv2/wallet/Wallet').then((file) => file.Wallet),
  WalletProfile: () => import('../../componentsv2/wallet/Wallet').then((file) => file.Wallet),
  WhatArePerqs: () =>
    import('../../componentsv2/rewards/WhatArePerqs').then((file) => file.WhatArePerqs),
  Withdraw: () => import('../../componentsv2/wallet/Withdraw').then((file) => file.Withdraw),
  YourAcademy: () =>
    import('../../componentsv2/rewards/YourAcademy').then((file) => file.YourAcademy),
};

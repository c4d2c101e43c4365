/** All routes of the app. Their screens are in screens.ts. */

/** The window shows one of these at a time. */
export const rootRouteNames = ['AuthLoading', 'Auth', 'Survey', 'App'] as const;
/**
 * Indexing the constant array by `number` yields the union of its elements, so the list and the
 * type cannot drift apart. Without `as const` the elements would widen and this would be plain
 * `string`.
 */
export type RootRouteName = (typeof rootRouteNames)[number];

/** The tabs of the main app, in the order of the tab bar. */
export const tabs = ['Matches', 'History', 'Alerts', 'WalletMain', 'Others'] as const;
/**
 * Adding a tab to the list widens this union, and the records below that are keyed by `StackName`
 * then fail to compile until they have an entry for the new tab.
 */
export type TabName = (typeof tabs)[number];

export type Wrapper =
  | 'withLeagueScreen'
  | 'withLeagueChatScreen'
  | 'withSocialScreen'
  | 'withAppScreen'
  | 'withSurveyScreen'
  | 'withMatchListScreen'
  | 'withProfileScreen'
  | 'withAuthScreen'
  | 'none';

/**
 * The wide shape that `tabRoutes` is checked against. Code that loops over the table reads its
 * entries through this type, because the literal type of an entry has no optional field that the
 * entry leaves out.
 */
export interface TabRouteConfig {
  /** The tabs that can open the route. */
  readonly in: readonly TabName[];
  /**
   * Required on purpose of the type: a route without a wrapper has to say 'none', so a forgotten
   * one is a compile error.
   */
  readonly wrapper: Wrapper;
  /** The path of links to the route. */
  readonly path?: string;
  /** The params that links may set, with a function that parses each of them. */
  readonly query?: Readonly<Record<string, (text: string) => unknown>>;
  /** False to keep rendering while other screens cover it. */
  readonly freezeOnBlur?: boolean;
}

/**
 * Accepts one to nine digits and nothing else: "250" gives 250 and "007" gives 7, while "-5",
 * "2.5", "1e3" and a ten-digit text give undefined instead of NaN or a surprising amount. The
 * largest result is 999999999.
 */
const wholeNumber = (text: string): number | undefined =>
  /^\d{1,9}$/.test(text) ? Number(text) : undefined;

/**
 * These constants keep their literal types, so the `in` lists below are still checked against
 * `TabName`.
 */
const M = 'Matches';
const H = 'History';
const A = 'Alerts';
const W = 'WalletMain';
const O = 'Others';

/**
 * The single source for the stacks' route lists and both path maps below. A route belongs to the
 * stack of each tab in its `in` list, and key order becomes the order in those lists. Paths must
 * be unique, since they become map keys, and they are matched with their exact case: 'history' but
 * 'Alerts'. `satisfies` checks each entry and still keeps the literal keys.
 */
export const tabRoutes = {
  MatchesList: { in: [M], wrapper: 'withAppScreen', path: 'matches' },
  SelectState: { in: [M, H, O], wrapper: 'withAppScreen' },
  Streaks: { in: [M, O], wrapper: 'withAppScreen' },
  MyProfile: { in: [M, H, A, W], wrapper: 'withProfileScreen' },
  KycAadharCamera: { in: [M, H, A, W, O], wrapper: 'withAppScreen' },
  AddFriend: { in: [M, A, O], wrapper: 'withSocialScreen' },
  OldAddFriends: { in: [M, A, O], wrapper: 'withSocialScreen' },
  Leagues: { in: [M, H, A], wrapper: 'withLeagueScreen' },
  LeagueDetails: { in: [M, H, A], wrapper: 'withLeagueScreen' },
  LeaguePdf: { in: [M, H, A, W, O], wrapper: 'withLeagueScreen' },
  JoinLeague: { in: [M, H, A], wrapper: 'withLeagueScreen' },
  CreateArticle: { in: [M], wrapper: 'withLeagueScreen' },
  YourAcademy: { in: [M], wrapper: 'withLeagueScreen' },
  PromoCode: { in: [M, H, A], wrapper: 'withLeagueScreen' },
  JoinLeagueByCode: { in: [M, H, A], wrapper: 'withLeagueScreen' },
  PickSquad: { in: [M, H, A], wrapper: 'withLeagueScreen' },
  SwitchSquad: { in: [M, H, A], wrapper: 'withLeagueScreen' },
  SquadPreview: { in: [M, H, A], wrapper: 'withLeagueScreen' },
  UpcomingMatches: { in: [M], wrapper: 'withMatchListScreen' },
  CompletedMatches: { in: [M], wrapper: 'withMatchListScreen' },
  TeamComparison: { in: [M, H, A], wrapper: 'withLeagueChatScreen' },
  OtherUser: { in: [M, H, O], wrapper: 'withSocialScreen' },
  OtherUserProfile: { in: [M, H, A, O], wrapper: 'withSocialScreen' },
  ContactTellUs: { in: [M, O], wrapper: 'withAppScreen' },
  ContactUs: { in: [M, W, O], wrapper: 'withAppScreen' },
  ContactMatches: { in: [M, O], wrapper: 'withAppScreen' },
  Chat: { in: [M], wrapper: 'none', path: 'chat' },
  Reactions: { in: [M, A], wrapper: 'withSocialScreen' },
  CricketPlayerBreakDown: { in: [M, H, A], wrapper: 'withLeagueScreen' },
  FootballPlayerBreakDown: { in: [M, H, A], wrapper: 'withLeagueScreen' },
  KBPlayerBreakDown: { in: [M, H, A], wrapper: 'withLeagueScreen' },
  AppUpdate: { in: [M], wrapper: 'none' },
  Leaderboard: { in: [M, H, A, W, O], wrapper: 'withLeagueScreen', path: 'leaderboard' },
  ShareEarnPerqs: { in: [M, O], wrapper: 'withLeagueScreen', path: 'ShareEarnPerqs' },
  PerqsHow: { in: [M, O], wrapper: 'withLeagueScreen', path: 'PerqsHow' },
  WhatArePerqs: { in: [M, W, O], wrapper: 'withLeagueScreen', path: 'WhatArePerqs' },
  OthersScreen: { in: [M, O], wrapper: 'withAppScreen' },
  IPLLeaderboard: { in: [M, H, O], wrapper: 'withAppScreen' },
  LeagueInvite: { in: [M, H, A], wrapper: 'withLeagueScreen' },
  ClubInvite: { in: [M, H, A, W, O], wrapper: 'withSocialScreen' },
  ClubComparisons: { in: [M, H, A, W, O], wrapper: 'withLeagueScreen' },
  ClubKick: { in: [M, H, A, W, O], wrapper: 'withLeagueScreen' },
  EditClub: { in: [M, H, A, W, O], wrapper: 'withSocialScreen' },
  Withdraw: { in: [M, O], wrapper: 'withAppScreen' },
  Kyc: { in: [M, H, O], wrapper: 'withAppScreen' },
  KycEmail: { in: [M, H, W, O], wrapper: 'withAppScreen' },
  KycAadhaar: { in: [M, H, W, O], wrapper: 'withAppScreen' },
  KycAadhaarOtp: { in: [M, H, W, O], wrapper: 'withAppScreen' },
  PrivateLeagueName: { in: [M], wrapper: 'withLeagueScreen' },
  SelectPrivateLeague: { in: [M], wrapper: 'withLeagueScreen' },
  PickPrivateLeagueSquad: { in: [M], wrapper: 'withLeagueScreen' },
  CreatePrivateLeague: { in: [M, H], wrapper: 'withLeagueScreen' },
  Survey: { in: [M, O], wrapper: 'withSurveyScreen' },
  StaticWebView: { in: [M, H, W, O], wrapper: 'withAppScreen' },
  EditProfile: { in: [M], wrapper: 'withProfileScreen' },
  DailyCheckIn: { in: [M, H, A, W], wrapper: 'withSocialScreen' },
  BalanceBall: { in: [M, H, A, W], wrapper: 'withSocialScreen' },
  WalletProfile: { in: [M], wrapper: 'withProfileScreen' },
  InviteFriends: { in: [M, H, A, O], wrapper: 'withLeagueScreen' },
  FriendProfile: { in: [M, H, O], wrapper: 'withSocialScreen' },
  ClubDetail: { in: [M, H, A, W, O], wrapper: 'withSocialScreen' },
  Clubs: { in: [M, H, A, W, O], wrapper: 'withSocialScreen' },
  TransactionDetails: { in: [M, H, A, W, O], wrapper: 'withLeagueScreen' },
  TransactionPaginationList: { in: [M, H, A, W, O], wrapper: 'withSocialScreen' },
  AddMoney: {
    in: [M, H, W],
    wrapper: 'withAppScreen',
    path: 'wallet',
    query: { deposit_amount: wholeNumber },
  },
  SuperSub: { in: [M, H, A], wrapper: 'withSocialScreen' },
  CricketSuperSub: { in: [M, H, A], wrapper: 'withSocialScreen' },
  QuickCheck: { in: [M, H, W, O], wrapper: 'withSocialScreen' },
  History: { in: [H], wrapper: 'withMatchListScreen', path: 'history' },
  Alerts: { in: [A], wrapper: 'none', path: 'Alerts' },
  ChatRoom: { in: [A], wrapper: 'none', path: 'chatRoom' },
  Wallet: { in: [W, O], wrapper: 'withProfileScreen' },
  StaticWebViewT: { in: [W], wrapper: 'withAppScreen' },
  TDSCertificate: { in: [O], wrapper: 'withAppScreen' },
  WalletOthers: { in: [O], wrapper: 'withProfileScreen' },
  Settings: { in: [O], wrapper: 'withAppScreen' },
  Affiliate: { in: [O], wrapper: 'withAppScreen' },
  RedeemPerqsOffers: {
    in: [O],
    wrapper: 'withLeagueScreen',
    path: 'RedeemPerqsOffers',
    freezeOnBlur: false,
  },
  // Reloads the offer while the address form above it is still open, after a purchase.
  RedeemPerqsDetail: {
    in: [O],
    wrapper: 'withLeagueScreen',
    path: 'RedeemPerqsDetail',
    freezeOnBlur: false,
  },
  AddressDetails: { in: [O], wrapper: 'withLeagueScreen', path: 'AddressDetails' },
  ShippingDetails: { in: [O], wrapper: 'withLeagueScreen', path: 'ShippingDetails' },
} as const satisfies Record<string, TabRouteConfig>;
/**
 * A union of the literal keys. Had `tabRoutes` been annotated as a `Record<string, …>`, this would
 * be `string` and misspelled route names would compile.
 */
export type TabRouteName = keyof typeof tabRoutes;

/**
 * 'SelectState' is also a key of `tabRoutes`, so that name alone does not tell which stack a
 * screen is in.
 */
export const authRouteNames = [
  'Base',
  'EnterMobile',
  'Permission',
  'Otp',
  'TeamName',
  'CreatePassword',
  'UploadProfile',
  'TellUs',
  'ReferralCode',
  'LoginWithPassword',
  'LoginWithOtp',
  'ForgotPassword',
  'SelectState',
] as const;
export type AuthRouteName = (typeof authRouteNames)[number];

/**
 * Of the root routes only 'Auth' has a stack under its own name. 'App' is represented by its five
 * tabs, and 'AuthLoading' and 'Survey' have none.
 */
export type StackName = 'Auth' | TabName;

/**
 * The compiler checks that each stack has an entry and that the name exists, but not that the
 * stack contains it. When changing one, make sure the route's `in` list has that tab: 'Wallet'
 * works for WalletMain because it lists W.
 */
export const initialRouteNames = {
  Auth: 'Base',
  Matches: 'MatchesList',
  History: 'History',
  Alerts: 'Alerts',
  WalletMain: 'Wallet',
  Others: 'OthersScreen',
} as const satisfies Record<StackName, AuthRouteName | TabRouteName>;

/**
 * The explicit type argument matters: on the literal tuples, `includes` would accept only the tabs
 * already in each tuple. Names come out in table order, so WalletMain starts with MyProfile,
 * KycAadharCamera, LeaguePdf and ContactUs.
 */
const getRouteNames = (tab: TabName): string[] =>
  Object.entries<TabRouteConfig>(tabRoutes)
    .filter(([, route]) => route.in.includes(tab))
    .map(([name]) => name);

/**
 * Computed once, when the module loads. A shared route appears in several lists: AddMoney is in
 * Matches, History and WalletMain. The elements are typed as `string`, so any name can be looked
 * up with `includes`.
 */
export const stackRouteNames: Readonly<Record<StackName, readonly string[]>> = {
  Auth: authRouteNames,
  Matches: getRouteNames('Matches'),
  History: getRouteNames('History'),
  Alerts: getRouteNames('Alerts'),
  WalletMain: getRouteNames('WalletMain'),
  Others: getRouteNames('Others'),
};

/**
 * Returning an empty array from `flatMap` drops the routes that have no path. The name is stored
 * with the config because a path need not resemble it: 'wallet' yields AddMoney. If two routes had
 * the same path, the later one in the table would win.
 */
export const routesByPath: ReadonlyMap<string, TabRouteConfig & { readonly name: string }> =
  new Map(
    Object.entries<TabRouteConfig>(tabRoutes).flatMap(([name, route]) =>
      route.path ? [[route.path, { name, ...route }]] : [],
    ),
  );
/**
 * Derived from the map above rather than from the table, so both directions agree: 'AddMoney'
 * gives 'wallet'. A route without a path, such as Settings, gives undefined.
 */
export const pathsByRouteName: ReadonlyMap<string, string> = new Map(
  [...routesByPath].map(([path, { name }]) => [name, path]),
);

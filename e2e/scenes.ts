/*
 * Maps route names to the states in which their screens can be opened. Most entries call a helper
 * that returns a function, and that function later looks up fitting records in the sandbox world
 * and turns them into route params. Helpers build on each other: `squadParams` and
 * `joinedLeagueParams` find a match that suits the default user, and others take the match from
 * their result. The lookups rely on the seeded data, and many throw if nothing fits. A few helpers
 * also change the world, so that a rare state exists when the screen opens.
 */
import type { Page } from 'playwright-core';
import { clubStandings } from '../sandbox/matches/leaderboards';
import type { LiveMatch } from '../sandbox/matches/match';
import { lobbyRoomId } from '../sandbox/social/chat/rooms';
import { isActiveUser } from '../sandbox/social/people';
import type { Relation } from '../sandbox/social/rivals';
import { testUserNumber } from '../sandbox/users/people';
import type { User } from '../sandbox/users/users';
import type { World } from '../sandbox/world';
import type { MatchStatus } from '../src/core/records/match';
import type { Transaction } from '../src/core/records/wallet';
import type { RouteName } from '../src/shell/navigation/params';
import { button, enterNumber } from './signInSteps';

/** A state of a screen, for screenshots and for tests that open all screens. */
export interface Scene {
  /** By default the one of `defaultScene`. If empty, the app stays signed out. */
  phoneNumber?: string;
  /** The params of the route. May change the sandbox first. */
  params?: (world: World) => object;
  /**
   * A route that is opened first with the same params, since it loads data that the screen needs.
   */
  previousRoute?: RouteName;
  /** An action on the screen, such as opening a sheet. */
  step?: (page: Page) => Promise<unknown>;
}

/** For routes without an entry in `scenes`. */
export const defaultScene: Scene = { phoneNumber: testUserNumber };

/** Contains the match under all names that the screens use. */
const matchParams =
  (status: MatchStatus, more?: object) =>
  ({ matches }: World): object => {
    // Takes the first match with this status. If the sandbox has none, this line throws, so a
    // scene with a missing match fails early instead of opening an empty screen.
    const { record } = matches.matches.find((match) => match.record.match_status === status)!;
    const { match_id: matchId, sport_id, sport_type: sporttype } = record;
    // `more` comes last, so a scene can add params such as `activeTab` and can also replace the
    // ones above it.
    return { matchId, matchStatus: status, sport_id, sportId: sport_id, sporttype, ...more };
  };

/** A squad of the default user for a match of this sport. */
const squadParams =
  (sportId: number, status: MatchStatus, more?: object) =>
  ({ matches, users }: World) => {
    const squadsOf = (match: LiveMatch) => match.squads.of(users.withNumber(testUserNumber)!);
    // A match without a squad of the default user is passed over, which guarantees that the first
    // squad below exists.
    const match = matches.matches.find(
      (one) =>
        one.record.sport_id === sportId &&
        one.record.match_status === status &&
        squadsOf(one).length > 0,
    )!;
    const squad = squadsOf(match)[0]!;
    // The same squad is passed in several shapes: its players, the whole record, and a list with
    // this record as the one entry.
    return {
      matchId: match.id,
      matchStatus: status,
      sportId,
      sport_id: sportId,
      selectedPlayers: squad.squad,
      captainId: squad.captain,
      viceCaptainId: squad.vice_captain,
      squadName: squad.team_name,
      squadList: squad,
      joinedSquads: [squad],
      ...more,
    };
  };

/** The first league of this type that the default user has joined. */
const joinedLeagueParams =
  (status: MatchStatus, type: string) =>
  ({ matches, users }: World) => {
    const user = users.withNumber(testUserNumber)!;
    // Joined leagues are kept per user as pairs of a league and the user's entries in it. The
    // pairs of the matches with this status are put into one list, in the order of the matches. A
    // match that the user hasn't joined adds nothing.
    const joined = matches.matches
      .filter(({ record }) => record.match_status === status)
      .flatMap((match) => [...(match.joined.get(user) ?? [])]);
    // Each element is a pair, so the test unpacks the league's record from its first half. With no
    // league of this type the line throws.
    const [league, entries] = joined.find(([{ record }]) => record.league_type === type)!;
    const { id: leagueId, match_id: matchId } = league.record;
    const { sport_id } = league.match.record;
    // Combines the league with the user's own entries. The result is passed under two names below.
    const details = league.toJoinedLeague(entries);
    return {
      league: details,
      leagueDetails: details,
      leagueId,
      matchId,
      matchStatus: status,
      sport_id,
    };
  };

/**
 * Uses the first upcoming match that the default user has joined, and there the first league with
 * the squads entered in it.
 */
const switchSquadParams = ({ matches, users }: World) => {
  const user = users.withNumber(testUserNumber)!;
  const match = matches.matches.find((one) => one.isUpcoming && one.joined.has(user))!;
  // The default covers a user who is listed without any league. Then `league` and `entries` are
  // undefined, `joinedSquads` is an empty list, and `squadList` and `leagueId` are undefined.
  const [[league, entries] = []] = match.joined.get(user)!;
  const joinedSquads = entries?.map(({ squad }) => squad) ?? [];
  return {
    squadList: joinedSquads[0],
    joinedSquads,
    leagueId: league?.record.id,
    matchId: match.id,
  };
};

/** Compares the default user's squad to that of another user in the same league. */
const comparisonParams = (world: World): object => {
  // The league comes from the same helper as the scenes of the league's details, so the user is
  // known to take part in it.
  const params = joinedLeagueParams('ongoing', 'pyramid')(world);
  const user = world.users.withNumber(testUserNumber)!;
  const league = world.matches.league(params.leagueId)!;
  // Users are compared as objects, so both sides must come from the same world. A league in which
  // nobody else plays would leave no entry to compare with.
  const entry = league.entries.find((one) => one.user !== user)!;
  // `rivalInfo` describes the other user's entry, while `userId` is the id of the default user.
  return {
    ...params,
    rivalInfo: league.toLeagueEntry(entry, user),
    userId: user.id,
    squadName: '1',
  };
};

/** The player with the most points in a live match. */
const bestPlayerParams =
  (sportId: number) =>
  (world: World): object => {
    // Of the squad's params just the match is used. The player may belong to either team and
    // needn't be in the squad.
    const { matchId, matchStatus } = squadParams(sportId, 'ongoing')(world);
    const { players } = world.matches.match(matchId)!;
    // `toSorted` returns a new array, so the order of the players in the match stays as it is. The
    // difference sorts downwards: of two players with 85 and 120 points, the one with 120 comes
    // first. Players with equal points keep their order.
    const [player] = players.toSorted((one, other) => other.total_points - one.total_points);
    return { matchId, matchStatus, sportId, activeTab: 'fullscore', player, is_playing: true };
  };

/** A squad without a supersub. `lists` contains the role for each list of remaining players. */
const superSubParams =
  (sportId: number, lists: Record<string, string>) =>
  (world: World): object => {
    const { matchId, selectedPlayers } = squadParams(sportId, 'upcoming')(world);
    const { players, record } = world.matches.match(matchId)!;
    // Players are compared by id, so a player counts as chosen even if the squad holds another
    // object for them.
    const left = players.filter(({ id }) => !selectedPlayers.some((player) => player.id === id));
    // Replaces each role by the players who have it. For example, `{ bowler: 'Bowler' }` becomes
    // `{ bowler: [...] }` with the remaining bowlers. The role must equal the one in the player's
    // record exactly, as any other spelling gives an empty list.
    const allNonSelectedPlayers = Object.fromEntries(
      Object.entries(lists).map(([list, role]) => [list, left.filter((one) => one.role === role)]),
    );
    const matchDate = record.match_date;
    return { matchId, matchDate, squadName: 'Squad 3', squadData: {}, allNonSelectedPlayers };
  };

/** The choices of the previous steps. */
const privateLeagueParams =
  (selectedLeague: string) =>
  (world: World): object => {
    // The match and the squad come from one lookup, so the selected squad always belongs to the
    // match.
    const { matchId, squadList } = squadParams(1, 'upcoming')(world);
    return { matchId, leagueName: 'Office League', selectedLeague, selectedSquad: squadList.id };
  };

/** The first paid league of this type in a match for which the default user has squads. */
const joinLeagueParams =
  (type: string) =>
  ({ matches, users }: World): object => {
    const user = users.withNumber(testUserNumber)!;
    // Asks for at least two squads, so a match with a single squad of the user is passed over.
    const match = matches.matches.find((one) => one.isUpcoming && one.squads.of(user).length > 1)!;
    // A paid league with at least two free slots is preferred. If there is none, the first league
    // of the type is taken, even if it is free or full.
    const { record } =
      match.leagues.find(
        ({ record: league, freeSlots }) =>
          league.league_type === type && league.entry_fee > 0 && freeSlots > 1,
      ) ?? match.leagues.find(({ record: league }) => league.league_type === type)!;
    return {
      matchId: match.id,
      match_id: match.id,
      league_id: record.id,
      sport_id: match.record.sport_id,
    };
  };

/** The club at this position of the list. The default user is the captain of the first one. */
const clubParams =
  (place: number, more?: object) =>
  ({ social }: World): object => {
    // `place` counts from 0, so `clubParams(3)` opens the fourth club. A place beyond the end of
    // the list throws.
    const { id: clubId, name, description, picture, needsApproval } = social.clubs.all()[place]!;
    return {
      clubId,
      clubName: name,
      description,
      clubDp: picture,
      permission: needsApproval,
      ...more,
    };
  };

/** The default user's club and the best other club in a live match. */
const clubComparisonParams = (world: World): object => {
  const match = world.matches.matches.find((one) => one.record.match_status === 'ongoing')!;
  const user = world.users.withNumber(testUserNumber)!;
  // The standings are computed here, as the screen gets the finished list through its params. The
  // id of the user's club is passed along and stays undefined if the user has no club.
  const clubList = clubStandings(
    match,
    world.social.clubs.allIncludingDissolved(),
    world.social.clubs.of(user)?.id,
  );
  // Undefined if the user's club has no row in the standings.
  const myclub = clubList.find(({ is_users_club }) => is_users_club);
  // Takes the first row of another club, so this relies on the order of the standings. The value
  // is the rank from that row.
  const rivalClubId = clubList.find(({ is_users_club }) => !is_users_club)?.rank;
  return { ...matchParams('ongoing')(world), clubList, myclub, rivalClubId, matchid: match.id };
};

/** The default user's latest transaction that matches. */
const transactionParams =
  (matches: (row: Transaction) => unknown) =>
  ({ ledger, users }: World): object => {
    const { id } = users.withNumber(testUserNumber)!;
    // Searches the first 1000 rows and takes the first one that fits. The test may return any
    // truthy value, which lets a scene pass a field such as `tds_deducted` directly. If nothing
    // fits, `transaction` is undefined.
    return { transaction: ledger.transactions(id, { offset: 0, limit: 1000 }).find(matches) };
  };

/**
 * Creates the transaction that it returns, so calling it twice withdraws twice from the same
 * world.
 */
const pendingWithdrawalParams = (world: World): object => {
  const user = world.users.withNumber(testUserNumber)!;
  // Must be set before the withdrawal, so that the payout is still pending when the row is looked
  // up below.
  world.settings.payouts = 'pending';
  // Withdraws 500 to the first UPI entry that is listed for the user.
  world.payouts.withdraw(user, world.payouts.listed(user).upi[0]?.beneId, 500);
  return transactionParams((row) => row.transaction_status === 'pending')(world);
};

/** A user with a certain relation to the default user. */
const otherUserParams =
  (matches: (tie: Relation | undefined, me: User) => boolean) =>
  ({ social, users }: World): object => {
    const me = users.withNumber(testUserNumber)!;
    // The default user is excluded first. Otherwise a test for users without a relation, such as
    // `!tie`, could pick the default user. Passing `me` lets a test tell the direction of a
    // request: `tie.to === me` means that it was sent to the default user.
    const isMatch = (user: User) => user !== me && matches(social.rivals.between(me, user), me);
    const { id } = users.all().filter(isActiveUser).find(isMatch)!;
    return { user_id: id, friendDetails: { friendId: id } };
  };

/** A rival with whom the default user has chatted. */
const rivalParams = ({ users }: World): object => {
  // Tied to one seeded user by phone number. If the seed drops this number, every scene that uses
  // these params fails here.
  const { id: friendId, teamName } = users.withNumber('9100000155')!;
  return { user_id: friendId, friendDetails: { friendId, teamName } };
};

/** A message in the lobby of a live match, with reactions of many users. */
const reactionsParams = ({ matches, social, users }: World): object => {
  const match = matches.matches.find((one) => one.record.match_status === 'ongoing')!;
  const chatId = lobbyRoomId(match);
  // Takes the newest end of the room's list, so the lobby must contain at least one message.
  const message = social.chat.openRoom(chatId).messages.at(-1)!;
  // The default user comes first, followed by up to 20 active users from the end of the list.
  const people = [
    users.withNumber(testUserNumber)!,
    ...users.all().filter(isActiveUser).slice(-20),
  ];
  // Written into the message of the sandbox itself, replacing the reactions it had. The ids repeat
  // as 1, 2, 3, 1 and so on, so 21 people give seven reactions of each kind.
  message.reactions = people.map(({ id }, index) => ({ userId: id, reactionId: 1 + (index % 3) }));
  return { chatId, messageId: message.id };
};

/** The first offer that is a promo code, or that is delivered. */
const findOffer = (type: 'promo_code' | 'goods', { social }: World) =>
  social.store.offers.find(({ reward_type }) => reward_type === type)!;

const deliveredRewardParams = ({ social, users }: World): object => {
  const bought = social.store.redeemedBy(users.withNumber(testUserNumber)!);
  // Takes the first reward whose delivery status is set, which skips rewards that aren't
  // delivered. Without one, `offer` is undefined.
  return { offer: bought.find((reward) => reward.delivery_status) };
};

const academyParams = (world: World): object => {
  const { matchId, sportId } = squadParams(1, 'ongoing')(world);
  // Here the match id is nested in `matchData`, unlike in the params of the other match screens.
  return { matchData: { matchId }, matchStatus: 'ongoing', sportId };
};

/** Reloads the app, enters the phone number, and continues with `nextSteps`. */
const signInScene = (number: string, nextSteps?: (page: Page) => Promise<unknown>): Scene => ({
  phoneNumber: '',
  // The scene starts signed out, and the step does the sign-in itself, because these screens
  // appear in the middle of it. Without `nextSteps`, the scene ends on the screen that follows the
  // entry of the number, which depends on the user.
  step: async (page) => {
    await page.reload();
    await enterNumber(page, number);
    await nextSteps?.(page);
  },
});

/**
 * A list gives one route several scenes, and `{}` in it stands for the plain screen of the default
 * user. Calls such as `clubParams(0)` run when the module is loaded but just return a function.
 * The world is read when that function is called, so no scene depends on a world at import time.
 */
export const scenes: { readonly [Name in RouteName]?: Scene | readonly Scene[] } = {
  AddFriend: [
    {},
    {
      step: async (page) => {
        await page.getByRole('button', { name: 'ALLOW PERMISSION' }).click();
        // The exact name keeps this from matching the "ALLOW PERMISSION" button, which contains
        // the same word.
        await page.getByRole('button', { name: 'Allow', exact: true }).click();
      },
    },
  ],
  AddressDetails: { params: (world) => findOffer('goods', world) },
  Alerts: [{}, { phoneNumber: '9000000002' }],
  Base: { phoneNumber: '' },
  ChatRoom: { params: rivalParams },
  ClubComparisons: { previousRoute: 'Leagues', params: clubComparisonParams },
  ClubDetail: [
    { params: clubParams(0) },
    { params: clubParams(0, { notification: true }) },
    { params: clubParams(0), step: (page) => page.getByRole('tab', { name: 'Members' }).click() },
    { params: clubParams(3) },
    { phoneNumber: '9000000002', params: clubParams(1) },
  ],
  ClubInvite: { previousRoute: 'ClubDetail', params: clubParams(0) },
  ClubKick: { previousRoute: 'ClubDetail', params: clubParams(0) },
  Clubs: [{}, { step: (page) => page.getByRole('tab', { name: 'Create' }).click() }],
  ContactMatches: { params: () => ({ title: 'Wallet', key: 'wallet' }) },
  ContactTellUs: { params: () => ({ title: 'Wallet' }) },
  CreateArticle: { previousRoute: 'Leagues', params: academyParams },
  CreatePassword: signInScene('9000000004', async (page) => {
    // The button is pressed after this text has appeared, so that "NEXT" belongs to the intended
    // screen.
    await page.getByText(/reveal your face/).waitFor();
    await button(page, 'NEXT').click();
  }),
  CreatePrivateLeague: ['Limited', 'UnLimited'].map((kind) => ({
    previousRoute: 'Leagues',
    params: privateLeagueParams(kind),
  })),
  CricketPlayerBreakDown: { previousRoute: 'Leagues', params: bestPlayerParams(1) },
  CricketSuperSub: {
    previousRoute: 'Leagues',
    params: superSubParams(1, {
      batsman: 'Batsman',
      allRounder: 'All-Rounder',
      wicketKeeper: 'Wicket-Keeper',
      bowler: 'Bowler',
    }),
  },
  DailyCheckIn: [{}, { step: (page) => page.getByRole('button', { name: 'PLAY NOW' }).click() }],
  EditClub: { previousRoute: 'ClubDetail', params: clubParams(0) },
  EditProfile: [{}, { phoneNumber: '9000000002' }],
  EnterMobile: { phoneNumber: '' },
  FootballPlayerBreakDown: { previousRoute: 'Leagues', params: bestPlayerParams(2) },
  ForgotPassword: { phoneNumber: '' },
  FriendProfile: { params: rivalParams },
  History: [{}, { phoneNumber: '9000000002' }],
  IPLLeaderboard: { params: () => ({ event_id: 350 }) },
  JoinLeague: [
    { previousRoute: 'Leagues', params: joinLeagueParams('pyramid') },
    { previousRoute: 'Leagues', params: joinLeagueParams('head_to_head') },
  ],
  JoinLeagueByCode: { previousRoute: 'Leagues', params: matchParams('upcoming') },
  KBPlayerBreakDown: { previousRoute: 'Leagues', params: bestPlayerParams(3) },
  Kyc: [{}, { phoneNumber: '9000000002' }],
  KycAadhaar: { phoneNumber: '9000000002' },
  KycAadhaarOtp: {
    phoneNumber: '9000000002',
    params: () => ({ ref_id: '1', aadhaarNumber: '234567890124' }),
  },
  KycEmail: [
    { params: () => ({ action_type: 'pan' }) },
    ...['email', 'pan', 'bank', 'address'].map((action_type) => ({
      phoneNumber: '9000000002',
      // Each action becomes a scene of its own with another user than the default one, who has
      // just the `pan` scene above.
      params: () => ({ action_type }),
    })),
  ],
  LeagueDetails: [
    { previousRoute: 'Leagues', params: joinedLeagueParams('upcoming', 'pyramid') },
    { previousRoute: 'Leagues', params: joinedLeagueParams('ongoing', 'pyramid') },
    { previousRoute: 'Leagues', params: joinedLeagueParams('completed', 'head_to_head') },
  ],
  LeagueInvite: { params: joinedLeagueParams('upcoming', 'pyramid') },
  Leagues: [
    { params: matchParams('upcoming') },
    {
      params: matchParams('upcoming'),
      step: (page) => page.getByRole('tab', { name: 'Multiplier' }).click(),
    },
    { params: matchParams('upcoming'), step: (page) => page.getByLabel(/^Offers/).click() },
    { params: matchParams('upcoming', { activeTab: 'mysquads' }) },
    { params: matchParams('upcoming', { activeTab: 'lobby' }) },
    { params: matchParams('upcoming', { activeTab: 'academy' }) },
    { params: matchParams('ongoing') },
    { params: matchParams('ongoing', { activeTab: 'lobby' }) },
    { params: squadParams(1, 'ongoing', { activeTab: 'fullscore' }) },
    { params: squadParams(2, 'completed', { activeTab: 'fullscore' }) },
    {
      params: squadParams(3, 'ongoing', { activeTab: 'fullscore' }),
      step: (page) => page.getByRole('tab', { name: 'Stats' }).click(),
    },
  ],
  LeaguePdf: {
    // Needs the world, because the link to the document is built by the running sandbox.
    params: (world) => ({
      pdf_link: world.file('tds/first quarter.pdf'),
      title: 'TDS Certificate',
    }),
  },
  LoginWithOtp: { phoneNumber: '' },
  LoginWithPassword: { phoneNumber: '' },
  MatchesList: [{}, { phoneNumber: '9000000007' }],
  MyProfile: [
    {},
    { params: () => ({ showMyProfile: true }) },
    { params: () => ({ src: 'chat' }) },
    { params: () => ({ showInfo: true }) },
    { phoneNumber: '9000000002', params: () => ({ src: 'chat' }) },
  ],
  OtherUser: { params: rivalParams },
  OldAddFriends: { step: (page) => page.getByRole('textbox').fill('Sixer') },
  OthersScreen: [
    {},
    {
      phoneNumber: '9000000002',
      // Scrolls down to this text, so that a screenshot shows the lower part of the screen.
      step: (page) => page.getByText('Follow Us').scrollIntoViewIfNeeded(),
    },
  ],
  OtherUserProfile: [
    { params: otherUserParams((tie) => tie?.status === 'Accepted') },
    {
      params: otherUserParams((tie) => tie?.status === 'Accepted'),
      step: (page) => page.getByRole('tab', { name: 'Stats' }).click(),
    },
    { params: otherUserParams((tie, me) => tie?.status === 'Pending' && tie.to === me) },
    { params: otherUserParams((tie) => !tie) },
  ],
  Otp: { phoneNumber: '' },
  Permission: { phoneNumber: '' },
  PickPrivateLeagueSquad: { previousRoute: 'Leagues', params: privateLeagueParams('Limited') },
  PickSquad: [
    { params: matchParams('upcoming') },
    {
      params: matchParams('upcoming'),
      step: (page) => page.getByRole('button', { name: 'Preview' }).click(),
    },
  ],
  PrivateLeagueName: { previousRoute: 'Leagues', params: privateLeagueParams('') },
  PromoCode: {
    previousRoute: 'Leagues',
    params: (world) => {
      // Reuses the lookup of a joined league, but passes on just two values, since this screen
      // expects the league as `leagueData`.
      const { matchId, leagueDetails } = joinedLeagueParams('upcoming', 'pyramid')(world);
      return { matchId, leagueData: leagueDetails };
    },
  },
  QuickCheck: { phoneNumber: '9000000002' },
  Reactions: { params: reactionsParams },
  RedeemPerqsDetail: [
    { params: (world) => ({ offer: findOffer('promo_code', world) }) },
    { params: (world) => ({ offer: findOffer('goods', world) }) },
  ],
  RedeemPerqsOffers: [{}, { params: () => ({ route: 1 }) }],
  ReferralCode: signInScene('9812345670', async (page) => {
    const name = page.getByRole('textbox', { name: 'Enter your nick name' });
    await name.fill('Newcomer');
    // Enter confirms the name and moves the sign-in on to the screen of this scene.
    await name.press('Enter');
  }),
  SelectPrivateLeague: { previousRoute: 'Leagues', params: privateLeagueParams('') },
  ShippingDetails: { params: deliveredRewardParams },
  SquadPreview: [
    { previousRoute: 'Leagues', params: squadParams(1, 'upcoming', { screen: 'Leagues' }) },
    { previousRoute: 'Leagues', params: squadParams(2, 'ongoing') },
    { previousRoute: 'Leagues', params: squadParams(3, 'completed') },
  ],
  StaticWebView: {
    // The page is served by the sandbox, so its address is put together from the world's own URL.
    params: ({ url }) => ({ title: 'TDS Policy', webUrl: `${url}/site/tds-policy` }),
  },
  SuperSub: {
    previousRoute: 'Leagues',
    params: superSubParams(3, {
      raider: 'Raider',
      defenders: 'Defender',
      allRounders: 'All-Rounder',
    }),
  },
  Survey: { params: () => ({ survey_id: 1 }) },
  SwitchSquad: { previousRoute: 'Leagues', params: switchSquadParams },
  TeamComparison: { previousRoute: 'LeagueDetails', params: comparisonParams },
  TeamName: signInScene('9000000003'),
  TellUs: { phoneNumber: '' },
  TransactionDetails: [
    { params: transactionParams((row) => row.tds_deducted) },
    { params: transactionParams((row) => row.transaction_status === 'failed') },
    { params: transactionParams((row) => row.transaction_type === 'TDS_deduction') },
    {
      params: pendingWithdrawalParams,
      // Opens the answer to this question, which fits the withdrawal that the params have just
      // left pending.
      step: (page) => page.getByText('Can I cancel it?').click(),
    },
  ],
  TransactionPaginationList: [
    {},
    {
      phoneNumber: '9000000002',
      step: (page) => page.getByText('Withdrawal', { exact: true }).click(),
    },
  ],
  UpcomingMatches: ['cricket', 'football', 'kabaddi'].map((sport_type) => ({
    // The arrow function keeps its own `sport_type`, which gives one scene for each of the three
    // sports.
    params: () => ({ sport_type }),
  })),
  UploadProfile: signInScene('9000000004'),
  Wallet: [
    {},
    { step: (page) => page.getByRole('tab', { name: 'Transactions' }).click() },
    { step: (page) => page.getByText('See your current Tax liability').click() },
  ],
  Withdraw: [{}, { step: (page) => page.getByRole('button', { name: /^Amount/ }).click() }],
  YourAcademy: { params: academyParams },
};

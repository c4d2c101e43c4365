import type { Page } from 'playwright-core';
import { clubStandings } from '../sandbox/matches/leaderboards';
import type { LiveMatch } from '../sandbox/matches/match';
import { lobbyRoomId } from '../sandbox/social/chat/rooms';
import { isActiveUser } from '../sandbox/social/people';
import type { Relation } from '../sandbox/social/rivals';
import { player } from '../sandbox/users/people';
import type { User } from '../sandbox/users/users';
import type { World } from '../sandbox/world';
import type { MatchStatus } from '../src/core/records/match';
import type { Transaction } from '../src/core/records/wallet';
import type { RouteName } from '../src/shell/navigation/params';
import { button, enterNumber } from './signInSteps';

/** A state in which a screen is looked at. */
export interface Scene {
  /** Whose phone it is: the prepared player's unless told otherwise. Nobody signs in for an empty one. */
  person?: string;
  /** What the route is opened with. The world can be changed for it first. */
  params?: (world: World) => object;
  /** The screen that it is opened from with the same params, where that one loads what both show. */
  from?: RouteName;
  /** What is still to be done on the screen, such as opening a sheet. */
  step?: (page: Page) => Promise<unknown>;
}

/** A screen in its plainest state: what a route without a line below is shown in. */
export const plainScene: Scene = { person: player };

/** The params by which screens of one match know it, whatever each calls them. */
const inMatch =
  (status: MatchStatus, more?: object) =>
  ({ matches }: World): object => {
    const { record } = matches.matches.find((match) => match.record.match_status === status)!;
    const { match_id: matchId, sport_id, sport_type: sporttype } = record;
    return { matchId, matchStatus: status, sport_id, sportId: sport_id, sporttype, ...more };
  };

/** One of the prepared player's squads for a match of a sport, as its card opens it. */
const squadIn =
  (sportId: number, status: MatchStatus, more?: object) =>
  ({ matches, users }: World) => {
    const squadsOf = (match: LiveMatch) => match.squads.of(users.withNumber(player)!);
    const match = matches.matches.find(
      (one) =>
        one.record.sport_id === sportId &&
        one.record.match_status === status &&
        squadsOf(one).length > 0,
    )!;
    const squad = squadsOf(match)[0]!;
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

/** The first league of a kind that the prepared player is in, as its card opens it. */
const joinedLeague =
  (status: MatchStatus, type: string) =>
  ({ matches, users }: World) => {
    const user = users.withNumber(player)!;
    const joined = matches.matches
      .filter(({ record }) => record.match_status === status)
      .flatMap((match) => [...(match.joined.get(user) ?? [])]);
    const [league, entries] = joined.find(([{ record }]) => record.league_type === type)!;
    const { id: leagueId, match_id: matchId } = league.record;
    const { sport_id } = league.match.record;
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

const switching = ({ matches, users }: World) => {
  const user = users.withNumber(player)!;
  const match = matches.matches.find((one) => one.isUpcoming && one.joined.has(user))!;
  const [[league, entries] = []] = match.joined.get(user)!;
  const joinedSquads = entries?.map(({ squad }) => squad) ?? [];
  return {
    squadList: joinedSquads[0],
    joinedSquads,
    leagueId: league?.record.id,
    matchId: match.id,
  };
};

/** Somebody else's row in the standings of the prepared player's league. */
const comparison = (world: World): object => {
  const params = joinedLeague('ongoing', 'pyramid')(world);
  const user = world.users.withNumber(player)!;
  const league = world.matches.league(params.leagueId)!;
  const entry = league.entries.find((one) => one.user !== user)!;
  return {
    ...params,
    rivalInfo: league.toLeagueEntry(entry, user),
    userId: user.id,
    squadName: '1',
  };
};

/** Who has the most points in a live match of a sport. */
const bestPlayer =
  (sportId: number) =>
  (world: World): object => {
    const { matchId, matchStatus } = squadIn(sportId, 'ongoing')(world);
    const { players } = world.matches.match(matchId)!;
    const [player] = players.toSorted((one, other) => other.total_points - one.total_points);
    return { matchId, matchStatus, sportId, activeTab: 'fullscore', player, is_playing: true };
  };

/** A squad that still lacks its supersub. The lists of those who are left have the names of their roles. */
const bench =
  (sportId: number, lists: Record<string, string>) =>
  (world: World): object => {
    const { matchId, selectedPlayers } = squadIn(sportId, 'upcoming')(world);
    const { players, record } = world.matches.match(matchId)!;
    const left = players.filter(({ id }) => !selectedPlayers.some((player) => player.id === id));
    const allNonSelectedPlayers = Object.fromEntries(
      Object.entries(lists).map(([list, role]) => [list, left.filter((one) => one.role === role)]),
    );
    const matchDate = record.match_date;
    return { matchId, matchDate, squadName: 'Squad 3', squadData: {}, allNonSelectedPlayers };
  };

/** What the steps to a private league have chosen so far. */
const privateLeague =
  (selectedLeague: string) =>
  (world: World): object => {
    const { matchId, squadList } = squadIn(1, 'upcoming')(world);
    return { matchId, leagueName: 'Office League', selectedLeague, selectedSquad: squadList.id };
  };

/** The first paid league of a kind in a match for which the prepared player has squads. */
const leagueToJoin =
  (type: string) =>
  ({ matches, users }: World): object => {
    const user = users.withNumber(player)!;
    const match = matches.matches.find((one) => one.isUpcoming && one.squads.of(user).length > 1)!;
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

/** A club by its place on the wall; the prepared player leads the first. */
const club =
  (place: number, more?: object) =>
  ({ social }: World): object => {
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

/** The clubs of a live match, the prepared player's beside the best of the others. */
const clubBattle = (world: World): object => {
  const match = world.matches.matches.find((one) => one.record.match_status === 'ongoing')!;
  const user = world.users.withNumber(player)!;
  const clubList = clubStandings(
    match,
    world.social.clubs.allIncludingDissolved(),
    world.social.clubs.of(user)?.id,
  );
  const myclub = clubList.find(({ is_users_club }) => is_users_club);
  const rivalClubId = clubList.find(({ is_users_club }) => !is_users_club)?.rank;
  return { ...inMatch('ongoing')(world), clubList, myclub, rivalClubId, matchid: match.id };
};

/** The newest of these in the prepared player's history. */
const transaction =
  (isWanted: (row: Transaction) => unknown) =>
  ({ ledger, users }: World): object => {
    const { id } = users.withNumber(player)!;
    return { transaction: ledger.transactions(id, { offset: 0, limit: 1000 }).find(isWanted) };
  };

/** A withdrawal that the bank has not carried out yet. */
const pendingWithdrawal = (world: World): object => {
  const user = world.users.withNumber(player)!;
  world.settings.payouts = 'pending';
  world.payouts.withdraw(user, world.payouts.listed(user).upi[0]?.beneId, 500);
  return transaction((row) => row.transaction_status === 'pending')(world);
};

/** Somebody by what stands between them and the prepared player. */
const somebody =
  (isWanted: (tie: Relation | undefined, me: User) => boolean) =>
  ({ social, users }: World): object => {
    const me = users.withNumber(player)!;
    const isThey = (user: User) => user !== me && isWanted(social.rivals.between(me, user), me);
    const { id } = users.all().filter(isActiveUser).find(isThey)!;
    return { user_id: id, friendDetails: { friendId: id } };
  };

/** Somebody with whom the prepared player has been writing. */
const rival = ({ users }: World): object => {
  const { id: friendId, teamName } = users.withNumber('9100000155')!;
  return { user_id: friendId, friendDetails: { friendId, teamName } };
};

/** A message in the lobby of a live match, to which the prepared player and many others react. */
const reactedMessage = ({ matches, social, users }: World): object => {
  const match = matches.matches.find((one) => one.record.match_status === 'ongoing')!;
  const chatId = lobbyRoomId(match);
  const message = social.chat.openRoom(chatId).messages.at(-1)!;
  const people = [users.withNumber(player)!, ...users.all().filter(isActiveUser).slice(-20)];
  message.reactions = people.map(({ id }, at) => ({ userId: id, reactionId: 1 + (at % 3) }));
  return { chatId, messageId: message.id };
};

/** The first offer of the reward store that is a code, or that is delivered. */
const offer = (type: 'promo_code' | 'goods', { social }: World) =>
  social.store.offers.find(({ reward_type }) => reward_type === type)!;

const parcel = ({ social, users }: World): object => {
  const bought = social.store.redeemedBy(users.withNumber(player)!);
  return { offer: bought.find((reward) => reward.delivery_status) };
};

/** What the academy of a match hands on. */
const academy = (world: World): object => {
  const { matchId, sportId } = squadIn(1, 'ongoing')(world);
  return { matchData: { matchId }, matchStatus: 'ongoing', sportId };
};

/** On the way into the app: the number is typed anew, and the steps after it are taken. */
const signingIn = (number: string, goOn?: (page: Page) => Promise<unknown>): Scene => ({
  person: '',
  step: async (page) => {
    await page.reload();
    await enterNumber(page, number);
    await goOn?.(page);
  },
});

/** The scenes of each route: one, or a list of them. */
export const scenes: { readonly [Name in RouteName]?: Scene | readonly Scene[] } = {
  AddFriend: [
    {},
    {
      step: async (page) => {
        await page.getByRole('button', { name: 'ALLOW PERMISSION' }).click();
        await page.getByRole('button', { name: 'Allow', exact: true }).click();
      },
    },
  ],
  AddressDetails: { params: (world) => offer('goods', world) },
  Alerts: [{}, { person: '9000000002' }],
  Base: { person: '' },
  ChatRoom: { params: rival },
  ClubComparisons: { from: 'Leagues', params: clubBattle },
  ClubDetail: [
    { params: club(0) },
    { params: club(0, { notification: true }) },
    { params: club(0), step: (page) => page.getByRole('tab', { name: 'Members' }).click() },
    { params: club(3) },
    { person: '9000000002', params: club(1) },
  ],
  ClubInvite: { from: 'ClubDetail', params: club(0) },
  ClubKick: { from: 'ClubDetail', params: club(0) },
  Clubs: [{}, { step: (page) => page.getByRole('tab', { name: 'Create' }).click() }],
  ContactMatches: { params: () => ({ title: 'Wallet', key: 'wallet' }) },
  ContactTellUs: { params: () => ({ title: 'Wallet' }) },
  CreateArticle: { from: 'Leagues', params: academy },
  CreatePassword: signingIn('9000000004', async (page) => {
    await page.getByText(/reveal your face/).waitFor();
    await button(page, 'NEXT').click();
  }),
  CreatePrivateLeague: ['Limited', 'UnLimited'].map((kind) => ({
    from: 'Leagues',
    params: privateLeague(kind),
  })),
  CricketPlayerBreakDown: { from: 'Leagues', params: bestPlayer(1) },
  CricketSuperSub: {
    from: 'Leagues',
    params: bench(1, {
      batsman: 'Batsman',
      allRounder: 'All-Rounder',
      wicketKeeper: 'Wicket-Keeper',
      bowler: 'Bowler',
    }),
  },
  DailyCheckIn: [{}, { step: (page) => page.getByRole('button', { name: 'PLAY NOW' }).click() }],
  EditClub: { from: 'ClubDetail', params: club(0) },
  EditProfile: [{}, { person: '9000000002' }],
  EnterMobile: { person: '' },
  FootballPlayerBreakDown: { from: 'Leagues', params: bestPlayer(2) },
  ForgotPassword: { person: '' },
  FriendProfile: { params: rival },
  History: [{}, { person: '9000000002' }],
  IPLLeaderboard: { params: () => ({ event_id: 350 }) },
  JoinLeague: [
    { from: 'Leagues', params: leagueToJoin('pyramid') },
    { from: 'Leagues', params: leagueToJoin('head_to_head') },
  ],
  JoinLeagueByCode: { from: 'Leagues', params: inMatch('upcoming') },
  KBPlayerBreakDown: { from: 'Leagues', params: bestPlayer(3) },
  Kyc: [{}, { person: '9000000002' }],
  KycAadhaar: { person: '9000000002' },
  KycAadhaarOtp: {
    person: '9000000002',
    params: () => ({ ref_id: '1', aadhaarNumber: '234567890124' }),
  },
  KycEmail: [
    { params: () => ({ action_type: 'pan' }) },
    ...['email', 'pan', 'bank', 'address'].map((action_type) => ({
      person: '9000000002',
      params: () => ({ action_type }),
    })),
  ],
  LeagueDetails: [
    { from: 'Leagues', params: joinedLeague('upcoming', 'pyramid') },
    { from: 'Leagues', params: joinedLeague('ongoing', 'pyramid') },
    { from: 'Leagues', params: joinedLeague('completed', 'head_to_head') },
  ],
  LeagueInvite: { params: joinedLeague('upcoming', 'pyramid') },
  Leagues: [
    { params: inMatch('upcoming') },
    {
      params: inMatch('upcoming'),
      step: (page) => page.getByRole('tab', { name: 'Multiplier' }).click(),
    },
    { params: inMatch('upcoming'), step: (page) => page.getByLabel(/^Offers/).click() },
    { params: inMatch('upcoming', { activeTab: 'mysquads' }) },
    { params: inMatch('upcoming', { activeTab: 'lobby' }) },
    { params: inMatch('upcoming', { activeTab: 'academy' }) },
    { params: inMatch('ongoing') },
    { params: inMatch('ongoing', { activeTab: 'lobby' }) },
    { params: squadIn(1, 'ongoing', { activeTab: 'fullscore' }) },
    { params: squadIn(2, 'completed', { activeTab: 'fullscore' }) },
    {
      params: squadIn(3, 'ongoing', { activeTab: 'fullscore' }),
      step: (page) => page.getByRole('tab', { name: 'Stats' }).click(),
    },
  ],
  LeaguePdf: {
    params: (world) => ({
      pdf_link: world.file('tds/first quarter.pdf'),
      title: 'TDS Certificate',
    }),
  },
  LoginWithOtp: { person: '' },
  LoginWithPassword: { person: '' },
  MatchesList: [{}, { person: '9000000007' }],
  MyProfile: [
    {},
    { params: () => ({ showMyProfile: true }) },
    { params: () => ({ src: 'chat' }) },
    { params: () => ({ showInfo: true }) },
    { person: '9000000002', params: () => ({ src: 'chat' }) },
  ],
  OtherUser: { params: rival },
  OldAddFriends: { step: (page) => page.getByRole('textbox').fill('Sixer') },
  OthersScreen: [
    {},
    { person: '9000000002', step: (page) => page.getByText('Follow Us').scrollIntoViewIfNeeded() },
  ],
  OtherUserProfile: [
    { params: somebody((tie) => tie?.status === 'Accepted') },
    {
      params: somebody((tie) => tie?.status === 'Accepted'),
      step: (page) => page.getByRole('tab', { name: 'Stats' }).click(),
    },
    { params: somebody((tie, me) => tie?.status === 'Pending' && tie.to === me) },
    { params: somebody((tie) => !tie) },
  ],
  Otp: { person: '' },
  Permission: { person: '' },
  PickPrivateLeagueSquad: { from: 'Leagues', params: privateLeague('Limited') },
  PickSquad: [
    { params: inMatch('upcoming') },
    {
      params: inMatch('upcoming'),
      step: (page) => page.getByRole('button', { name: 'Preview' }).click(),
    },
  ],
  PrivateLeagueName: { from: 'Leagues', params: privateLeague('') },
  PromoCode: {
    from: 'Leagues',
    params: (world) => {
      const { matchId, leagueDetails } = joinedLeague('upcoming', 'pyramid')(world);
      return { matchId, leagueData: leagueDetails };
    },
  },
  QuickCheck: { person: '9000000002' },
  Reactions: { params: reactedMessage },
  RedeemPerqsDetail: [
    { params: (world) => ({ offer: offer('promo_code', world) }) },
    { params: (world) => ({ offer: offer('goods', world) }) },
  ],
  RedeemPerqsOffers: [{}, { params: () => ({ route: 1 }) }],
  ReferralCode: signingIn('9812345670', async (page) => {
    const name = page.getByRole('textbox', { name: 'Enter your nick name' });
    await name.fill('Newcomer');
    await name.press('Enter');
  }),
  SelectPrivateLeague: { from: 'Leagues', params: privateLeague('') },
  ShippingDetails: { params: parcel },
  SquadPreview: [
    { from: 'Leagues', params: squadIn(1, 'upcoming', { screen: 'Leagues' }) },
    { from: 'Leagues', params: squadIn(2, 'ongoing') },
    { from: 'Leagues', params: squadIn(3, 'completed') },
  ],
  StaticWebView: {
    params: ({ address }) => ({ title: 'TDS Policy', webUrl: `${address}/site/tds-policy` }),
  },
  SuperSub: {
    from: 'Leagues',
    params: bench(3, { raider: 'Raider', defenders: 'Defender', allRounders: 'All-Rounder' }),
  },
  Survey: { params: () => ({ survey_id: 1 }) },
  SwitchSquad: { from: 'Leagues', params: switching },
  TeamComparison: { from: 'LeagueDetails', params: comparison },
  TeamName: signingIn('9000000003'),
  TellUs: { person: '' },
  TransactionDetails: [
    { params: transaction((row) => row.tds_deducted) },
    { params: transaction((row) => row.transaction_status === 'failed') },
    { params: transaction((row) => row.transaction_type === 'TDS_deduction') },
    {
      params: pendingWithdrawal,
      step: (page) => page.getByText('Can I cancel it?').click(),
    },
  ],
  TransactionPaginationList: [
    {},
    {
      person: '9000000002',
      step: (page) => page.getByText('Withdrawal', { exact: true }).click(),
    },
  ],
  UpcomingMatches: ['cricket', 'football', 'kabaddi'].map((sport_type) => ({
    params: () => ({ sport_type }),
  })),
  UploadProfile: signingIn('9000000004'),
  Wallet: [
    {},
    { step: (page) => page.getByRole('tab', { name: 'Transactions' }).click() },
    { step: (page) => page.getByText('See your current Tax liability').click() },
  ],
  Withdraw: [{}, { step: (page) => page.getByRole('button', { name: /^Amount/ }).click() }],
  YourAcademy: { params: academy },
};

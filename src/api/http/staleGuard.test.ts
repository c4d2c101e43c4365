import { setUpSignedInUser } from '../../../test/actionCreators';
import { store, type Thunk } from '../../core/store';
import {
  clubDetails,
  getClubtalkUsers,
  getPendingClubRequest,
  userClub,
  userClubInvites,
} from '../clubs';
import { joinLeagueMultipleSquad } from '../joinLeague';
import {
  getInvitedLeagues,
  getLiveScore,
  joinedLeaguesByMatchId,
  leaguesByMatchId,
  matchByMatchId,
  mySquadsByMatchId,
  playersByMatchId,
} from '../leagues';
import { getLiveMatches, getUpcomingMatches } from '../matches';
import { seasonMissions } from '../missions';
import { fetchPaymentList } from '../payouts';
import { getProfile, getUserProfile, updateProfilePS, updateUserDataAction } from '../profile';
import { getPromocodeForLeagues } from '../promoCodes';
import { getRedeemedOffers } from '../rewardStore';
import {
  getClubLeagueInvites,
  getFriendsList,
  getFriendsProfile,
  getLeagueInvites,
  getMutualLeagueInvites,
  updateFriendStatus,
} from '../rivals';
import { getPerqsCoins, getWallet, getWalletInfo, getWithdrawInfo } from '../wallet';

const edit = { email: '', gender: 'Female', state: 'MH', dob: '1994-08-12' };

const { sandbox, me } = setUpSignedInUser();
const state = () => store.getState();

const match = () => sandbox.world.matches.matches.find(({ joined }) => joined.has(me()))!;

/** The id of a user who has sent a rival request. */
const requesterId = sandbox.world.users.withNumber('9100000125')!.id;
const stranger = () => sandbox.world.users.withNumber('9000000002')!.id;

const getShownBalance = () => state().userReducer.walletBalance.total_amount;
const getBalance = () => sandbox.world.ledger.walletBalance(me().id).total_amount;
const wallet = {
  path: '/user/wallet/getwallet',
  oldBody: { total_amount: 7 },
  getStored: getShownBalance,
};

const join = () => {
  const path = '/match/leagues/join-multiple';
  sandbox.interference.add({ path, status: 200, body: { id: 1, wallet_total_amount: 51 } });
  return joinLeagueMultipleSquad({ match_id: 5, league_id: 1, squad_id: [1] });
};

interface StaleCase {
  /** A response from before the change. */
  path: string;
  oldBody: unknown;
  sendOld: () => Thunk<Promise<unknown>>;
  /** A later request whose response contains the change. */
  update: () => Thunk<Promise<unknown>>;
  getStored: () => unknown;
  getExpected: () => unknown;
}

test.each<[string, StaleCase]>([
  ['a deposit', { ...wallet, sendOld: getWallet, update: getWalletInfo, getExpected: getBalance }],
  ['a payout', { ...wallet, sendOld: getWalletInfo, update: getWallet, getExpected: getBalance }],
  [
    'a prize',
    { ...wallet, sendOld: getWithdrawInfo, update: getPerqsCoins, getExpected: getBalance },
  ],
  ['an entry', { ...wallet, sendOld: getPerqsCoins, update: join, getExpected: () => 51 }],
  [
    'a new name',
    {
      path: '/user/auth/profile',
      oldBody: { name: null },
      sendOld: getProfile,
      update: () => updateProfilePS({ ...edit, name: 'Asha & Co' }),
      getStored: () => state().userReducer.userData.name,
      getExpected: () => 'Asha & Co',
    },
  ],
  [
    'a proof',
    {
      path: '/user/auth/profile',
      oldBody: { aadhar_status: null },
      sendOld: getProfile,
      update: () => async (dispatch) =>
        dispatch(updateUserDataAction({ aadhar_status: 'Verified' })),
      getStored: () => state().userReducer.userData.aadhar_status,
      getExpected: () => 'Verified',
    },
  ],
  [
    'a new squad',
    {
      path: '/match/squad?',
      oldBody: [],
      sendOld: () => mySquadsByMatchId(match().id),
      update: () => mySquadsByMatchId(match().id),
      getStored: () => state().leaguesReducer.squadsByMatchId[match().id]?.squads?.length,
      getExpected: () => match().squads.of(me()).length,
    },
  ],
  ...[matchByMatchId, leaguesByMatchId, joinedLeaguesByMatchId].map((load): [string, StaleCase] => [
    "a match's state",
    {
      path: load === matchByMatchId ? '/match/matches/' : '/match/leagues',
      oldBody: { match_status: 'cancelled', match: { match_status: 'cancelled' } },
      sendOld: () => load(match().id),
      update: () => matchByMatchId(match().id),
      getStored: () => state().leaguesReducer.matchData[match().id]?.matchStatus,
      getExpected: () => match().record.match_status,
    },
  ]),
  [
    'a new league',
    {
      path: '/match/leagues/myleagues',
      oldBody: { leagues: [] },
      sendOld: () => joinedLeaguesByMatchId(match().id),
      update: () => joinedLeaguesByMatchId(match().id),
      getStored: () => state().leaguesReducer.joinedLeaguesByMatchId[match().id]?.length,
      getExpected: () => match().joined.get(me())!.size,
    },
  ],
  [
    'a new account',
    {
      path: '/user/payments/payment-methods',
      oldBody: { payment_methods: {} },
      sendOld: fetchPaymentList,
      update: fetchPaymentList,
      getStored: () => state().withdrawReducer.paymentList.upi.beneId,
      getExpected: () => sandbox.world.payouts.listed(me()).upi[0]!.beneId,
    },
  ],
  [
    'a promo code',
    {
      path: '/user/promocode',
      oldBody: [],
      sendOld: getPromocodeForLeagues,
      update: getPromocodeForLeagues,
      getStored: () => state().leaguesReducer.promocodeForLeague.length > 0,
      getExpected: () => true,
    },
  ],
  [
    'a purchase',
    {
      path: '/user/rewards/redeemed-items',
      oldBody: [],
      sendOld: getRedeemedOffers,
      update: getRedeemedOffers,
      getStored: () => (state().socialReducer.RedeemedOffers ?? []).length > 0,
      getExpected: () => true,
    },
  ],
  [
    'the start of a match',
    {
      path: '/match/matches/upcoming-matches',
      oldBody: { matches: { cricket: [] } },
      sendOld: getUpcomingMatches,
      update: getUpcomingMatches,
      getStored: () => !!state().matchReducer.upcomingMatches.matches?.cricket?.length,
      getExpected: () => true,
    },
  ],
  [
    'the first entry into a match',
    {
      path: '/match/matches/past-matches',
      oldBody: { matches: [] },
      sendOld: getLiveMatches,
      update: getLiveMatches,
      getStored: () => !!state().matchReducer.getLiveMatches.matches?.length,
      getExpected: () => true,
    },
  ],
  [
    'a response to a rival request',
    {
      path: '/user/social/friendrequest',
      oldBody: [{ user_id: requesterId }],
      sendOld: getFriendsList,
      update: () =>
        updateFriendStatus({ id: requesterId, status: 'Accepted', largeIcon: '', screenData: {} }),
      getStored: () => state().socialReducer.pendingFriendRequest.length > 0,
      getExpected: () => false,
    },
  ],
  [
    'a response to a club invitation',
    {
      path: '/user/clubs/user-invites',
      oldBody: [{ id: 1 }],
      sendOld: userClubInvites,
      update: userClubInvites,
      getStored: () => state().socialReducer.userClubInvites.some(({ id }) => id === 1),
      getExpected: () => false,
    },
  ],
  [
    'a wicket',
    {
      path: '/match/live/get-livescore',
      oldBody: { status: 'Before' },
      sendOld: () => getLiveScore(match().id, 1),
      update: () => getLiveScore(match().id, 1),
      getStored: () =>
        state().leaguesReducer.matchData[match().id]?.matchDetails?.status === 'Before',
      getExpected: () => false,
    },
  ],
  [
    'the lineups',
    {
      path: '/match/squad/players',
      oldBody: [],
      sendOld: () => playersByMatchId(match().id),
      update: () => playersByMatchId(match().id),
      getStored: () => state().leaguesReducer.squadsByMatchId[match().id]?.players?.length,
      getExpected: () => match().players.length,
    },
  ],
  [
    'a claimed task',
    {
      path: '/user/social/profile',
      oldBody: { tasks: [] },
      sendOld: getUserProfile,
      update: getUserProfile,
      getStored: () => state().socialReducer.userProfile.tasks?.length,
      getExpected: () => 5,
    },
  ],
  [
    'a claimed mission',
    {
      path: '/user/season/season-missions',
      oldBody: [],
      sendOld: () => seasonMissions(me().id),
      update: () => seasonMissions(me().id),
      getStored: () => state().userReducer.seasonMissions.length,
      getExpected: () => 1,
    },
  ],
  [
    'the end of a rivalry',
    {
      path: '/user/social/profile/',
      oldBody: { id: 1, is_friend: true },
      sendOld: () => getFriendsProfile(stranger()),
      update: () => getFriendsProfile(stranger()),
      getStored: () => state().socialReducer.friendsProfile[stranger()]?.is_friend,
      getExpected: () => false,
    },
  ],
  [
    'a new club',
    {
      path: '/user/clubs/details',
      oldBody: [],
      sendOld: userClub,
      update: userClub,
      getStored: () => state().socialReducer.userClub.length,
      getExpected: () => 1,
    },
  ],
])('a late response from before %s does not undo it', async (_change, testCase) => {
  const { path, oldBody, sendOld, update, getStored, getExpected } = testCase;
  sandbox.interference.add({ path, method: 'GET', status: 200, body: oldBody, delay: 300 });
  const lateResponse = store.dispatch(sendOld());
  await new Promise((resolve) => setTimeout(resolve, 50));
  await store.dispatch(update());
  expect(getStored()).toBe(getExpected());
  await lateResponse;
  expect(getStored()).toBe(getExpected());
});

const social = () => state().socialReducer;

// These requests are repeated while their screens are open.
test.each<[string, path: string, load: () => Thunk<Promise<unknown>>, getStored: () => unknown]>([
  ['a club', 'clubs/club-detail', () => clubDetails(5), () => social().clubDetails],
  [
    'requests to join a club',
    'clubs/club-invites',
    () => getPendingClubRequest(5),
    () => social().clubJoinRequest,
  ],
  [
    'the voice room of a club',
    'clubs/get-clubtalk-users',
    () => getClubtalkUsers(5),
    () => social().clubTalkMembers,
  ],
  [
    'all challenges',
    'social/get-league-invites',
    getLeagueInvites,
    () => social().getLeagueInvites,
  ],
  [
    "a rival's challenges",
    'social/get-mutual-league-invites',
    () => getMutualLeagueInvites(5),
    () => social().getMutualLeagueInvites,
  ],
  [
    "a club's challenges",
    'social/get-lobby-invites',
    () => getClubLeagueInvites(5),
    () => social().getClubLeagueInvites,
  ],
  [
    'the challenges of a match',
    'leagues/invited-leagues',
    () => getInvitedLeagues(5),
    () => state().leaguesReducer.invitedLeagues[5],
  ],
])(
  'a late response about %s does not replace a newer one',
  async (_about, path, load, getStored) => {
    const url = `/${path.startsWith('leagues') ? 'match' : 'user'}/${path}`;
    for (const delay of [300, 0]) {
      sandbox.interference.add({ path: url, status: 200, body: [{ id: delay }], delay });
    }
    const lateResponse = store.dispatch(load());
    await new Promise((resolve) => setTimeout(resolve, 50));
    await store.dispatch(load());
    expect(getStored()).toMatchObject({ 0: { id: 0 } });
    await lateResponse;
    expect(getStored()).toMatchObject({ 0: { id: 0 } });
  },
);

test.each([leaguesByMatchId, joinedLeaguesByMatchId])(
  'a response with leagues but without their match keeps the stored match',
  async (load) => {
    const { id, record } = match();
    await store.dispatch(matchByMatchId(id));
    sandbox.interference.add({ path: '/match/leagues', status: 200, body: { leagues: [] } });
    await store.dispatch(load(id));
    expect(state().leaguesReducer.matchData[id]?.matchStatus).toBe(record.match_status);
  },
);

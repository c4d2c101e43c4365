import { setUpSignedInUser } from '../../test/creators';
import { store, type Thunk } from '../core/store';
import {
  clubDetails,
  getClubtalkUsers,
  getPendingClubRequest,
  userClub,
  userClubInvites,
} from './clubs';
import {
  getInvitedLeagues,
  getLiveScore,
  joinedLeaguesByMatchId,
  leaguesByMatchId,
  matchByMatchId,
  mySquadsByMatchId,
  playersByMatchId,
} from './leagues';
import { fetchPaymentList } from './payouts';
import { getLiveMatches, getUpcomingMatches } from './matches';
import { seasonMissions } from './missions';
import { getProfile, getUserProfile, updateProfilePS, updateUserDataAction } from './profile';
import { getPromocodeForLeagues } from './promoCodes';
import { getRedeemedOffers } from './rewardStore';
import {
  getClubLeagueInvites,
  getFriendsList,
  getFriendsProfile,
  getLeagueInvites,
  getMutualLeagueInvites,
  updateFriendStatus,
} from './rivals';
import { joinLeagueMultipleSquad } from './squads';
import { getPerqsCoins, getWallet, getWalletInfo, getWithdrawInfo } from './wallet';

const edit = { email: '', gender: 'Female', state: 'MH', dob: '1994-08-12' };

const { sandbox, me } = setUpSignedInUser();
const state = () => store.getState();

/** A match in which the player has squads and leagues. */
const match = () => sandbox.world.matches.matches.find(({ joined }) => joined.has(me()))!;

/** Wants to become a rival. */
const asker = sandbox.world.users.withNumber('9100000125')!.id;
const stranger = () => sandbox.world.users.withNumber('9000000002')!.id;

const total = () => state().userReducer.walletBalance.total_amount;
const money = () => sandbox.world.ledger.walletBalance(me().id).total_amount;
const wallet = { path: '/user/wallet/getwallet', old: { total_amount: 7 }, known: total };

const join = () => {
  const path = '/match/leagues/join-multiple';
  sandbox.interference.add({ path, status: 200, body: { id: 1, wallet_total_amount: 51 } });
  return joinLeagueMultipleSquad({ match_id: 5, league_id: 1, squad_id: [1] });
};

interface Case {
  /** What the servers told of it before. */
  path: string;
  old: unknown;
  ask: () => Thunk<Promise<unknown>>;
  /** What tells of the change. */
  hear: () => Thunk<Promise<unknown>>;
  known: () => unknown;
  now: () => unknown;
}

test.each<[string, Case]>([
  ['a deposit', { ...wallet, ask: getWallet, hear: getWalletInfo, now: money }],
  ['a payout', { ...wallet, ask: getWalletInfo, hear: getWallet, now: money }],
  ['a prize', { ...wallet, ask: getWithdrawInfo, hear: getPerqsCoins, now: money }],
  ['an entry', { ...wallet, ask: getPerqsCoins, hear: join, now: () => 51 }],
  [
    'a new name',
    {
      path: '/user/auth/profile',
      old: { name: null },
      ask: getProfile,
      hear: () => updateProfilePS({ ...edit, name: 'Asha & Co' }),
      known: () => state().userReducer.userData.name,
      now: () => 'Asha & Co',
    },
  ],
  [
    'a proof',
    {
      path: '/user/auth/profile',
      old: { aadhar_status: null },
      ask: getProfile,
      hear: () => async (dispatch) => dispatch(updateUserDataAction({ aadhar_status: 'Verified' })),
      known: () => state().userReducer.userData.aadhar_status,
      now: () => 'Verified',
    },
  ],
  [
    'a new squad',
    {
      path: '/match/squad?',
      old: [],
      ask: () => mySquadsByMatchId(match().id),
      hear: () => mySquadsByMatchId(match().id),
      known: () => state().leaguesReducer.squadsByMatchId[match().id]?.squads?.length,
      now: () => match().squads.of(me()).length,
    },
  ],
  ...[matchByMatchId, leaguesByMatchId, joinedLeaguesByMatchId].map((ask): [string, Case] => [
    "a match's state",
    {
      path: ask === matchByMatchId ? '/match/matches/' : '/match/leagues',
      old: { match_status: 'cancelled', match: { match_status: 'cancelled' } },
      ask: () => ask(match().id),
      hear: () => matchByMatchId(match().id),
      known: () => state().leaguesReducer.matchData[match().id]?.matchStatus,
      now: () => match().record.match_status,
    },
  ]),
  [
    'a new league',
    {
      path: '/match/leagues/myleagues',
      old: { leagues: [] },
      ask: () => joinedLeaguesByMatchId(match().id),
      hear: () => joinedLeaguesByMatchId(match().id),
      known: () => state().leaguesReducer.joinedLeaguesByMatchId[match().id]?.length,
      now: () => match().joined.get(me())!.size,
    },
  ],
  [
    'a new account',
    {
      path: '/user/payments/payment-methods',
      old: { payment_methods: {} },
      ask: fetchPaymentList,
      hear: fetchPaymentList,
      known: () => state().withdrawReducer.paymentList.upi.beneId,
      now: () => sandbox.world.payouts.listed(me()).upi[0]!.beneId,
    },
  ],
  [
    'a promo code',
    {
      path: '/user/promocode',
      old: [],
      ask: getPromocodeForLeagues,
      hear: getPromocodeForLeagues,
      known: () => state().leaguesReducer.promocodeForLeague.length > 0,
      now: () => true,
    },
  ],
  [
    'a purchase',
    {
      path: '/user/rewards/redeemed-items',
      old: [],
      ask: getRedeemedOffers,
      hear: getRedeemedOffers,
      known: () => (state().socialReducer.RedeemedOffers ?? []).length > 0,
      now: () => true,
    },
  ],
  [
    'the start of a match',
    {
      path: '/match/matches/upcoming-matches',
      old: { matches: { cricket: [] } },
      ask: getUpcomingMatches,
      hear: getUpcomingMatches,
      known: () => !!state().matchReducer.upcomingMatches.matches?.cricket?.length,
      now: () => true,
    },
  ],
  [
    'the first entry into a match',
    {
      path: '/match/matches/past-matches',
      old: { matches: [] },
      ask: getLiveMatches,
      hear: getLiveMatches,
      known: () => !!state().matchReducer.getLiveMatches.matches?.length,
      now: () => true,
    },
  ],
  [
    'the answer to a rival request',
    {
      path: '/user/social/friendrequest',
      old: [{ user_id: asker }],
      ask: getFriendsList,
      hear: () =>
        updateFriendStatus({ id: asker, status: 'Accepted', largeIcon: '', screenData: {} }),
      known: () => state().socialReducer.pendingFriendRequest.length > 0,
      now: () => false,
    },
  ],
  [
    'the answer to a club',
    {
      path: '/user/clubs/user-invites',
      old: [{ id: 1 }],
      ask: userClubInvites,
      hear: userClubInvites,
      known: () => state().socialReducer.userClubInvites.some(({ id }) => id === 1),
      now: () => false,
    },
  ],
  [
    'a wicket',
    {
      path: '/match/live/get-livescore',
      old: { status: 'Before' },
      ask: () => getLiveScore(match().id, 1),
      hear: () => getLiveScore(match().id, 1),
      known: () => state().leaguesReducer.matchData[match().id]?.matchDetails?.status === 'Before',
      now: () => false,
    },
  ],
  [
    'the lineups',
    {
      path: '/match/squad/players',
      old: [],
      ask: () => playersByMatchId(match().id),
      hear: () => playersByMatchId(match().id),
      known: () => state().leaguesReducer.squadsByMatchId[match().id]?.players?.length,
      now: () => match().players.length,
    },
  ],
  [
    'a claimed task',
    {
      path: '/user/social/profile',
      old: { tasks: [] },
      ask: getUserProfile,
      hear: getUserProfile,
      known: () => state().socialReducer.userProfile.tasks?.length,
      now: () => 5,
    },
  ],
  [
    'a claimed mission',
    {
      path: '/user/season/season-missions',
      old: [],
      ask: () => seasonMissions(me().id),
      hear: () => seasonMissions(me().id),
      known: () => state().userReducer.seasonMissions.length,
      now: () => 1,
    },
  ],
  [
    'the end of a rivalry',
    {
      path: '/user/social/profile/',
      old: { id: 1, is_friend: true },
      ask: () => getFriendsProfile(stranger()),
      hear: () => getFriendsProfile(stranger()),
      known: () => state().socialReducer.friendsProfile[stranger()]?.is_friend,
      now: () => false,
    },
  ],
  [
    'a new club',
    {
      path: '/user/clubs/details',
      old: [],
      ask: userClub,
      hear: userClub,
      known: () => state().socialReducer.userClub.length,
      now: () => 1,
    },
  ],
])('a late answer from before %s does not undo it', async (_change, row) => {
  const { path, old, ask, hear, known, now } = row;
  sandbox.interference.add({ path, method: 'GET', status: 200, body: old, delay: 300 });
  const late = store.dispatch(ask());
  await new Promise((resolve) => setTimeout(resolve, 50));
  await store.dispatch(hear());
  expect(known()).toBe(now());
  await late;
  expect(known()).toBe(now());
});

const social = () => state().socialReducer;

// Screens that show other people ask about them again and again.
test.each<[string, path: string, ask: () => Thunk<Promise<unknown>>, known: () => unknown]>([
  ['a club', 'clubs/club-detail', () => clubDetails(5), () => social().clubDetails],
  [
    'who wants to join a club',
    'clubs/club-invites',
    () => getPendingClubRequest(5),
    () => social().clubJoinRequest,
  ],
  [
    'a club talk',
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
])('a late answer about %s does not undo a newer one', async (_about, path, ask, known) => {
  const address = `/${path.startsWith('leagues') ? 'match' : 'user'}/${path}`;
  for (const delay of [300, 0]) {
    sandbox.interference.add({ path: address, status: 200, body: [{ id: delay }], delay });
  }
  const late = store.dispatch(ask());
  await new Promise((resolve) => setTimeout(resolve, 50));
  await store.dispatch(ask());
  expect(known()).toMatchObject({ 0: { id: 0 } });
  await late;
  expect(known()).toMatchObject({ 0: { id: 0 } });
});

test.each([leaguesByMatchId, joinedLeaguesByMatchId])(
  'leagues that come without their match leave its record as it is',
  async (ask) => {
    const { id, record } = match();
    await store.dispatch(matchByMatchId(id));
    sandbox.interference.add({ path: '/match/leagues', status: 200, body: { leagues: [] } });
    await store.dispatch(ask(id));
    expect(state().leaguesReducer.matchData[id]?.matchStatus).toBe(record.match_status);
  },
);

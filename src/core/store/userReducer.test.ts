/*
 * Runs sequences of actions through the user reducer and checks the state that comes out. The
 * tests start from the same initial state, which the reducer itself produces, and fold their
 * actions over it in order. Two modules come from the test platform: `storage` is read to check
 * what was saved, and `device` is changed to switch the operating system.
 */
import { device } from '../../../test/platform/device';
import { storage } from '../../../test/platform/storage';
import * as t from '../actionTypes';
import type { OfferBanner } from '../records/user';
import type { Action } from './actions';
import { userReducer, type UserState } from './userReducer';

/**
 * A logout returns the initial state, so the tests get it without an export from the reducer's
 * module.
 */
const initial = userReducer(undefined, { type: t.LOGOUT });
/**
 * `reduce` also passes an index and the array, but the reducer takes two parameters and ignores
 * them.
 */
const after = (...actions: Action[]): UserState => actions.reduce(userReducer, initial);

/**
 * The parts add up to the total: 25 + 50 + 100 = 175.
 */
const wallet = {
  total_amount: 175,
  bonus_amount: 25,
  unutilized_amount: 50,
  withdrawal_amount: 100,
};
const fullWallet = { ...wallet, deposit_service_stopped: true, perq: 9, ifsc: 'HDFC0001234' };

describe('the profile', () => {
  const login: Action = {
    type: t.LOGIN,
    userData: { id: 7, email: 'asha@mail.in', team_name: 'Asha XI', profile_created: true },
  };

  test.each([t.LOGIN, t.TRUECALLER_LOGIN, t.UPDATE_PROFILE, t.CREATE_PROFILE] as const)(
    '%s overwrites all fields in the response, even with empty values',
    (type) => {
      // The login fills the profile first. `id` is absent from the second response and stays 7,
      // `email` is present and becomes empty, and `minWithdraw` still comes from the initial
      // state.
      const { userData } = after(login, { type, userData: { email: '', level: 2 } });
      expect(userData).toMatchObject({ id: 7, email: '', level: 2, minWithdraw: 100 });
    },
  );

  test.each([t.VERIFY_MOBILE, t.VERIFY_STATE] as const)(
    '%s overwrites only the team name and `profile_created`, even if they are missing',
    (type) => {
      // The response has an `email` and an `id`, which are ignored, and lacks the two fields that
      // are taken over. Those become `undefined`, although the login had set them to 'Asha XI' and
      // true.
      const { userData } = after(login, { type, userData: { email: 'b@c.in', id: 8 } });
      expect(userData).toMatchObject({ id: 7, email: 'asha@mail.in', phone_verified: true });
      expect(userData.team_name).toBeUndefined();
      expect(userData.profile_created).toBeUndefined();
    },
  );

  test('a finished sign-up starts the tour of tooltips', () => {
    expect(after({ type: t.CREATE_PROFILE, userData: {} })).toMatchObject({
      coachMarkStatus: false,
      coachMarkSteps: 1,
      tooltipCoachMarkStatus: true,
      tooltipCoachMarkSteps: 1,
    });
  });

  test('a new bank account is stored as not verified yet', async () => {
    const state = after(login, { type: t.ADD_BENEFICIARY });
    const waiting = { id: 7, beneficiary_added: true, beneficiary_status: '' };
    expect(state.userData).toMatchObject(waiting);
    // The comparison with the whole `userData` shows that the merged profile is saved, not just
    // the changed fields.
    expect(JSON.parse((await storage.get('userData')) ?? '')).toEqual(state.userData);
  });

  test('the profile lists the newest reward first', () => {
    const stats = { rewards: ['first', 'last'] };
    const state = after({
      type: t.GET_USER_PROFILE_INFORMATION,
      profile: { id: 7 },
      wallet,
      stats,
      referralsStatus: { total_users_referred: 2 },
    });
    expect(state.userStats.rewards).toEqual(['last', 'first']);
    // `reverse()` changes an array in place, so the reducer has to reverse a copy. The original
    // belongs to the action.
    expect(stats.rewards).toEqual(['first', 'last']);
    expect(state.userReferrals.total_users_referred).toBe(2);
    // The separate request for the stats keeps the order of the response. Only the combined
    // profile response is reversed.
    expect(after({ type: t.GET_USER_STATS, userStats: stats }).userStats).toEqual(stats);
  });
});

// Each row holds an action and the fields that may differ from the initial state afterwards. An
// empty second object means that nothing changes.
test.each<[Action, Partial<UserState>]>([
  [{ type: t.GET_PROFILE, unableToFetch: true }, {}],
  [{ type: t.GET_USER_PROFILE_INFORMATION, unableToFetch: true }, {}],
  [{ type: t.GET_USER_STATS, unableToFetch: true }, {}],
  [{ type: t.GET_REFERRALS_STATUS, unableToFetch: true }, {}],
  [{ type: t.GET_WALLET, unableToFetch: true }, {}],
  [{ type: t.GET_WALLET_INFO, unableToFetch: true }, { walletInfoLoaded: true }],
  [{ type: t.GET_PERQS, payload: { unableToFetch: true, isPerqsLoaded: false } }, {}],
  [{ type: t.GET_TDS_INFO, unableToFetch: true }, {}],
  [{ type: t.GET_RESTRICTED_STATES }, {}],
  [{ type: t.GET_MY_SERIES_RANK }, {}],
  [{ type: t.BONUS_TREE }, {}],
  [{ type: t.PAN_UPLOAD_COMPLETED }, {}],
  [{ type: t.GET_OFFERS, now: 0, games: [{ headerTitle: 'Chess' }] }, { offersLoaded: true }],
  [
    { type: t.GET_OFFERS, unableToFetch: true },
    { offersLoaded: true, haveOffersFailed: true },
  ],
])('a failed or empty response only updates loading flags: %j', (action, change) => {
  // `toEqual` compares the whole state. For example, the offers response with games but without
  // `images` must leave `games` empty and set nothing but `offersLoaded`.
  expect(after(action)).toEqual({ ...initial, ...change });
});

// All responses update the Glimmo balance and `deposit_service_stopped`, which other screens need.
const sharedBalance = { ...wallet, withdrawal_status: '', perq: 9, deposit_service_stopped: true };
/**
 * Only the wallet and withdrawal responses add these two fields. `fullWallet` has no
 * `account_number`, so it is expected as an empty string.
 */
const account = { account_number: '', ifsc: 'HDFC0001234' };

test.each<[string, Action, object]>([
  [
    'the full wallet',
    { type: t.GET_WALLET_INFO, walletBalance: fullWallet, userData: {} },
    { ...sharedBalance, ...account },
  ],
  [
    'the withdrawal screen',
    { type: t.GET_WITHDRAW_INFO, walletBalance: fullWallet, userData: {} },
    { ...sharedBalance, ...account },
  ],
  [
    'the share-and-earn screen',
    { type: t.GET_PERQS, payload: { walletBalance: fullWallet, isPerqsLoaded: true } },
    sharedBalance,
  ],
  ['a league join', { type: t.GET_WALLET, walletBalance: wallet }, wallet],
])('the balance from %s replaces the previous one', (_what, action, balance) => {
  // The earlier `perq: 1` would show up if the new balance were merged into the old one. The
  // wallet of the league join has no `perq`, so there the key has to disappear, and
  // `toStrictEqual` would even notice a key that is left as `undefined`.
  const before: Action = { type: t.GET_WALLET, walletBalance: { ...fullWallet, perq: 1 } };
  expect(after(before, action).walletBalance).toStrictEqual(balance);
});

test('missing amounts are zero', () => {
  const action: Action = { type: t.GET_WITHDRAW_INFO, walletBalance: {}, userData: {} };
  expect(after(action).walletBalance).toMatchObject({ total_amount: 0, withdrawal_amount: 0 });
});

describe('the history', () => {
  const page = (...ids: string[]) => ids.map((transaction_id) => ({ transaction_id }));
  const first: Action = { type: t.REFRESH_TRANSACTION_LIST, transactionList: page('a', 'b') };
  // Both pages contain 'b', which shows where rows are merged by id and where they are simply
  // appended.
  const second: Action = { type: t.TRANSACTION_PAGINATION, transactionList: page('b', 'c') };

  test('adds pages at the end, even if they contain duplicates', () => {
    expect(after(first, second)).toMatchObject({
      transactionList: page('a', 'b', 'b', 'c'),
      currentTransactionList: page('b', 'c'),
      isFetchingTransactions: false,
    });
  });

  test('updates its newest rows, and keeps the others', () => {
    const [a] = page('a');
    const paid = { ...a, transaction_status: 'success' };
    // The newest page brings one unknown row and a changed version of 'a'. Its offset is 0 and the
    // list is not empty, so the reducer merges it instead of appending it.
    const newest = [...page('new'), paid];
    const newestPage: Action = {
      type: t.TRANSACTION_PAGINATION,
      offset: 0,
      transactionList: newest,
    };
    // The list was a, b, b, c. The merge puts 'new' on top, replaces 'a' with its paid version and
    // leaves a single 'b'. The last page stays b, c, because a reload of the top says nothing
    // about the end of the history.
    expect(after(first, second, newestPage)).toMatchObject({
      transactionList: [...newest, ...page('b', 'c')],
      currentTransactionList: page('b', 'c'),
    });
  });

  test('keeps its rows if another page fails, and is empty if a refresh fails', () => {
    const paged = after(first, second, { type: t.TRANSACTION_PAGINATION, unableToFetch: true });
    expect(paged.transactionList).toHaveLength(4);
    expect(paged.currentTransactionList).toEqual(page('b', 'c'));
    const refreshed = after(first, { type: t.REFRESH_TRANSACTION_LIST, unableToFetch: true });
    expect(refreshed.transactionList).toEqual([]);
    expect(refreshed.haveTransactionsFailed).toBe(true);
    expect(after(first).haveTransactionsFailed).toBe(false);
    expect(refreshed.isFetchingTransactions).toBe(false);
  });
});

describe('offer banners', () => {
  const now = Date.parse('2024-03-01T12:00:00Z');
  const ending = (id: string, milliseconds: number, more?: OfferBanner): OfferBanner => ({
    id,
    expiry: new Date(now + milliseconds).toISOString(),
    ...more,
  });
  // The limit lies at one second: a banner that ends 1000 ms after `now` is shown, one that ends
  // after 999 ms is not. Banners with a missing or unreadable expiry are left out too.
  const images = [
    ending('soon', 1000),
    ending('too soon', 999),
    { id: 'endless' },
    { id: 'unreadable', expiry: 'next week' },
    ending('android', 60_000, { onlyAndroid: true }),
  ];

  // `device` is shared by the tests in this module, so 'ios' would otherwise stay set for the ones
  // that follow.
  afterEach(() => {
    device.os = 'android';
  });

  test.each([
    ['android', ['soon', 'android']],
    ['ios', ['soon']],
  ] as const)('%s shows the banners that have not expired and are meant for it', (os, shown) => {
    device.os = os;
    const state = after({ type: t.GET_OFFERS, images, now, zvtenabled: true });
    expect(state.images.map(({ id }) => id)).toEqual(shown);
    expect(state.zvtEnabled).toBe(true);
  });
});

describe('series leaderboards', () => {
  const boards = [
    { type: 'weekly', ref_id: 4 },
    { type: 'weekly', ref_id: 4 },
    { type: 'event', ref_id: '4' },
    { type: 'event', ref_id: 4 },
    { type: 'season', ref_id: 4 },
  ];
  const listed: Action = { type: t.LEADERBOARD_LIST, leaderBoardList: boards };
  const topUserList = { leaderboard: [{ rank: 1 }], winning_split_up: [{ rank: 1, amount: 50 }] };
  const standings = { topUsers: [{ rank: 1 }], winningSplitUp: [{ rank: 1, amount: 50 }] };

  test('standings are added to the first board of each type with this id', () => {
    const state = after(listed, { type: t.LEADERBOARD_TOP_USER_LIST, ref_id: 4, topUserList });
    // Only boards 0 and 3 receive the standings. Board 1 is the second match of its type, board 2
    // has the id as a string, and the season board stays unchanged although its id is 4.
    expect(state.leaderBoard).toEqual([
      { ...boards[0], ...standings },
      boards[1],
      boards[2],
      { ...boards[3], ...standings },
      boards[4],
    ]);
    expect(state.leaderboardData.event).toEqual([boards[2], { ...boards[3], ...standings }]);
    // The standings go into new objects. The boards that came with the action keep their two
    // fields.
    expect(boards[0]).toEqual({ type: 'weekly', ref_id: 4 });
  });

  test('unknown ids only update `ref_id` and the grouping', () => {
    const state = after(listed, { type: t.LEADERBOARD_TOP_USER_LIST, ref_id: 5, topUserList });
    expect(state.ref_id).toBe(5);
    expect(state.leaderBoard).toEqual(boards);
    // The list action does not group the boards. The keys appear because a standings action
    // regroups the list even if its id is unknown.
    expect(Object.keys(state.leaderboardData)).toEqual(['weekly', 'event', 'season']);
  });
});

test.each([
  [undefined, [], false],
  [{ restricted_states: ['GA', 'TL'] }, ['GA', 'TG', 'TL'], true],
  [{ restricted_states: [] }, [], true],
])('after the hosted file %j, these states are restricted: %j', (response, expected, isLoaded) => {
  // 'TL' brings in 'TG' as a second code. An empty list counts as loaded, a missing response does
  // not.
  const state = after({ type: t.GET_RESTRICTED_STATES, response });
  expect(state.restrictedStates).toEqual({ image: 0, restricted_states: expected });
  expect(state.restrictedStatesLoaded).toBe(isLoaded);
});

test('a logout resets the state', () => {
  const state = after(
    { type: t.LOGIN, userData: { id: 7 } },
    { type: t.REFERRAL, referral: 'ASHA' },
    { type: t.GET_WALLET, walletBalance: wallet },
    { type: t.LOGOUT },
  );
  expect(state).toEqual(initial);
  // A logout returns the very object that `initial` holds. The literal `null` adds a check that no
  // action has written its referral into that object.
  expect(state.referral).toBeNull();
});

import { AxiosError, type AxiosAdapter } from 'axios';

import { join } from '../../../sandbox/matches/joining';
import type { League } from '../../../sandbox/matches/league';
import type { LiveMatch } from '../../../sandbox/matches/match';
import { testUserNumber } from '../../../sandbox/users/people';
import { callbackMock, navigation, setUpSignedInUser } from '../../../test/actionCreators';
import { realSetTimeout, speedUpTimers } from '../../../test/fastTimers';
import { storage } from '../../../test/platform/storage';
import { saveSquad, squadBody } from '../../../test/squads';
import { waitUntil } from '../../../test/waitUntil';
import * as t from '../../core/actionTypes';
import { store, type Thunk } from '../../core/store';
import { setTooltipCoachMarks } from '../hints';
import { post } from '../http/request';
import { createLeague, joinLeagueMultipleSquad, rejoinH2HLeague } from '../joinLeague';
import { matchByMatchId } from '../leagues';
import { openSurpriseBonus } from '../luckyCards';
import { joinLeague } from '../older/leagues';
import { verifyWithdrawOtpAsync } from '../payouts';
import { purchaseRedeemPerqsOffer } from '../rewardStore';
import { logout } from '../session/session';
import { loginWithPassword } from '../signIn';
import { createSquad } from '../squads';
import { verifyOrder, withdraw } from '../wallet';
import { findLeague, followJoin } from './enterLeague';
import { recover, STILL_CHECKING } from './lostResponses';
import {
  creatingLeague,
  enteringLeague,
  isInProgress,
  onOperationEnd,
  withdrawing,
} from './moneyOperations';
import { showWithdrawalSuccess } from './payoutList';
import { type PendingPayment, pendingPayments } from './pendingPayments';
import { announcePayouts, resumePayments } from './resumePayments';

const { sandbox, me } = setUpSignedInUser();
let match: LiveMatch;
let fullDuel: League;

beforeAll(() => {
  const { world } = sandbox;
  const { matches } = world.matches;
  match = matches.find((one) => one.isUpcoming && !one.isClosed && !one.joined.has(me()))!;
  fullDuel = match.leagues.find(
    ({ record, freeSlots }) => record.max_limit === 2 && freeSlots === 1,
  )!;
  const rival = [...match.joined.keys()].find((user) => !match.joined.get(user)!.has(fullDuel))!;
  join(world, rival, fullDuel, [match.squads.of(rival)[0]!]);
  saveSquad(sandbox, match, me());
  world.ledger.credit(me().id, 'winnings', 9000, { transaction_type: 'Won' });
  world.ledger.credit(me().id, 'perq', 90_000, { transaction_type: 'PERQS_ADD' });
});

speedUpTimers();

const paidLeagues = () => match.leagues.filter(({ record }) => record.entry_fee > 0);
const openPaidLeague = () => {
  const copy = { ...structuredClone(paidLeagues()[0]!.record), total_count: 0 };
  return sandbox.world.matches.openLeague(match, copy);
};
/** A paid league that the user can join. Opens a new one if the user has joined all of them. */
const findJoinableLeagueId = () => {
  const joinable = paidLeagues().find(
    (one) => one.freeSlots > 9 && !match.joined.get(me())?.has(one),
  );
  return (joinable ?? openPaidLeague()).record.id;
};
const squadId = () => match.squads.of(me())[0]!.id;
const getJoinedLeagueIds = () =>
  [...(match.joined.get(me())?.keys() ?? [])].map(({ record }) => String(record.id));
const countPayments = () =>
  sandbox.world.ledger
    .postings(me().id)
    .filter(({ transaction_type }) => transaction_type !== 'TDS_deduction').length;
const countPending = () =>
  (JSON.parse(storage.values.get(`pendingPayments of ${me().id}`) ?? '[]') as unknown[]).length;
const getToast = () => store.getState().commonReducer.errorMessage;
/** Collects the titles of all toasts from now on. */
function recordToastTitles(): string[] {
  store.dispatch({ type: t.TOGGLE_ERROR_MESSAGE, showToast: false });
  const titles: string[] = [];
  store.subscribe(() => {
    const { title } = getToast();
    if (title && title !== titles.at(-1)) titles.push(title);
  });
  return titles;
}

const joinAnotherLeague = () =>
  store.dispatch(
    joinLeagueMultipleSquad({
      match_id: match.id,
      league_id: findJoinableLeagueId(),
      squad_id: [squadId()],
    }),
  );
const addToAnotherLeague = () => {
  const id = findJoinableLeagueId();
  const league = match.leagues.find(({ record }) => record.id === id)!;
  join(sandbox.world, me(), league, [match.squads.of(me())[0]!]);
};
/** A league with one winner, which each user can join once. */
const oneWinner = { multiple_squad_allowed: false, winning_criteria: 1 };
const postLeague = (name: string) => {
  const prizes = { entry_fee: 50, winning_amount: 85, max_limit: 2, ...oneWinner };
  const body = { name, match_id: match.id, squad_id: squadId(), ...prizes };
  return post(`${sandbox.world.url}/match/leagues`, body);
};

/** The path of the request, the call, and the title of the success toast. */
const paymentCases: [string, path: string, call: () => Thunk<Promise<void>>, success: string][] = [
  [
    'joining',
    '/match/leagues/join-multiple',
    () =>
      joinLeagueMultipleSquad({
        match_id: match.id,
        league_id: findJoinableLeagueId(),
        squad_id: [squadId()],
      }),
    'League Joined Successfully',
  ],
  [
    'joining a similar league',
    '/match/leagues/re-join',
    () =>
      rejoinH2HLeague({ match_id: match.id, league_id: fullDuel.record.id, squad_id: squadId() }),
    'League Joined Successfully',
  ],
  [
    'joining the older way',
    '/match/leagues/myleagues',
    () => {
      const body = { match_id: match.id, league_id: findJoinableLeagueId(), squad_id: squadId() };
      return joinLeague('cricket', body, callbackMock, callbackMock);
    },
    'League Joined Successfully',
  ],
  [
    'creating a league',
    '/match/leagues',
    () => {
      const body = {
        name: 'Two of us',
        match_id: match.id,
        squad_id: match.squads.of(me())[0]!.id,
      };
      const prizes = { entry_fee: 50, winning_amount: 85, max_limit: 2, ...oneWinner };
      return createLeague('1', { ...body, ...prizes }, navigation);
    },
    'League Creation Success',
  ],
  [
    'a withdrawal',
    '/user/withdrawal/request-transfer',
    () => withdraw(100, 'upi', callbackMock, me().id),
    'Withdrawal Success',
  ],
  [
    'a withdrawal to an account',
    '/user/payments/verify-otp-and-withdraw',
    () => {
      const { beneId } = sandbox.world.payouts.listed(me()).upi[0]!;
      return verifyWithdrawOtpAsync({ beneId, amount: 100, deduction: 30, otp: '' }, () =>
        showWithdrawalSuccess(store.dispatch),
      );
    },
    'Withdraw Success',
  ],
  [
    'buying a reward',
    '/user/rewards/purchase-reward',
    () => {
      const { offers } = sandbox.world.social.store;
      const reward = offers.find(({ reward_type }) => reward_type === 'promo_code')!;
      return purchaseRedeemPerqsOffer(reward.id!, callbackMock);
    },
    'Successfully Redeemed your reward',
  ],
];

const getPaymentCase = (name: string) => paymentCases.find(([what]) => what === name)!;

describe.each(paymentCases)('%s', (_name, path, call, success) => {
  beforeEach(() => {
    callbackMock.mockClear();
    store.dispatch({ type: 'TOGGLE_ERROR_MESSAGE', showToast: false });
  });

  test('runs only once if it is started twice', async () => {
    const before = countPayments();
    const [first, second] = [call(), call()];
    await Promise.all([store.dispatch(first), store.dispatch(second)]);
    expect(countPayments()).toBe(before + 1);
    expect(getToast()).toMatchObject({ title: success, isSuccess: true });
  });

  test.each([
    ['the response gets lost', {}],
    ['the server fails after processing it', { status: 500, body: { message: 'Down' } }],
    ['a gateway times out', { status: 504 }],
    ['the server only confirms the request', { status: 202, body: { message: 'OK' } }],
  ])('succeeds even if %s', async (_fault, response) => {
    const before = countPayments();
    sandbox.interference.add({ path, method: 'POST', lost: true, ...response });
    await store.dispatch(call());
    expect(countPayments()).toBe(before + 1);
    expect(getToast()).toMatchObject({ title: success, isSuccess: true });
  });

  test.each([
    ['a login page replaces the response', 200, '<html><body>Log in to this network</body></html>'],
    ['the server fails before processing it', 500, { message: 'We are down', err: 'We are down' }],
  ])('fails if %s', async (_fault, status, body) => {
    const before = countPayments();
    sandbox.interference.add({ path, method: 'POST', status, body });
    await store.dispatch(call());
    expect(countPayments()).toBe(before);
    expect(getToast().title).toBeTruthy();
    expect(getToast().isSuccess).toBeFalsy();
    if (status === 500) expect(getToast().description).toBe('We are down');
  });

  test('stays in progress until its result is known', async () => {
    const before = countPayments();
    const [first, second] = [call(), call()];
    sandbox.interference.add({ path, method: 'POST', lost: true });
    const end = store.dispatch(first);
    await waitUntil(() => countPayments() > before);
    sandbox.interference.add({ path: '/', method: 'GET', cut: true, times: Infinity });
    await waitUntil(() => getToast().title === STILL_CHECKING.title);
    const again = store.dispatch(second);
    sandbox.interference.clear();
    await Promise.all([end, again]);
    expect(countPayments()).toBe(before + 1);
    expect(getToast()).toMatchObject({ title: success, isSuccess: true });
  });
});

test.each([
  ['creating a league', '/match/leagues/myleagues', 404, 'None yet'],
  ['a withdrawal to an account', '/user/wallet/gettransaction', 204, undefined],
  ['buying a reward', '/user/rewards/redeemed-items', 404, { err: 'None yet' }],
])(
  '%s succeeds if the server had no list for the user before',
  async (name, path, status, body) => {
    const before = countPayments();
    sandbox.interference.add({ path, method: 'GET', status, body });
    await store.dispatch(getPaymentCase(name)[2]());
    expect(countPayments()).toBe(before + 1);
  },
);

test('an older withdrawal is not taken for a lost one', async () => {
  const [, path, pay] = getPaymentCase('a withdrawal to an account');
  const busy = { status: 429, body: { message: 'Too many requests' } };
  sandbox.interference.add({ path: '/user/wallet/gettransaction', method: 'GET', ...busy });
  sandbox.interference.add({ path, method: 'POST', cut: true });
  await store.dispatch(pay());
  expect(getToast().title).toBe('Withdraw failed');
  sandbox.interference.clear();
});

test('a withdrawal that never reached the server says where the money is', async () => {
  const [, path, pay] = getPaymentCase('a withdrawal to an account');
  sandbox.interference.add({ path, method: 'POST', cut: true });
  await store.dispatch(pay());
  expect(getToast().description).toContain('still in your wallet');
});

test('a purchase succeeds even if the list does not contain the reward yet', async () => {
  const path = '/user/rewards/redeemed-items';
  sandbox.interference.add({ path, method: 'GET', status: 200, body: [], times: Infinity });
  const [, , buy, success] = getPaymentCase('buying a reward');
  await store.dispatch(buy());
  expect(getToast()).toMatchObject({ title: success, isSuccess: true });
});

const pendingLeague = (fields: Partial<PendingPayment>): PendingPayment => ({
  id: 'mine',
  type: 'league',
  matchId: match.id,
  since: Date.now(),
  ...fields,
});
const pendingWithdrawal = (age = 0): PendingPayment => ({
  id: withdrawing.name,
  type: 'withdrawal',
  since: Date.now() - age,
  knownIds: sandbox.world.ledger
    .postings(me().id)
    .map(({ transactionId }) => String(transactionId)),
});
const resume = () => store.dispatch(resumePayments());
/** From now on, payments that are not found have failed. */
const endProcessingTime = () =>
  pendingPayments.change((all) => all.map((one) => ({ ...one, since: one.since - 95_000 })));

test.each(paymentCases.filter(([name]) => !/older way|withdrawal$/.test(name)))(
  '%s shows its result at the next sign-in if the user has logged out',
  async (_name, path, call, success) => {
    const signIn = (number: string) =>
      store.dispatch(loginWithPassword(number, 'zorvani1', navigation));
    const signOut = () => store.dispatch(logout(() => {}));
    store.dispatch({ type: 'TOGGLE_ERROR_MESSAGE', showToast: true, errorMessage: {} });
    const before = countPayments();
    const payment = call();
    sandbox.interference.add({ path, method: 'POST', lost: true });
    const end = store.dispatch(payment);
    await waitUntil(() => countPayments() > before);
    sandbox.interference.add({ path: '/', method: 'GET', cut: true, times: Infinity });
    await signOut();
    await end;
    sandbox.interference.clear();

    await signIn('9000000008');
    await resume();
    expect(getToast().title).not.toBe(success);
    await signOut();

    await signIn(testUserNumber);
    await resume();
    expect(getToast()).toMatchObject({ title: success, isSuccess: true });
    expect(countPayments()).toBe(before + 1);
    store.dispatch({ type: 'TOGGLE_ERROR_MESSAGE', showToast: true, errorMessage: {} });
    await resume();
    expect(getToast()).toEqual({});
  },
);

test('lost requests of the last user are neither repeated nor shown for the next user', async () => {
  const number = '9000000008';
  const other = sandbox.world.users.withNumber(number)!;
  const saved = squadBody(sandbox, match, 'of the last user');
  sandbox.interference.add({ path: '/match/', method: 'POST', delay: 1000, cut: true, times: 2 });
  const results = [
    store.dispatch(createSquad(saved, match.id, callbackMock)),
    store.dispatch(getPaymentCase('joining')[2]()),
  ];
  await waitUntil(() => countPending() > 0);
  await store.dispatch(logout(() => {}));
  await store.dispatch(loginWithPassword(number, 'zorvani1', navigation));
  store.dispatch({ type: 'TOGGLE_ERROR_MESSAGE', showToast: true, errorMessage: {} });
  await Promise.all(results);
  expect(match.squads.of(other)).toEqual([]);
  expect(getToast()).toEqual({});
  await store.dispatch(logout(() => {}));
  await store.dispatch(loginWithPassword(testUserNumber, 'zorvani1', navigation));
  await endProcessingTime();
  await resume();
  await waitUntil(() => getToast().title === 'Earlier league not joined');
});

test.each([
  ['buying a reward', 'Reward not bought'],
  ['creating a league', 'League Creation Failed'],
  ['joining a similar league', 'Earlier league not joined'],
])('%s is called failed at the next sign-in if it has failed', async (name, title) => {
  const [, path, pay] = getPaymentCase(name);
  sandbox.interference.add({ path, method: 'POST', cut: true });
  const end = store.dispatch(pay());
  await waitUntil(() => countPending() > 0);
  sandbox.interference.add({ path: '/', method: 'GET', cut: true, times: Infinity });
  await store.dispatch(logout(() => {}));
  await end;
  sandbox.interference.clear();
  await store.dispatch(loginWithPassword(testUserNumber, 'zorvani1', navigation));
  await endProcessingTime();
  await resume();
  expect(getToast()).toMatchObject({ title });
  expect(getToast().isSuccess).toBeFalsy();
});

test.each([
  ['buying a reward', '/user/rewards'],
  ['a withdrawal to an account', '/user/payments/payment-methods'],
])('%s shows no error after a logout if it was not sent', async (name, path) => {
  sandbox.interference.add({ path, method: 'GET', delay: 600 });
  const end = store.dispatch(getPaymentCase(name)[2]());
  // Until then, only the slow request is missing.
  await new Promise((resolve) => realSetTimeout(resolve, 300));
  await store.dispatch(logout(() => {}));
  store.dispatch({ type: 'TOGGLE_ERROR_MESSAGE', showToast: true, errorMessage: {} });
  await end;
  expect(getToast()).toEqual({});
  await store.dispatch(loginWithPassword(testUserNumber, 'zorvani1', navigation));
});

test('a purchase that failed is not taken for another reward with the same title', async () => {
  const { store: rewards } = sandbox.world.social;
  const [first, second] = rewards.offers.filter(({ reward_type }) => reward_type === 'promo_code');
  const { title } = second!.data!;
  second!.data!.title = first!.data!.title;
  const [, path] = getPaymentCase('buying a reward');
  const onDone = jest.fn();
  sandbox.interference.add({ path, method: 'POST', status: 500, delay: 50 });
  const end = store.dispatch(purchaseRedeemPerqsOffer(second!.id, onDone));
  await waitUntil(() => countPending() > 0);
  rewards.redeem(me(), first!, undefined);
  await end;
  expect(onDone).not.toHaveBeenCalled();
  second!.data!.title = title;
});

test('a payment older than a day is dropped silently', async () => {
  const since = Date.now() - 25 * 3_600_000;
  const league = match.leagues.find(({ record }) => record.id === findJoinableLeagueId())!;
  const { id: leagueId } = league.record;
  const joining = { leagueId, squads: [squadId()] };
  const { payouts } = sandbox.world;
  await pendingPayments.save({ ...pendingWithdrawal(), since });
  await pendingPayments.save(pendingLeague({ id: enteringLeague(leagueId).name, since, joining }));
  payouts.withdraw(me(), payouts.listed(me()).upi[0]!.beneId, 100);
  join(sandbox.world, me(), league, [match.squads.of(me())[0]!]);
  const titles = recordToastTitles();
  await resume();
  await waitUntil(() => countPending() === 0);
  expect(titles).toEqual([]);
});

test('a withdrawal without a result stays in progress after a restart, and is then called failed', async () => {
  await pendingPayments.save(pendingWithdrawal(60_000));
  const end = resume();
  await waitUntil(() => getToast().title === STILL_CHECKING.title);
  expect(isInProgress(withdrawing)).toBe(true);
  await end;
  expect(isInProgress(withdrawing)).toBe(false);
  expect(getToast().title).toBe('Withdraw failed');
});

test('the result of a withdrawal is shown only to its user', async () => {
  await pendingPayments.save(pendingWithdrawal(95_000));
  sandbox.interference.add({ path: '/user/wallet/getwallet', delay: 500 });
  const end = resume();
  await new Promise<void>((resolve) => {
    sandbox.app.server.on('request', ({ url }) => url?.includes('getwallet') && resolve());
  });
  await store.dispatch(logout(() => {}));
  store.dispatch({ type: 'TOGGLE_ERROR_MESSAGE', showToast: true, errorMessage: {} });
  await end;
  expect(getToast()).toEqual({});
  await store.dispatch(loginWithPassword(testUserNumber, 'zorvani1', navigation));
  await resume();
  expect(getToast().title).toBe('Withdraw failed');
});

test('the results of several payments are shown one after the other', async () => {
  store.dispatch({ type: 'TOGGLE_ERROR_MESSAGE', showToast: true, errorMessage: {} });
  const id = findJoinableLeagueId();
  const league = match.leagues.find(({ record }) => record.id === id)!;
  const joining = { leagueId: id, squads: [squadId()] };
  await pendingPayments.save(pendingWithdrawal(95_000));
  await pendingPayments.save(pendingLeague({ id: enteringLeague(id).name, joining }));
  join(sandbox.world, me(), league, [match.squads.of(me())[0]!]);
  const shownAt = new Map<string | undefined, number>();
  const stop = store.subscribe(() => {
    const { title } = getToast();
    if (title && !shownAt.has(title)) shownAt.set(title, performance.now());
  });
  await resume();
  stop();
  const joinedAt = shownAt.get('League Joined Successfully')!;
  const failedAt = shownAt.get('Withdraw failed')!;
  expect(Math.abs(joinedAt - failedAt)).toBeGreaterThan(3500);
});

test('a slow withdrawal shows nothing but its success', async () => {
  const [, path, pay, success] = getPaymentCase('a withdrawal to an account');
  const titles = recordToastTitles();
  sandbox.interference.add({ path, method: 'POST', delay: 1200 });
  await store.dispatch(pay());
  expect(titles).toEqual([success]);
});

test('a payout that failed while the app was closed is shown as failed', async () => {
  const { payouts, settings } = sandbox.world;
  await pendingPayments.save(pendingWithdrawal());
  settings.payouts = 'failed';
  payouts.withdraw(me(), payouts.listed(me()).upi[0]!.beneId, 100);
  settings.payouts = 'success';
  await resume();
  expect(getToast().title).toBe('Withdraw failed');
});

test('the result of a payout that is still pending after a restart is shown later', async () => {
  const { payouts, settings } = sandbox.world;
  await pendingPayments.save(pendingWithdrawal());
  settings.payouts = 'pending';
  payouts.withdraw(me(), payouts.listed(me()).upi[0]!.beneId, 100);
  settings.payouts = 'success';
  await resume();
  payouts.conclude(payouts.pending(me())[0]!, 'failed');
  await store.dispatch(announcePayouts());
  expect(getToast().title).toBe('Withdraw failed');
});

test('the balance is requested again if that fails after a payment', async () => {
  const path = '/user/wallet/getwallet';
  sandbox.interference.add({ path, status: 500, times: 3 });
  await store.dispatch(getPaymentCase('creating a league')[2]());
  const { total_amount } = sandbox.world.ledger.walletBalance(me().id);
  await waitUntil(() => store.getState().userReducer.walletBalance.total_amount === total_amount);
});

test('data that an incomplete response omits is loaded', async () => {
  const [, payouts, withdrawal] = getPaymentCase('a withdrawal to an account');
  sandbox.interference.add({ path: payouts, method: 'POST', lost: true, status: 200 });
  await store.dispatch(withdrawal());
  expect(getToast().title).toBe('Withdraw Success');

  const [, entries, entry] = getPaymentCase('joining');
  const body = { id: findJoinableLeagueId(), match_id: match.id };
  sandbox.interference.add({ path: entries, method: 'POST', lost: true, status: 200, body });
  await store.dispatch(entry());
  const { total_amount } = sandbox.world.ledger.walletBalance(me().id);
  await waitUntil(() => store.getState().userReducer.walletBalance.total_amount === total_amount);
});

test('the user can join a league while another join is in progress', async () => {
  const before = countPayments();
  const path = '/match/leagues/join-multiple';
  sandbox.interference.add({ path, method: 'POST', delay: 200 });
  const squad_id = [match.squads.of(me())[0]!.id];
  const leagues = match.leagues.filter(
    (one) => one.record.entry_fee > 0 && one.freeSlots > 9 && !match.joined.get(me())?.has(one),
  );
  const joins = leagues.slice(0, 2).map(({ record: { id } }) => {
    const body = { match_id: match.id, league_id: id, squad_id };
    return store.dispatch(joinLeagueMultipleSquad(body));
  });
  await Promise.all(joins);
  expect(countPayments()).toBe(before + 2);
});

test('the leagues and matches are loaded until they contain a new join', async () => {
  const empty = { status: 200, body: { leagues: [] }, times: 2 };
  const id = findJoinableLeagueId();
  const getJoinedLeagues = () =>
    store.getState().leaguesReducer.joinedLeaguesByMatchId[match.id] ?? [];
  sandbox.interference.add({ path: '/match/leagues/myleagues', method: 'GET', ...empty });
  await joinAnotherLeague();
  await waitUntil(() => getJoinedLeagues().some((league) => league.id === id));
  const getUpcomingMatches = () =>
    store.getState().matchReducer.upcomingMatches.matches?.[match.sport] ?? [];
  await waitUntil(() =>
    getUpcomingMatches().some((each) => each.id === match.id && !!each.leagues_joined),
  );
});

test('a late join is not taken for a private league that was not created', async () => {
  store.dispatch({ type: 'TOGGLE_ERROR_MESSAGE', showToast: true, errorMessage: {} });
  const late = match.squads.of(me())[0]!;
  const league = match.leagues.find((one) => one.record.id === findJoinableLeagueId())!;
  const since = Date.now() - 60_000;
  const joining = { leagueId: league.record.id, squads: [late.id] };
  await pendingPayments.save(
    pendingLeague({ id: enteringLeague(league.record.id).name, since, joining }),
  );
  await pendingPayments.save(
    pendingLeague({ id: creatingLeague(match.id).name, since, knownIds: getJoinedLeagueIds() }),
  );
  const end = resume();
  await new Promise((resolve) => realSetTimeout(resolve, 300));
  expect(getToast().title).toBeUndefined();
  join(sandbox.world, me(), league, [late]);
  await waitUntil(() => getToast().title === 'League Joined Successfully');
  await end;
});

describe('a join without a response', () => {
  const path = '/match/leagues/join-multiple';
  const enter = (league_id: number, ...squad_id: number[]) =>
    store.dispatch(joinLeagueMultipleSquad({ match_id: match.id, league_id, squad_id }));
  const leagueOf = (id: number) => match.leagues.find(({ record }) => record.id === id)!;
  const first = () => match.squads.of(me())[0]!;
  const second = () => match.squads.of(me())[1] ?? saveSquad(sandbox, match, me());

  test('succeeds as soon as the league contains the squad', async () => {
    const id = findJoinableLeagueId();
    const titles = recordToastTitles();
    sandbox.interference.add({ path, method: 'POST', delay: 1500 });
    const end = enter(id, first().id);
    await new Promise((resolve) => realSetTimeout(resolve, 1000));
    join(sandbox.world, me(), leagueOf(id), [first()]);
    await end;
    expect(titles).toEqual(['League Joined Successfully']);
  });

  test.each([
    ['fails', false],
    ['succeeds late', true],
  ])(
    'can be repeated with the same squads, and is paid once if the first attempt %s',
    async (_, isLate) => {
      const id = findJoinableLeagueId();
      const before = countPayments();
      sandbox.interference.add({ path, method: 'POST', status: 504 });
      await enter(id, first().id);
      expect(getToast().title).toBe('Not joined yet');
      expect(isInProgress(enteringLeague(id))).toBe(false);
      await enter(id, second().id);
      expect(getToast().title).toBe('Still checking');
      expect(countPayments()).toBe(before);

      if (isLate) join(sandbox.world, me(), leagueOf(id), [first()]);
      await enter(id, first().id);
      expect(getToast().title).toBe('League Joined Successfully');
      expect(countPayments()).toBe(before + 1);
      await enter(id, second().id);
      expect(countPayments()).toBe(before + 2);
    },
  );

  test.each([
    ['was refused', 400, { message: 'Match started' }, 'Join League Failed'],
    ['found the league full', 409, { is_rejoin: true }, 'Still checking'],
  ])('is shown if it succeeds after a second attempt %s', async (_, status, body, title) => {
    const id = findJoinableLeagueId();
    sandbox.interference.add({ path, method: 'POST', status: 504 });
    await enter(id, first().id);
    sandbox.interference.add({ path, method: 'POST', status, body });
    await enter(id, first().id);
    expect(getToast().title).toBe(title);
    join(sandbox.world, me(), leagueOf(id), [first()]);
    // The phone's clock is set back.
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() - 3_600_000);
    await pendingPayments.readAll();
    await waitUntil(() => getToast().title === 'League Joined Successfully');
    clock.mockRestore();
  });

  test('is called failed when it can no longer succeed, unless it was repeated', async () => {
    const lose = async () => {
      const { id } = openPaidLeague().record;
      sandbox.interference.add({ path, method: 'POST', status: 502 });
      await enter(id, first().id);
      return id;
    };
    await lose();
    await enter(await lose(), first().id);
    const refused = await lose();
    sandbox.interference.add({ path, method: 'POST', status: 400, body: { title: 'Blocked' } });
    await enter(refused, first().id);
    expect(getToast().title).toBe('Blocked');
    await waitUntil(() => getToast().title === 'Earlier league not joined');
    store.dispatch({ type: 'TOGGLE_ERROR_MESSAGE', showToast: true, errorMessage: {} });
    await waitUntil(() => countPending() === 0);
    expect(getToast()).toEqual({});
  });

  test('is called failed even if the last check gets no response', async () => {
    const { id } = openPaidLeague().record;
    const joining = { leagueId: id, squads: [first().id] };
    const since = Date.now() - 95_000;
    await pendingPayments.save(pendingLeague({ id: enteringLeague(id).name, joining, since }));
    store.dispatch({ type: 'TOGGLE_ERROR_MESSAGE', showToast: true, errorMessage: {} });
    const details = `/match/leagues/${id}`;
    const breakSecondCheck = ({ url = '' }) => {
      if (!url.startsWith(details)) return;
      sandbox.app.server.off('request', breakSecondCheck);
      sandbox.interference.add({ path: details, cut: true, times: 2 });
    };
    sandbox.app.server.on('request', breakSecondCheck);
    await store.dispatch(followJoin(enteringLeague(id).name));
    expect(getToast().title).toBe('Earlier league not joined');
  });

  test('is called failed even if its checks end during a second attempt', async () => {
    const { id } = openPaidLeague().record;
    const joining = { leagueId: id, squads: [first().id] };
    const since = Date.now() - 94_000;
    await pendingPayments.save(pendingLeague({ id: enteringLeague(id).name, joining, since }));
    void store.dispatch(followJoin(enteringLeague(id).name));
    sandbox.interference.add({ path, status: 409, body: { is_rejoin: true }, delay: 1000 });
    await enter(id, first().id);
    expect(getToast().title).toBe('Still checking');
    await waitUntil(() => getToast().title === 'Earlier league not joined');
  });

  test.each([
    ['after the fee has risen', undefined],
    ['after it has filled the league', { status: 200, body: { is_rejoin: true } }],
  ])('succeeds if it is repeated %s', async (_, response) => {
    const id = findJoinableLeagueId();
    const body = { match_id: match.id, league_id: id, squad_id: [first().id] };
    const joining = { leagueId: id, squads: body.squad_id };
    await pendingPayments.save(pendingLeague({ id: enteringLeague(id).name, joining }));
    join(sandbox.world, me(), leagueOf(id), [first()]);
    if (response) sandbox.interference.add({ path, method: 'POST', ...response });
    const offerOther = jest.fn();
    const shown = { fee: 'FREE' } as const;
    await store.dispatch(joinLeagueMultipleSquad(body, undefined, undefined, offerOther, shown));
    expect(getToast().title).toBe('League Joined Successfully');
    expect(offerOther).not.toHaveBeenCalled();
  });

  test('cannot be repeated after the match has started', async () => {
    const putServerAhead = (seconds: number) =>
      store.dispatch({
        type: t.GET_UPCOMING_MATCHES_LIST,
        upcomingMatches: {},
        serverTimeDiff: -seconds,
      });
    // The server's time is loaded with the matches, after earlier joins.
    sandbox.interference.add({
      path: '/match/matches/upcoming-matches',
      cut: true,
      times: Infinity,
    });
    await store.dispatch(matchByMatchId(match.id));
    sandbox.interference.add({ path, method: 'POST', status: 504, delay: 500 });
    const end = enter(findJoinableLeagueId(), first().id);
    // Matches that were requested before may still arrive.
    await new Promise((resolve) => realSetTimeout(resolve, 400));
    putServerAhead((match.startsAt - Date.now()) / 1000 + 1);
    await end;
    expect(getToast().title).toBe('Match started');
    await waitUntil(() => getToast().title === 'Earlier league not joined');
    expect(getToast().description).toBe('No money was deducted.');
    putServerAhead(0);
  });

  test('does not block the user after a restart, and is shown if it succeeds late', async () => {
    const copy = { ...structuredClone(fullDuel.record), total_count: 0 };
    const { id } = sandbox.world.matches.openLeague(match, copy).record;
    const joining = { leagueId: id, squads: [first().id] };
    await pendingPayments.save(pendingLeague({ id: enteringLeague(id).name, joining }));
    store.dispatch({ type: 'TOGGLE_ERROR_MESSAGE', showToast: true, errorMessage: {} });
    await resume();
    expect(isInProgress(enteringLeague(id))).toBe(false);
    const results: string[] = [];
    const stop = onOperationEnd(enteringLeague(id), ({ type }) => results.push(type) > 0);
    const { promoCodes } = sandbox.world;
    promoCodes.redeem(me().id, Number(promoCodes.listFor(me().id)[0]!.id));
    store.dispatch(setTooltipCoachMarks(true));
    join(sandbox.world, me(), leagueOf(id), [first()]);
    await waitUntil(() => getToast().title === 'League Joined Successfully');
    // It may be a new user's first league, which ends the tour.
    await waitUntil(() => !store.getState().userReducer.tooltipCoachMarkStatus);
    // The join has used a code.
    const getPromoCodes = () => store.getState().leaguesReducer.promoCodes ?? [];
    await waitUntil(() => getPromoCodes().some(({ redeemed_count: used }) => used === 1));
    await waitUntil(
      () => !storage.values.get(`pendingPayments of ${me().id}`)?.includes(`league ${id}`),
    );
    // No other squad of the user can join a head-to-head league.
    expect(results).toEqual(['joined', 'closed']);
    stop();
  });

  test('is shown if an earlier attempt has joined with only some of its squads', async () => {
    const { id } = openPaidLeague().record;
    const joining = { leagueId: id, squads: [first().id, second().id] };
    const since = Date.now() - 95_000;
    await pendingPayments.save(pendingLeague({ id: enteringLeague(id).name, joining, since }));
    join(sandbox.world, me(), leagueOf(id), [first()]);
    store.dispatch({ type: 'TOGGLE_ERROR_MESSAGE', showToast: true, errorMessage: {} });
    const joined: unknown[] = [];
    const stop = onOperationEnd(enteringLeague(id), (result) => joined.push(result) > 0);
    await resume();
    await waitUntil(() => getToast().title === 'League Joined Successfully');
    expect(joined).toEqual([{ type: 'joined', squads: [first().id] }]);
    stop();
  });
});

test('a squad that was saved late counts as saved if it is sent again', async () => {
  const body = squadBody(sandbox, match, 'late');
  const path = '/match/squad';
  const save = () => store.dispatch(createSquad(body, match.id, callbackMock));
  // If a response takes half a second, the app sends the squad again: timers are 20 times as fast.
  sandbox.interference.add({ path, method: 'POST', status: 504, times: 2 });
  await save();
  sandbox.interference.clear();
  expect(getToast().title).toBe('SQUAD CREATION FAILED');
  await post(sandbox.world.url + path, body);
  for (const title of ['Squad Created Successfully', 'SQUAD CREATION FAILED']) {
    await save();
    expect(getToast().title).toBe(title);
  }
});

test.each<[string, string, () => unknown, boolean]>([
  ['is not taken for a league that was joined in the meantime', '', joinAnotherLeague, false],
  ['is not taken for a public league', 'Two of us', addToAnotherLeague, false],
  ['is not taken for one with another name', 'Two of us', () => postLeague('Three of us'), false],
  ['is found by its name', 'Two of us', () => postLeague('Two of us'), true],
])('a new private league %s', async (_league, name, changeLeagues, isFound) => {
  const like = name ? { name, user_id: me().id } : undefined;
  const entry = pendingLeague({ knownIds: getJoinedLeagueIds(), like });
  await pendingPayments.save(entry);
  await changeLeagues();
  expect(await findLeague(entry)).toEqual(isFound ? expect.objectContaining({ name }) : null);
  await pendingPayments.remove(entry.id);
});

test('a new league that appears late is not shown as failed', async () => {
  const [, path, create, success] = getPaymentCase('creating a league');
  sandbox.interference.add({ path, method: 'POST', status: 504 });
  const end = store.dispatch(create());
  await new Promise((resolve) => realSetTimeout(resolve, 500));
  await postLeague('Two of us');
  await end;
  expect(getToast().title).toBe(success);
});

test('a new league is the result of only one of two lost requests', async () => {
  const entries = ['first', 'second'].map((id) =>
    pendingLeague({ id, knownIds: getJoinedLeagueIds() }),
  );
  for (const one of entries) await pendingPayments.save(one);
  addToAnotherLeague();
  const found = await Promise.all(entries.map(findLeague));
  expect(found.filter(Boolean)).toHaveLength(1);
  for (const { id } of entries) await pendingPayments.remove(id);
});

test('a user who may not see a league has not joined it', async () => {
  const entry = pendingLeague({});
  const joining = { leagueId: findJoinableLeagueId(), squads: [squadId()] };
  const refuse = (body: object, status = 403) =>
    sandbox.interference.add({
      path: `/match/leagues/${joining.leagueId}`,
      method: 'GET',
      status,
      body,
    });
  refuse({ message: 'This league is for new players only.' });
  expect(await findLeague({ ...entry, joining })).toBeNull();
  // A refusal without a reason may come from a gateway.
  refuse({ error: 'Forbidden' });
  expect(await findLeague({ ...entry, joining })).toBeUndefined();
  // A server that breaks down says nothing about the league.
  refuse({ message: 'We are down' }, 500);
  expect(await findLeague({ ...entry, joining })).toBeUndefined();
});

test('joining a similar league fails if that one is full, too', async () => {
  const body = { is_rejoin: true, message: 'This one got filled, too.' };
  sandbox.interference.add({ path: '/match/leagues/re-join', status: 200, body });
  const similar = { match_id: match.id, league_id: fullDuel.record.id, squad_id: squadId() };
  await store.dispatch(rejoinH2HLeague(similar));
  expect(getToast()).toMatchObject({ title: 'League Joined Failed', description: body.message });
});

test("a payment is not in the future after the phone's clock was set back", async () => {
  await pendingPayments.save(pendingLeague({ since: Date.now() + 3_600_000 }));
  await pendingPayments.readAll();
  const [entry] = await pendingPayments.readAll();
  expect(entry!.since).toBeLessThanOrEqual(Date.now());
  await pendingPayments.remove('mine');
});

test('a lucky card is open even if the response gets lost', async () => {
  const card = sandbox.world.luckyCards.draw(me().id, 5000)!;
  const onOpen = jest.fn();
  const path = '/user/wallet/surprise-bonus';
  sandbox.interference.add({ path, method: 'POST', lost: true });
  await store.dispatch(openSurpriseBonus(card, onOpen));
  expect([card.is_open, onOpen.mock.calls.length]).toEqual([true, 1]);
});

test('a change that times out is not called failed', async () => {
  const adapter: AxiosAdapter = async (config) => {
    await new Promise((resolve) => realSetTimeout(resolve, 40));
    // Android reports a timeout like this.
    throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
  };
  const sent = post<object, object>('/', {}, { config: { adapter }, timeout: 20 });
  expect(await recover<object, object>(sent, async () => null, STILL_CHECKING)).toMatchObject({
    data: STILL_CHECKING,
  });
});

test.each([
  ['paid', 1, 'Payment Success'],
  ['paid', Infinity, STILL_CHECKING.title],
  ['pending', 0, 'Payment pending'],
  ['failed', 0, 'Payment failed'],
] as const)('a %s deposit with %s lost responses shows "%s"', async (end, times, title) => {
  const { deposits } = sandbox.world;
  const { id } = deposits.create(me(), 100);
  deposits.conclude(id, end);
  if (times) sandbox.interference.add({ path: '/user/wallet/verify', cut: true, times });
  await store.dispatch(verifyOrder(me().id, id, callbackMock, callbackMock));
  sandbox.interference.clear();
  expect(getToast().title).toBe(title);
});

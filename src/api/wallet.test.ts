import {
  callbackMock,
  dispatchesFailure,
  setUpSignedInUser,
  testActionCreators,
} from '../../test/actionCreators';
import { analytics } from '../../test/platform/analytics';
import { appEvents } from '../../test/platform/appEvents';
import { attribution } from '../../test/platform/attribution';
import { requestsDuring } from '../../test/sandbox';
import * as t from '../core/actionTypes';
import { store } from '../core/store';
import { fetchCheckoutDetails } from './deposits/checkoutOrders';
import { STILL_CHECKING } from './payments/lostResponses';
import { PAYOUTS_MISSING } from './payments/payoutList';
import * as wallet from './wallet';

const { sandbox, me } = setUpSignedInUser();
const world = () => sandbox.world;
const getBalance = () => world().ledger.walletBalance(me().id).total_amount;
const history = (limit: number, offset = 0) =>
  world().ledger.transactions(me().id, { offset, limit });

const TRY_AGAIN = 'Unable to process your request, please try again';
const noMoney: [string, string] = ['Unable to add money', TRY_AGAIN];
const link = expect.stringContaining('/pages/checkout?session=') as unknown;

testActionCreators<typeof wallet>(sandbox, {
  getWallet: [
    () => wallet.getWallet(),
    () => ({ state: { 'userReducer.walletBalance.total_amount': getBalance() } }),
    dispatchesFailure(t.GET_WALLET),
  ],
  getWalletInfo: [
    () => wallet.getWalletInfo(),
    () => ({
      state: {
        'userReducer.walletBalance.total_amount': getBalance(),
        'userReducer.userData.team_name': 'AshaXI',
        'userReducer.walletInfoLoaded': true,
      },
    }),
    dispatchesFailure(t.GET_WALLET_INFO),
  ],
  getWithdrawInfo: [
    () => wallet.getWithdrawInfo(),
    {
      dispatched: [{ type: t.GET_WITHDRAW_INFO, userData: expect.objectContaining({ level: 12 }) }],
    },
    dispatchesFailure(t.GET_WALLET_INFO),
  ],
  getPerqsCoins: [
    () => wallet.getPerqsCoins(),
    () => ({
      state: {
        'userReducer.walletBalance.perq': world().ledger.balance(me().id).perq,
        'userReducer.isPerqsLoaded': true,
      },
    }),
    { dispatched: [{ type: t.GET_PERQS, payload: { unableToFetch: true, isPerqsLoaded: false } }] },
  ],
  getTDSInfo: [
    () => wallet.getTDSInfo(),
    { state: { 'userReducer.tdsInfo.tdsInfo.tax_liability': expect.any(Number) } },
    dispatchesFailure(t.GET_TDS_INFO),
  ],
  addMoney: [
    () => wallet.addMoney('200', 'Wallet', callbackMock, me().id),
    { callbackCalls: [[link]] },
    { failure: noMoney },
  ],
  verifyOrder: [
    () => {
      const order = world().deposits.create(me(), 500);
      world().deposits.conclude(order.id, 'paid');
      return wallet.verifyOrder(me().id, order.id, callbackMock, callbackMock);
    },
    () => ({
      callbackCalls: [
        [expect.objectContaining({ txStatus: 'SUCCESS' })],
        [true, expect.anything()],
      ],
      success: ['Payment Success', 'Money has been added. You have a lucky card in your wallet.'],
      state: { 'userReducer.walletBalance.total_amount': getBalance() },
    }),
    { callbackCalls: [[undefined]], failure: [STILL_CHECKING.title, STILL_CHECKING.message] },
  ],
  withdraw: [
    () => wallet.withdraw('100', 'upi', callbackMock, me().id),
    {
      callbackCalls: [[{ status: 'Success' }]],
      dispatched: [{ type: t.WITHDRAW_SUCCESS }],
      success: ['Withdrawal Success', 'Your money is on its way.'],
    },
    {
      callbackCalls: [[{ status: 'failed' }]],
      failure: ['Withdrawal status', PAYOUTS_MISSING.message],
    },
  ],
  RefreshTransactionList: [
    () => wallet.RefreshTransactionList(0, 10, callbackMock),
    () => ({
      callbackCalls: [[200, history(10)]],
      state: {
        'userReducer.transactionList': history(10),
        'userReducer.isFetchingTransactions': false,
      },
    }),
    {
      dispatched: [
        { type: t.SET_IS_FETCHING_TRANSACTION, payload: true },
        { type: t.REFRESH_TRANSACTION_LIST, unableToFetch: true },
      ],
    },
  ],
  getTransactionPaginatedList: [
    () => wallet.getTransactionPaginatedList(10, 5),
    () => ({ state: { 'userReducer.transactionList': history(15) } }),
    dispatchesFailure(t.TRANSACTION_PAGINATION),
  ],
});

test.each([
  ['getWalletInfo', wallet.getWalletInfo],
  ['getWithdrawInfo', wallet.getWithdrawInfo],
])('%s updates the balance even if the profile cannot be loaded', async (_name, load) => {
  world().ledger.credit(me().id, 'deposited', 25, { transaction_type: 'Adjusted' });
  sandbox.interference.add({ path: '/user/auth/profile', status: 500 });
  await store.dispatch(load());
  expect(store.getState().userReducer.walletBalance.total_amount).toBe(getBalance());
});

const pending = 'Payment pending';
const [paid, received, refused] = ['Payment Success', 'Payment received', 'Payment failed'];
test.each([
  [{ txStatus: 'SUCCESS', orderStatus: 'PAID', amount: 50 }, paid, 'add_money_completed', true],
  [{ txStatus: 'SUCCESS', orderStatus: 'PAID', amount: 49 }, paid, 'add_money_completed', false],
  [{ txStatus: 'SUCCESS', orderStatus: 'ACTIVE', amount: 49 }, received, 'add_money_failed', false],
  [{ txStatus: 'PENDING', orderStatus: 'ACTIVE', amount: 49 }, pending, 'add_money_failed', false],
  [{ txStatus: 'PENDING', orderStatus: 'ON_HOLD', amount: 49 }, pending, 'add_money_failed', false],
  [{ txStatus: 'PENDING', orderStatus: 'EXPIRED', amount: 49 }, refused, 'add_money_failed', false],
  [{ txStatus: 'FAILED', orderStatus: 'EXPIRED', amount: 50 }, refused, 'add_money_failed', true],
])('the order %j shows "%s" and logs %s', async (order, title, outcome, isLarge) => {
  const isPaid = outcome === 'add_money_completed';
  const bonus = { signup_bonus_earned: 25, remaining_signup_bonus: 50 };
  const body = { ...order, ...bonus, first_deposit_bonus_added: true };
  sandbox.interference.add({ path: '/user/wallet/verify', status: 200, body });
  jest.clearAllMocks();
  await store.dispatch(wallet.verifyOrder(me().id, 'order_1', callbackMock, callbackMock));

  const getAlias = (call: { alias: string }[]) => call[0]?.alias;
  expect(attribution.logRegistration.mock.calls.map(getAlias)).toEqual([
    ...(isPaid ? [outcome] : []),
    outcome,
    ...(isLarge ? ['add_money_above_50'] : []),
  ]);
  expect(attribution.logPurchase).toHaveBeenCalledTimes(isPaid ? 1 : 0);
  expect(appEvents.logPurchase).toHaveBeenCalledTimes(isPaid ? 1 : 0);
  expect(appEvents.logEvent.mock.calls.map(([name]) => name)).toEqual([outcome]);
  expect(analytics.logPurchase).toHaveBeenCalledWith({
    value: order.amount,
    price: order.amount,
    currency: 'INR',
    order_id: 'order_1',
    transaction: 'order_1',
    status: order.txStatus,
  });
  expect(store.getState().commonReducer).toMatchObject({
    errorMessage: { title },
    signUpBonusModalVisible: false,
    signUpBonusAmount: 25,
    remainingSignUpBonusAmount: 50,
    firstDepositBonusAdded: true,
  });
});

test.each([
  ['TDS Deduction', 'Won', 'TDS_deduction'],
  ['Won', 'TDS_Certificate', 'Won'],
  ['', 'TDS_Certificate', 'TDS_Certificate'],
])('the filter "%s" with the default "%s" requests %s', async (filter, defaultType, type) => {
  store.dispatch({ type: t.SET_TRANSACTION_FILTER, payload: filter });
  const requests = await requestsDuring(sandbox, () =>
    store.dispatch(wallet.RefreshTransactionList(0, 10, undefined, defaultType)),
  );
  const query = `?offset=0&limit=10&transaction_type=${type}`;
  expect(requests).toContain(`/user/wallet/gettransaction${query}`);
});

test('null and missing amounts are stored as 0', async () => {
  const body = { total_amount: 40, unutilized_amount: 40, bonus_amount: null };
  sandbox.interference.add({ path: '/user/wallet/getwallet', status: 200, body });
  await store.dispatch(wallet.getWallet());
  const zeroAmounts = { bonus_amount: 0, withdrawal_amount: 0 };
  expect(store.getState().userReducer.walletBalance).toMatchObject(zeroAmounts);
});

test('the history has no transactions of the last filter, and no gaps', async () => {
  const selectFilter = (payload: string) =>
    store.dispatch({ type: t.SET_TRANSACTION_FILTER, payload });
  const rows = () => store.getState().userReducer.transactionList;
  selectFilter('All');
  const lateResponse = store.dispatch(wallet.RefreshTransactionList(0, 10));
  selectFilter('Deposited');
  await store.dispatch(wallet.RefreshTransactionList(0, 2));
  await lateResponse;
  expect(rows().map((row) => row.transaction_type)).toEqual(['Deposited', 'Deposited']);

  await store.dispatch(wallet.getTransactionPaginatedList(3, 1));
  expect(rows()).toHaveLength(2);
  await store.dispatch(wallet.getTransactionPaginatedList(2, 1));
  expect(rows()).toHaveLength(3);

  // More new transactions than fit into a page.
  for (const amount of [11, 12, 13]) {
    world().ledger.credit(me().id, 'deposited', amount, { transaction_type: 'Deposited' });
  }
  await store.dispatch(wallet.getTransactionPaginatedList(0, 2));
  expect(rows().map((row) => row.amount)).toEqual(
    [13, 12, 11].concat(
      rows()
        .slice(3)
        .map((row) => row.amount ?? 0),
    ),
  );
  expect(rows()).toHaveLength(6);
});

test('a new order with status 201 can be paid', async () => {
  const order = { payment_session_id: 'session_1', order_id: 'order_1' };
  sandbox.interference.add({ path: '/user/wallet/add-money', status: 201, body: { body: order } });
  expect(await fetchCheckoutDetails(100, jest.fn())).toEqual(order);
});

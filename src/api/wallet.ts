/*
 * Builds the thunks that load the user's wallet, start deposits, check orders, withdraw money and
 * page through the transaction history. The wallet loaders pass each response through a guard made
 * before the request, then dispatch either the merged data or an `unableToFetch` flag. A deposit
 * has two halves: `addMoney` fetches the link of the payment page, and `verifyOrder` later turns
 * the order into analytics events, a toast and a reload of the wallet. `addMoney` and `withdraw`
 * are wrapped in `oneAtATime`. The history thunks share a page loader that drops its result once
 * the chosen filter has changed.
 */
import * as t from '../core/actionTypes';
import { callAllEvents } from '../core/analytics';
import {
  ADD_MONEY,
  GET_PERQS,
  GET_PROFILE,
  GET_TDS_INFO,
  GET_WALLET,
  REQUEST_TRANSFER,
  TRANSACTION_PAGINATION,
  VERIFY_ORDER,
} from '../core/endpoints';
import { transactionKey } from '../core/money/mergeTransactions';
import { isPaid, isUndecided } from '../core/money/orders';
import type { Id } from '../core/records/id';
import type { UserData } from '../core/records/user';
import type {
  OrderVerification,
  TdsInfo,
  Transaction,
  WalletBalance,
} from '../core/records/wallet';
import type { Dispatch, RootState, Thunk } from '../core/store';
import { analytics } from '../platform/analytics';
import { appEvents } from '../platform/appEvents';
import { attribution } from '../platform/attribution';
import {
  appendEncoded,
  get,
  getRequired,
  getList,
  post,
  getFailureReason,
  requestConfigs,
  thunk,
  withQuery,
  type ApiResponse,
  type ServerTexts,
} from './http/request';
import { createUserDataGuard } from './http/staleGuard';
import {
  isGone,
  NOTHING_DONE,
  recover,
  STILL_CHECKING,
  toResponse,
} from './payments/lostResponses';
import { oneAtATime, withdrawing } from './payments/moneyOperations';
import { type Payout, payoutList, PAYOUTS_MISSING } from './payments/payoutList';
import { findNewIn, readKnownIds, sendPayment } from './payments/pendingPayments';
import { logRegistration, withoutTokens, type Tokens } from './session/sessionStart';
import { failureToast, successToast, TRY_AGAIN } from './toast';

/**
 * Resolves to true only if the wallet arrived. Anything else is stored as `unableToFetch`, so a
 * caller can ignore the result and still leave the failure visible in the store.
 */
export const getWallet = (): Thunk<Promise<boolean>> =>
  thunk(async (dispatch, getState) => {
    const { mergeWallet } = createUserDataGuard(getState);
    const response = await getRequired<WalletBalance>(GET_WALLET);
    dispatch(
      response.ok
        ? { type: t.GET_WALLET, walletBalance: mergeWallet(response.data) }
        : { type: t.GET_WALLET, unableToFetch: true },
    );
    return response.ok;
  });

/**
 * Loads the wallet and the profile. If one request fails, stores the other result and returns
 * undefined.
 */
async function loadAccount(dispatch: Dispatch, getState: () => RootState) {
  const { mergeWallet, mergeProfile } = createUserDataGuard(getState);
  // Both requests run side by side and are judged separately below. That relies on failures
  // arriving as responses with `failed` set: a rejection here would skip all the dispatches.
  const [wallet, profile] = await Promise.all([
    getRequired<WalletBalance>(GET_WALLET),
    getRequired<UserData & Tokens>(GET_PROFILE),
  ]);
  const walletBalance = wallet.failed ? undefined : mergeWallet(wallet.data);
  // The profile response can carry session tokens. They are removed before the merge so that they
  // don't end up in the user data.
  const userData = profile.failed ? undefined : mergeProfile(withoutTokens(profile.data));
  // With both parts present nothing is dispatched here: the caller stores them together under its
  // own action type.
  if (walletBalance && userData) return { walletBalance, userData };
  // A partial result is still kept. If the wallet loads and the profile fails, GET_WALLET stores
  // the balance, then GET_WALLET_INFO marks the load as failed, and the caller gets undefined and
  // dispatches nothing more.
  if (walletBalance) dispatch({ type: t.GET_WALLET, walletBalance });
  if (userData) dispatch({ type: t.GET_PROFILE, userData });
  dispatch({ type: t.GET_WALLET_INFO, unableToFetch: true });
  return undefined;
}

export const getWalletInfo = (): Thunk<Promise<boolean>> =>
  thunk(async (dispatch, getState) => {
    const account = await loadAccount(dispatch, getState);
    if (account) dispatch({ type: t.GET_WALLET_INFO, ...account });
    return !!account;
  });

/**
 * Differs from `getWalletInfo` only in the action that carries a complete result. A failure is
 * reported by `loadAccount`, so it arrives as GET_WALLET_INFO here too.
 */
export const getWithdrawInfo = (): Thunk<Promise<boolean>> =>
  thunk(async (dispatch, getState) => {
    const account = await loadAccount(dispatch, getState);
    if (account) dispatch({ type: t.GET_WITHDRAW_INFO, ...account });
    return !!account;
  });

export const getPerqsCoins = (): Thunk<Promise<boolean>> =>
  thunk(async (dispatch, getState) => {
    const { mergeWallet } = createUserDataGuard(getState);
    const response = await getRequired<WalletBalance>(GET_PERQS, {
      config: requestConfigs.uncredentialed,
    });
    if (response.ok) {
      const payload = { walletBalance: mergeWallet(response.data), isPerqsLoaded: true };
      dispatch({ type: t.GET_PERQS, payload });
    }
    // Tested apart from `ok`, so a response that is neither ok nor failed would change nothing in
    // the store.
    if (response.failed) {
      dispatch({ type: t.GET_PERQS, payload: { unableToFetch: true, isPerqsLoaded: false } });
    }
    return response.ok;
  });

export const getTDSInfo = (): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await get<{ tdsInfo?: TdsInfo }>(GET_TDS_INFO);
    if (response.ok) dispatch({ type: t.GET_TDS_INFO, tdsInfo: response.data });
    if (response.failed) dispatch({ type: t.GET_TDS_INFO, unableToFetch: true });
    return response.ok;
  });

/** Loads the URL of the web page on which the deposit is paid. */
export const addMoney = oneAtATime(
  (
    amount: number | string,
    fromScreen: string,
    onLink: (paymentLink: string) => void,
    userId?: Id,
  ): Thunk<Promise<void>> =>
    thunk(async (dispatch) => {
      const response = await post<
        { body?: { paymentLink?: string } } & ServerTexts,
        ServerTexts & { amount?: string | number }
      >(withQuery(ADD_MONEY, { source: 'app' }), {
        amount: Number(amount),
        from_screen: fromScreen,
        sport_type: 'cricket',
      });
      // False, undefined or an empty string all count as no link, so an ok response without a
      // usable link falls through to the last branch.
      const paymentLink = response.ok && response.data.body?.paymentLink;
      // Having the link means only that the payment page can be opened. Whether the user paid is
      // settled later by `verifyOrder`.
      if (paymentLink) {
        const payload = { amount: Number(amount), from: fromScreen };
        callAllEvents('payment_trans_success', userId, payload);
        onLink(paymentLink);
        return;
      }
      // In a failed response `amount` is a text about the entered amount, not a number. It wins
      // over the general message: with `message` "Invalid request" and `amount` "Too low", the
      // toast is given "Too low". The `?? {}` covers a failure without a body.
      if (response.failed) {
        const { title, message, amount: amountError } = response.data ?? {};
        const texts = { title, message: amountError || message };
        dispatch(failureToast('Unable to add money', TRY_AGAIN, texts));
        return;
      }
      // Reached when the request did not fail but brought no link.
      callAllEvents('payment_trans_fail', userId, { amount, reason: getFailureReason(response) });
      dispatch(failureToast('Unable to add money', TRY_AGAIN, response.data));
    }),
  () => ({ name: 'payment page' }),
);

/** Reports the result of a deposit to all analytics services. */
function logDeposit(userId: Id, orderId: string, order: OrderVerification, paid: boolean): void {
  // A missing amount is reported as 0, which also keeps the order below the threshold of 50 at the
  // end.
  const amount = order.amount ?? 0;
  // `paid` comes from the caller and is stricter than the transaction status. An order that is
  // neither FAILED nor paid sends neither of these two events.
  if (order.txStatus === 'FAILED') callAllEvents('add_money_failure', userId, { amount });
  if (paid) {
    callAllEvents('add_money_success', userId, { transaction_id: orderId, amount });
    const purchase = { revenue: amount, currency: 'INR', price: amount };
    // Not awaited, and a rejection is swallowed, so trouble in one analytics service neither
    // delays the reports to the others nor surfaces as an unhandled rejection.
    void attribution.logPurchase('Deposit', purchase).catch(() => {});
    logRegistration('add_money_completed', purchase);
    appEvents.logPurchase(amount, 'INR', { param: 'value' });
  }
  const details = {
    order_id: orderId,
    transaction: orderId,
    status: order.txStatus,
    price: amount,
    currency: 'INR',
  };
  analytics.logPurchase({ value: amount, ...details });
  const outcome = paid ? 'add_money_completed' : 'add_money_failed';
  logRegistration(outcome, { amount, ...details });
  appEvents.logEvent(outcome, { amount, ...details });
  if (amount >= 50) {
    logRegistration('add_money_above_50', { order_id: orderId, price: amount, currency: 'INR' });
  }
}

const pendingToast = failureToast(
  'Payment pending',
  "Your bank is confirming it. Don't pay again, we'll tell you.",
);
/**
 * For an order that `isPaid` accepts although its `orderStatus` is not PAID: the money has left
 * the user but is not confirmed as booked.
 */
const notBookedToast = failureToast(
  'Payment received',
  'If it is not in your wallet in an hour, contact support.',
);
const failedToast = failureToast(
  'Payment failed',
  'If money was debited, your bank will refund it.',
);

/** With `knownOrder`, the order is not loaded again: a second response may lack its lucky card. */
export const verifyOrder = (
  userId: Id,
  orderId: string,
  onBonus: (won: true, card: unknown) => void,
  onData: (order?: OrderVerification) => void,
  knownOrder?: OrderVerification,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const url = withQuery(appendEncoded(VERIFY_ORDER, orderId), { source: 'app' });
    const loadOrder = () => getRequired<OrderVerification>(url);
    // Handed to `recover` along with the first request. A reload that is not ok becomes undefined,
    // so only a real order can replace a lost response.
    const reload = async () => {
      const reloaded = await loadOrder();
      return reloaded.ok ? reloaded.data : undefined;
    };
    const response = knownOrder
      ? toResponse(knownOrder)
      : await recover<OrderVerification, ServerTexts>(loadOrder(), reload, STILL_CHECKING);
    // Runs before the early return below, so the caller hears about a failure as well, as
    // undefined.
    onData(response.failed ? undefined : response.data);
    if (!response.ok) {
      // Other refusals say nothing about the money. The app checks the order until the result is
      // known.
      const texts = isGone(response) ? response.data : STILL_CHECKING;
      dispatch(failureToast('Unable to add money', TRY_AGAIN, texts));
      return;
    }
    const order = response.data;
    // Both conditions are needed before the app says that money was added. A paid order whose
    // `orderStatus` is something else makes this false and ends at `notBookedToast`.
    const isBooked = isPaid(order) && order.orderStatus === 'PAID';
    if (order.bonus_card) onBonus(true, order.bonus_card);
    logDeposit(userId, orderId, order, isBooked);
    // Not awaited: the toast below appears without waiting for the new balance.
    void dispatch(getWalletInfo());
    dispatch({ type: t.VERIFY_ORDER });
    // A missing or zero bonus leaves the stored bonus status as it is.
    if (order.signup_bonus_earned) {
      dispatch({
        type: t.UPDATE_SIGNUP_BONUS_STATUS,
        status: false,
        amount: order.signup_bonus_earned,
        remaining_amount: order.remaining_signup_bonus,
        first_deposit_bonus_added: order.first_deposit_bonus_added,
      });
    }
    // The order of the tests matters. A paid but unbooked order has to be caught before the last
    // line, which can only choose between pending and failed and would wrongly tell a paying user
    // one of those.
    if (isBooked) {
      const description = order.bonus_card
        ? 'Money has been added. You have a lucky card in your wallet.'
        : 'Money has been added to your wallet';
      dispatch(successToast('Payment Success', description));
    } else if (isPaid(order)) dispatch(notBookedToast);
    else dispatch(isUndecided(order) ? pendingToast : failedToast);
  });

/**
 * No screen uses this: they withdraw with an OTP, see `verifyWithdrawOtpAsync`. It covers
 * withdrawals without one, by UPI or to a Paytm wallet.
 */
export const withdraw = oneAtATime(
  (
    amount: number | string,
    mode: string,
    onResult: (result: { status: 'Success' | 'failed' }) => void,
    userId?: Id,
  ): Thunk<Promise<void>> =>
    thunk(async (dispatch) => {
      // Only 'paytmwallet' sets a transfer mode; any other `mode` leaves it undefined. `Number`
      // accepts the amount as typed, so '250' is sent as 250.
      const body = {
        amount: Number(amount),
        transferMode: mode === 'paytmwallet' ? 'paytm' : undefined,
      };
      // The ids of the existing payouts must be read before the request. If the response is lost,
      // `findNewIn` can then tell this payout from earlier ones. Without the list no request is
      // sent at all: the result is `NOTHING_DONE`, which takes the failure branch below.
      const knownIds = await readKnownIds(payoutList);
      const response: ApiResponse<Payout> = knownIds
        ? await sendPayment(
            { id: withdrawing.name, type: 'withdrawal', ...knownIds },
            () => post<Payout>(REQUEST_TRANSFER, body),
            findNewIn(payoutList),
          )
        : { ...NOTHING_DONE, data: PAYOUTS_MISSING };
      // An ok response is not enough, because the payout in it may itself have FAILED. Any other
      // transfer status counts as success here.
      if (!response.ok || response.data.transfer_status === 'FAILED') {
        onResult({ status: 'failed' });
        callAllEvents('withdraw_failed', userId, { amount, reason: getFailureReason(response) });
        dispatch(failureToast('Withdrawal status', TRY_AGAIN, response.data));
        return;
      }
      onResult({ status: 'Success' });
      const payout = { amount, paid_to: mode };
      appEvents.logEvent('withdraw_success', { ...payout });
      const { transaction_id } = response.data;
      callAllEvents('withdraw_success', userId, { ...payout, transaction_id });
      dispatch({ type: t.WITHDRAW_SUCCESS });
      dispatch(successToast('Withdrawal Success', '', response.data));
    }),
  () => withdrawing,
);

/**
 * The status is always 200, since a page that failed to load is not passed to the callback.
 */
type OnPage = (status: 200, page: Transaction[]) => void;

/**
 * Returns undefined if the user has chosen another filter since, which loads its own transactions.
 */
async function loadTransactionPage(
  getState: () => RootState,
  offset: number,
  limit: number,
  onPage?: OnPage,
  defaultType?: string,
): Promise<ApiResponse<Transaction[]> | undefined> {
  // Kept without the default, because it is compared with the store after the request. Comparing
  // `filter` instead would discard each page loaded with `defaultType` while no filter is chosen.
  const selectedFilter = getState().commonReducer.transactionFilter;
  const filter = selectedFilter || defaultType;
  const response = await getList<Transaction>(
    withQuery(TRANSACTION_PAGINATION, {
      offset,
      limit,
      transaction_type: filter === 'TDS Deduction' ? 'TDS_deduction' : filter,
    }),
  );
  // Comes before `onPage`, so a page for the old filter reaches neither the callback nor the
  // store.
  if (getState().commonReducer.transactionFilter !== selectedFilter) return undefined;
  if (response.ok) onPage?.(200, response.data);
  return response;
}

/** True if transactions may be missing between these and the stored ones. */
function hasGap(rows: readonly Transaction[], { userReducer }: RootState): boolean {
  // With stored keys b and a, the rows d and c share nothing, so something may lie between c and
  // b. Once b is among the rows, the two lists meet and the gap is closed. An empty store has no
  // gap, so a first load stops after one page.
  const storedKeys = new Set(userReducer.transactionList.map(transactionKey));
  return storedKeys.size > 0 && !rows.some((row) => storedKeys.has(transactionKey(row)));
}

/**
 * Loads the next page of the history. `offset` is the number of stored transactions. With 0, loads
 * all new ones.
 */
export const getTransactionPaginatedList = (
  offset: number,
  limit: number,
  onPage?: OnPage,
): Thunk<Promise<void>> =>
  thunk(async (dispatch, getState) => {
    const rows: Transaction[] = [];
    let page;
    do {
      // The offset grows with the rows collected so far. Starting at 0 with a limit of 10, a full
      // first page without a known transaction is followed by a request at offset 10. An empty
      // page ends the loop at the end of the history.
      page = await loadTransactionPage(getState, offset + rows.length, limit, onPage);
      if (page?.ok) rows.push(...page.data);
      // There may be more new transactions than fit into a page.
    } while (offset === 0 && page?.ok && page.data.length > 0 && hasGap(rows, getState()));
    // The list has been reloaded since and is shorter now: rows would be missing before this page.
    const isPastEnd = getState().userReducer.transactionList.length < offset;
    // With 20 transactions left in the store, a page requested at offset 40 is dropped. At offset
    // 0 this can't happen. A failed page is still reported, whatever the length of the list.
    if (!page || (page.ok && isPastEnd)) return;
    // If a later page of the loop fails, the rows collected before it are not stored, since
    // storing them would leave a gap in the history.
    dispatch(
      page.ok
        ? { type: t.TRANSACTION_PAGINATION, offset, transactionList: rows }
        : { type: t.TRANSACTION_PAGINATION, unableToFetch: true },
    );
  });

/**
 * Loads exactly one page and doesn't look for gaps. `defaultType` applies only while no filter is
 * chosen.
 */
export const RefreshTransactionList = (
  offset: number,
  limit: number,
  onPage?: OnPage,
  defaultType?: string,
): Thunk<Promise<void>> =>
  thunk(async (dispatch, getState) => {
    dispatch({ type: t.SET_IS_FETCHING_TRANSACTION, payload: true });
    const page = await loadTransactionPage(getState, offset, limit, onPage, defaultType);
    if (!page) return;
    dispatch(
      page.ok
        ? { type: t.REFRESH_TRANSACTION_LIST, transactionList: page.data }
        : { type: t.REFRESH_TRANSACTION_LIST, unableToFetch: true },
    );
  });

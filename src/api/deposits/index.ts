/**
 * Deposits through the payment gateway's checkout.
 *
 * Each order is stored on the phone until its result is known: Android may end the app while the
 * user pays in a bank's app. Before the user can start a new deposit, the open orders are checked.
 */
import { wait } from '../../core/async/wait';
import { withTimeout } from '../../core/async/withTimeout';
import { isPaid, isUndecided } from '../../core/money/orders';
import type { OrderVerification } from '../../core/records/wallet';
import { type Dispatch, store, type Thunk } from '../../core/store';
import { triggerAppRatingPopUp } from '../../core/triggerAppRatingPopUp';
import { app } from '../../platform/app';
import { payment } from '../../platform/payment';
import type { CheckoutError } from '../../platform/payment/types';
import { currentSession } from '../http/client';
import { interruptWaits } from '../http/interruptibleWait';
import { pauseBeforeCheck } from '../http/pause';
import { thunk, type ServerTexts } from '../http/request';
import { STILL_CHECKING } from '../payments/lostResponses';
import { depositing, notifyScreens, oneAtATime, refusedDeposit } from '../payments/moneyOperations';
import { refreshWallet } from '../payments/refreshWallet';
import { createStoredList } from '../payments/storedList';
import { failureToast, TRY_AGAIN } from '../toast';
import { waitForToastTurn } from '../waitForToastTurn';
import { actions } from '..';
import { fetchCheckoutDetails, verifyCheckoutOrder } from './checkoutOrders';
import { openCheckout } from './openCheckout';

/** In ms. The server learns of a payment a little later than the phone. */
const VERIFY_DELAY = 1000;

/** In ms. A closed checkout may still report its result for this long. */
const REPORT_TIMEOUT = 3000;

/** In ms. Users who have left a checkout can still pay in their bank's app for about this long. */
const LEFT_ORDER_LIFETIME = 15 * 60_000;

/** In ms. No bank takes longer to decide. */
const ORDER_LIFETIME = 7 * 24 * 60 * 60_000;

/** In ms. Users who want to add money wait no longer than this for the result of earlier orders. */
const CHECK_TIMEOUT = 5000;

const stillCheckingToast = failureToast(
  STILL_CHECKING.title,
  "Your last payment may have gone through. Don't pay again yet.",
);
const notAddedToast = failureToast(
  'Payment not added yet',
  "Don't pay twice. To add more money, tap again.",
);
const notReceivedToast = failureToast(
  'Payment not completed',
  'We received no money. You can pay again.',
);

/** An order whose result is not final yet. */
interface OpenOrder {
  id: string;
  since: number;
  /**
   * True if the user has finished the checkout, and false after leaving it. Undefined if Android has
   * closed the checkout or the app: the user may have paid. The bank may take long to confirm that.
   */
  isFinished?: boolean;
  /** True if the user has read that it is paid. The server has not added the money yet. */
  isAnnounced?: boolean;
}

const openOrders = createStoredList<OpenOrder>('openOrders');

/** The order whose checkout is open above the app. */
let checkoutOrderId: string | undefined;

export const isInCheckout = (): boolean => checkoutOrderId !== undefined;

/**
 * The results that the user has read, by order: "paid" means that the money is still to be added.
 * Each is shown only once, even if the phone has no storage left.
 */
const shownResults = new Map<string, 'paid' | 'final'>();

/** The session in which "Don't pay again yet" was the last message. */
let warnedSession: number | undefined;

/** In ms. Users who tap again sooner have not read the warning yet. */
const READING_TIME = 1500;

/** When the user was warned that an order is not in the wallet yet, by `performance.now`. */
const warnedAt = new Map<string, number>();

function warnNotToPayAgain(dispatch: Dispatch): void {
  warnedSession = currentSession();
  dispatch(stillCheckingToast);
}

const getOrdersToCheck = async () =>
  (await openOrders.readAll()).filter(({ id }) => shownResults.get(id) !== 'final');

/**
 * Shows the result of an order, and loads it if it is not `known`. The order stays open until its
 * result is final.
 */
const showResult = oneAtATime(
  (orderId: string, isAwaited: boolean, known?: OrderVerification | null): Thunk<Promise<void>> =>
    thunk(async (_dispatch, getState) => {
      const wasPaid = shownResults.has(orderId);
      // After "paid", the user only needs the final result.
      if (shownResults.get(orderId) === 'final' || (wasPaid && (!known || isUndecided(known))))
        return;
      await waitForToastTurn();
      const userId = getState().userReducer.userData.id ?? '';
      let storing: Promise<void> | undefined;
      const handleOrder = (order?: OrderVerification) => {
        if (!order) return;
        if (!isUndecided(order)) {
          shownResults.set(orderId, 'final');
          storing = openOrders.remove(orderId);
        } else if (isPaid(order)) {
          shownResults.set(orderId, 'paid');
          storing = openOrders.save({ id: orderId, since: Date.now(), isAnnounced: true });
        }
        if (isPaid(order)) refreshWallet();
        else if (!isUndecided(order)) notifyScreens(refusedDeposit, 'refused');
        if (wasPaid) return;
        if (isPaid(order)) triggerAppRatingPopUp();
        // Users who want to pay again must know that it is paid. Under an open checkout, they could
        // not read it.
        if (isAwaited || (isPaid(order) && !checkoutOrderId)) {
          notifyScreens(depositing, order);
        }
      };
      // If the wallet is open, it shows the new lucky card immediately.
      const showCard = () => void actions.getRewards();
      await actions.verifyOrder(userId, orderId, showCard, handleOrder, known ?? undefined);
      await storing;
    }),
  (orderId) => ({ name: `order ${orderId}` }),
);

/**
 * Loads an order, and shows the result if it is new to the user. If the user has left the checkout,
 * a refusal is not shown. Returns undefined if the request failed.
 */
async function checkOrder(dispatch: Dispatch, { id, since, isFinished, isAnnounced }: OpenOrder) {
  if (isAnnounced && !shownResults.has(id)) shownResults.set(id, 'paid');
  // Read before the request, since another check may show the result in the meantime.
  const wasPaid = shownResults.has(id);
  const age = Date.now() - since;
  const order = await verifyCheckoutOrder(id);
  const isDecided = !!order && !isUndecided(order);
  const isNewlyPaid = isPaid(order) && !wasPaid;
  // If Android has closed the checkout or the app, the user has not read the bank's refusal yet.
  const isNewlyRefused = isFinished === undefined && order?.txStatus === 'FAILED';
  const mustNotify = isNewlyPaid || isNewlyRefused || (isDecided && (isFinished || wasPaid));
  const lifetime = order && !isFinished && !isPaid(order) ? LEFT_ORDER_LIFETIME : ORDER_LIFETIME;
  if (order && mustNotify) await dispatch(showResult(id, false, order));
  else if (isDecided || order === null || age > lifetime) await openOrders.remove(id);
  if (order === undefined) return undefined;
  return { isNewlyPaid, isUnpaid: !mustNotify && !isFinished && !isPaid(order) };
}

/**
 * Checks these orders. After "Don't pay again yet", tells the user once if no money was received.
 */
async function checkOrders(dispatch: Dispatch, orders: readonly OpenOrder[]) {
  const results = await Promise.all(orders.map((order) => checkOrder(dispatch, order)));
  if (results.length > 0 && !results.includes(undefined) && warnedSession === currentSession()) {
    warnedSession = undefined;
    if (results.every((order) => order?.isUnpaid)) dispatch(notReceivedToast);
  }
  return results;
}

/**
 * Checks all open orders until none is left, less often after failed requests. Stops if a checkout
 * is open, since the user could not read the results. The end of the checkout calls this again.
 */
export const followDeposits = oneAtATime(
  (): Thunk<Promise<void>> =>
    thunk(async (dispatch) => {
      for (let failures = 0; ;) {
        const orders = await getOrdersToCheck();
        if (orders.length === 0 || checkoutOrderId) return;
        const results = await checkOrders(dispatch, orders);
        failures = results.includes(undefined) ? failures + 1 : 0;
        await pauseBeforeCheck(failures);
      }
    }),
  () => ({ name: 'open orders' }),
);

/**
 * Checks earlier orders before the user adds money, since they may be paid by now. `refresh` loads
 * the data that they change. Gives up after `CHECK_TIMEOUT`.
 */
export async function checkEarlierDeposits(refresh?: () => Promise<unknown>): Promise<void> {
  const check = thunk(async (dispatch) => {
    await checkOrders(dispatch, await getOrdersToCheck());
  });
  await withTimeout(Promise.all([store.dispatch(check), refresh?.()]), CHECK_TIMEOUT);
}

/**
 * Call it before the user adds money for a league. If the last deposit may have been paid a moment
 * ago and is not in the wallet yet, warns the user and returns true. The next tap is not stopped:
 * the user may need more money than that, or want to pay in another way before the match begins.
 *
 * `tappedAt` is the time of the tap by `performance.now`, since the checks after it may take
 * seconds.
 */
export async function warnOfUnbookedDeposit(tappedAt: number): Promise<boolean> {
  const unbooked = (await getOrdersToCheck()).filter(
    ({ id, isFinished, since }) =>
      isFinished !== false &&
      Date.now() - since <= LEFT_ORDER_LIFETIME &&
      tappedAt - (warnedAt.get(id) ?? tappedAt) < READING_TIME,
  );
  if (unbooked.length > 0) store.dispatch(notAddedToast);
  unbooked.forEach(({ id }) => warnedAt.set(id, performance.now()));
  return unbooked.length > 0;
}

/** Creates an order and opens its checkout, if the user still waits for it. */
export const startDeposit = oneAtATime(
  (amount: number, isAwaited: () => boolean): Thunk<Promise<void>> =>
    thunk(async (dispatch) => {
      const refuse = ({ title, message }: ServerTexts = {}) => {
        if (isAwaited()) {
          dispatch(failureToast('Unable to add money', TRY_AGAIN, { title, message }));
        }
      };
      warnedSession = undefined;
      const orders = await getOrdersToCheck();
      const results = await checkOrders(dispatch, orders);
      if (results.some((order) => order?.isNewlyPaid)) return;
      // Old orders, and those that the user knows to be paid, do not block a new one.
      const isUnclear = ({ id, since }: OpenOrder, index: number) =>
        !results[index] && !shownResults.has(id) && Date.now() - since <= LEFT_ORDER_LIFETIME;
      if (orders.some(isUnclear)) {
        warnNotToPayAgain(dispatch);
        void dispatch(followDeposits());
        return;
      }

      const newOrder = await fetchCheckoutDetails(amount, refuse);
      if (!newOrder || !isAwaited()) return;
      try {
        openCheckout(newOrder.payment_session_id, newOrder.order_id);
        checkoutOrderId = newOrder.order_id;
        await openOrders.save({ id: newOrder.order_id, since: Date.now() });
      } catch {
        refuse();
      }
    }),
  () => depositing,
);

/** Handles the end of a checkout. `error` is set if the payment failed or the user has left. */
const endCheckout = oneAtATime(
  (orderId: string, error?: CheckoutError): Thunk<Promise<void>> =>
    thunk(async (dispatch) => {
      // The user may have left the checkout after paying.
      const order = error && (await verifyCheckoutOrder(orderId));
      if (!error || isPaid(order)) {
        if (!order) await wait(VERIFY_DELAY);
        await dispatch(showResult(orderId, true, order));
      } else if (order === undefined) warnNotToPayAgain(dispatch);
      else notifyScreens(depositing, JSON.stringify(error));
    }),
  () => depositing,
);

async function handleCheckoutEnd(orderId: string, error?: CheckoutError): Promise<void> {
  if (checkoutOrderId === orderId) checkoutOrderId = undefined;
  if (shownResults.has(orderId)) return;
  await openOrders.save({ id: orderId, since: Date.now(), isFinished: !error });
  await store.dispatch(endCheckout(orderId, error));
  // The pause before the next check of older orders ends now.
  interruptWaits();
  await store.dispatch(followDeposits());
}

payment.subscribe({
  onVerify: (orderId) => void handleCheckoutEnd(orderId),
  onError: (error, orderId) => void handleCheckoutEnd(orderId, error),
});

// If the user opens the app by its icon, Android closes the checkout without a report.
app.onStateChange((state) => {
  const orderId = checkoutOrderId;
  if (state !== 'active' || !orderId) return;
  setTimeout(() => {
    if (checkoutOrderId !== orderId) return;
    checkoutOrderId = undefined;
    void checkEarlierDeposits().then(() => store.dispatch(followDeposits()));
  }, REPORT_TIMEOUT);
});

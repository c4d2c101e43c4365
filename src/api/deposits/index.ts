/**
 * Deposits through the checkout. They belong to the app: every order is kept until it is known how it ended,
 * also when the phone ends the app while the user is in that of his bank. Before a new one is made, those
 * are looked at.
 */
import { withTimeout } from '../../core/withTimeout';
import { isPaid, isUndecided } from '../../core/orders';
import type { OrderVerification } from '../../core/records/wallet';
import { type Dispatch, store, type Thunk } from '../../core/store';
import { triggerAppRatingPopUp } from '../../core/triggerAppRatingPopUp';
import { wait } from '../../core/wait';
import { app } from '../../platform/app';
import { payment } from '../../platform/payment';
import type { CheckoutError } from '../../platform/payment/types';
import { actions } from '..';
import { currentSession } from '../http/client';
import { thunk, type ServerTexts } from '../http/request';
import { STILL_CHECKING } from '../lostResponses';
import { pauseBeforeCheck } from '../pause';
import { depositing, notifyScreens, oneAtATime, refusedDeposit } from '../money';
import { refreshWallet } from '../refreshWallet';
import { failureToast, TRY_AGAIN } from '../toast';
import { waitForToastTurn } from '../waitForToastTurn';
import { storedList } from '../storedList';
import { interruptWaits } from '../interruptibleWait';
import { fetchCheckoutDetails, verifyCheckoutOrder } from './checkoutOrders';
import { openCheckout } from './openCheckout';

/** The server hears of a payment a little later than the phone. */
const VERIFY_DELAY = 1000;

/** For so long, a checkout that lies over the app no more may still report. */
const REPORT_TIMEOUT = 3000;

/** For about so long, who has left a checkout can still pay in the app of his bank. */
const LEFT_ORDER_LIFETIME = 15 * 60_000;

/** No bank takes longer to decide. */
const ORDER_LIFETIME = 7 * 24 * 60 * 60_000;

/** Who wants to add money waits no longer than this for news of what he has paid before. */
const CHECK_TIMEOUT = 5000;

const stillCheckingToast = failureToast(
  STILL_CHECKING.title,
  "Your last payment may have gone through. Don't pay again yet.",
);
const notReceivedToast = failureToast(
  'Payment not completed',
  'We received no money. You can pay again.',
);

/** An order that is, as far as we know, neither paid nor refused. */
interface OpenOrder {
  id: string;
  since: number;
  /** The user has gone through with the payment: his bank may be at work on it for long. */
  isFinished?: boolean;
  /** The user knows that it is paid. The server has not booked it yet. */
  isAnnounced?: boolean;
}

const openOrders = storedList<OpenOrder>('openOrders');

/** The order whose checkout lies over the app. */
let checkoutOrderId: string | undefined;

export const isInCheckout = (): boolean => checkoutOrderId !== undefined;

/**
 * What the user knows about an order: that it is paid, or how it ended. Each is told once, even if
 * the phone has no room to store it.
 */
const shownResults = new Map<string, 'paid' | 'final'>();

/** The session in which the last message was not to pay again yet. */
let warnedSession: number | undefined;

function showStillChecking(dispatch: Dispatch): void {
  warnedSession = currentSession();
  dispatch(stillCheckingToast);
}

const getOrdersToCheck = async () =>
  (await openOrders.all()).filter(({ id }) => shownResults.get(id) !== 'final');

/** Says how an order stands, and asks where that is not known. It stays open until it is paid or refused. */
const showResult = oneAtATime(
  (orderId: string, isAwaited: boolean, known?: OrderVerification | null): Thunk<Promise<void>> =>
    thunk(async (_dispatch, getState) => {
      const wasPaid = shownResults.has(orderId);
      // After "paid", only the end is news.
      if (shownResults.get(orderId) === 'final' || (wasPaid && (!known || isUndecided(known))))
        return;
      await waitForToastTurn();
      const userId = getState().userReducer.userData.id ?? '';
      let storing: Promise<void> | undefined;
      const handleOrder = (order?: OrderVerification) => {
        if (!order) return;
        if (!isUndecided(order)) {
          shownResults.set(orderId, 'final');
          storing = openOrders.forget(orderId);
        } else if (isPaid(order)) {
          shownResults.set(orderId, 'paid');
          storing = openOrders.keep({ id: orderId, since: Date.now(), isAnnounced: true });
        }
        if (isPaid(order)) refreshWallet();
        else if (!isUndecided(order)) notifyScreens(refusedDeposit, 'refused');
        if (wasPaid) return;
        if (isPaid(order)) triggerAppRatingPopUp();
        // Who is about to add the money once more need not; under an open checkout he would not see it.
        if (isAwaited || (isPaid(order) && !checkoutOrderId)) {
          notifyScreens(depositing, order);
        }
      };
      // The wallet may be open: the lucky card is there at once.
      const showCard = () => void actions.getRewards();
      await actions.verifyOrder(userId, orderId, showCard, handleOrder, known ?? undefined);
      await storing;
    }),
  (orderId) => ({ name: `order ${orderId}` }),
);

/**
 * Loads an order, and tells the user if it is paid, booked or refused. A refusal is no news for a user who
 * has left the checkout. Returns undefined if the request failed.
 */
async function checkOrder(dispatch: Dispatch, { id, since, isFinished, isAnnounced }: OpenOrder) {
  if (isAnnounced && !shownResults.has(id)) shownResults.set(id, 'paid');
  // Read before the request: another check may tell the user while it runs.
  const wasPaid = shownResults.has(id);
  const age = Date.now() - since;
  const order = await verifyCheckoutOrder(id);
  const isDecided = !!order && !isUndecided(order);
  const isNewlyPaid = isPaid(order) && !wasPaid;
  const mustNotify = isNewlyPaid || (isDecided && (isFinished || wasPaid));
  const lifetime = order && !isFinished && !isPaid(order) ? LEFT_ORDER_LIFETIME : ORDER_LIFETIME;
  if (order && mustNotify) await dispatch(showResult(id, false, order));
  else if (isDecided || order === null || age > lifetime) await openOrders.forget(id);
  return order === undefined ? undefined : { isNewlyPaid, isUnpaid: !isFinished && !isPaid(order) };
}

/** Looks at the given orders. After a warning, tells the user once if no money was received. */
async function checkOrders(dispatch: Dispatch, orders: readonly OpenOrder[]) {
  const results = await Promise.all(orders.map((order) => checkOrder(dispatch, order)));
  if (results.length > 0 && !results.includes(undefined) && warnedSession === currentSession()) {
    warnedSession = undefined;
    if (results.every((order) => order?.isUnpaid)) dispatch(notReceivedToast);
  }
  return results;
}

/**
 * Looks at all open orders, and again until there are none; later and later only while nobody can tell.
 * Nothing is told under an open checkout, where nobody would see it: its end leads here again.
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
 * For who is about to add money: what he has paid already may be there by now. `renew` loads what shows it.
 * Without an answer he need not wait for long.
 */
export async function checkEarlierDeposits(refresh?: () => Promise<unknown>): Promise<void> {
  const check = thunk(async (dispatch) => {
    await checkOrders(dispatch, await getOrdersToCheck());
  });
  await withTimeout(Promise.all([store.dispatch(check), refresh?.()]), CHECK_TIMEOUT);
}

/** Makes an order and opens its checkout, if the user still waits for it. */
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
      // Old orders, and those that he knows to be paid, keep nobody from adding money.
      const isUnclear = ({ id, since }: OpenOrder, index: number) =>
        !results[index] && !shownResults.has(id) && Date.now() - since <= LEFT_ORDER_LIFETIME;
      if (orders.some(isUnclear)) {
        showStillChecking(dispatch);
        void dispatch(followDeposits());
        return;
      }

      const newOrder = await fetchCheckoutDetails(amount, refuse);
      if (!newOrder || !isAwaited()) return;
      try {
        openCheckout(newOrder.payment_session_id, newOrder.order_id);
        checkoutOrderId = newOrder.order_id;
        await openOrders.keep({ id: newOrder.order_id, since: Date.now() });
      } catch {
        refuse();
      }
    }),
  () => depositing,
);

/** The checkout has ended, with an error where it failed or was left. */
const endCheckout = oneAtATime(
  (orderId: string, error?: CheckoutError): Thunk<Promise<void>> =>
    thunk(async (dispatch) => {
      // The checkout can also be left after the money has gone.
      const order = error && (await verifyCheckoutOrder(orderId));
      if (!error || isPaid(order)) {
        if (!order) await wait(VERIFY_DELAY);
        await dispatch(showResult(orderId, true, order));
      } else if (order === undefined) showStillChecking(dispatch);
      else notifyScreens(depositing, JSON.stringify(error));
    }),
  () => depositing,
);

async function handleCheckoutEnd(orderId: string, error?: CheckoutError): Promise<void> {
  if (checkoutOrderId === orderId) checkoutOrderId = undefined;
  if (shownResults.has(orderId)) return;
  await openOrders.keep({ id: orderId, since: Date.now(), isFinished: !error });
  await store.dispatch(endCheckout(orderId, error));
  // An older order may be waiting for its next look.
  interruptWaits();
  await store.dispatch(followDeposits());
}

payment.subscribe({
  onVerify: (orderId) => void handleCheckoutEnd(orderId),
  onError: (error, orderId) => void handleCheckoutEnd(orderId, error),
});

// Phones close a checkout without a word when the app is opened by its icon.
app.onStateChange((state) => {
  const orderId = checkoutOrderId;
  if (state !== 'active' || !orderId) return;
  setTimeout(() => {
    if (checkoutOrderId !== orderId) return;
    checkoutOrderId = undefined;
    void checkEarlierDeposits().then(() => store.dispatch(followDeposits()));
  }, REPORT_TIMEOUT);
});

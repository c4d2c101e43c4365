/**
 * Deposits through the checkout. They belong to the app: every order is kept until it is known how it ended,
 * also when the phone ends the app while the user is in that of his bank. Before a new one is made, those
 * are looked at.
 */
import { inTime } from '../../core/inTime';
import { isPaid, isUndecided } from '../../core/orders';
import type { OrderVerification } from '../../core/records/wallet';
import { type Dispatch, store, type Task } from '../../core/store';
import { triggerAppRatingPopUp } from '../../core/triggerAppRatingPopUp';
import { wait } from '../../core/wait';
import { app } from '../../platform/app';
import { payment } from '../../platform/payment';
import type { CheckoutError } from '../../platform/payment/types';
import { actions } from '..';
import { task, type ServerTexts } from '../http/request';
import { pauseBeforeLook, UNCLEAR } from '../lostAnswers';
import { depositing, oneAtATime, refusedDeposit, tell } from '../money';
import { renewWallet } from '../renewWallet';
import { failureToast, TRY_AGAIN } from '../toast';
import { turnToTell } from '../turnToTell';
import { unfinished } from '../unfinished';
import { tryNow } from '../untilOverOrBack';
import { fetchCheckoutDetails, verifyCheckoutOrder } from './checkoutOrders';
import { openCheckout } from './openCheckout';

/** The server hears of a payment a little later than the phone. */
const VERIFY_PAUSE = 1000;

/** For so long, a checkout that lies over the app no more may still report. */
const REPORT_PAUSE = 3000;

/** For about so long, who has left a checkout can still pay in the app of his bank. */
const LEFT_FOR = 15 * 60_000;

/** No bank takes longer to decide. */
const WEEK = 7 * 24 * 60 * 60_000;

/** Who wants to add money waits no longer than this for news of what he has paid before. */
const NEWS_PATIENCE = 5000;

const unknown = failureToast(
  UNCLEAR.title,
  "Your last payment may have gone through. Don't pay again yet.",
);

/** An order that is, as far as we know, neither paid nor refused. */
interface OpenOrder {
  id: string;
  since: number;
  /** The user has gone through with the payment: his bank may be at work on it for long. */
  isFinished?: boolean;
}

const openOrders = unfinished<OpenOrder>('openOrders');

/** The order whose checkout lies over the app. */
let inCheckout: string | undefined;

export const isInCheckout = (): boolean => inCheckout !== undefined;

/** Those whose end the user has heard of. A phone without room for more cannot forget them. */
const told = new Set<string>();

const ordersToFollow = async () => (await openOrders.all()).filter(({ id }) => !told.has(id));

/** Says how an order stands, and asks where that is not known. It stays open until it is paid or refused. */
const settle = oneAtATime(
  (orderId: string, isAwaited: boolean, known?: OrderVerification | null): Task<Promise<void>> =>
    task(async (_dispatch, getState) => {
      if (told.has(orderId)) return;
      await turnToTell();
      const userId = getState().userReducer.userData.id ?? '';
      let forgotten: Promise<void> | undefined;
      const conclude = (order?: OrderVerification) => {
        if (!order) return;
        if (!isUndecided(order)) {
          told.add(orderId);
          forgotten = openOrders.forget(orderId);
        }
        if (isPaid(order)) {
          renewWallet();
          triggerAppRatingPopUp();
        } else if (!isUndecided(order)) tell(refusedDeposit, 'refused');
        // Who is about to add the money once more need not; under an open checkout he would not see it.
        if (isAwaited || (isPaid(order) && !inCheckout)) {
          tell(depositing, order);
        }
      };
      // The wallet may be open: the lucky card is there at once.
      const showCard = () => void actions.getRewards();
      await actions.verifyOrder(userId, orderId, showCard, conclude, known ?? undefined);
      await forgotten;
    }),
  (orderId) => ({ name: `order ${orderId}` }),
);

/**
 * Looks how an order stands, and tells its end. What the user has left half-way is told only when it turns
 * out to be paid. Undefined while nobody can tell whether the money has gone.
 */
async function lookAt(dispatch: Dispatch, { id, since, isFinished }: OpenOrder) {
  const age = Date.now() - since;
  const order = await verifyCheckoutOrder(id);
  const isDecided = !!order && !isUndecided(order);
  const lasts = order && !isFinished && !isPaid(order) ? LEFT_FOR : WEEK;
  if (isDecided && (isPaid(order) || isFinished)) await dispatch(settle(id, false, order));
  else if (isDecided || order === null || age > lasts) await openOrders.forget(id);
  return order;
}

/**
 * Looks at all open orders, and again until there are none; later and later only while nobody can tell.
 * Nothing is told under an open checkout, where nobody would see it: its end leads here again.
 */
export const followDeposits = oneAtATime(
  (): Task<Promise<void>> =>
    task(async (dispatch) => {
      for (let failures = 0; ;) {
        const orders = await ordersToFollow();
        if (orders.length === 0 || inCheckout) return;
        const found = await Promise.all(orders.map((order) => lookAt(dispatch, order)));
        failures = found.includes(undefined) ? failures + 1 : 0;
        await pauseBeforeLook(failures);
      }
    }),
  () => ({ name: 'open orders' }),
);

const lookAtAll = async (dispatch: Dispatch) =>
  Promise.all(
    (await ordersToFollow()).map(async (order) => {
      const found = await lookAt(dispatch, order);
      // Nobody is kept from adding money by an old order.
      return found === undefined && Date.now() - order.since > LEFT_FOR ? null : found;
    }),
  );

/**
 * For who is about to add money: what he has paid already may be there by now. `renew` loads what shows it.
 * Without an answer he need not wait for long.
 */
export async function lookBeforeAdding(renew?: () => Promise<unknown>): Promise<void> {
  const look = task(async (dispatch) => {
    await lookAtAll(dispatch);
  });
  await inTime(Promise.all([store.dispatch(look), renew?.()]), NEWS_PATIENCE);
}

/** Makes an order and opens its checkout, if the user still waits for it. */
export const startDeposit = oneAtATime(
  (amount: number, isAwaited: () => boolean): Task<Promise<void>> =>
    task(async (dispatch) => {
      const refuse = ({ title, message }: ServerTexts = {}) => {
        if (isAwaited()) {
          dispatch(failureToast('Unable to add money', TRY_AGAIN, { title, message }));
        }
      };
      const last = await lookAtAll(dispatch);
      if (last.some((order) => order && isPaid(order) && !isUndecided(order))) return;
      if (last.includes(undefined)) {
        dispatch(unknown);
        void dispatch(followDeposits());
        return;
      }

      const made = await fetchCheckoutDetails(amount, refuse);
      if (!made || !isAwaited()) return;
      try {
        openCheckout(made.payment_session_id, made.order_id);
        inCheckout = made.order_id;
        await openOrders.keep({ id: made.order_id, since: Date.now() });
      } catch {
        refuse();
      }
    }),
  () => depositing,
);

/** The checkout has ended, with an error where it failed or was left. */
const endCheckout = oneAtATime(
  (orderId: string, error?: CheckoutError): Task<Promise<void>> =>
    task(async (dispatch) => {
      // The checkout can also be left after the money has gone.
      const order = error && (await verifyCheckoutOrder(orderId));
      if (!error || isPaid(order)) {
        if (!order) await wait(VERIFY_PAUSE);
        await dispatch(settle(orderId, true, order));
      } else if (order === undefined) dispatch(unknown);
      else tell(depositing, JSON.stringify(error));
    }),
  () => depositing,
);

async function hear(orderId: string, error?: CheckoutError): Promise<void> {
  if (inCheckout === orderId) inCheckout = undefined;
  if (told.has(orderId)) return;
  await openOrders.keep({ id: orderId, since: Date.now(), isFinished: !error });
  await store.dispatch(endCheckout(orderId, error));
  // An older order may be waiting for its next look.
  tryNow();
  await store.dispatch(followDeposits());
}

payment.subscribe({
  onVerify: (orderId) => void hear(orderId),
  onError: (error, orderId) => void hear(orderId, error),
});

// Phones close a checkout without a word when the app is opened by its icon.
app.onStateChange((state) => {
  const orderId = inCheckout;
  if (state !== 'active' || !orderId) return;
  setTimeout(() => {
    if (inCheckout !== orderId) return;
    inCheckout = undefined;
    void lookBeforeAdding().then(() => store.dispatch(followDeposits()));
  }, REPORT_PAUSE);
});

/**
 * Deposits through the checkout. They belong to the app: the order that is open is kept, also when the
 * phone ends the app while the user is in that of his bank, and no new one is made before it is known
 * whether that one was paid.
 */
import { actions } from '../../../api';
import { pauseUntilConnected, UNCLEAR } from '../../../api/lostAnswers';
import { depositing, oneAtATime, tell } from '../../../api/money';
import { task, type ServerTexts } from '../../../api/http/request';
import { failureToast, TRY_AGAIN } from '../../../api/toast';
import type { OrderVerification } from '../../../core/records/wallet';
import { appStorage, storeData } from '../../../core/storage';
import { store, type Task } from '../../../core/store';
import { triggerAppRatingPopUp } from '../../../core/triggerAppRatingPopUp';
import { payment } from '../../../platform/payment';
import type { CheckoutError } from '../../../platform/payment/types';
import { fetchCheckoutDetails, verifyCheckoutOrder } from './checkoutOrders';
import { openCheckout } from './openCheckout';

/** The server hears of a payment a little later than the phone. */
const VERIFY_PAUSE = 1000;

const OPEN_ORDER = 'openOrder';

const LAST_UNKNOWN =
  'We cannot see yet whether your last payment went through. Please try again in a moment.';

/** The order that has been opened and is, as far as we know, neither paid nor refused. */
const openOrder = () => appStorage.get(OPEN_ORDER).catch(() => null);

export const isPaid = (order?: OrderVerification | null): boolean => order?.txStatus === 'SUCCESS';

/** Asks how an order stands and says so. It stays open where there is no answer. */
const settle = oneAtATime(
  (orderId: string, onOrder?: (order: OrderVerification) => void): Task<Promise<void>> =>
    task(async (_dispatch, getState) => {
      const userId = getState().userReducer.userData.id ?? '';
      let forgotten: Promise<void> | undefined;
      const conclude = (order?: OrderVerification) => {
        if (!order) return;
        forgotten = storeData(OPEN_ORDER, '');
        if (isPaid(order)) {
          void actions.getWallet();
          triggerAppRatingPopUp();
        }
        onOrder?.(order);
      };
      await actions.verifyOrder(userId, orderId, () => {}, conclude);
      await forgotten;
    }),
  (orderId) => ({ name: `order ${orderId}` }),
);

/**
 * Looks at an order until it can be told how it stands. What the user has left half-way is told only when
 * it turns out to be paid.
 */
const follow = oneAtATime(
  (orderId: string, wasLeft: boolean): Task<Promise<void>> =>
    task(async (dispatch) => {
      while ((await openOrder()) === orderId) {
        const order = await verifyCheckoutOrder(orderId);
        if (order === null || (order && wasLeft && !isPaid(order))) return;
        if (order) await dispatch(settle(orderId));
        await pauseUntilConnected();
      }
    }),
  (orderId, wasLeft) => ({ name: `look at ${orderId}, ${wasLeft ? 'left' : 'finished'}` }),
);

/** What was left open the last time. */
export const resumeDeposit = (): Task<Promise<void>> =>
  task(async (dispatch) => {
    const last = await openOrder();
    if (last) await dispatch(follow(last, true));
  });

/** Makes an order and opens its checkout, if the user still waits for it. */
export const startDeposit = oneAtATime(
  (amount: number, isAwaited: () => boolean): Task<Promise<void>> =>
    task(async (dispatch) => {
      const refuse = ({ title, message }: ServerTexts = {}) => {
        if (isAwaited()) {
          dispatch(failureToast('Unable to add money', TRY_AGAIN, { title, message }));
        }
      };
      // Who tries again may have paid the last order in the meantime.
      const last = await openOrder();
      const order = last ? await verifyCheckoutOrder(last) : null;
      if (last && order === undefined) {
        dispatch(failureToast(UNCLEAR.title, LAST_UNKNOWN));
        void dispatch(follow(last, true));
        return;
      }
      if (last && isPaid(order)) {
        await dispatch(settle(last, (end) => tell(depositing, end)));
        return;
      }

      const made = await fetchCheckoutDetails(amount, refuse);
      if (!made || !isAwaited()) return;
      try {
        openCheckout(made.payment_session_id, made.order_id);
        await storeData(OPEN_ORDER, made.order_id);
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
      if ((await openOrder()) !== orderId) return;
      if (error) {
        // The checkout can also be left after the money has gone.
        const order = await verifyCheckoutOrder(orderId);
        if (order !== undefined && !isPaid(order)) {
          tell(depositing, JSON.stringify(error));
          return;
        }
      }
      await new Promise((resolve) => setTimeout(resolve, VERIFY_PAUSE));
      await dispatch(settle(orderId, (end) => tell(depositing, end)));
      void dispatch(follow(orderId, false));
    }),
  () => depositing,
);

payment.subscribe({
  onVerify: (orderId) => void store.dispatch(endCheckout(orderId)),
  onError: (error, orderId) => void store.dispatch(endCheckout(orderId, error)),
});

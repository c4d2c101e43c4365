/** Ways to pay in and out, and to bonuses. */
import * as t from '../../core/actionTypes';
import { callAllEvents } from '../../core/analytics';
import {
  CASHFREE_TOKEN,
  UNLINK_BANK_ACCOUNT,
  UPI_SAVED_GET,
  UPI_VALIDATION,
  UPI_VPA_EDIT,
  INITIATE_PAYMENT,
  BONUS_TREE,
  CHECK_PROMO_AVAILABILITY,
  CREATE_AUTOSCALE_LEAGUE,
  CREATE_BLOGGER_LEAGUE,
} from '../../core/endpoints';
import type { Id } from '../../core/records/id';
import type { PromoCodeEntry } from '../../core/records/offers';
import type { Action, Task } from '../../core/store';
import { textOf } from '../../core/textChecks';
import { applaud } from '../applaud';
import { get, post, shapes, task, withQuery } from '../http/request';
import { oneAtATime } from '../money';
import { getBonusTree } from '../offers';
import { send } from '../send';
import { failureToast, successToast, TRY_AGAIN, UNABLE } from '../toast';

interface CheckoutToken {
  cftoken?: string;
  orderId?: string;
}

export const cashFreeToken = oneAtATime(
  (body: object, onToken: (token?: CheckoutToken) => void): Task<Promise<void>> =>
    task(async (dispatch) => {
      const answer = await post<CheckoutToken>(CASHFREE_TOKEN, body, { shape: shapes.bare });
      if (answer.ok) {
        const { cftoken, orderId } = answer.data;
        onToken({ cftoken, orderId });
        return;
      }
      if (answer.failed) onToken();
      dispatch(failureToast('Payment method Failed', 'Payment failed due to a technical error'));
    }),
  () => ({ name: 'payment token' }),
);

export const upiVpaEdit = (upiId: string, onDone: (saved: boolean) => void): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await post(UPI_VPA_EDIT, { upi_id: upiId }, { shape: shapes.bare });
    onDone(answer.ok);
    if (!answer.ok) dispatch(failureToast('Edit Failed', 'Failed due to a technical error'));
  });

export const getUpiSaved = (onUpi: (upi?: string) => void): Task<Promise<void>> =>
  task(async () => {
    const answer = await get<{ upi_vpa?: string }>(UPI_SAVED_GET, { shape: shapes.bare });
    const upi = answer.ok ? answer.data.upi_vpa : undefined;
    if (upi && upi !== 'null') onUpi(upi);
    else onUpi();
  });

export const upiValidation = (
  upiId: string,
  onResult: (result: unknown) => void,
): Task<Promise<void>> =>
  task(async () => {
    const address = withQuery(UPI_VALIDATION, { upi_vpa: upiId });
    const answer = await get<unknown>(address, { shape: shapes.bare });
    if (answer.ok) onResult(answer.data);
  });

export const unlinkBankAccount = (onDone: (unlinked: boolean) => void): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await post(UNLINK_BANK_ACCOUNT, {});
    if (answer.failed && answer.status === undefined) return;
    onDone(answer.ok);
    dispatch(
      answer.ok
        ? successToast('Bank Unlink status', '', answer.data)
        : failureToast('Bank Unlink status', TRY_AGAIN, answer.data),
    );
  });

export const resetTransactionReducer = (): Task => send({ type: t.RESET_TRANSACTION_REDUCER });

export const setIsFetchingTransaction = (fetching: boolean): Action => ({
  type: t.SET_IS_FETCHING_TRANSACTION,
  payload: fetching,
});

export const clearWithdrawSuccess = (): Task => send({ type: t.CLEAR_WITHDRAW_SUCCESS });

export const permissionUpiIdSave = (permissionUpiIdSave: boolean): Task =>
  send({ type: t.UPI_ID_SAVE, permissionUpiIdSave });

export const errorCashFree = (message?: { title?: string; description?: string }): Task =>
  send(
    failureToast(
      message?.title || 'Payment failed',
      message?.description || 'Something went wrong pls try again later!!',
    ),
  );

/** Has the server send the code that a withdrawal asks for. */
export const initiatePaymentAsync = (
  beneId: Id,
  amount: number | string,
  withdrawalType = '',
  silent = true,
  userId: Id = '',
): Task<Promise<void>> =>
  task(async (dispatch) => {
    if (!silent) dispatch({ type: t.INITIATE_PAYMENT_START });
    const answer = await post(
      INITIATE_PAYMENT,
      { beneId, amount: Number(amount) },
      { shape: shapes.bare },
    );
    if (!answer.ok) {
      dispatch({ type: t.INITIATE_PAYMENT_FAILURE });
      const text = textOf(answer.data?.message) || 'Internal Error. Please try again later';
      dispatch(failureToast('Send OTP failed', text));
      return;
    }
    if (!silent) {
      callAllEvents('money_withdrawal', userId, { amount, withdrawal_type: withdrawalType });
    }
    dispatch({ type: t.INITIATE_PAYMENT_SUCCESS, payload: { type: withdrawalType } });
    dispatch(successToast('Success', textOf(answer.data?.message) ?? ''));
  });

export const claimBonusTree = (offerId: Id): Task<Promise<void>> =>
  task(async (dispatch) => {
    const address = withQuery(BONUS_TREE, { offer_id: offerId });
    const answer = await post(address, undefined, { shape: shapes.contentTypeOnly });
    if (answer.ok) await dispatch(getBonusTree());
    if (answer.failed) dispatch(failureToast(...UNABLE, answer.data));
  });

export const checkPromoCodeAvailability = (
  code: string,
  onFound?: () => void,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const address = withQuery(CHECK_PROMO_AVAILABILITY, { promocode: code });
    const answer = await get<PromoCodeEntry>(address, { shape: shapes.uncredentialed });
    if (answer.failed) {
      dispatch({ type: t.CHECK_PROMO_AVAILABILITY, appliedPromoCode: {} });
      const text = 'Prmocode unavailable. Please try Again';
      dispatch(failureToast('Promo Code Not Available', text, answer.data));
      return;
    }
    onFound?.();
    dispatch({ type: t.CHECK_PROMO_AVAILABILITY, appliedPromoCode: answer.data });
    applaud(dispatch);
  });

export const bloggerLeague = oneAtATime(
  (league: object): Task<Promise<void>> =>
    task(async (dispatch) => {
      const answer = await post(CREATE_BLOGGER_LEAGUE, league);
      if (!answer.ok) {
        dispatch(failureToast(...UNABLE, answer.data));
        return;
      }
      const created = { bloggerContestCreated: true, bloggerContest: answer.data };
      dispatch({ type: t.BLOGGER_CONTEST, ...created });
      dispatch({ type: t.JOIN_BLOGGER_LEAGUE, joinedLeague: answer.data });
    }),
  () => ({ name: 'blogger league' }),
);

export const autoScaleLeague = oneAtATime(
  (league: object): Task<Promise<void>> =>
    task(async (dispatch) => {
      const answer = await post(CREATE_AUTOSCALE_LEAGUE, league);
      if (!answer.ok) {
        dispatch(failureToast(...UNABLE, answer.data));
        return;
      }
      const created = { bloggerContestCreated: true, autoScaleLeague: answer.data };
      dispatch({ type: t.AUTOSCALE_CONTEST, ...created });
    }),
  () => ({ name: 'growing league' }),
);

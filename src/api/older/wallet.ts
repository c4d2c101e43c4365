/**
 * No screen uses this file. It covers older ways to pay and to withdraw money, UPI IDs, bonuses and
 * promo codes, and the creation of blogger leagues and of leagues that grow.
 */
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
import type { Action, Thunk } from '../../core/store';
import { asString } from '../../core/validation/textChecks';
import { dispatchAll } from '../dispatchAll';
import { get, post, requestConfigs, thunk, withQuery } from '../http/request';
import { getBonusTree } from '../offers';
import { oneAtATime } from '../payments/moneyOperations';
import { showCodeAccepted } from '../showCodeAccepted';
import { failureToast, successToast, TRY_AGAIN, UNABLE_TO_PROCESS } from '../toast';

interface CheckoutToken {
  cftoken?: string;
  orderId?: string;
}

export const cashFreeToken = oneAtATime(
  (body: object, onToken: (token?: CheckoutToken) => void): Thunk<Promise<void>> =>
    thunk(async (dispatch) => {
      const response = await post<CheckoutToken>(CASHFREE_TOKEN, body, {
        config: requestConfigs.bare,
      });
      if (response.ok) {
        const { cftoken, orderId } = response.data;
        onToken({ cftoken, orderId });
        return;
      }
      if (response.failed) onToken();
      dispatch(failureToast('Payment method Failed', 'Payment failed due to a technical error'));
    }),
  () => ({ name: 'payment token' }),
);

export const upiVpaEdit = (upiId: string, onDone: (saved: boolean) => void): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await post(UPI_VPA_EDIT, { upi_id: upiId }, { config: requestConfigs.bare });
    onDone(response.ok);
    if (!response.ok) dispatch(failureToast('Edit Failed', 'Failed due to a technical error'));
  });

export const getUpiSaved = (onUpi: (upi?: string) => void): Thunk<Promise<void>> =>
  thunk(async () => {
    const response = await get<{ upi_vpa?: string }>(UPI_SAVED_GET, {
      config: requestConfigs.bare,
    });
    const upi = response.ok ? response.data.upi_vpa : undefined;
    if (upi && upi !== 'null') onUpi(upi);
    else onUpi();
  });

export const upiValidation = (
  upiId: string,
  onResult: (result: unknown) => void,
): Thunk<Promise<void>> =>
  thunk(async () => {
    const url = withQuery(UPI_VALIDATION, { upi_vpa: upiId });
    const response = await get<unknown>(url, { config: requestConfigs.bare });
    if (response.ok) onResult(response.data);
  });

export const unlinkBankAccount = (onDone: (unlinked: boolean) => void): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await post(UNLINK_BANK_ACCOUNT, {});
    if (response.failed && response.status === undefined) return;
    onDone(response.ok);
    dispatch(
      response.ok
        ? successToast('Bank Unlink status', '', response.data)
        : failureToast('Bank Unlink status', TRY_AGAIN, response.data),
    );
  });

export const resetTransactionReducer = (): Thunk =>
  dispatchAll({ type: t.RESET_TRANSACTION_REDUCER });

export const setIsFetchingTransaction = (fetching: boolean): Action => ({
  type: t.SET_IS_FETCHING_TRANSACTION,
  payload: fetching,
});

export const clearWithdrawSuccess = (): Thunk => dispatchAll({ type: t.CLEAR_WITHDRAW_SUCCESS });

export const permissionUpiIdSave = (permissionUpiIdSave: boolean): Thunk =>
  dispatchAll({ type: t.UPI_ID_SAVE, permissionUpiIdSave });

export const errorCashFree = (message?: { title?: string; description?: string }): Thunk =>
  dispatchAll(
    failureToast(
      message?.title || 'Payment failed',
      message?.description || 'Something went wrong pls try again later!!',
    ),
  );

/** Requests the OTP for a withdrawal. */
export const initiatePaymentAsync = (
  beneId: Id,
  amount: number | string,
  withdrawalType = '',
  silent = true,
  userId: Id = '',
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    if (!silent) dispatch({ type: t.INITIATE_PAYMENT_START });
    const response = await post(
      INITIATE_PAYMENT,
      { beneId, amount: Number(amount) },
      { config: requestConfigs.bare },
    );
    if (!response.ok) {
      dispatch({ type: t.INITIATE_PAYMENT_FAILURE });
      const text = asString(response.data?.message) || 'Internal Error. Please try again later';
      dispatch(failureToast('Send OTP failed', text));
      return;
    }
    if (!silent) {
      callAllEvents('money_withdrawal', userId, { amount, withdrawal_type: withdrawalType });
    }
    dispatch({ type: t.INITIATE_PAYMENT_SUCCESS, payload: { type: withdrawalType } });
    dispatch(successToast('Success', asString(response.data?.message) ?? ''));
  });

export const claimBonusTree = (offerId: Id): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const url = withQuery(BONUS_TREE, { offer_id: offerId });
    const response = await post(url, undefined, { config: requestConfigs.contentTypeOnly });
    if (response.ok) await dispatch(getBonusTree());
    if (response.failed) dispatch(failureToast(...UNABLE_TO_PROCESS, response.data));
  });

export const checkPromoCodeAvailability = (
  code: string,
  onFound?: () => void,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const url = withQuery(CHECK_PROMO_AVAILABILITY, { promocode: code });
    const response = await get<PromoCodeEntry>(url, { config: requestConfigs.uncredentialed });
    if (response.failed) {
      dispatch({ type: t.CHECK_PROMO_AVAILABILITY, appliedPromoCode: {} });
      const text = 'Prmocode unavailable. Please try Again';
      dispatch(failureToast('Promo Code Not Available', text, response.data));
      return;
    }
    onFound?.();
    dispatch({ type: t.CHECK_PROMO_AVAILABILITY, appliedPromoCode: response.data });
    showCodeAccepted(dispatch);
  });

export const bloggerLeague = oneAtATime(
  (league: object): Thunk<Promise<void>> =>
    thunk(async (dispatch) => {
      const response = await post(CREATE_BLOGGER_LEAGUE, league);
      if (!response.ok) {
        dispatch(failureToast(...UNABLE_TO_PROCESS, response.data));
        return;
      }
      const created = { bloggerContestCreated: true, bloggerContest: response.data };
      dispatch({ type: t.BLOGGER_CONTEST, ...created });
      dispatch({ type: t.JOIN_BLOGGER_LEAGUE, joinedLeague: response.data });
    }),
  () => ({ name: 'blogger league' }),
);

export const autoScaleLeague = oneAtATime(
  (league: object): Thunk<Promise<void>> =>
    thunk(async (dispatch) => {
      const response = await post(CREATE_AUTOSCALE_LEAGUE, league);
      if (!response.ok) {
        dispatch(failureToast(...UNABLE_TO_PROCESS, response.data));
        return;
      }
      const created = { bloggerContestCreated: true, autoScaleLeague: response.data };
      dispatch({ type: t.AUTOSCALE_CONTEST, ...created });
    }),
  () => ({ name: 'growing league' }),
);

import * as t from '../core/actionTypes';
import { callAllEvents } from '../core/analytics';
import {
  ADD_BANK_WITHDRAWAL_ACCOUNT,
  ADD_UPI_WITHDRAWAL_ACCOUNT,
  GET_PAYMENT_METHODS,
  UNLINK_WITHDRAWAL_ACCOUNT,
  UPI_SEND_OTP,
  VERIFY_OTP_WITHDRAW,
} from '../core/endpoints';
import { roundToPaise } from '../core/format/rupees';
import { taxDeduction } from '../core/money/taxBreakup';
import type { Id } from '../core/records/id';
import type { TdsInfo, Transaction, WithdrawalAccount } from '../core/records/wallet';
import type { Action, Dispatch, RootState, Thunk } from '../core/store';
import { asString } from '../core/validation/textChecks';
import { appEvents } from '../platform/appEvents';
import type { Navigation } from '../shell/NavigationService';
import { currentSession } from './http/client';
import {
  getOrDefault,
  post,
  requestConfigs,
  thunk,
  type ApiResponse,
  type ServerTexts,
} from './http/request';
import { createStaleGuard } from './http/staleGuard';
import { isRefusal, recover } from './payments/lostResponses';
import { oneAtATime, withdrawing } from './payments/moneyOperations';
import {
  type Payout,
  payoutList,
  PAYOUTS_MISSING,
  payoutToast,
  storeProcessingPayout,
} from './payments/payoutList';
import { findNewIn, readKnownIds, sendPayment } from './payments/pendingPayments';
import { refreshWallet } from './payments/refreshWallet';
import { getWithdrawInfo } from './wallet';

const bare = { config: requestConfigs.bare };
const noop = () => {};

interface Accounts {
  bank?: WithdrawalAccount[];
  upi?: WithdrawalAccount[];
}

/** The first account of each type is the active one. */
const getActiveAccounts = ({ bank, upi }: Accounts = {}) => ({
  bank: bank?.[0] ?? {},
  upi: upi?.[0] ?? {},
});

/** Unlike `failureToast`, always sets `isSuccess`. */
const createToast = (title: string, description: string, isSuccess = false): Action => ({
  type: t.TOGGLE_ERROR_MESSAGE,
  showToast: true,
  errorMessage: { title, description, isSuccess },
});

const listFailure = (response: ApiResponse<ServerTexts>, text: string): Action => ({
  type: t.PAYMENT_LIST_FETCH_FAILURE,
  payload: { errorMessage: asString(response.data?.message) || text },
});

interface PaymentMethods {
  payment_methods?: Accounts;
  tds_info?: TdsInfo;
  withdrawals_pending?: boolean;
  withdrawal_pending_count?: number;
  transaction_details?: Transaction;
}

const loadPaymentMethods = () =>
  getOrDefault<PaymentMethods>(GET_PAYMENT_METHODS, { payment_methods: {} }, bare);

const accountStaleGuard = createStaleGuard();

/**
 * Loads the accounts, the pending withdrawals and the tax on winnings. Returns false if that
 * failed.
 */
export const fetchPaymentList = (): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    dispatch({ type: t.PAYMENT_LIST_FETCH_START });
    const isFresh = accountStaleGuard.begin();
    const response = await loadPaymentMethods();
    const methods = response.ok ? response.data : undefined;
    // A response from before an account change is out of date.
    if (!methods || !isFresh()) {
      dispatch(listFailure(response, 'Payment list fetching failed'));
      return !!methods;
    }
    dispatch({
      type: t.PAYMENT_LIST_FETCH_SUCCESS,
      payload: {
        ...getActiveAccounts(methods.payment_methods),
        tdsInfo: methods.tds_info,
        withdrawalPending: methods.withdrawals_pending,
        pendingTransactionDetails: methods.transaction_details,
        withdrawalPendingCount: methods.withdrawal_pending_count,
      },
    });
    return true;
  });

/**
 * The response to an account change contains only the accounts. The tax and the pending withdrawal
 * stay as they are. Without accounts, loads everything.
 */
function storeAccounts(dispatch: Dispatch, getState: () => RootState, accounts?: Accounts): void {
  if (!accounts) {
    void dispatch(fetchPaymentList());
    return;
  }
  accountStaleGuard.markChanged();
  const paymentList = getState().withdrawReducer.paymentList;
  dispatch({
    type: t.PAYMENT_LIST_FETCH_SUCCESS,
    payload: {
      ...getActiveAccounts(accounts),
      tdsInfo: paymentList.tds_info,
      withdrawalPending: paymentList.withdrawalPending,
      pendingTransactionDetails: paymentList.pendingTransactionDetails,
      withdrawalPendingCount: paymentList.withdrawalPendingCount,
    },
  });
  // The tax was still loading, and that response is now out of date.
  if (!paymentList.tds_info) void dispatch(fetchPaymentList());
}

type AccountsResponse = { data?: Accounts } & ServerTexts;

interface OtpRefusal extends ServerTexts {
  remaining_value_otp?: number;
}

/** Changes the accounts. If the response got lost, the list of accounts shows whether it worked. */
const changeAccounts = (
  url: string,
  body: object,
  isDone: (accounts: ReturnType<typeof getActiveAccounts>) => boolean,
): Promise<ApiResponse<AccountsResponse, OtpRefusal>> =>
  recover<AccountsResponse, OtpRefusal>(
    post(url, body, bare),
    async () => {
      const list = await loadPaymentMethods();
      const accounts = list.ok ? list.data?.payment_methods : undefined;
      return accounts && (isDone(getActiveAccounts(accounts)) ? { data: accounts } : null);
    },
    {},
  );

const CANNOT_ADD = 'Unable to add account at the moment';

export const addBankWithdrawAccountAsync = (
  name: string,
  bankAccount: string,
  ifsc: string,
  userId: Id = '',
): Thunk<Promise<boolean>> =>
  thunk(async (dispatch, getState) => {
    dispatch({ type: t.ADD_WITHDRAW_ACCOUNT_START });
    const body = { name, bankAccount, ifsc };
    const response = await changeAccounts(
      ADD_BANK_WITHDRAWAL_ACCOUNT,
      body,
      ({ bank }) => bank.account_number === bankAccount,
    );
    if (!response.ok) {
      dispatch({ type: t.ADD_WITHDRAW_ACCOUNT_FAILURE });
      const text = asString(response.data?.message) || CANNOT_ADD;
      dispatch(createToast('Add Bank account failed', text));
      return false;
    }
    storeAccounts(dispatch, getState, response.data?.data);
    // Clears the status of the previous bank account.
    dispatch({ type: t.ADD_BENEFICIARY });
    void dispatch(getWithdrawInfo());
    const isActive = response.data?.data?.bank?.[0]?.is_active;
    callAllEvents(isActive ? 'bank_account_added' : 'bank_account_confirmed', userId);
    dispatch({ type: t.ADD_WITHDRAW_ACCOUNT_SUCCESS, payload: { type: 'bank' } });
    return true;
  });

function otpRefusalToast(response: ApiResponse<unknown, OtpRefusal>): Action {
  // The OTP may be correct, since it was not checked.
  if (response.failed && !isRefusal(response)) {
    return createToast('Add UPI ID failed', asString(response.data?.message) || CANNOT_ADD);
  }
  const attemptsLeft = (response.data as OtpRefusal | undefined)?.remaining_value_otp;
  if (response.status === 401 && attemptsLeft === 0) {
    const text = 'You have already tried 3 times. Please click resend otp';
    return createToast('OTP Verification Failed', text);
  }
  if (response.status === 400) {
    return createToast('Add UPI ID failed', asString(response.data?.message) || '');
  }
  return createToast(
    'OTP Verification Failed',
    `Invalid OTP code, Only ${attemptsLeft ?? 0} attempts left`,
  );
}

export const addUpiWithdrawAccountAsync = (vpa: string, otp: string): Thunk<Promise<boolean>> =>
  thunk(async (dispatch, getState) => {
    dispatch({ type: t.ADD_WITHDRAW_ACCOUNT_START });
    const response = await changeAccounts(
      ADD_UPI_WITHDRAWAL_ACCOUNT,
      { vpa, otp },
      ({ upi }) => upi.account_number === vpa,
    );
    if (!response.ok) {
      dispatch({ type: t.ADD_WITHDRAW_ACCOUNT_FAILURE });
      dispatch(otpRefusalToast(response));
      return false;
    }
    storeAccounts(dispatch, getState, response.data?.data);
    dispatch({ type: t.ADD_WITHDRAW_ACCOUNT_SUCCESS, payload: { type: 'upi' } });
    return true;
  });

export const unlinkWithdrawAccountAsync = (
  accountNumber: string,
  kind: 'bank' | 'upi',
): Thunk<Promise<void>> =>
  thunk(async (dispatch, getState) => {
    const label = kind === 'bank' ? 'Bank account' : 'UPI ID';
    dispatch({ type: t.PAYMENT_LIST_FETCH_START });
    const body = { account_number: accountNumber };
    const response = await changeAccounts(
      UNLINK_WITHDRAWAL_ACCOUNT,
      body,
      (accounts) => accounts[kind].account_number !== accountNumber,
    );
    if (!response.ok) {
      dispatch(listFailure(response, 'Failed to unlink account'));
      const text = `We're unable to unlink your ${label}. Please try again later or contact support`;
      dispatch(createToast(`${label} unlinking failed`, text));
      return;
    }
    storeAccounts(dispatch, getState, response.data?.data);
    const text = `You have successfully unlinked your ${label}. You can now add a new ${label}.`;
    dispatch(createToast(`${label} unlinked successfully`, text, true));
  });

interface Withdrawal {
  /** The id of the target account. `withdrawalType` is "bank" or "upi". */
  beneId: Id;
  withdrawalType?: string;
  amount: number | string;
  /** In rupees. The tax that the user has seen on the screen. */
  deduction: number;
  /** Empty if none is required. */
  otp: string;
  userId?: Id;
  /** The screen that started it. If the user has left it, a toast shows the result. */
  navigation?: Navigation;
}

const TAX_CHANGED = 'No money was sent. Your tax has changed: check the new amount.';

/**
 * Returns an error message if the tax has changed since the user saw it, for example after a win.
 */
async function checkTax(
  dispatch: Dispatch,
  getState: () => RootState,
  { amount, deduction }: Withdrawal,
): Promise<string | undefined> {
  if (!(await dispatch(fetchPaymentList()))) return PAYOUTS_MISSING.message;
  const { tds_info: tdsInfo } = getState().withdrawReducer.paymentList;
  return taxDeduction(Number(amount), tdsInfo) === deduction ? undefined : TAX_CHANGED;
}

export const verifyWithdrawOtpAsync = oneAtATime(
  (withdrawal: Withdrawal, onSuccess: () => void = noop): Thunk<Promise<void>> =>
    thunk(async (dispatch, getState) => {
      const { beneId, amount, otp, withdrawalType = '', userId, navigation } = withdrawal;
      dispatch({ type: t.VERIFY_WITHDRAW_OTP_START });
      const session = currentSession();
      const [taxError, known] = await Promise.all([
        checkTax(dispatch, getState, withdrawal),
        readKnownIds(payoutList),
      ]);
      // A logout makes the first request fail, too.
      if (session !== currentSession()) return;
      if (taxError || !known) {
        dispatch({ type: t.VERIFY_WITHDRAW_OTP_FAILURE });
        dispatch(createToast('Withdraw failed', taxError ?? PAYOUTS_MISSING.message));
        return;
      }
      const body = { beneId, amount: Number(amount), otp };
      const response = await sendPayment(
        { id: withdrawing.name, type: 'withdrawal', ...known },
        () => post<Payout>(VERIFY_OTP_WITHDRAW, body, bare),
        findNewIn(payoutList),
        { isComplete: ({ transfer_status }) => transfer_status !== undefined },
      );
      if (!response.ok) {
        dispatch({ type: t.VERIFY_WITHDRAW_OTP_FAILURE });
        const { title, message } = response.data ?? {};
        // Without a status, the request has not reached the server.
        const unexplained = response.status
          ? 'Something went wrong. Please try again.'
          : 'The money is still in your wallet. Please try again.';
        const text = asString(message) || unexplained;
        dispatch(createToast(asString(title) || 'Withdraw failed', text));
        return;
      }

      refreshWallet();
      dispatch({ type: t.VERIFY_WITHDRAW_OTP_SUCCESS, payload: { type: withdrawalType } });
      const payout = response.data;
      const details = { amount, paid_to: beneId, withdrawal_type: withdrawalType };
      if (payout.transfer_status === 'SUCCESS' && payout.acknowledged) {
        appEvents.logEvent('withdraw_success', { ...details });
        callAllEvents('withdraw_success', userId, details);
        onSuccess();
        return;
      }

      await storeProcessingPayout(payout);
      const isPending = payout.transfer_status === 'PENDING';
      callAllEvents(isPending ? 'withdraw_pending' : 'withdraw_failed', userId, details);
      if (!navigation?.isFocused()) {
        dispatch(payoutToast(payout));
        return;
      }
      // As in the history: `amount` is what arrives, without the tax.
      const { tds_deducted } = payout;
      const transaction: Transaction = {
        amount: roundToPaise(Number(amount) - (tds_deducted ?? 0)),
        tds_deducted,
        bonus_amount: payout.bonus_amount,
        createdAt: payout.createdAt,
        updatedAt: payout.createdAt,
        total_amount: payout.withdrawal_amount,
        transaction_id: payout.transaction_id,
        transaction_status: payout.transaction_status,
        transaction_type: payout.transaction_type,
        unutilized_amount: payout.unutilized_amount,
        withdrawal_amount: payout.withdrawal_amount,
        payment_mode: payout.payment_mode,
      };
      navigation.getParam<((tab: number) => void) | undefined>('changeTab')?.(1);
      navigation.leaveFor('WalletMain');
      navigation.navigate('TransactionDetails', {
        transaction,
        balance: transaction.withdrawal_amount,
        fromWithdraw: true,
      });
    }),
  () => withdrawing,
);

/** Requests the OTP that is needed to add a UPI account. */
export const initiateUpiVerification = (): Thunk<Promise<void>> =>
  thunk(async () => {
    await post(UPI_SEND_OTP, undefined, bare);
  });

export const verifyOtpDataAction = (
  success: boolean,
  nameAtBank: string,
  upiId: string,
): Action => ({ type: t.VERIFY_OTP_DATA, payload: { success, nameAtBank, upiId } });

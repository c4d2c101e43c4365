import * as t from '../actionTypes';
import type { TdsInfo, Transaction, WithdrawalAccount } from '../records/wallet';
import type { Action } from './actions';

interface PaymentList {
  fetching: boolean;
  /** Empty objects if the user has no such account. */
  bank: WithdrawalAccount;
  upi: WithdrawalAccount;
  tds_info?: TdsInfo;
  withdrawalPending: boolean;
  pendingTransactionDetails: Transaction;
  withdrawalPendingCount?: number;
}

interface UpiCheck {
  success: boolean;
  nameAtBank: string;
  upiId: string;
}

interface Progress {
  start: boolean;
}

export interface WithdrawState {
  paymentList: PaymentList;
  addWithdrawAccount: Progress;
  initiatePayment: Progress;
  verifyWithdrawOtp: Progress;
  verifyOtpData: UpiCheck;
  initiateUPIVerification: { upiId: string };
}

export type WithdrawAction =
  | {
      type:
        | typeof t.PAYMENT_LIST_FETCH_START
        | typeof t.ADD_WITHDRAW_ACCOUNT_START
        | typeof t.ADD_WITHDRAW_ACCOUNT_FAILURE
        | typeof t.INITIATE_PAYMENT_START
        | typeof t.INITIATE_PAYMENT_FAILURE
        | typeof t.VERIFY_WITHDRAW_OTP_START
        | typeof t.VERIFY_WITHDRAW_OTP_FAILURE;
    }
  | {
      type: typeof t.PAYMENT_LIST_FETCH_SUCCESS;
      payload: {
        bank: WithdrawalAccount;
        upi: WithdrawalAccount;
        tdsInfo?: TdsInfo;
        withdrawalPending?: boolean;
        pendingTransactionDetails?: Transaction;
        withdrawalPendingCount?: number;
      };
    }
  | { type: typeof t.PAYMENT_LIST_FETCH_FAILURE; payload: { errorMessage: string } }
  | { type: typeof t.ADD_WITHDRAW_ACCOUNT_SUCCESS; payload: { type: 'bank' | 'upi' } }
  | {
      type: typeof t.INITIATE_PAYMENT_SUCCESS | typeof t.VERIFY_WITHDRAW_OTP_SUCCESS;
      payload: { type: string };
    }
  | { type: typeof t.VERIFY_OTP_DATA; payload: UpiCheck }
  | { type: typeof t.INITIATE_UPI_VERIFICATION; payload: { upi: string } };

/** Until loaded. Compare it by reference, since "no account" is an empty object, too. */
export const emptyAccount: WithdrawalAccount = {};

const initialState: WithdrawState = {
  paymentList: {
    fetching: false,
    bank: emptyAccount,
    upi: emptyAccount,
    withdrawalPending: false,
    pendingTransactionDetails: {},
  },
  addWithdrawAccount: { start: false },
  initiatePayment: { start: false },
  verifyWithdrawOtp: { start: false },
  verifyOtpData: { success: false, nameAtBank: '', upiId: '' },
  initiateUPIVerification: { upiId: '' },
};

export function withdrawReducer(
  state: WithdrawState = initialState,
  action: Action,
): WithdrawState {
  switch (action.type) {
    case t.PAYMENT_LIST_FETCH_START:
      return { ...state, paymentList: { ...state.paymentList, fetching: true } };
    case t.PAYMENT_LIST_FETCH_FAILURE:
      return { ...state, paymentList: { ...state.paymentList, fetching: false } };
    case t.PAYMENT_LIST_FETCH_SUCCESS: {
      const { payload } = action;
      return {
        ...state,
        paymentList: {
          fetching: false,
          bank: payload.bank,
          upi: payload.upi,
          tds_info: payload.tdsInfo,
          withdrawalPending: payload.withdrawalPending ?? false,
          pendingTransactionDetails: payload.pendingTransactionDetails ?? {},
          withdrawalPendingCount: payload.withdrawalPendingCount ?? 0,
        },
      };
    }

    case t.ADD_WITHDRAW_ACCOUNT_START:
      return { ...state, addWithdrawAccount: { start: true } };
    case t.ADD_WITHDRAW_ACCOUNT_SUCCESS:
    case t.ADD_WITHDRAW_ACCOUNT_FAILURE:
      return { ...state, addWithdrawAccount: { start: false } };
    case t.INITIATE_PAYMENT_START:
      return { ...state, initiatePayment: { start: true } };
    case t.INITIATE_PAYMENT_SUCCESS:
    case t.INITIATE_PAYMENT_FAILURE:
      return { ...state, initiatePayment: { start: false } };
    case t.VERIFY_WITHDRAW_OTP_START:
      return { ...state, verifyWithdrawOtp: { start: true } };
    case t.VERIFY_WITHDRAW_OTP_SUCCESS:
    case t.VERIFY_WITHDRAW_OTP_FAILURE:
      return { ...state, verifyWithdrawOtp: { start: false } };

    case t.VERIFY_OTP_DATA:
      return { ...state, verifyOtpData: action.payload };
    case t.INITIATE_UPI_VERIFICATION:
      return { ...state, initiateUPIVerification: { upiId: action.payload.upi } };

    // The next user of this phone must not see these accounts.
    case t.LOGOUT:
      return initialState;
    default:
      return state;
  }
}

/*
 * Checks how the withdrawal reducer keeps the payment accounts and tracks the requests around
 * them. A fetched account list is the starting point for the tests of a reload, a later response
 * and a logout, while the three requests are tested from the initial state.
 */
import * as t from '../actionTypes';
import type { Action } from './actions';
import { withdrawReducer, type WithdrawState } from './withdrawReducer';

const initial = withdrawReducer(undefined, { type: t.LOGOUT });
const after = (...actions: Action[]): WithdrawState => actions.reduce(withdrawReducer, initial);

const bank = { beneId: 'b1', account_number: '123456789' };
const listed: Action = {
  type: t.PAYMENT_LIST_FETCH_SUCCESS,
  payload: {
    bank,
    upi: {},
    tdsInfo: { tax_liability: 30 },
    withdrawalPending: true,
    pendingTransactionDetails: { transaction_id: 'w1' },
    withdrawalPendingCount: 1,
  },
};

test('the accounts are kept during a reload, and after a failed one', () => {
  const { paymentList } = after(listed);
  // The payload's `tdsInfo` is stored as `tds_info`. The other fields keep their names.
  expect(paymentList).toEqual({
    fetching: false,
    bank,
    upi: {},
    tds_info: { tax_liability: 30 },
    withdrawalPending: true,
    pendingTransactionDetails: { transaction_id: 'w1' },
    withdrawalPendingCount: 1,
  });
  const loading = after(listed, { type: t.PAYMENT_LIST_FETCH_START });
  expect(loading.paymentList).toEqual({ ...paymentList, fetching: true });
  const failed: Action = { type: t.PAYMENT_LIST_FETCH_FAILURE, payload: { errorMessage: 'No' } };
  // The failure is applied to the loading state, so equality shows that `fetching` is false again
  // and that the error message is not stored in the list.
  expect(withdrawReducer(loading, failed).paymentList).toEqual(paymentList);
});

test('a response without a pending withdrawal resets the previous one', () => {
  const accounts: Action = { type: t.PAYMENT_LIST_FETCH_SUCCESS, payload: { bank: {}, upi: bank } };
  // The second payload has no pending fields. They must fall back to their defaults, or 'w1' would
  // still count as a pending withdrawal.
  expect(after(listed, accounts).paymentList).toMatchObject({
    bank: {},
    upi: bank,
    withdrawalPending: false,
    pendingTransactionDetails: {},
    withdrawalPendingCount: 0,
  });
});

test.each<[keyof WithdrawState, Action, Action, Action]>([
  [
    'addWithdrawAccount',
    { type: t.ADD_WITHDRAW_ACCOUNT_START },
    { type: t.ADD_WITHDRAW_ACCOUNT_SUCCESS, payload: { type: 'upi' } },
    { type: t.ADD_WITHDRAW_ACCOUNT_FAILURE },
  ],
  [
    'initiatePayment',
    { type: t.INITIATE_PAYMENT_START },
    { type: t.INITIATE_PAYMENT_SUCCESS, payload: { type: 'bank' } },
    { type: t.INITIATE_PAYMENT_FAILURE },
  ],
  [
    'verifyWithdrawOtp',
    { type: t.VERIFY_WITHDRAW_OTP_START },
    { type: t.VERIFY_WITHDRAW_OTP_SUCCESS, payload: { type: 'bank' } },
    { type: t.VERIFY_WITHDRAW_OTP_FAILURE },
  ],
])('%s is in progress until it succeeds or fails', (request, start, success, failure) => {
  // The whole state is compared, so a request may set only its own entry.
  expect(after(start)).toEqual({ ...initial, [request]: { start: true } });
  // The `type` in the success payload leaves no trace in the state.
  expect(after(start, success)).toEqual(initial);
  expect(after(start, failure)).toEqual(initial);
});

test('a logout removes the accounts', () => {
  const checked = { success: true, nameAtBank: 'Asha Rao', upiId: 'asha@upi' };
  const state = after(
    listed,
    { type: t.VERIFY_OTP_DATA, payload: checked },
    { type: t.INITIATE_UPI_VERIFICATION, payload: { upi: 'asha@upi' } },
  );
  expect(state.verifyOtpData).toEqual(checked);
  // The action calls the address `upi`, the state stores it as `upiId`.
  expect(state.initiateUPIVerification).toEqual({ upiId: 'asha@upi' });
  expect(withdrawReducer(state, { type: t.LOGOUT })).toEqual(initial);
});

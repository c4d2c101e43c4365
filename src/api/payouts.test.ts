import {
  callbackMock,
  navigation,
  setUpSignedInUser,
  testActionCreators,
  type Effect,
} from '../../test/actionCreators';
import * as t from '../core/actionTypes';
import type { Id } from '../core/records/id';
import { store, type Thunk } from '../core/store';
import { initiatePaymentAsync } from './older/wallet';
import { PAYOUTS_MISSING, processingPayouts } from './payments/payoutList';
import { announcePayouts } from './payments/resumePayments';
import * as payouts from './payouts';

const { sandbox, me } = setUpSignedInUser();
const day = 24 * 60 * 60_000;
const linkedAccounts = () => sandbox.world.payouts.listed(me());
const failsWith = (title: string, description: string, ...types: string[]): Effect => ({
  dispatched: types.map((type) => ({ type })),
  failure: [title, description],
});
const withdrawal = (beneId: Id) => ({
  beneId,
  withdrawalType: 'upi',
  amount: '150',
  deduction: 45,
  otp: '',
  userId: me().id,
  navigation,
});
const unchanged = {
  'withdrawReducer.paymentList.tds_info.tax_liability': expect.any(Number),
  'withdrawReducer.paymentList.withdrawalPendingCount': 1,
};

testActionCreators<typeof payouts>(sandbox, {
  fetchPaymentList: [
    () => {
      const [account] = linkedAccounts().bank;
      const { payouts: bank } = sandbox.world;
      if (bank.pending(me()).length === 0) bank.withdraw(me(), account?.beneId, 100);
      return payouts.fetchPaymentList();
    },
    () => ({
      state: {
        'withdrawReducer.paymentList.bank': linkedAccounts().bank[0],
        'withdrawReducer.paymentList.upi': linkedAccounts().upi[0],
        ...unchanged,
      },
    }),
    {
      dispatched: [
        { type: t.PAYMENT_LIST_FETCH_START },
        {
          type: t.PAYMENT_LIST_FETCH_FAILURE,
          payload: { errorMessage: 'Payment list fetching failed' },
        },
      ],
    },
  ],
  unlinkWithdrawAccountAsync: [
    () => payouts.unlinkWithdrawAccountAsync('asha@amber', 'upi'),
    {
      success: [
        'UPI ID unlinked successfully',
        'You have successfully unlinked your UPI ID. You can now add a new UPI ID.',
      ],
      state: { 'withdrawReducer.paymentList.upi': {}, ...unchanged },
    },
    failsWith(
      'UPI ID unlinking failed',
      "We're unable to unlink your UPI ID. Please try again later or contact support",
      t.PAYMENT_LIST_FETCH_START,
      t.PAYMENT_LIST_FETCH_FAILURE,
    ),
  ],
  initiateUpiVerification: [() => payouts.initiateUpiVerification(), { dispatched: [] }, {}],
  addUpiWithdrawAccountAsync: [
    () => {
      const code = sandbox.world.codes.last(me().mobileNumber)!;
      return payouts.addUpiWithdrawAccountAsync('asha@kaveri', code);
    },
    {
      state: {
        'withdrawReducer.paymentList.upi.account_number': 'asha@kaveri',
        'withdrawReducer.addWithdrawAccount.start': false,
        ...unchanged,
      },
    },
    failsWith(
      'Add UPI ID failed',
      'Unable to add account at the moment',
      t.ADD_WITHDRAW_ACCOUNT_START,
      t.ADD_WITHDRAW_ACCOUNT_FAILURE,
    ),
  ],
  addBankWithdrawAccountAsync: [
    () => {
      sandbox.world.advance(30 * day);
      if (linkedAccounts().bank.length > 0) sandbox.world.payouts.unlink(me());
      return payouts.addBankWithdrawAccountAsync('Asha', '123456789012', 'KAVR0000001');
    },
    { state: { 'withdrawReducer.paymentList.bank.bank_name': 'Kaveri Bank' } },
    failsWith(
      'Add Bank account failed',
      'Unable to add account at the moment',
      t.ADD_WITHDRAW_ACCOUNT_START,
      t.ADD_WITHDRAW_ACCOUNT_FAILURE,
    ),
  ],
  verifyWithdrawOtpAsync: [
    () => {
      const [upi] = linkedAccounts().upi;
      return payouts.verifyWithdrawOtpAsync(withdrawal(upi!.beneId), callbackMock);
    },
    { callbackCalls: [[]], state: { 'withdrawReducer.verifyWithdrawOtp.start': false } },
    failsWith(
      'Withdraw failed',
      PAYOUTS_MISSING.message,
      t.VERIFY_WITHDRAW_OTP_START,
      t.VERIFY_WITHDRAW_OTP_FAILURE,
    ),
  ],
  verifyOtpDataAction: [
    () => payouts.verifyOtpDataAction(true, 'Asha', 'asha@kaveri'),
    { state: { 'withdrawReducer.verifyOtpData.nameAtBank': 'Asha' } },
  ],
});

test('a withdrawal is refused if its tax differs from the shown tax', async () => {
  const before = sandbox.world.payouts.pending(me()).length;
  sandbox.world.settings.payouts = 'pending';
  const untaxed = { ...withdrawal(linkedAccounts().upi[0]!.beneId), deduction: 0 };
  await store.dispatch(payouts.verifyWithdrawOtpAsync(untaxed, callbackMock));
  expect(store.getState().commonReducer.errorMessage).toMatchObject({
    title: 'Withdraw failed',
    description: expect.stringContaining('Your tax has changed'),
  });
  expect(sandbox.world.payouts.pending(me())).toHaveLength(before);
});

test('an unconfirmed payout opens its transaction', async () => {
  sandbox.world.settings.payouts = 'pending';
  navigation.navigate.mockClear();
  const changeTab = jest.fn();
  navigation.getParam.mockReturnValue(changeTab);
  const { beneId } = linkedAccounts().upi[0]!;
  await store.dispatch(payouts.verifyWithdrawOtpAsync(withdrawal(beneId), callbackMock));
  expect(changeTab).toHaveBeenCalledWith(1);
  expect(navigation.leaveFor.mock.calls).toEqual([['WalletMain']]);
  expect(navigation.navigate.mock.calls).toEqual([
    [
      'TransactionDetails',
      {
        transaction: expect.objectContaining({
          amount: 105,
          tds_deducted: 45,
          transaction_status: 'pending',
        }),
        balance: expect.any(Number),
        fromWithdraw: true,
      },
    ],
  ]);
});

test('an unconfirmed payout opens nothing if the user has left the screen', async () => {
  navigation.navigate.mockClear();
  navigation.leaveFor.mockClear();
  const { payouts: bank } = sandbox.world;
  for (const payout of bank.pending(me())) bank.conclude(payout, 'success');
  const leftNavigation = { ...navigation, isFocused: () => false };
  const { beneId } = linkedAccounts().upi[0]!;
  await store.dispatch(
    payouts.verifyWithdrawOtpAsync(
      { ...withdrawal(beneId), navigation: leftNavigation },
      callbackMock,
    ),
  );
  expect(bank.pending(me())).toHaveLength(1);
  expect(navigation.leaveFor).not.toHaveBeenCalled();
  expect(navigation.navigate).not.toHaveBeenCalled();
});

test("the bank's decision about a payout is shown once", async () => {
  const { payouts: bank } = sandbox.world;
  const readToast = async () => {
    store.dispatch({ type: t.TOGGLE_ERROR_MESSAGE, showToast: false, errorMessage: {} });
    await store.dispatch(announcePayouts());
    return store.getState().commonReducer.errorMessage.description;
  };
  // The payout of the last test has arrived.
  expect(await readToast()).toBe('The money is in your bank account.');
  const shownAt = Date.now();
  expect(await readToast()).toBe('');
  bank.conclude(bank.pending(me())[0]!, 'failed');
  expect(await readToast()).toBe('The money is still in your wallet.');
  // The next toast does not replace the last one immediately.
  expect(Date.now() - shownAt).toBeGreaterThan(3000);
  // Neither is in the list. Only the new one may still appear there.
  await processingPayouts.save({ id: 'old', since: 0 });
  await processingPayouts.save({ id: 'new', since: Date.now() });
  expect(await readToast()).toBe('');
  expect(await processingPayouts.readAll()).toMatchObject([{ id: 'new' }]);
});

test('accounts are linked and unlinked even if the responses get lost', async () => {
  const { upi } = store.getState().withdrawReducer.paymentList;
  const number = upi.account_number!;
  const loseResponse = (path: string) =>
    sandbox.interference.add({ path: `/user/payments/${path}`, lost: true });
  const address = () => store.getState().withdrawReducer.paymentList.upi.account_number;

  loseResponse('unlink-payment-method');
  await store.dispatch(payouts.unlinkWithdrawAccountAsync(number, 'upi'));
  expect(address()).toBeUndefined();

  await store.dispatch(payouts.initiateUpiVerification());
  loseResponse('add-vpa');
  const code = sandbox.world.codes.last(me().mobileNumber)!;
  await store.dispatch(payouts.addUpiWithdrawAccountAsync(number, code));
  expect(address()).toBe(number);
});

test.each([
  [401, { remaining_value_otp: 2 }, 'Invalid OTP code, Only 2 attempts left'],
  [401, { remaining_value_otp: 0 }, 'You have already tried 3 times. Please click resend otp'],
  [400, { message: 'Enter a valid UPI ID' }, 'Enter a valid UPI ID'],
  [400, {}, ''],
])('adding a UPI account after status %i with %j shows "%s"', async (status, body, description) => {
  sandbox.interference.add({ path: '/user/payments/add-vpa', status, body });
  await store.dispatch(payouts.addUpiWithdrawAccountAsync('asha@nilgiri', '0000'));
  expect(store.getState().commonReducer.errorMessage).toMatchObject({ description });
});

test.each<[string, () => Thunk<Promise<unknown>>]>([
  ['add-bank', () => payouts.addBankWithdrawAccountAsync('Asha', '1', 'KAVR0000001')],
  ['add-vpa', () => payouts.addUpiWithdrawAccountAsync('asha@nilgiri', '0000')],
  ['unlink-payment-method', () => payouts.unlinkWithdrawAccountAsync('asha@nilgiri', 'upi')],
  ['initiate-withdrawal', () => initiatePaymentAsync(1, 100, 'upi', false)],
  ['verify-otp-and-withdraw', () => payouts.verifyWithdrawOtpAsync(withdrawal(1))],
  ['payment-methods', () => payouts.fetchPaymentList()],
])('nothing is loading after %s has responded with null', async (path, call) => {
  const response = { path: `/user/payments/${path}`, status: 200, body: 'null' };
  sandbox.interference.add(response);
  await store.dispatch(call());
  const { paymentList, ...progress } = store.getState().withdrawReducer;
  // For users without accounts, the response may be null.
  const bank = path === 'payment-methods' ? undefined : linkedAccounts().bank[0]?.beneId;
  expect(paymentList.bank.beneId).toBe(bank);
  expect(JSON.stringify(progress)).not.toContain('"start":true');
  if (path === 'payment-methods') expect(paymentList.fetching).toBe(false);
});

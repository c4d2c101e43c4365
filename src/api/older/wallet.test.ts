/*
 * Checks the wallet, payment and contest action creators of wallet.ts, using a simulated server
 * and one signed-in user shared by all rows. Each row makes a call and compares callbacks, toasts,
 * dispatched actions or state with what is expected on success and, where given, on failure. Most
 * rows rely on the simulated server's own answers; the last three first put in a prepared response
 * for their path.
 */
import { callbackMock, setUpSignedInUser, testActionCreators } from '../../../test/actionCreators';
import * as t from '../../core/actionTypes';
import { UNABLE_TO_PROCESS } from '../toast';
import * as older from './wallet';

const { sandbox, me } = setUpSignedInUser();
/**
 * A function, so the world is looked up at each use and not when the file loads.
 */
const world = () => sandbox.world;
const TRY_AGAIN = 'Unable to process your request, please try again';
/**
 * Shared tail of two messages. The cashFreeToken row puts 'Payment ' before it; the upiVpaEdit row
 * swaps the first letter, so slice(1) turns it into 'Failed due to a technical error'.
 */
const technical = 'failed due to a technical error';
/**
 * Spreading makes a new pair that fits the [string, string] type and leaves the shared constant
 * alone.
 */
const failure: [string, string] = [...UNABLE_TO_PROCESS];
/**
 * Read when a row runs, so it reflects accounts added or removed by earlier rows.
 */
const linkedAccounts = () => world().payouts.listed(me());
/**
 * Compares the code alone and ignores the other fields of the promo code, so those can change
 * without breaking the row.
 */
const withCode = (promo_code: string) => expect.objectContaining({ promo_code }) as unknown;
/**
 * Prepares a 200 answer with a known body, so that a row can expect exactly that body in the
 * actions.
 */
const respondOnce = (path: string, body: object) =>
  sandbox.interference.add({ path, status: 200, body });

// An expected [[]] means one call without arguments, which differs from no call at all. The
// address in the upiValidation row contains & and =, so it comes back whole only if it is escaped
// in the request. The initiatePaymentAsync row gives its success effects as a function because the
// phone number comes from me(), and it needs at least one linked UPI account.
testActionCreators<typeof older>(sandbox, {
  checkPromoCodeAvailability: [
    () => older.checkPromoCodeAvailability('SUPER25', callbackMock),
    { callbackCalls: [[]], state: { 'leaguesReducer.appliedPromoCode': withCode('SUPER25') } },
    {
      dispatched: [{ type: t.CHECK_PROMO_AVAILABILITY, appliedPromoCode: {} }],
      failure: ['Promo Code Not Available', 'Prmocode unavailable. Please try Again'],
    },
  ],
  errorCashFree: [
    () => older.errorCashFree(),
    { failure: ['Payment failed', 'Something went wrong pls try again later!!'] },
  ],
  cashFreeToken: [
    () => older.cashFreeToken({ amount: 200 }, callbackMock),
    { callbackCalls: [[{ cftoken: expect.any(String), orderId: expect.any(String) }]] },
    { callbackCalls: [[]], failure: ['Payment method Failed', `Payment ${technical}`] },
  ],
  upiVpaEdit: [
    () => older.upiVpaEdit('asha.1@ybl', callbackMock),
    { callbackCalls: [[true]] },
    { callbackCalls: [[false]], failure: ['Edit Failed', `F${technical.slice(1)}`] },
  ],
  getUpiSaved: [
    () => older.getUpiSaved(callbackMock),
    { callbackCalls: [['asha.1@ybl']] },
    { callbackCalls: [[]] },
  ],
  upiValidation: [
    () => older.upiValidation('a&b=c@ybl', callbackMock),
    { callbackCalls: [[{ valid: false, upi_vpa: 'a&b=c@ybl' }]] },
    {},
  ],
  unlinkBankAccount: [
    () => {
      // 30 days are 2,592,000,000 ms, well past the 14 days for which a bank account must stay
      // linked.
      world().advance(30 * 24 * 60 * 60_000);
      return older.unlinkBankAccount(callbackMock);
    },
    {
      callbackCalls: [[true]],
      success: ['Bank Unlink status', 'Your bank account has been unlinked.'],
    },
    { callbackCalls: [[false]], failure: ['Bank Unlink status', TRY_AGAIN] },
  ],
  resetTransactionReducer: [
    () => older.resetTransactionReducer(),
    { state: { 'userReducer.transactionList': [] } },
  ],
  setIsFetchingTransaction: [
    () => older.setIsFetchingTransaction(true),
    { state: { 'userReducer.isFetchingTransactions': true } },
  ],
  clearWithdrawSuccess: [
    () => older.clearWithdrawSuccess(),
    { dispatched: [{ type: t.CLEAR_WITHDRAW_SUCCESS }] },
  ],
  permissionUpiIdSave: [
    () => older.permissionUpiIdSave(true),
    { dispatched: [{ type: t.UPI_ID_SAVE, permissionUpiIdSave: true }] },
  ],
  initiatePaymentAsync: [
    () => older.initiatePaymentAsync(linkedAccounts().upi[0]!.beneId, '150', 'upi', false, me().id),
    () => ({
      success: ['Success', `We have sent a code to ${me().mobileNumber}.`],
      dispatched: [
        { type: t.INITIATE_PAYMENT_START },
        { type: t.INITIATE_PAYMENT_SUCCESS, payload: { type: 'upi' } },
      ],
    }),
    {
      dispatched: [{ type: t.INITIATE_PAYMENT_START }, { type: t.INITIATE_PAYMENT_FAILURE }],
      failure: ['Send OTP failed', 'Internal Error. Please try again later'],
    },
  ],
  claimBonusTree: [
    () => {
      // The offer id is part of the path, so it must match the argument of claimBonusTree below.
      const path = '/user/wallet/cashtree-bonus?offer_id=1';
      // Added directly and not through respondOnce, because this entry names the POST method and
      // has no body.
      sandbox.interference.add({ path, method: 'POST', status: 200 });
      return older.claimBonusTree(1);
    },
    { dispatched: [] },
    { failure },
  ],
  bloggerLeague: [
    () => {
      // The id 5 must appear in both expected actions, which shows that they carry the server's
      // contest and not the submitted name.
      respondOnce('/match/leagues/create-blogger-contest', { id: 5 });
      return older.bloggerLeague({ name: 'Pros' });
    },
    {
      dispatched: [
        { type: t.BLOGGER_CONTEST, bloggerContestCreated: true, bloggerContest: { id: 5 } },
        { type: t.JOIN_BLOGGER_LEAGUE, joinedLeague: { id: 5 } },
      ],
    },
    { failure },
  ],
  autoScaleLeague: [
    () => {
      // A different id from the row above, so a contest left over from there would be noticed.
      // Here a single action is expected, with no joining step.
      respondOnce('/match/leagues/autoscalingleague', { id: 6 });
      return older.autoScaleLeague({ name: 'Growing' });
    },
    {
      dispatched: [
        { type: t.AUTOSCALE_CONTEST, bloggerContestCreated: true, autoScaleLeague: { id: 6 } },
      ],
    },
    { failure },
  ],
});

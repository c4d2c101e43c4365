import { reply, unable, useSignedIn, walk } from '../../test/creators';
import * as t from '../core/actionTypes';
import * as wallet from './wallet';

const { sandbox, me } = useSignedIn();
const world = () => sandbox.world;
const money = () => world().ledger.walletBalance(me().id).total_amount;
const history = (limit: number, offset = 0) =>
  world().ledger.transactions(me().id, { offset, limit });

const TRY_AGAIN = 'Unable to process your request, please try again';
const noMoney: [string, string] = ['Unable to add money', TRY_AGAIN];
const technical = 'failed due to a technical error';
const link = expect.stringContaining('/pages/checkout?session=') as unknown;

walk<typeof wallet>(sandbox, {
  getWallet: [
    () => wallet.getWallet(),
    () => ({ holds: { 'userReducer.walletBalance.total_amount': money() } }),
    unable(t.GET_WALLET),
  ],
  getWalletInfo: [
    () => wallet.getWalletInfo(),
    () => ({
      holds: {
        'userReducer.walletBalance.total_amount': money(),
        'userReducer.userData.team_name': 'AshaXI',
        'userReducer.walletInfoLoaded': true,
      },
    }),
    unable(t.GET_WALLET_INFO),
  ],
  getWithdrawInfo: [
    () => wallet.getWithdrawInfo(),
    { sent: [{ type: t.GET_WITHDRAW_INFO, userData: expect.objectContaining({ level: 12 }) }] },
    unable(t.GET_WALLET_INFO),
  ],
  getPerqsCoins: [
    () => wallet.getPerqsCoins(),
    () => ({
      holds: {
        'userReducer.walletBalance.perq': world().ledger.balance(me().id).perq,
        'userReducer.isPerqsLoaded': true,
      },
    }),
    { sent: [{ type: t.GET_PERQS, payload: { unableToFetch: true, isPerqsLoaded: false } }] },
  ],
  getTDSInfo: [
    () => wallet.getTDSInfo(),
    { holds: { 'userReducer.tdsInfo.tdsInfo.tax_liability': expect.any(Number) } },
    unable(t.GET_TDS_INFO),
  ],
  addMoney: [
    () => wallet.addMoney('200', 'Wallet', reply, me().id),
    { replies: [[link]] },
    { failure: noMoney },
  ],
  cashFreeToken: [
    () => wallet.cashFreeToken({ amount: 200 }, reply),
    { replies: [[{ cftoken: expect.any(String), orderId: expect.any(String) }]] },
    { replies: [[]], failure: ['Payment method Failed', `Payment ${technical}`] },
  ],
  verifyOrder: [
    () => {
      const order = world().deposits.create(me(), 500);
      world().deposits.conclude(order.id, 'paid');
      return wallet.verifyOrder(me().id, order.id, reply, reply);
    },
    () => ({
      replies: [[expect.objectContaining({ txStatus: 'SUCCESS' })], [true, expect.anything()]],
      success: ['Payment Success', 'Money has been added to your wallet'],
      holds: { 'userReducer.walletBalance.total_amount': money() },
    }),
    { replies: [[undefined]], failure: noMoney },
  ],
  withdraw: [
    () => wallet.withdraw('100', 'upi', reply, me().id),
    {
      replies: [[{ status: 'Success' }]],
      sent: [{ type: t.WITHDRAW_SUCCESS }],
      success: ['Withdrawal Success', 'Your money is on its way.'],
    },
    { replies: [[{ status: 'failed' }]], failure: ['Withdrawal status', TRY_AGAIN] },
  ],
  upiVpaEdit: [
    () => wallet.upiVpaEdit('asha.1@ybl', reply),
    { replies: [[true]] },
    { replies: [[false]], failure: ['Edit Failed', `F${technical.slice(1)}`] },
  ],
  getUpiSaved: [() => wallet.getUpiSaved(reply), { replies: [['asha.1@ybl']] }, { replies: [[]] }],
  upiValidation: [
    () => wallet.upiValidation('a&b=c@ybl', reply),
    { replies: [[{ valid: false, upi_vpa: 'a&b=c@ybl' }]] },
    {},
  ],
  unlinkBankAccount: [
    () => {
      world().advance(30 * 24 * 60 * 60_000);
      return wallet.unlinkBankAccount(reply);
    },
    {
      replies: [[true]],
      success: ['Bank Unlink status', 'Your bank account has been unlinked.'],
    },
    { replies: [[false]], failure: ['Bank Unlink status', TRY_AGAIN] },
  ],
  RefreshTransactionList: [
    () => wallet.RefreshTransactionList(0, 10, reply),
    () => ({
      replies: [[200, history(10)]],
      holds: {
        'userReducer.transactionList': history(10),
        'userReducer.isFetchingTransactions': false,
      },
    }),
    {
      sent: [
        { type: t.SET_IS_FETCHING_TRANSACTION, payload: true },
        { type: t.REFRESH_TRANSACTION_LIST, unableToFetch: true },
      ],
    },
  ],
  getTransactionPaginatedList: [
    () => wallet.getTransactionPaginatedList(10, 5),
    () => ({ holds: { 'userReducer.transactionList': history(15) } }),
    unable(t.TRANSACTION_PAGINATION),
  ],
  resetTransactionReducer: [
    () => wallet.resetTransactionReducer(),
    { holds: { 'userReducer.transactionList': [] } },
  ],
  setIsFetchingTransaction: [
    () => wallet.setIsFetchingTransaction(true),
    { holds: { 'userReducer.isFetchingTransactions': true } },
  ],
  clearWithdrawSuccess: [
    () => wallet.clearWithdrawSuccess(),
    { sent: [{ type: t.CLEAR_WITHDRAW_SUCCESS }] },
  ],
  permissionUpiIdSave: [
    () => wallet.permissionUpiIdSave(true),
    { sent: [{ type: t.UPI_ID_SAVE, permissionUpiIdSave: true }] },
  ],
});

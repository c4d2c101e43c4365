import type { WalletBalance } from '../records/wallet';

/*
 * The wallet as it is stored after a response. It replaces the previous one. Every response may
 * contain the Glimmo balance and `deposit_service_stopped`, which other screens need, so they are
 * always stored.
 */

const toAmounts = ({ perq, deposit_service_stopped, ...wallet }: WalletBalance): WalletBalance => ({
  ...(perq !== undefined && { perq }),
  ...(deposit_service_stopped !== undefined && { deposit_service_stopped }),
  bonus_amount: wallet.bonus_amount || 0,
  total_amount: wallet.total_amount || 0,
  withdrawal_amount: wallet.withdrawal_amount || 0,
  unutilized_amount: wallet.unutilized_amount || 0,
  withdrawal_status: wallet.withdrawal_status ?? '',
});

export const toAccountBalance = (wallet: WalletBalance): WalletBalance => ({
  ...toAmounts(wallet),
  account_number: wallet.account_number ?? '',
  ifsc: wallet.ifsc ?? '',
});

export const toShareAndEarnBalance = (wallet: WalletBalance): WalletBalance => ({
  ...toAmounts(wallet),
  perq: wallet.perq ?? 0,
});

import type { WalletBalance } from '../records/wallet';

/* What the wallet's answer becomes. Each of these replaces the balance held before. */

// Whoever asks, what other screens go by stays: Glimmo, and whether deposits are stopped.
const amounts = ({ perq, deposit_service_stopped, ...wallet }: WalletBalance): WalletBalance => ({
  ...(perq !== undefined && { perq }),
  ...(deposit_service_stopped !== undefined && { deposit_service_stopped }),
  bonus_amount: wallet.bonus_amount || 0,
  total_amount: wallet.total_amount || 0,
  withdrawal_amount: wallet.withdrawal_amount || 0,
  unutilized_amount: wallet.unutilized_amount || 0,
  withdrawal_status: wallet.withdrawal_status ?? '',
});

export const withdrawBalance = (wallet: WalletBalance): WalletBalance => ({
  ...amounts(wallet),
  account_number: wallet.account_number ?? '',
  ifsc: wallet.ifsc ?? '',
});

export const fullBalance = withdrawBalance;

export const shareAndEarnBalance = (wallet: WalletBalance): WalletBalance => ({
  ...amounts(wallet),
  perq: wallet.perq ?? 0,
});

import type { WalletBalance } from '../records/wallet';

/*
 * What the wallet's answer becomes. Each of these replaces the balance held before, so that a field
 * which one of them leaves out is gone until the next full answer.
 */

const amounts = (wallet: WalletBalance): WalletBalance => ({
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

export const fullBalance = (wallet: WalletBalance): WalletBalance => ({
  ...withdrawBalance(wallet),
  deposit_service_stopped: wallet.deposit_service_stopped,
});

export const shareAndEarnBalance = (wallet: WalletBalance): WalletBalance => ({
  ...amounts(wallet),
  perq: wallet.perq ?? 0,
});

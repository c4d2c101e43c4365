import type { Id } from './id';

/** All amounts are in rupees. */
export interface WalletBalance {
  total_amount?: number;
  bonus_amount?: number;
  /** Deposits that are not used yet. */
  unutilized_amount?: number;
  /** Winnings. */
  withdrawal_amount?: number;
  withdrawal_status?: string;
  account_number?: string;
  ifsc?: string;
  deposit_service_stopped?: boolean;
  /** Balance in Glimmo, the share-and-earn currency. */
  perq?: number;
}

export interface Transaction {
  transaction_id?: string;
  /** "Deposited", "Withdrawal", "Bonus" and others. A suffix in brackets may follow. */
  transaction_type?: string;
  /** "success", "failed" or "pending", in upper or lower case. */
  transaction_status?: string;
  default_transaction_status?: string;
  additional_description?: string;
  payment_mode?: string;
  /** For a withdrawal with tax, the amount that was paid out. */
  amount?: number;
  tds_deducted?: number;
  gst_deducted?: number;
  tds_certificate_url?: string;
  winning_amount_in_league?: number;
  match_name?: string;
  entry_fee?: number;
  createdAt?: string;
  updatedAt?: string;
  updated_at?: string;
  /** The balances after the transaction. */
  bonus_amount?: number;
  unutilized_amount?: number;
  withdrawal_amount?: number;
  total_amount?: number;
}

/** The tax on the user's winnings. All amounts are in rupees. */
export interface TdsInfo {
  winnings_from_leagues?: number;
  total_worth?: number;
  freebies_used?: number;
  net_winnings?: number;
  tax_liability?: number;
  pending_tax_liability?: number;
}

/** A surprise bonus, hidden until the user opens the card. */
export interface LuckyCard {
  bonus_id?: Id;
  amount?: number;
  /** The amounts of the two other cards. Not every server sends them. */
  amount1?: number;
  amount2?: number;
  is_open?: boolean;
  transaction_amount?: number;
  transaction_createdAt?: string;
  updatedAt?: string;
}

/** The result of a deposit. */
export interface OrderVerification {
  /** "SUCCESS", "FAILED" or another state. */
  txStatus?: string;
  /** "PAID", "ACTIVE" while the payment is pending, or another state. */
  orderStatus?: string;
  amount?: number;
  bonus_card?: LuckyCard;
  signup_bonus_earned?: number;
  remaining_signup_bonus?: number;
  first_deposit_bonus_added?: boolean;
  reason?: string;
  txMsg?: string;
  title?: string;
  message?: string;
}

export interface WithdrawalAccount {
  beneId?: Id;
  /** The account number, or the UPI ID. */
  account_number?: string;
  bank_name?: string;
  ifsc?: string;
  is_active?: boolean;
  created_at?: string;
}

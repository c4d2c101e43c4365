import type { Id } from './id';

/** The user's money in rupees. */
export interface WalletBalance {
  total_amount?: number;
  bonus_amount?: number;
  /** Deposited and not yet used. */
  unutilized_amount?: number;
  /** Winnings, the part that may be withdrawn. */
  withdrawal_amount?: number;
  withdrawal_status?: string;
  account_number?: string;
  ifsc?: string;
  deposit_service_stopped?: boolean;
  /** Balance of the share-and-earn currency. */
  perq?: number;
}

/** One row of the wallet's history. */
export interface Transaction {
  transaction_id?: string;
  /** "Deposited", "Withdrawal", "Bonus" and others; a suffix in brackets may follow the word. */
  transaction_type?: string;
  /** "success", "failed" or "pending" in any case. */
  transaction_status?: string;
  default_transaction_status?: string;
  additional_description?: string;
  payment_mode?: string;
  /** Of a withdrawal with tax: what was paid out. */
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

/** The user's tax position on winnings, in rupees. */
export interface TdsInfo {
  winnings_from_leagues?: number;
  total_worth?: number;
  freebies_used?: number;
  net_winnings?: number;
  tax_liability?: number;
  pending_tax_liability?: number;
}

/** A card with a surprise bonus, face down until the user opens it. */
export interface LuckyCard {
  bonus_id?: Id;
  amount?: number;
  /** What the other two would have held, where the server says so. */
  amount1?: number;
  amount2?: number;
  is_open?: boolean;
  transaction_amount?: number;
  transaction_createdAt?: string;
  updatedAt?: string;
}

/** How a deposit ended. */
export interface OrderVerification {
  /** "SUCCESS", "FAILED" or another state of the gateway. */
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

/** An account that winnings can be paid out to. */
export interface WithdrawalAccount {
  beneId?: Id;
  /** The account number, or the address of a UPI account. */
  account_number?: string;
  bank_name?: string;
  ifsc?: string;
  is_active?: boolean;
  created_at?: string;
}

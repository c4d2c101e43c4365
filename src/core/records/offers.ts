import type { Id } from './id';

export interface PromoCodeRule {
  /** "league", "league_type", "league_type_entry_fee" or "league_type_entry_fee_above". */
  type?: string;
  league_id?: Id;
  league_type?: string;
  entry_fee?: number;
  match_id?: Id;
  /** Which of the user's squads in the league get the discount, counted from 1. */
  nThSquad?: number[];
  /** "any" means the user's next squad, if `nThSquad` is empty. */
  squad_position?: 'any' | number[];
  /** "discount" takes `discount` percent off the entry fee, "free" takes all of it. */
  discount_type?: string;
  discount?: number;
  promoType?: 'discount' | 'n_free' | 'n+m_free';
  promoTitle?: string;
  promoDescription?: string;
  title?: string;
  details?: string;
  color?: string;
  image?: string;
  tooltipText?: string;
}

export interface PromoCodeEntry {
  id?: Id;
  promo_code?: string;
  title?: string;
  description?: string;
  expiry_date?: string;
  is_applied?: boolean;
  /** The code can be used in the league that is being joined. */
  is_applicable?: boolean;
  /** The league to which the app has applied the code. */
  appliedTo?: Id;
  /** How often the code has been used, and how often it may be used. */
  redeemed_count?: number;
  redemption_count?: number;
  user_feedback?: 'LIKE' | 'DISLIKE';
  data?: PromoCodeRule;
}

export interface DepositOffer {
  id?: Id;
  /** "deposit_bonus" */
  type?: string;
  description?: string;
  expiry?: string;
  deposit_amount?: number;
  /** The bonus: a fixed amount, or an amount from `min_bonus` to `max_bonus`. */
  deposit_bonus?: number;
  min_bonus?: number;
  max_bonus?: number;
  deposit_amount_min?: number;
  deposit_amount_max?: number;
}

export interface LeagueOffer {
  /** The number of offers by label. "4+1" means five squads for the price of four. */
  unique_nthFreeSquads_offers?: Record<string, number>;
  /** Bonus cash may pay the whole entry fee. */
  bonus_offers_allowed?: boolean;
  /** In rupees. */
  total_offers_worth?: number;
}

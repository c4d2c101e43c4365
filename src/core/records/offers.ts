import type { Id } from './id';

export interface PromoCodeRule {
  /** "league", "league_type", "league_type_entry_fee" or "league_type_entry_fee_above". */
  type?: string;
  league_id?: Id;
  league_type?: string;
  entry_fee?: number;
  match_id?: Id;
  /** Which of the user's squads in the league it covers, counted from 1. */
  nThSquad?: number[];
  /** "any": the next squad, where `nThSquad` names none. */
  squad_position?: 'any' | number[];
  /** "discount" takes `discount` per cent off the entry fee, "free" all of it. */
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
  /** The user has applied it. */
  is_applied?: boolean;
  /** It fits the league being joined. */
  is_applicable?: boolean;
  /** The league that the app has applied it to. */
  appliedTo?: Id;
  /** Uses so far and uses allowed. */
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
  /** What comes with it: a fixed bonus, or one from `min_bonus` to `max_bonus`. */
  deposit_bonus?: number;
  min_bonus?: number;
  max_bonus?: number;
  deposit_amount_min?: number;
  deposit_amount_max?: number;
}

/** What the leagues of a match offer, summed up. */
export interface LeagueOffer {
  /** How often each is on offer: "4+1" pays for four squads and takes five, "20%" is off the fee. */
  unique_nthFreeSquads_offers?: Record<string, number>;
  /** Bonus cash may pay the whole fee. */
  bonus_offers_allowed?: boolean;
  /** In rupees. */
  total_offers_worth?: number;
}

import type { Id } from './id';

/** The data of the push message, in which all values are strings. */
export interface LeagueOfferData {
  match_id?: Id;
  sport_id?: Id;
  league_id?: Id;
  [field: string]: unknown;
}

/** The content of the app's only toast. A new toast replaces the previous one. */
export interface ToastContent {
  title?: string;
  description?: string;
  isSuccess?: boolean;
  /** Undefined for a plain toast. The others stay until the user closes them. */
  type?: 'xp' | 'notification' | 'league_offer_modal';
  xp?: number;
  offer_data?: LeagueOfferData;
}

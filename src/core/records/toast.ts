import type { Id } from './id';

/** The offer of a league-offer toast: the data of a push message, all of it text. */
export interface LeagueOfferData {
  match_id?: Id;
  sport_id?: Id;
  league_id?: Id;
  [field: string]: unknown;
}

/** The app's one global toast. A new one replaces the last one whole. */
export interface ToastContent {
  title?: string;
  description?: string;
  isSuccess?: boolean;
  /** Absent: a plain toast. The other kinds stay until the user closes them. */
  type?: 'xp' | 'notification' | 'league_offer_modal';
  xp?: number;
  offer_data?: LeagueOfferData;
}

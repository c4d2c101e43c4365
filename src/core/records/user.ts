import type { Id } from './id';

export interface ShareTemplate {
  title?: string;
  /** Contains placeholders such as "{{referral_code}}". */
  message?: string;
  image_url?: string;
}

export interface WithdrawalProgress {
  amount?: number;
  aadhaar_verified?: boolean;
  league_joined?: boolean;
}

/** "Verified", "Rejected", or "Hold" during the check. Null or undefined before the upload. */
export type ProofStatus = string | null;

/** The signed-in user. Never contains the session's tokens. */
export interface UserData {
  id?: Id;
  /** The same as `id`, in responses to a sign-in. */
  user_id?: Id;
  mobile_number?: string;
  phone_verified?: boolean;
  profile_created?: boolean;
  is_password_availabe?: boolean;
  team_name?: string;
  name?: string;
  email?: string;
  email_verified?: boolean;
  gender?: string;
  dob?: string;
  state?: string;
  profile_photo_small?: string;
  profile_photo_large?: string;
  level?: number;
  xp?: number;
  preferences?: { rivalRequests?: boolean; leagueInvites?: boolean; chat?: boolean };
  share_template?: {
    invite_friend?: ShareTemplate;
    league_invite?: ShareTemplate;
    league_winning?: ShareTemplate;
    surprise_gift?: ShareTemplate;
  };
  referred_by?: string;
  total_referral_bonus?: number;
  ref_bonus_earned?: number;
  is_active_blogger?: boolean;
  /** The user takes a break from playing: home shows less. */
  break_added?: boolean;
  league_joined?: boolean;
  withdrawal_progress?: WithdrawalProgress;
  minWithdraw?: number;

  pan_status?: ProofStatus;
  pan_number?: string;
  pan_name?: string;
  /** "YYYY-MM-DD" */
  pan_dob?: string;
  pan_picture?: string;
  pan_description?: string;
  aadhar_status?: ProofStatus;
  aadhar_number?: string;
  /** JSON with the reasons of a "Hold". */
  aadhar_comments?: string;
  address_photo_front?: string;
  address_photo_back?: string;
  beneficiary_status?: ProofStatus;
  beneficiary_added?: boolean;
  beneficiary_description?: string;
  bank_details?: {
    name?: string;
    ifsc?: string;
    state?: string;
    address?: string;
    bank_proof?: string;
  };
}

/** The state of the page of the external service that checks the user's Aadhaar. */
export interface AadhaarKycState {
  /** The URL of the page is loading. */
  initiate: boolean;
  success: boolean;
  uri: string;
  /** The user whose Aadhaar the page checks. */
  userId?: Id;
}

/** The states where playing for money is forbidden, as names and as two-letter codes. */
export interface RestrictedStates {
  /** The URL of the image for users from these states, or 0. */
  image: string | 0;
  restricted_states: string[];
}

export interface OfferDetail {
  image?: string;
  instruction_title?: string;
  instructions?: string[];
  buttonText?: string;
}

export interface OfferBanner {
  id?: Id;
  title?: string;
  description?: string;
  expiry?: string;
  onlyAndroid?: boolean;
  /** "match", "deposit_bonus", "video", "custom" or "streaks". */
  type?: string;
  image_url?: string;
  is_video?: 0 | 1;
  video_url?: string;
  repeat?: boolean;
  match_id?: Id;
  sport_id?: Id;
  activeTab?: string;
  deposit_amount?: number;
  navigation_url?: string;
  promotion_image_url?: string;
  promotion_image_route?: string;
  promotion_title?: string;
  promotion_nav_title?: string;
  webUrl?: string;
  event_id?: Id;
  extra_data?: OfferDetail;
  disableInDashboard?: boolean;
}

export interface WebGame {
  headerTitle?: string;
  web_url?: string;
  image_url?: string;
}

export interface LeaderboardStanding {
  rank?: number;
  user_id?: Id;
  id?: Id;
  user_profile_name?: string;
  profile_photo_small?: string;
  level?: number;
  points?: number;
  amount?: number;
}

export interface LeaderboardPrize {
  rank?: number | string;
  amount?: number;
}

export interface TopUserList {
  leaderboard?: LeaderboardStanding[];
  winning_split_up?: LeaderboardPrize[];
}

export interface SeriesLeaderboard {
  /** "weekly", "event_weekly", "monthly", "event_monthly" or "event". */
  type?: string;
  ref_id?: Id;
  is_payment_done?: boolean;
  /** These two are undefined until the standings are loaded. */
  topUsers?: LeaderboardStanding[];
  winningSplitUp?: LeaderboardPrize[];
}

export interface SeriesRank {
  points?: number;
  rank?: number;
}

/** A recent action of another user. */
export interface Activity {
  user_name?: string;
  message?: string;
  profile_photo_small?: string;
  level?: number;
  updated_at?: string;
}

export interface BonusTree {
  signup_bonus?: number;
  referral_bonus?: number;
  cash_tree?: { bonus_offer?: { offer_text?: string; min_amount?: number } }[];
}

export interface SeasonMission {
  id?: Id;
  mission_name?: string;
  /** In percent, like `season_progress`. */
  user_progress?: number;
  is_completed?: boolean;
  is_rewarded?: boolean;
  mission_details?: {
    color?: string;
    wrapper_image?: string;
    card_image?: string;
    short_description?: string;
    full_description?: string;
    reward_type?: string;
    xp?: number;
    reward?: number;
    extras?: string;
  };
}

/** Explains the season's tokens. */
export interface ZvtInfo {
  image?: string;
  title?: string;
  description?: string[];
}

/** The progress of a mission, from a push message. */
export interface MissionProgressNotice extends Pick<
  SeasonMission,
  'mission_name' | 'mission_details'
> {
  message?: string;
  progress?: number;
  /** The progress at which the mission is complete. */
  max_limit?: number;
}

export interface Season {
  mission?: SeasonMission[];
  end_date?: string;
  season_progress?: number;
}

export interface UserStats {
  stats?: {
    joined_leagues?: number;
    squad_battles_won?: number;
    squad_battles_created?: number;
    money_earned?: number;
    matches_played?: number;
    series_played?: number;
  };
  rewards?: unknown[];
}

export interface ReferredUser {
  id?: Id;
  user_id?: Id;
  team_name?: string;
  profile_photo_small?: string;
  level?: number;
  total_referral_bonus?: number;
  signup_bonus?: number;
}

export interface UserReferrals {
  total_referral_bonus_earned?: number;
  is_blogger?: boolean;
  total_users_referred?: number;
  referral_users?: ReferredUser[];
}

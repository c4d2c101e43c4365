import type { Id } from './id';

export interface ShareTemplate {
  title?: string;
  /** Holds placeholders such as "{{referral_code}}". */
  message?: string;
  image_url?: string;
}

export interface WithdrawalProgress {
  amount?: number;
  aadhaar_verified?: boolean;
  league_joined?: boolean;
}

/** "Verified", "Hold" while it is checked, or "Rejected"; nothing before it was handed in. */
export type ProofStatus = string | null;

/** The signed-in user. The session's tokens are secrets and never part of it. */
export interface UserData {
  id?: Id;
  /** The same id as the answers to a sign-in name it. */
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
  /** The account is on a break: the dashboard shows little. */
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
  /** JSON text with the reasons of a "Hold". */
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

/** How far the Aadhaar check has been handed over to the service that does it. */
export interface AadhaarKycState {
  /** The address of the service's page is being asked for. */
  initiate: boolean;
  success: boolean;
  uri: string;
  /** The user whose identity this page checks. */
  userId?: Id;
}

/** The states where nobody may play for money, as names and as two-letter codes. */
export interface RestrictedStates {
  /** Address of the picture that a barred user sees; 0 for none. */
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

/** A free game on the web. */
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

/** The standings of one leaderboard as the server answers them. */
export interface TopUserList {
  leaderboard?: LeaderboardStanding[];
  winning_split_up?: LeaderboardPrize[];
}

export interface SeriesLeaderboard {
  /** "weekly", "event_weekly", "monthly", "event_monthly" or "event". */
  type?: string;
  ref_id?: Id;
  is_payment_done?: boolean;
  /** These two are there once the standings have been loaded. */
  topUsers?: LeaderboardStanding[];
  winningSplitUp?: LeaderboardPrize[];
}

export interface SeriesRank {
  points?: number;
  rank?: number;
}

/** What somebody has just done in the app. */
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
  /** In percent, like the season's own progress. */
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

/** What the season's tokens are. */
export interface ZvtInfo {
  image?: string;
  title?: string;
  description?: string[];
}

/** How far a mission is, as a push message tells it. */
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

import type { Id } from './id';
import type { League } from './league';
import type { MatchStatus } from './match';
import type { ProofStatus } from './user';
import type { LuckyCard } from './wallet';

/** A user in lists and search results. */
export interface RivalListEntry {
  /** The user's id. Some servers send it as `user_id`: the app copies it here. */
  id?: Id;
  user_id?: Id;
  team_name?: string;
  profile_photo_small?: string;
  level?: number;
  xp_earned?: number;
  has_club?: boolean;
}

export interface FriendRequestRecord {
  /** The user who sent the request. */
  user_id?: Id;
  team_name?: string;
  profile_photo_small?: string;
  level?: number;
  updatedAt?: string;
}

export interface RivalStats {
  level?: number;
  xp_earned?: number;
  battles_joined?: number;
  total_winnings?: number;
  matches_played?: number;
}

export interface RivalBattle {
  event_name?: string;
  team1_name?: string;
  team1_image?: string;
  team2_name?: string;
  team2_image?: string;
  friend_points?: number;
  user_points?: number;
}

/** The profile of another user. */
export interface RivalProfile {
  id?: Id;
  team_name?: string;
  level?: number;
  xp_earned?: number;
  profile_photo_small?: string;
  profile_photo_large?: string;
  friend_status?: 'Pending' | 'Accepted' | 'Rejected' | null;
  is_friend?: boolean;
  /** The other user has sent the rival request, not the signed-in one. */
  is_request_sent_by_user?: boolean;
  /** By user id, for the other user and the signed-in one. */
  stats?: Record<string, RivalStats>;
  matches?: RivalBattle[];
}

/** A rival's result of this week. Each leaderboard uses only one of the measures. */
export interface RivalLeaderboardRow {
  user_id?: Id;
  team_name?: string;
  profile_photo_small?: string;
  points?: number;
  winnings?: number;
  xp?: number;
}

export interface RivalLeaderboard {
  points?: RivalLeaderboardRow[];
  winnings?: RivalLeaderboardRow[];
  xp?: RivalLeaderboardRow[];
}

/** An invitation to a league from a rival, with the league and its match. */
export interface LeagueInviteRecord extends League {
  /** The user who invites. */
  id?: Id;
  team_name?: string;
  level?: number;
  created_at?: string;
  updated_at?: string;
  data?: {
    invited_by?: Id;
    league_id?: Id;
    match_id?: Id;
    profile_photo_small?: string;
  };
  match_status?: MatchStatus;
  match_name?: string;
  match_type?: string;
  sport_id?: Id;
  date?: string;
  t1_short_name?: string;
  t2_short_name?: string;
  t1_image?: string;
  t2_image?: string;
  /** How many users have invited the signed-in one to this league. */
  invites?: number;
  user_points?: number;
  rival_points?: number;
  /** Undefined until the match is over. */
  winners?: { user_id?: Id; team_name?: string }[];
}

interface ClubLeagueInvite extends LeagueInviteRecord {
  last_invited_at?: string;
  invited_by?: { team_name?: string }[];
}

export interface ClubLeagueInvites {
  invitedLeagues?: ClubLeagueInvite[];
}

export interface ClubMember {
  id?: Id;
  team_name?: string;
  profile_photo_small?: string;
  xp?: number;
  level?: number;
}

export interface Club {
  id?: Id;
  club_name?: string;
  description?: string;
  dp?: string;
  /** Preferred to `dp`. */
  dp_large?: string;
  members?: ClubMember[];
  max_limit?: number;
  /** The captain's user id. */
  admin_id?: Id;
  admin_level?: number;
  /** The captain must approve new members. */
  permission?: boolean | 0 | 1;
}

export interface ClubInviteRecord {
  /** The club's id. */
  id?: Id;
  club_name?: string;
  dp?: string;
  admin_id?: Id;
  admin_name?: string;
  admin_profile_photo?: string;
  admin_level?: number;
  updated_at?: string;
}

export interface ClubJoinRequest {
  id?: Id;
  team_name?: string;
  profile_photo_small?: string;
  level?: number;
  matches_played?: number;
}

export interface ClubTalkMembers {
  members?: {
    id?: Id;
    team_name?: string;
    profile_photo_small?: string;
    profile_photo_original?: string;
  }[];
  createdBy?: Id;
}

/** The notification shown while the user is in a voice room. */
export interface ClubTalkNotification {
  subscribe?: unknown;
  notificationId?: string;
}

/** A row of the chat list: a chat room, a rival request or an invitation. */
export interface ChatListEntry {
  /** The room's id, "D" for a rival request, "invite" for an invitation. */
  chatId?: string;
  id?: string;
  /** Undefined for chat rooms. */
  type?: 'friendrequest' | 'leagueInvite' | 'clubInvite';
  /** The other user, as an array with one item. */
  getUserDetails?: {
    userId?: Id;
    teamName?: string;
    profilePicture?: string;
    xp?: number;
    lastActive?: string;
  }[];
  participants?: { userId?: Id; unread?: number }[];
  getAllrecentMessages?: {
    id?: string;
    chatId?: string;
    senderId?: Id;
    content?: string;
    type?: string;
    createdAt?: string;
  };
}

export interface ClubChatSummary {
  message?: string;
  type?: string;
  createdAt?: string;
  unread?: number;
}

export interface ReactionCatalogueEntry {
  /** Counted from 1. */
  reactionId?: number;
  url?: string;
  jsonURL?: string;
}

interface ChatNotification {
  user_ids: Id[];
  message: string;
  team_name?: string;
  chatroom_id: string;
  chattype: string;
  /** The photo of the rival, or of the sender in a club. */
  largeIcon?: string;
}

/** `friendId`, `userId`, `myxp` and `friendxp` are numbers, sent as JSON strings. */
interface RivalChatNotification extends ChatNotification {
  friendGraphqlId?: string;
  myGraphqlId?: string;
  profile_photo_small?: string;
  friendId: string;
  userId: string;
  myxp?: string;
  friendxp?: string;
  friendTeamName?: string;
  club?: undefined;
}

interface ClubChatNotification extends ChatNotification {
  club: true;
  clubName?: string;
  participants?: Id[];
  clubIcon?: string;
}

/** The request for a push message about a chat message. */
export type ChatNotificationPayload = RivalChatNotification | ClubChatNotification;

export interface XpTask {
  id?: Id;
  name?: string;
  category?: string;
  xp?: number;
  is_completed?: boolean;
  xp_claimed?: boolean;
}

export interface SocialProfile {
  id?: Id;
  team_name?: string;
  profile_photo_small?: string;
  level?: number;
  xp_earned?: number;
  xp_for_last_level?: number;
  xp_for_next_level?: number;
  tasks?: XpTask[];
  total_rewards_earned?: number;
  email?: string;
  mobile_number?: string;
  profile_created_date?: string;
  aadhar_status?: ProofStatus;
  is_pan_uploaded?: boolean;
  pan_status?: ProofStatus;
  pan_name?: string;
  pan_number?: string;
  pan_dob?: string;
  gst_regulation_enabled?: boolean;
  daily_checkin?: unknown;
}

/** `level` is set for the reward of a level, `type` for all others. */
export interface RewardEntry extends LuckyCard {
  type?: 'lucky_card' | 'reward';
  description?: string;
  level?: number;
  /** The XP at which the level is reached. */
  from?: number;
  rewards?: { type?: string; amount?: number }[];
}

export interface CheckinRewardBand {
  score?: { from?: number; to?: number };
  /** "perq", "cash" or "xp". Any other value means no reward. */
  reward_type?: string;
  reward?: number;
}

export interface DailyCheckinGameData {
  /** The user can still play today's game. */
  enable_checkin?: boolean;
  checkins_completed?: number;
  unlocks_at?: string;
  highestScore?: number;
  latestScore?: number;
  total_xp_earned?: number;
  total_cash_earned?: number;
  total_perq_earned?: number;
  pointsAndRewards?: CheckinRewardBand[];
}

/** The reward for a finished game, and the score that would earn more. */
export interface CheckinClaimResult {
  scores?: { latest?: number };
  claimed_reward?: {
    /** "duck" for no reward, otherwise like `reward_type` of `CheckinRewardBand`. */
    reward_type?: string;
    cash_earned?: number;
    perq_earned?: number;
    xp_earned?: number;
  };
  nextTarget?: {
    maximumReward?: boolean;
    score?: number;
    reward_type?: string;
    reward_count?: number;
  };
}

interface RewardDetails {
  /** "common", "rare", "epic" or "legendary". */
  type?: string;
  title?: string;
  subTitle?: string;
  category?: string;
  reward_image_small?: string;
  reward_image_original?: string[];
  instructionTitle?: string;
  instructions?: string[];
  promoCodeId?: Id;
  image?: string;
}

/** An item of the reward store. */
export interface RewardOffer {
  id?: Id;
  reward_cost?: number;
  /** "promo_code". Anything else is delivered to an address. */
  reward_type?: string;
  coupons_left?: number;
  data?: RewardDetails;
}

export interface DeliveryStep {
  name?: string;
  time?: string;
  completed?: boolean;
}

export interface RedeemedReward extends RewardOffer {
  claimed_at?: string;
  promo_code?: string;
  promocode_description?: string;
  expiry_date?: string;
  delivery_address?: {
    contact_person_name?: string;
    street?: string;
    state?: string;
    city?: string;
    pincode?: string;
    landmark?: string;
    mobile_number?: string;
  };
  delivery_status?: {
    courier_service?: string;
    tracking_number?: string;
    /** The last step is the latest. */
    status?: DeliveryStep[];
  };
}

export interface PerqLeaderboardEntry {
  id?: Id;
  user_id?: Id;
  name?: string;
  team_name?: string;
  profile_photo?: string;
  profile_photo_small?: string;
  level?: number;
  /** The amount that the user has earned. */
  perq?: number;
}

/** An image that users can share. */
export interface InfluencerPost {
  id?: Id;
  url?: string;
  /** Contains the placeholder "{{team_name}}". */
  message?: string;
}

export interface ShareAction {
  icon?: string;
  action?: string;
  amount?: number;
  perq?: number;
}

export interface PhoneContact {
  mobile_number?: string;
  contact_name?: string;
}

/** A contact who uses the app. */
export interface ContactUser extends PhoneContact {
  id?: Id;
  user_id?: Id;
  name?: string;
  team_name?: string;
  profile_picture?: string;
  profile_photo_small?: string;
  level?: number;
}

export interface ContestBanner {
  id?: Id;
  title?: string;
  description?: string;
  expiry?: string;
  image_url?: string;
  type?: string;
  navigation_url?: string;
  webUrl?: string;
}

import type { Id } from './id';
import type { League } from './league';
import type { MatchStatus } from './match';
import type { ProofStatus } from './user';
import type { LuckyCard } from './wallet';

/** A user as lists and searches show one. */
export interface RivalListEntry {
  /** The user's. Servers may call it `user_id`: the app's lists have it here in either case. */
  id?: Id;
  user_id?: Id;
  team_name?: string;
  profile_photo_small?: string;
  level?: number;
  xp_earned?: number;
  /** The user belongs to a club already. */
  has_club?: boolean;
}

export interface FriendRequestRecord {
  /** Who asks. */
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

/** Another user as the signed-in one sees them. */
export interface RivalProfile {
  id?: Id;
  team_name?: string;
  level?: number;
  xp_earned?: number;
  profile_photo_small?: string;
  profile_photo_large?: string;
  friend_status?: 'Pending' | 'Accepted' | 'Rejected' | null;
  is_friend?: boolean;
  /** The request between the two came from this user. */
  is_request_sent_by_user?: boolean;
  /** By user id: theirs and the signed-in user's. */
  stats?: Record<string, RivalStats>;
  matches?: RivalBattle[];
}

/** The week's standings among rivals. Each board fills its own measure. */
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

/** A rival's challenge to play in a league: the league with its match, and who challenges. */
export interface LeagueInviteRecord extends League {
  /** The one who invites. */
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
  /** How many users have challenged the reader in this league. */
  invites?: number;
  user_points?: number;
  rival_points?: number;
  /** Known once the match is over. */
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
  /** Preferred to `dp` where it is there. */
  dp_large?: string;
  members?: ClubMember[];
  max_limit?: number;
  /** The captain. */
  admin_id?: Id;
  admin_level?: number;
  /** Joining needs the captain's approval. */
  permission?: boolean | 0 | 1;
}

/** A club that invites the user. */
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

/** A user who wants to join the club. */
export interface ClubJoinRequest {
  id?: Id;
  team_name?: string;
  profile_photo_small?: string;
  level?: number;
  matches_played?: number;
}

/** Who is in the club's voice room. */
export interface ClubTalkMembers {
  members?: {
    id?: Id;
    team_name?: string;
    profile_photo_small?: string;
    profile_photo_original?: string;
  }[];
  createdBy?: Id;
}

/** The running notification of the voice room, and how to stop listening to it. */
export interface ClubTalkNotification {
  subscribe?: unknown;
  notificationId?: string;
}

/** One chat of the chat tab: a room of the chat server, or a request or invitation shown as one. */
export interface ChatListEntry {
  /** The room; "D" for a rival request, "invite" for an invitation. */
  chatId?: string;
  id?: string;
  /** Missing where the entry is a chat room. */
  type?: 'friendrequest' | 'leagueInvite' | 'clubInvite';
  /** The other one, as a list of one. */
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
  /** Picture of the rival, or in a club of the sender. */
  largeIcon?: string;
}

/** The four values that are JSON text here are numbers elsewhere. */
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

/** Asks the server to notify the others of a chat message. */
export type ChatNotificationPayload = RivalChatNotification | ClubChatNotification;

export interface XpTask {
  id?: Id;
  name?: string;
  category?: string;
  xp?: number;
  is_completed?: boolean;
  xp_claimed?: boolean;
}

/** The signed-in user's own social profile. */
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
  /** Tax is added to deposits. */
  gst_regulation_enabled?: boolean;
  daily_checkin?: unknown;
}

/** A level's reward has a `level`, the others say in `type` what they are. */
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
  /** "perq", "cash" or "xp"; anything else rewards nothing. */
  reward_type?: string;
  reward?: number;
}

export interface DailyCheckinGameData {
  /** Today's game has not been played yet. */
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

/** What a game of the day has brought, and what a better one would. */
export interface CheckinClaimResult {
  scores?: { latest?: number };
  claimed_reward?: {
    /** "duck" for nothing, else as in a band. */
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
  /** How rare it is: "common", "rare", "epic" or "legendary". */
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

/** Something on sale for the share-and-earn currency. */
export interface RewardOffer {
  id?: Id;
  reward_cost?: number;
  /** "promo_code"; anything else is delivered to an address. */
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
  /** Share-and-earn currency earned. */
  perq?: number;
}

/** A picture to share. */
export interface InfluencerPost {
  id?: Id;
  url?: string;
  /** "{{team_name}}" stands for the user's team name. */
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

/** A contact who plays too. */
export interface ContactUser extends PhoneContact {
  id?: Id;
  user_id?: Id;
  name?: string;
  team_name?: string;
  profile_picture?: string;
  profile_photo_small?: string;
  level?: number;
}

/** The banner of the league page. */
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

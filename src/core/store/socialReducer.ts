import * as t from '../actionTypes';
import { uniqueBy } from '../lists';
import { sameId, type Id } from '../records/id';
import type {
  ChatListEntry,
  Club,
  ClubChatSummary,
  ClubInviteRecord,
  ClubJoinRequest,
  ClubLeagueInvites,
  ClubTalkMembers,
  ClubTalkNotification,
  ContactUser,
  ContestBanner,
  DailyCheckinGameData,
  FriendRequestRecord,
  InfluencerPost,
  LeagueInviteRecord,
  PerqLeaderboardEntry,
  PhoneContact,
  ReactionCatalogueEntry,
  RedeemedReward,
  RewardEntry,
  RewardOffer,
  RivalLeaderboard,
  RivalListEntry,
  RivalProfile,
  ShareAction,
  SocialProfile,
} from '../records/social';
import type { Action } from './actions';
import { reuseEqualParts } from './reuseEqualParts';

/** An empty array until loaded. The type allows reading the fields in both cases. */
type RecordOrEmptyList<Loaded> = Loaded | (never[] & { [Field in keyof Loaded]?: undefined });

/** By the id of the user who invites. */
type LeagueInvites = Record<string, LeagueInviteRecord[]> | never[];

interface GiphyTarget {
  chatId: string;
  senderId: Id;
  roomType: string;
  participants: Id[];
}

export interface SocialState {
  pendingFriendRequest: FriendRequestRecord[];
  searchFriendsList: RivalListEntry[];
  allFriendsList: RivalListEntry[];
  friendsListStatus?: boolean;
  /** Despite its name, true if there may be more rivals: the last page contained new ones. */
  ScrollCompleted: boolean;
  newUserList: RivalListEntry[];
  /** This field and the next one are keyed by user id. */
  rivalFriendsList: Record<string, RivalListEntry[]>;
  friendsProfile: Record<string, RivalProfile>;
  rivalLeaderboardList: RecordOrEmptyList<RivalLeaderboard>;

  userProfile: RecordOrEmptyList<SocialProfile>;
  dailycheckin: DailyCheckinGameData;
  getRewards?: RewardEntry[];

  getLeagueInvites: LeagueInvites;
  getClubLeagueInvites: RecordOrEmptyList<ClubLeagueInvites>;
  getMutualLeagueInvites: LeagueInviteRecord[];
  /** The rival to whom `getMutualLeagueInvites` belongs. */
  mutualLeagueInvitesUserId?: Id;

  /** Ids on the chat server, of the user and of the rival whose chat is open. */
  myGraphqlId: string;
  friendGraphqlId: string;
  unreadChats: number;
  /** The chat server's response about the user, unchanged. */
  chatFriendList: unknown;
  getChatList: ChatListEntry[];
  loadedChatList: boolean;
  getClubChatList: ClubChatSummary;
  chatForeground: 'chat' | 'club' | 'none';
  /** The chat for which the user picks a GIF. Empty strings while the picker is closed. */
  giphyModal: GiphyTarget;
  deleteMessageChat: { messageId?: string; userId?: Id };
  trendingGifs: unknown[];
  giphyRandomTags: string[];
  storeGifAbuseWords: string[];
  chatMessageReactions?: ReactionCatalogueEntry[];
  lobbyTooltipRead: boolean;

  clubList: Club[] | false;
  searchedClub: Club[];
  clubDetails: Club;
  clubJoinRequest: ClubJoinRequest[];
  /** The user's club, as an array with one item or none. */
  userClub: Club[];
  /** True if `userClub` is loaded. */
  userClubLoaded: boolean;
  userClubInvites: ClubInviteRecord[];

  /** The ids of the users in the voice room. */
  joinSucceedAgora: Id[];
  audioAgora: boolean;
  clubTalkMembers: RecordOrEmptyList<ClubTalkMembers>;
  presentClubTalk: boolean;
  loadingClubTalk: boolean;
  notifeeInstance: ClubTalkNotification;

  RedeemPerqsOffers?: RewardOffer[];
  RedeemedOffers?: RedeemedReward[];
  InfluencerLeaderBoard?: { leaderboardData?: PerqLeaderboardEntry[] };
  InfluncersPost?: { posts?: InfluencerPost[] };
  InfluncersShareActions?: { share_actions?: ShareAction[] };

  contactList: PhoneContact[];
  contactExistingUsers?: ContactUser[];
  contactNotExistingUsers?: PhoneContact[];
  contactPermission: boolean;

  contestBannerData: RecordOrEmptyList<ContestBanner>;
  /** A copy of `showErrorMessage` in `commonReducer`. */
  showErrorMessage?: boolean;
}

export type SocialAction =
  | { type: typeof t.GET_FRIENDS_LIST; getFriendsList: FriendRequestRecord[] }
  | { type: typeof t.FRIENDS_STATUS; friend_id: Id; status?: string; updatedStatus?: unknown }
  | { type: typeof t.SEARCH_FRIENDS; searchFriends: RivalListEntry[] }
  | {
      type: typeof t.ALL_FRIENDS_LIST;
      /** The loaded rows, if the page is not the first one. */
      oldList?: RivalListEntry[] | false | '';
      allFriendsList?: RivalListEntry[];
      newUserList?: RivalListEntry[];
    }
  | {
      type: typeof t.RIVAL_FRIENDS_LIST;
      userId?: Id;
      rivalFriendsList?: RivalListEntry[];
      oldList?: RivalListEntry[] | false | '';
    }
  | { type: typeof t.FRIENDS_PROFILE; userId: Id; friendsProfile?: RivalProfile }
  | { type: typeof t.RIVAL_LEADERBOARD; rivalLeaderboardList: RivalLeaderboard }
  | { type: typeof t.USER_PROFILE; userProfile: SocialProfile }
  | { type: typeof t.DAILY_CHECKIN; gameData: DailyCheckinGameData }
  | { type: typeof t.REWARDS; getRewards: RewardEntry[] }
  | { type: typeof t.GET_LEAGUE_INVITES; getLeagueInvites: LeagueInvites }
  | { type: typeof t.GET_CLUB_LEAGUE_INVITES; getClubLeagueInvites: ClubLeagueInvites }
  | {
      type: typeof t.GET_MUTUAL_LEAGUE_INVITES;
      getMutualLeagueInvites: LeagueInviteRecord[];
      userId: Id;
    }
  | { type: typeof t.MY_GRAPHQL_ID; myGraphqlId: string }
  | { type: typeof t.FRIEND_GRAPHQL_ID; friendGraphqlId: string }
  | { type: typeof t.UNREAD_CHATS; decrementUnreadChats: true }
  | { type: typeof t.UNREAD_CHATS; decrementUnreadChats?: false; unreadChats: number }
  | { type: typeof t.CHAT_FRIENDLIST; chatFriendList: unknown }
  | { type: typeof t.SET_CHAT_LIST; setChatList: ChatListEntry[] }
  | { type: typeof t.SET_CLUB_CHAT_LIST; setClubChatList?: ClubChatSummary }
  | { type: typeof t.CHAT_FOREGROUND; response: SocialState['chatForeground'] }
  | ({ type: typeof t.TOGGLE_GIPHY_MODAL } & GiphyTarget)
  | { type: typeof t.DELETE_MESSAGE_CHAT; payload?: { messageId: string; userId: Id } }
  | { type: typeof t.GIPHY_TRENDINGS; trendingGifs: unknown[] }
  | { type: typeof t.GIPHY_RANDOM_TAGS; giphyRandomTags: string[] }
  | { type: typeof t.GIPHY_WORD_SEARCH; storeGifAbuseWords: string[] }
  | { type: typeof t.CHAT_REACTIONS; chatMessageReactions?: ReactionCatalogueEntry[] }
  | { type: typeof t.READ_LOBBY_GUIDELINES }
  | { type: typeof t.GET_ALL_CLUBS; allClubs: Club[] }
  | { type: typeof t.SEARCHED_CLUB; searchedClubData: Club[] }
  | { type: typeof t.CLUB_DETAILS; clubDetails: Club }
  | { type: typeof t.PENDING_REQUESTS; clubJoinRequest: ClubJoinRequest[] }
  | { type: typeof t.USER_CLUB; userClub: Club[] }
  | { type: typeof t.USER_CLUB_INVITES; userClubInvites: ClubInviteRecord[] }
  | { type: typeof t.LEAVE_CLUB }
  | { type: typeof t.JOIN_SUCCEED_AGORA; setJoin: Id[] }
  | { type: typeof t.AUDIO_AGORA; setAUDIO: boolean }
  | { type: typeof t.CLUBTALK_MEMBERS; clubDetails: ClubTalkMembers }
  | { type: typeof t.CLUBTALK_MEMBERS_CHECK; presentClubTalk: boolean }
  | { type: typeof t.LOADING_CLUBTALK; loading: boolean }
  | { type: typeof t.INSTANCE_NOTIFEE; notifeeInstance: ClubTalkNotification }
  | { type: typeof t.GET_REDEEM_PERQS_OFFERS; Offers: RewardOffer[] }
  | { type: typeof t.GET_REDEEMED_OFFERS; Offers: RedeemedReward[] }
  | {
      type: typeof t.GET_INFLUENCER_LEADERBOARD;
      response: { leaderboardData?: PerqLeaderboardEntry[] };
    }
  | { type: typeof t.GET_INFLUENCER_POST; response: { posts?: InfluencerPost[] } }
  | { type: typeof t.GET_INFLUENCER_SHARE_ACTIONS; response: { share_actions?: ShareAction[] } }
  | { type: typeof t.CONTACT_LIST; contactList: PhoneContact[] }
  | {
      type: typeof t.CONTACT_FETCH;
      contactExistingUsers?: ContactUser[];
      contactNotExistingUsers?: PhoneContact[];
    }
  | { type: typeof t.CONTACT_PERMISSION; contactPermission: boolean }
  | { type: typeof t.CONTEST_BANNER_DATA; data: ContestBanner };

const initialState: SocialState = {
  pendingFriendRequest: [],
  searchFriendsList: [],
  allFriendsList: [],
  ScrollCompleted: true,
  newUserList: [],
  rivalFriendsList: {},
  friendsProfile: {},
  rivalLeaderboardList: [],
  userProfile: [],
  dailycheckin: {},
  getLeagueInvites: [],
  getClubLeagueInvites: [],
  getMutualLeagueInvites: [],
  myGraphqlId: '',
  friendGraphqlId: '',
  unreadChats: 0,
  chatFriendList: [],
  getChatList: [],
  loadedChatList: false,
  getClubChatList: {},
  chatForeground: 'none',
  giphyModal: { chatId: '', senderId: '', roomType: '', participants: [] },
  deleteMessageChat: { messageId: '', userId: '' },
  trendingGifs: [],
  giphyRandomTags: [],
  storeGifAbuseWords: [],
  chatMessageReactions: [],
  lobbyTooltipRead: false,
  clubList: false,
  searchedClub: [],
  clubDetails: {},
  clubJoinRequest: [],
  userClub: [],
  userClubLoaded: false,
  userClubInvites: [],
  joinSucceedAgora: [],
  audioAgora: false,
  clubTalkMembers: [],
  presentClubTalk: false,
  loadingClubTalk: false,
  notifeeInstance: {},
  contactList: [],
  contactExistingUsers: [],
  contactNotExistingUsers: [],
  contactPermission: false,
  contestBannerData: [],
};

function reduce(state: SocialState, action: Action): SocialState {
  switch (action.type) {
    case t.GET_FRIENDS_LIST:
      return { ...state, pendingFriendRequest: action.getFriendsList };
    case t.FRIENDS_STATUS:
      return {
        ...state,
        pendingFriendRequest: state.pendingFriendRequest.filter(
          ({ user_id }) => !sameId(user_id, action.friend_id),
        ),
      };
    case t.SEARCH_FRIENDS:
      return { ...state, searchFriendsList: action.searchFriends };
    case t.ALL_FRIENDS_LIST: {
      const current = action.oldList || [];
      const page = action.allFriendsList ?? [];
      // Pages overlap if a new rival was added since the last one.
      const allFriendsList = uniqueBy([...current, ...page], (rival) => rival.id ?? rival);
      return {
        ...state,
        allFriendsList,
        friendsListStatus: true,
        // Pages may be shorter than requested, so only a page without new rivals is the last one.
        ScrollCompleted: allFriendsList.length > current.length,
        newUserList: action.newUserList ?? [],
      };
    }
    case t.RIVAL_FRIENDS_LIST: {
      const rivals = action.rivalFriendsList ?? [];
      const rivalFriendsList = { ...state.rivalFriendsList, [String(action.userId)]: rivals };
      return { ...state, rivalFriendsList };
    }
    case t.FRIENDS_PROFILE: {
      const profile = action.friendsProfile ?? {};
      const friendsProfile = { ...state.friendsProfile, [String(action.userId)]: profile };
      if (profile.is_friend !== false) return { ...state, friendsProfile };
      const isOther = ({ id }: RivalListEntry) => !sameId(id, action.userId);
      return {
        ...state,
        friendsProfile,
        // Removes a user who is no longer a rival.
        allFriendsList: state.allFriendsList.filter(isOther),
      };
    }
    case t.RIVAL_LEADERBOARD:
      return { ...state, rivalLeaderboardList: action.rivalLeaderboardList };

    case t.USER_PROFILE:
      return { ...state, userProfile: action.userProfile };
    case t.DAILY_CHECKIN:
      return { ...state, dailycheckin: action.gameData };
    case t.REWARDS:
      return { ...state, getRewards: action.getRewards };

    case t.GET_LEAGUE_INVITES:
      return { ...state, getLeagueInvites: action.getLeagueInvites };
    case t.GET_CLUB_LEAGUE_INVITES:
      return { ...state, getClubLeagueInvites: action.getClubLeagueInvites };
    case t.GET_MUTUAL_LEAGUE_INVITES:
      return {
        ...state,
        getMutualLeagueInvites: action.getMutualLeagueInvites,
        mutualLeagueInvitesUserId: action.userId,
      };

    case t.MY_GRAPHQL_ID:
      return { ...state, myGraphqlId: action.myGraphqlId };
    case t.FRIEND_GRAPHQL_ID:
      return { ...state, friendGraphqlId: action.friendGraphqlId };
    case t.UNREAD_CHATS:
      return {
        ...state,
        unreadChats: action.decrementUnreadChats
          ? Math.max(state.unreadChats - 1, 0)
          : action.unreadChats,
      };
    case t.CHAT_FRIENDLIST:
      return { ...state, chatFriendList: action.chatFriendList };
    case t.SET_CHAT_LIST:
      return { ...state, getChatList: action.setChatList, loadedChatList: true };
    case t.SET_CLUB_CHAT_LIST:
      return { ...state, getClubChatList: action.setClubChatList ?? state.getClubChatList };
    case t.CHAT_FOREGROUND:
      return { ...state, chatForeground: action.response };
    case t.TOGGLE_GIPHY_MODAL: {
      const { chatId, senderId, roomType, participants } = action;
      const target = { chatId, senderId, roomType, participants };
      return { ...state, giphyModal: { ...state.giphyModal, ...target } };
    }
    case t.DELETE_MESSAGE_CHAT: {
      const { messageId, userId } = action.payload ?? {};
      return { ...state, deleteMessageChat: { messageId, userId } };
    }
    case t.GIPHY_TRENDINGS:
      return { ...state, trendingGifs: action.trendingGifs };
    case t.GIPHY_RANDOM_TAGS:
      return { ...state, giphyRandomTags: action.giphyRandomTags };
    case t.GIPHY_WORD_SEARCH:
      return { ...state, storeGifAbuseWords: action.storeGifAbuseWords };
    case t.CHAT_REACTIONS:
      return { ...state, chatMessageReactions: action.chatMessageReactions };
    case t.READ_LOBBY_GUIDELINES:
      return { ...state, lobbyTooltipRead: true };

    case t.GET_ALL_CLUBS:
      return { ...state, clubList: action.allClubs };
    case t.SEARCHED_CLUB:
      return { ...state, searchedClub: action.searchedClubData };
    case t.CLUB_DETAILS:
      return { ...state, clubDetails: action.clubDetails };
    case t.PENDING_REQUESTS:
      return { ...state, clubJoinRequest: action.clubJoinRequest };
    case t.USER_CLUB:
      return { ...state, userClub: action.userClub, userClubLoaded: true };
    case t.USER_CLUB_INVITES:
      return { ...state, userClubInvites: action.userClubInvites };
    // Only the club on the screen: `leaveClub` empties `userClub` itself.
    case t.LEAVE_CLUB:
      return { ...state, clubDetails: {}, clubTalkMembers: [], presentClubTalk: false };

    case t.JOIN_SUCCEED_AGORA:
      return { ...state, joinSucceedAgora: action.setJoin };
    case t.AUDIO_AGORA:
      return { ...state, audioAgora: action.setAUDIO };
    case t.CLUBTALK_MEMBERS:
      return { ...state, clubTalkMembers: action.clubDetails };
    case t.CLUBTALK_MEMBERS_CHECK:
      return { ...state, presentClubTalk: action.presentClubTalk };
    case t.LOADING_CLUBTALK:
      return { ...state, loadingClubTalk: action.loading };
    case t.INSTANCE_NOTIFEE:
      return { ...state, notifeeInstance: action.notifeeInstance };

    case t.GET_REDEEM_PERQS_OFFERS:
      return { ...state, RedeemPerqsOffers: action.Offers };
    case t.GET_REDEEMED_OFFERS:
      return { ...state, RedeemedOffers: action.Offers };
    case t.GET_INFLUENCER_LEADERBOARD:
      return { ...state, InfluencerLeaderBoard: action.response };
    case t.GET_INFLUENCER_POST:
      return { ...state, InfluncersPost: action.response };
    case t.GET_INFLUENCER_SHARE_ACTIONS:
      return { ...state, InfluncersShareActions: action.response };

    case t.CONTACT_LIST:
      return { ...state, contactList: action.contactList };
    case t.CONTACT_FETCH: {
      const { contactExistingUsers, contactNotExistingUsers } = action;
      return { ...state, contactExistingUsers, contactNotExistingUsers };
    }
    case t.CONTACT_PERMISSION:
      return { ...state, contactPermission: action.contactPermission };
    case t.CONTEST_BANNER_DATA:
      return { ...state, contestBannerData: action.data };

    case t.TOGGLE_ERROR_MESSAGE:
      return { ...state, showErrorMessage: action.showToast };
    case t.LOGOUT:
      return initialState;
    default:
      return state;
  }
}

/** Data that has not changed keeps its objects, so screens don't re-render after each poll. */
export function socialReducer(state: SocialState = initialState, action: Action): SocialState {
  const next = reduce(state, action);
  // A new response shuffles the memes, even if they are the same.
  return action.type === t.GET_INFLUENCER_POST ? next : reuseEqualParts(state, next);
}

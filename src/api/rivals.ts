import * as t from '../core/actionTypes';
import { callAllEvents } from '../core/analytics';
import {
  ALL_FRIENDS_LIST,
  ALL_NOTIFICATION,
  CONTACT_CHECK,
  GET_CLUB_LEAGUE_INVITES,
  GET_FRIENDS_LIST,
  GET_LEAGUE_INVITES,
  GET_MUTUAL_LEAGUE_INVITES,
  RIVAL_LEADERBOARD,
  SEARCH_FRIENDS,
  SEND_LEAGUE_INVITE,
  UNFRIEND_RIVAL,
  USER_PROFILE,
} from '../core/endpoints';
import type { Id } from '../core/records/id';
import type {
  ClubLeagueInvites,
  ContactUser,
  FriendRequestRecord,
  LeagueInviteRecord,
  PhoneContact,
  RivalLeaderboard,
  RivalListEntry,
  RivalProfile,
} from '../core/records/social';
import { storeFlag } from '../core/storage/storage';
import type { Dispatch, RootState, Thunk } from '../core/store';
import { dispatchAll } from './dispatchAll';
import { TOKEN_HEADER } from './http/client';
import { createLatestIdGuard } from './http/latestIdGuard';
import {
  appendEncoded,
  get,
  getList,
  getOrDefault,
  getRequired,
  post,
  put,
  requestConfigs,
  slowUpload,
  thunk,
  withQuery,
  type ApiResponse,
} from './http/request';
import { createStaleGuard } from './http/staleGuard';
import { isLost, recover } from './payments/lostResponses';
import { failureToast, successToast } from './toast';

const requestStaleGuard = createStaleGuard();
const rivalStaleGuard = createStaleGuard();

/** Updates the stored profile of a rival immediately, since loading the new one may fail. */
function updateStoredProfile(
  dispatch: Dispatch,
  getState: () => RootState,
  userId: Id,
  changes: RivalProfile,
): void {
  const storedProfile = getState().socialReducer.friendsProfile[userId];
  if (!storedProfile) return;
  rivalStaleGuard.markChanged(userId);
  dispatch({ type: t.FRIENDS_PROFILE, friendsProfile: { ...storedProfile, ...changes }, userId });
}

/**
 * Sends a change of a rivalry. If the response gets lost, the profile of the other user shows
 * whether it was made.
 */
const sendChange = (
  id: Id,
  sent: Promise<ApiResponse<unknown>>,
  isDone: (profile: RivalProfile) => boolean | undefined,
) =>
  recover(
    sent,
    async () => {
      const profile = await getRequired<RivalProfile>(appendEncoded(`${USER_PROFILE}/`, id));
      if (!profile.ok) return undefined;
      return isDone(profile.data) ? {} : null;
    },
    { message: 'Check your connection and try again.' },
  );

export const getFriendsList = (
  onRequests?: (requests: FriendRequestRecord[]) => void,
): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const isFresh = requestStaleGuard.begin();
    const response = await getList<FriendRequestRecord>(GET_FRIENDS_LIST);
    if (!response.ok) return false;
    if (onRequests) onRequests(response.data);
    else if (isFresh()) dispatch({ type: t.GET_FRIENDS_LIST, getFriendsList: response.data });
    return true;
  });

/** Data for the notification on the phone of the other user, and for the screen that it opens. */
export interface FriendRequestScreen {
  myId?: Id;
  friendDetailsTeamName?: string;
  friendDetailsFriendId?: Id;
  friendDetailsProfilePicture?: string;
  myGraphqlId?: string;
  friendxp?: number;
}

export const sendFriendRequest = (body: {
  id: Id;
  senderId: string;
  largeIcon?: string;
  screenData: FriendRequestScreen;
}): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const isRequested = ({ friend_status, is_friend }: RivalProfile) =>
      friend_status === 'Pending' || is_friend;
    const response = await sendChange(body.id, post(GET_FRIENDS_LIST, body), isRequested);
    if (response.failed) {
      const text = 'The request was not sent. Please try again.';
      dispatch(failureToast('Rival request', text, response.data));
    }
    return response.ok;
  });

export const updateFriendStatus = (body: {
  id: Id;
  status: 'Accepted' | 'Rejected';
  largeIcon?: string;
  screenData?: FriendRequestScreen;
}): Thunk<Promise<void>> =>
  thunk(async (dispatch, getState) => {
    const { id: friend_id, status } = body;
    const isDecided = ({ friend_status, is_friend }: RivalProfile) =>
      friend_status !== 'Pending' && !!is_friend === (status === 'Accepted');
    const response = await sendChange(friend_id, put(GET_FRIENDS_LIST, body), isDecided);
    if (!response.ok) {
      const text = 'Your answer was not sent. Please try again.';
      dispatch(failureToast('Rival request', text, response.data));
      // The other user may have withdrawn the request.
      await dispatch(getFriendsProfile(friend_id));
      return;
    }
    requestStaleGuard.markChanged();
    dispatch({ type: t.FRIENDS_STATUS, updatedStatus: response.data, friend_id, status });
    dispatch({ type: t.UNREAD_CHATS, decrementUnreadChats: true });
    updateStoredProfile(dispatch, getState, friend_id, {
      friend_status: status,
      is_friend: status === 'Accepted',
      is_request_sent_by_user: false,
    });
    await dispatch(getFriendsProfile(friend_id));
  });

export const unFriendRival = (id: Id): Thunk<Promise<void>> =>
  thunk(async (dispatch, getState) => {
    const response = await sendChange(
      id,
      post(UNFRIEND_RIVAL, { id }),
      (profile) => !profile.is_friend,
    );
    if (response.ok) {
      updateStoredProfile(dispatch, getState, id, { friend_status: null, is_friend: false });
      void dispatch(getFriendsProfile(id));
      callAllEvents('unfriend_rival_success', false, { friend_id: id });
      const text = 'User has been removed from your Rival list';
      dispatch(successToast('Unfriend Rival', text, response.data));
      return;
    }
    const status = response.data?.message || 'Error updating Rival';
    callAllEvents('unfriend_rival_failed', false, { status, friend_id: id });
    const text = response.failed ? 'Error updating Rival.' : 'User is not your Rival';
    dispatch(failureToast('Unfriend Rival', text, response.data));
    // The other user may have ended the rivalry first, or only the response got lost.
    await dispatch(getFriendsProfile(id));
  });

export const getFriendsProfile = (id: Id): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const isFresh = rivalStaleGuard.begin();
    const response = await getRequired<RivalProfile>(appendEncoded(`${USER_PROFILE}/`, id));
    if (!response.ok) return false;
    if (isFresh(id))
      dispatch({ type: t.FRIENDS_PROFILE, friendsProfile: response.data, userId: id });
    return true;
  });

/** Some servers send the id of a user as `id`, others as `user_id`. */
const withIds = <Player extends { id?: Id; user_id?: Id }>(players: Player[] = []): Player[] =>
  players.map((player) => ({ ...player, id: player.id ?? player.user_id }));

interface NewUsersResponse {
  friendsList?: RivalListEntry[];
  newUsers?: RivalListEntry[];
}

/** Without options, all rivals of the signed-in user are loaded. */
export interface RivalsOptions {
  /** Loads the rivals of this user. */
  userId?: Id;
  /** Also loads users who have just signed up. */
  newUsers?: true;
  /** Loads a single page. Needs `limit`, too. */
  offset?: number;
  limit?: number;
  sort?: string;
  search?: string;
  /** The previous pages, to which the new one is added. */
  oldList?: RivalListEntry[] | false;
}

function createQuery(options: RivalsOptions): Record<string, string | number | undefined> {
  const { userId, newUsers, offset, limit, sort, search } = options;
  const page = offset !== undefined && offset >= 0 && limit ? { offset, limit } : undefined;
  if (userId) return { user_id: userId, ...page };
  if (newUsers) return { newusers: 'true' };
  return page ? { ...page, sort: sort || undefined, search: search || undefined } : {};
}

export const getAllFriendsList = (
  options: RivalsOptions = {},
  onList?: (rivals?: RivalListEntry[]) => void,
): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const { userId, oldList } = options;
    const url = withQuery(ALL_FRIENDS_LIST, createQuery(options));
    const response = await getOrDefault<RivalListEntry[] | NewUsersResponse>(url, []);
    if (response.failed) {
      onList?.();
      return false;
    }
    const list = response.data;
    const rivals = withIds(Array.isArray(list) ? list : list.friendsList);
    if (response.ok) {
      const newUserList = Array.isArray(list) ? undefined : withIds(list.newUsers);
      dispatch(
        userId
          ? { type: t.RIVAL_FRIENDS_LIST, oldList, rivalFriendsList: rivals, userId }
          : { type: t.ALL_FRIENDS_LIST, oldList, allFriendsList: rivals, newUserList },
      );
    }
    onList?.(rivals);
    return true;
  });

/** Searches all users, or with `rivals` a page of the user's own rivals. */
export const searchFriends = (
  searchkey: string,
  rivals?: Pick<RivalsOptions, 'offset' | 'limit' | 'oldList'>,
): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const { offset, limit, oldList } = rivals ?? {};
    const query = rivals ? { friend: 'true', offset, limit, searchkey } : { searchkey };
    const response = await getList<RivalListEntry>(withQuery(SEARCH_FRIENDS, query));
    if (response.ok) {
      const results = withIds(response.data);
      dispatch(
        rivals
          ? { type: t.ALL_FRIENDS_LIST, oldList, allFriendsList: results }
          : { type: t.SEARCH_FRIENDS, searchFriends: results },
      );
    }
    return response.ok;
  });

export const emptySearchFriends = (): Thunk =>
  dispatchAll({ type: t.SEARCH_FRIENDS, searchFriends: [] });

export const getRivalLeaderboard = (token: string): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const headers = { ...requestConfigs.uncredentialed.headers, [TOKEN_HEADER]: token };
    const response = await get<RivalLeaderboard>(RIVAL_LEADERBOARD, { config: { headers } });
    if (response.ok) dispatch({ type: t.RIVAL_LEADERBOARD, rivalLeaderboardList: response.data });
    return response.ok;
  });

interface ContactMatches {
  existing_users?: ContactUser[];
  not_existing_users?: PhoneContact[];
}

export const contactCheck = (
  contacts: PhoneContact[],
  onDone?: (response: ApiResponse<ContactMatches> | false) => void,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await post<ContactMatches>(
      CONTACT_CHECK,
      { contact_list: contacts },
      slowUpload,
    );
    if (response.ok) {
      dispatch({
        type: t.CONTACT_FETCH,
        contactExistingUsers: withIds(response.data.existing_users),
        contactNotExistingUsers: response.data.not_existing_users,
      });
      onDone?.(response);
    }
    if (response.failed) onDone?.(false);
  });

export const contactList = (contacts: PhoneContact[]): Thunk =>
  dispatchAll({ type: t.CONTACT_LIST, contactList: contacts });

export const ContactPermission = (contactPermission: boolean): Thunk =>
  dispatchAll({ type: t.CONTACT_PERMISSION, contactPermission });

type LeagueInvites = Record<string, LeagueInviteRecord[]>;

const challengeStaleGuard = createStaleGuard();

export const getLeagueInvites = (
  onInvites?: (invites: LeagueInvites) => void,
): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const isFresh = challengeStaleGuard.begin();
    const response = await getOrDefault<Record<string, LeagueInviteRecord[] | undefined>>(
      GET_LEAGUE_INVITES,
      {},
    );
    if (!response.ok) return false;
    const invites: LeagueInvites = {};
    for (const [from, leagues] of Object.entries(response.data))
      if (leagues) invites[from] = leagues;
    if (onInvites) onInvites(invites);
    else if (isFresh()) dispatch({ type: t.GET_LEAGUE_INVITES, getLeagueInvites: invites });
    return true;
  });

const challengesGuard = createLatestIdGuard();

export const getMutualLeagueInvites = (userId: Id): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const isLatest = challengesGuard(userId);
    const response = await getList<LeagueInviteRecord>(
      appendEncoded(GET_MUTUAL_LEAGUE_INVITES, userId),
    );
    if (response.ok && isLatest()) {
      const getMutualLeagueInvites = response.data;
      dispatch({ type: t.GET_MUTUAL_LEAGUE_INVITES, getMutualLeagueInvites, userId });
    }
    return response.ok;
  });

const clubChallengesGuard = createLatestIdGuard();

export const getClubLeagueInvites = (clubId: Id): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const isLatest = clubChallengesGuard(clubId);
    const url = withQuery(GET_CLUB_LEAGUE_INVITES, { club_id: clubId });
    const response = await getOrDefault<ClubLeagueInvites>(url, {});
    if (response.ok && isLatest()) {
      dispatch({ type: t.GET_CLUB_LEAGUE_INVITES, getClubLeagueInvites: response.data });
    }
    return response.ok;
  });

export const sendLeagueInvitation = (
  userIds: Id[],
  clubId: Id | [] | undefined,
  leagueId: Id,
  inviteLobby: boolean,
  allSelected: boolean,
): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await post(SEND_LEAGUE_INVITE, {
      user_ids: userIds,
      club_id: clubId,
      all_selected: allSelected,
      league_id: leagueId,
      invite_lobby: inviteLobby === true,
    });
    if (!response.ok) {
      // A second invitation would appear in the chats beside the first.
      const text = isLost(response)
        ? 'It may have been sent. Check your chats before you try again.'
        : 'The invitation was not sent. Please try again.';
      dispatch(failureToast('League Invitation Failed', text, response.data));
      return false;
    }
    dispatch(successToast('League Invitation', '', response.data));
    return true;
  });

export const getAllNotification = (): Thunk<Promise<boolean>> =>
  thunk(async () => {
    const response = await getList<{ read?: boolean | 0 | 1 }>(ALL_NOTIFICATION);
    if (!response.ok) return false;
    storeFlag(
      'unReadNotifications',
      response.data.some(({ read }) => read !== undefined && !read),
    );
    return true;
  });

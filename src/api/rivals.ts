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
import { storeFlag } from '../core/storage';
import type { Dispatch, RootState, Task } from '../core/store';
import { TOKEN_HEADER } from './http/client';
import {
  complete,
  get,
  getList,
  getOr,
  getRecord,
  post,
  put,
  shapes,
  slowUpload,
  task,
  withQuery,
  type Answer,
} from './http/request';
import { lastAsked } from './lastAsked';
import { isLost, recover } from './lostResponses';
import { news } from './news';
import { send } from './send';
import { failureToast, successToast } from './toast';

const requestNews = news();
const rivalNews = news();

/** Shows how the two stand to each other now, also where the profile that tells it does not come. */
function showAs(
  dispatch: Dispatch,
  getState: () => RootState,
  userId: Id,
  now: RivalProfile,
): void {
  const known = getState().socialReducer.friendsProfile[userId];
  if (!known) return;
  rivalNews.changed(userId);
  dispatch({ type: t.FRIENDS_PROFILE, friendsProfile: { ...known, ...now }, userId });
}

/**
 * How a change between the two ended. Where its answer got lost, the other one's profile tells whether it was
 * made: nobody reads then that it was not.
 */
const endOfChange = (
  id: Id,
  sent: Promise<Answer<unknown>>,
  isMade: (profile: RivalProfile) => boolean | undefined,
) =>
  recover(
    sent,
    async () => {
      const profile = await getRecord<RivalProfile>(complete(`${USER_PROFILE}/`, id));
      if (!profile.ok) return undefined;
      return isMade(profile.data) ? {} : null;
    },
    { message: 'Check your connection and try again.' },
  );

export const getFriendsList = (
  onRequests?: (requests: FriendRequestRecord[]) => void,
): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const isNews = requestNews.ask();
    const answer = await getList<FriendRequestRecord>(GET_FRIENDS_LIST);
    if (!answer.ok) return false;
    if (onRequests) onRequests(answer.data);
    else if (isNews()) dispatch({ type: t.GET_FRIENDS_LIST, getFriendsList: answer.data });
    return true;
  });

/** What the other one's phone shows, and opens, when the request reaches it. */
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
}): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const isAsked = ({ friend_status, is_friend }: RivalProfile) =>
      friend_status === 'Pending' || is_friend;
    const answer = await endOfChange(body.id, post(GET_FRIENDS_LIST, body), isAsked);
    if (answer.failed) {
      const text = 'The request was not sent. Please try again.';
      dispatch(failureToast('Rival request', text, answer.data));
    }
    return answer.ok;
  });

export const updateFriendStatus = (body: {
  id: Id;
  status: 'Accepted' | 'Rejected';
  largeIcon?: string;
  screenData?: FriendRequestScreen;
}): Task<Promise<void>> =>
  task(async (dispatch, getState) => {
    const { id: friend_id, status } = body;
    const isAnswered = ({ friend_status, is_friend }: RivalProfile) =>
      friend_status !== 'Pending' && !!is_friend === (status === 'Accepted');
    const answer = await endOfChange(friend_id, put(GET_FRIENDS_LIST, body), isAnswered);
    if (!answer.ok) {
      const text = 'Your answer was not sent. Please try again.';
      dispatch(failureToast('Rival request', text, answer.data));
      // There may be nothing to answer any more.
      await dispatch(getFriendsProfile(friend_id));
      return;
    }
    requestNews.changed();
    dispatch({ type: t.FRIENDS_STATUS, updatedStatus: answer.data, friend_id, status });
    dispatch({ type: t.UNREAD_CHATS, decrementUnreadChats: true });
    showAs(dispatch, getState, friend_id, {
      friend_status: status,
      is_friend: status === 'Accepted',
      is_request_sent_by_user: false,
    });
    await dispatch(getFriendsProfile(friend_id));
  });

export const unFriendRival = (id: Id): Task<Promise<void>> =>
  task(async (dispatch, getState) => {
    const answer = await endOfChange(id, post(UNFRIEND_RIVAL, { id }), (now) => !now.is_friend);
    if (answer.ok) {
      showAs(dispatch, getState, id, { friend_status: null, is_friend: false });
      void dispatch(getFriendsProfile(id));
      callAllEvents('unfriend_rival_success', false, { friend_id: id });
      const text = 'User has been removed from your Rival list';
      dispatch(successToast('Unfriend Rival', text, answer.data));
      return;
    }
    const status = answer.data?.message || 'Error updating Rival';
    callAllEvents('unfriend_rival_failed', false, { status, friend_id: id });
    const text = answer.failed ? 'Error updating Rival.' : 'User is not your Rival';
    dispatch(failureToast('Unfriend Rival', text, answer.data));
    // The other one may have been first, or it may be the answer alone that got lost.
    await dispatch(getFriendsProfile(id));
  });

export const getFriendsProfile = (id: Id): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const isNews = rivalNews.ask();
    const answer = await getRecord<RivalProfile>(complete(`${USER_PROFILE}/`, id));
    if (!answer.ok) return false;
    if (isNews(id)) dispatch({ type: t.FRIENDS_PROFILE, friendsProfile: answer.data, userId: id });
    return true;
  });

/** Some servers name a player by `id`, some by `user_id`. */
const named = <Player extends { id?: Id; user_id?: Id }>(players: Player[] = []): Player[] =>
  players.map((player) => ({ ...player, id: player.id ?? player.user_id }));

interface NewcomersAnswer {
  friendsList?: RivalListEntry[];
  newUsers?: RivalListEntry[];
}

/** Which rivals are asked for: all of the user's own, unless something else is said. */
export interface RivalsWish {
  /** Those of another user. */
  userId?: Id;
  /** Those who have just joined. */
  newUsers?: true;
  /** One page. */
  offset?: number;
  limit?: number;
  sort?: string;
  search?: string;
  /** The pages before, which this one is put behind. */
  oldList?: RivalListEntry[] | false;
}

function rivalsQuery(wish: RivalsWish): Record<string, string | number | undefined> {
  const { userId, newUsers, offset, limit, sort, search } = wish;
  const page = offset !== undefined && offset >= 0 && limit ? { offset, limit } : undefined;
  if (userId) return { user_id: userId, ...page };
  if (newUsers) return { newusers: 'true' };
  return page ? { ...page, sort: sort || undefined, search: search || undefined } : {};
}

export const getAllFriendsList = (
  wish: RivalsWish = {},
  onList?: (rivals?: RivalListEntry[]) => void,
): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const { userId, oldList } = wish;
    const address = withQuery(ALL_FRIENDS_LIST, rivalsQuery(wish));
    const answer = await getOr<RivalListEntry[] | NewcomersAnswer>(address, []);
    if (answer.failed) {
      onList?.();
      return false;
    }
    const list = answer.data;
    const rivals = named(Array.isArray(list) ? list : list.friendsList);
    if (answer.ok) {
      const newUserList = Array.isArray(list) ? undefined : named(list.newUsers);
      dispatch(
        userId
          ? { type: t.RIVAL_FRIENDS_LIST, oldList, rivalFriendsList: rivals, userId }
          : { type: t.ALL_FRIENDS_LIST, oldList, allFriendsList: rivals, newUserList },
      );
    }
    onList?.(rivals);
    return true;
  });

/** Looks among all players, or for a page of the user's own rivals. */
export const searchFriends = (
  searchkey: string,
  rivals?: Pick<RivalsWish, 'offset' | 'limit' | 'oldList'>,
): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const { offset, limit, oldList } = rivals ?? {};
    const query = rivals ? { friend: 'true', offset, limit, searchkey } : { searchkey };
    const answer = await getList<RivalListEntry>(withQuery(SEARCH_FRIENDS, query));
    if (answer.ok) {
      const found = named(answer.data);
      dispatch(
        rivals
          ? { type: t.ALL_FRIENDS_LIST, oldList, allFriendsList: found }
          : { type: t.SEARCH_FRIENDS, searchFriends: found },
      );
    }
    return answer.ok;
  });

export const emptySearchFriends = (): Task => send({ type: t.SEARCH_FRIENDS, searchFriends: [] });

export const getRivalLeaderboard = (token: string): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const headers = { ...shapes.uncredentialed.headers, [TOKEN_HEADER]: token };
    const answer = await get<RivalLeaderboard>(RIVAL_LEADERBOARD, { shape: { headers } });
    if (answer.ok) dispatch({ type: t.RIVAL_LEADERBOARD, rivalLeaderboardList: answer.data });
    return answer.ok;
  });

interface ContactMatches {
  existing_users?: ContactUser[];
  not_existing_users?: PhoneContact[];
}

export const contactCheck = (
  contacts: PhoneContact[],
  onDone?: (answer: Answer<ContactMatches> | false) => void,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await post<ContactMatches>(
      CONTACT_CHECK,
      { contact_list: contacts },
      slowUpload,
    );
    if (answer.ok) {
      dispatch({
        type: t.CONTACT_FETCH,
        contactExistingUsers: named(answer.data.existing_users),
        contactNotExistingUsers: answer.data.not_existing_users,
      });
      onDone?.(answer);
    }
    if (answer.failed) onDone?.(false);
  });

export const contactList = (contacts: PhoneContact[]): Task =>
  send({ type: t.CONTACT_LIST, contactList: contacts });

export const ContactPermission = (contactPermission: boolean): Task =>
  send({ type: t.CONTACT_PERMISSION, contactPermission });

type LeagueInvites = Record<string, LeagueInviteRecord[]>;

const challengeNews = news();

export const getLeagueInvites = (
  onInvites?: (invites: LeagueInvites) => void,
): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const isNews = challengeNews.ask();
    const answer = await getOr<Record<string, LeagueInviteRecord[] | undefined>>(
      GET_LEAGUE_INVITES,
      {},
    );
    if (!answer.ok) return false;
    const invites: LeagueInvites = {};
    for (const [from, leagues] of Object.entries(answer.data)) if (leagues) invites[from] = leagues;
    if (onInvites) onInvites(invites);
    else if (isNews()) dispatch({ type: t.GET_LEAGUE_INVITES, getLeagueInvites: invites });
    return true;
  });

const askChallenges = lastAsked();

export const getMutualLeagueInvites = (userId: Id): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const isWanted = askChallenges(userId);
    const answer = await getList<LeagueInviteRecord>(complete(GET_MUTUAL_LEAGUE_INVITES, userId));
    if (answer.ok && isWanted()) {
      const getMutualLeagueInvites = answer.data;
      dispatch({ type: t.GET_MUTUAL_LEAGUE_INVITES, getMutualLeagueInvites, userId });
    }
    return answer.ok;
  });

const askClubChallenges = lastAsked();

export const getClubLeagueInvites = (clubId: Id): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const isWanted = askClubChallenges(clubId);
    const address = withQuery(GET_CLUB_LEAGUE_INVITES, { club_id: clubId });
    const answer = await getOr<ClubLeagueInvites>(address, {});
    if (answer.ok && isWanted()) {
      dispatch({ type: t.GET_CLUB_LEAGUE_INVITES, getClubLeagueInvites: answer.data });
    }
    return answer.ok;
  });

export const sendLeagueInvitation = (
  userIds: Id[],
  clubId: Id | [] | undefined,
  leagueId: Id,
  inviteLobby: boolean,
  allSelected: boolean,
): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const answer = await post(SEND_LEAGUE_INVITE, {
      user_ids: userIds,
      club_id: clubId,
      all_selected: allSelected,
      league_id: leagueId,
      invite_lobby: inviteLobby === true,
    });
    if (!answer.ok) {
      // A second one would stand in the chats beside the first.
      const text = isLost(answer)
        ? 'It may have been sent. Check your chats before you try again.'
        : 'The invitation was not sent. Please try again.';
      dispatch(failureToast('League Invitation Failed', text, answer.data));
      return false;
    }
    dispatch(successToast('League Invitation', '', answer.data));
    return true;
  });

export const getAllNotification = (): Task<Promise<boolean>> =>
  task(async () => {
    const answer = await getList<{ read?: boolean | 0 | 1 }>(ALL_NOTIFICATION);
    if (!answer.ok) return false;
    storeFlag(
      'unReadNotifications',
      answer.data.some(({ read }) => read !== undefined && !read),
    );
    return true;
  });

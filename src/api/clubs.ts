/*
 * Sends club requests to the server and turns the responses into store actions, toasts and
 * callbacks. A response can be ok, failed or neither, which is why `ok` and `failed` are tested
 * separately. Loads can overlap, so a guard taken before the request decides whether its response
 * may still reach the store, while callbacks run regardless. `clubDetails` and `userClub` are
 * linked through `clubWithoutUser`: the details loaded last help to decide what a 404 for the
 * user's own club means. The last part serves the voice room: its members, token, joining and
 * leaving.
 */
import * as t from '../core/actionTypes';
import { clubRoomId } from '../core/chatRooms';
import {
  ACCEPT_OR_REJECT_REQUEST,
  CHECK_CLUB_NAME,
  CLUB_INVITE,
  COMPARE_CLUBS,
  CREATE_CLUB,
  EDIT_CLUB,
  GET_ALL_CLUBS,
  GET_CLUBTALK_JOIN,
  GET_CLUBTALK_LEAVE,
  GET_CLUBTALK_TOKEN,
  GET_CLUBTALK_USER,
  KICK_MEMBERS,
  LEADERBOARD_CLUB,
  LEAVE_CLUB,
  PENDING_REQUESTS,
  REQUEST_TO_JOIN_CLUB,
  SEARCHED_CLUB,
  USER_ACCEPT_OR_REJECT_REQUEST,
  USER_CLUB,
  USER_CLUB_INVITES,
} from '../core/endpoints';
import { sameId, type Id } from '../core/records/id';
import type {
  Club,
  ClubInviteRecord,
  ClubJoinRequest,
  ClubMember,
  ClubTalkMembers,
} from '../core/records/social';
import type { Dispatch, Thunk } from '../core/store';
import { asString } from '../core/validation/textChecks';
import { removeUserFromClub } from './chat/mutations';
import { loadRunningTalk } from './clubTalk/loadRunningTalk';
import { dispatchAll } from './dispatchAll';
import { createLatestIdGuard } from './http/latestIdGuard';
import {
  get,
  getList,
  getOrDefault,
  post,
  put,
  requestConfigs,
  slowUpload,
  thunk,
  withQuery,
  type ApiResponse,
  type ServerTexts,
} from './http/request';
import { createStaleGuard } from './http/staleGuard';
import { loadClub } from './loadClub';
import { isLost, isRefusal, recover } from './payments/lostResponses';
import { failureToast, successToast } from './toast';

/**
 * Default advice for a request without a clear refusal. The server may have carried it out
 * although no usable answer came back, so simply repeating it could do the same thing twice.
 */
const MAY_HAVE_WORKED = 'It may have worked. Check the club before you try again.';

/**
 * Shows that a club request failed, or may have failed. If the server has refused it without a
 * message, shows nothing.
 */
function showClubRefusal(
  dispatch: Dispatch,
  response: ApiResponse<unknown>,
  title: string,
  noResponseText = MAY_HAVE_WORKED,
): void {
  if (!response.failed) return;
  const texts = { title: response.data?.title, message: asString(response.data?.message) };
  if (response.status === 500) {
    dispatch(failureToast('Request to join club', 'Internal server error.', texts));
  } else if (texts.message) {
    dispatch(failureToast(title, '', texts));
  } else if (!isRefusal(response)) {
    dispatch(failureToast(title, noResponseText));
  }
}

export interface NewClub {
  club_name: string;
  description: string;
  /** 1 if the captain must approve new members. */
  permission: 0 | 1;
  file_name: string;
  is_base64: boolean;
  dp: string;
}

/**
 * A list of clubs that also carries the server's title and message, so one value supplies both the
 * new club and the texts for the toast.
 */
type ClubsResponse = Club[] & ServerTexts;

/**
 * Returns the user's clubs if the first one has this name. Null if not, undefined if the request
 * failed.
 */
async function findCreatedClub(name: string): Promise<ClubsResponse | null | undefined> {
  const ownClubs = await getList<Club>(USER_CLUB);
  if (!ownClubs.ok) return undefined;
  // Compares the first club only. With an empty list, `?.` yields undefined, which equals no name,
  // so the result is null.
  return ownClubs.data[0]?.club_name === name ? (ownClubs.data as ClubsResponse) : null;
}

/**
 * Creates a club and reports once through `onDone`: with the status and an empty club on failure,
 * or with 200 and the new club. A response that is neither failed nor ok ends without a callback.
 */
export const createClub = (
  { club_name, description, permission, file_name, is_base64, dp }: NewClub,
  onDone: (status: number | undefined, club: Club) => void,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const body = { club_name, description, permission, file_name, is_base64, dp };
    const request = post<ClubsResponse>(CREATE_CLUB, body, slowUpload);
    const response = await recover<ClubsResponse, ServerTexts>(
      request,
      () => findCreatedClub(club_name),
      {},
    );
    if (response.failed) {
      onDone(response.status, {});
      showClubRefusal(dispatch, response, 'Create Club', 'Check your connection and try again.');
    }
    if (!response.ok) return;
    // The new club is expected at the front of the list, where `findCreatedClub` looks too. An
    // empty list gives `{}`, so `onDone` and the store do not receive undefined.
    const club = response.data[0] ?? {};
    onDone(200, club);
    dispatch({ type: t.CLUB_DETAILS, clubDetails: club });
    dispatch(successToast('Create Club', 'Club created Successfully.', response.data));
  });

export const editClub = (changes: Partial<NewClub> & { club_id: Id }): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await put<ServerTexts>(EDIT_CLUB, changes, slowUpload);
    if (response.ok) {
      const text = 'Go ahead and let your members know.';
      dispatch(successToast('Club edited successfully! 👍🏻', text, response.data));
      return true;
    }
    if (!response.failed) return false;
    // The form is closed already, so a toast shows the failure.
    if (!response.data?.message) {
      const text = 'The changes were not saved. Please try again.';
      // A clear refusal means that nothing was saved. Without one, the changes may have reached
      // the server, so the text sends the user to look first.
      dispatch(failureToast('Edit Club', isRefusal(response) ? text : MAY_HAVE_WORKED));
      return false;
    }
    const texts = { title: response.data.title, message: asString(response.data.message) };
    const text = 'Find some other cool name for your club..';
    dispatch(failureToast('Club name already taken! 🙄', text, texts));
    return false;
  });

/**
 * Calls back with the response, and again with its status. Calls back with 404 if the name is
 * refused, and not at all if the response got lost.
 */
export const checkClubName = (
  name: string,
  onResult: (result: unknown) => void,
): Thunk<Promise<void>> =>
  thunk(async () => {
    const response = await get<unknown>(withQuery(CHECK_CLUB_NAME, { club_name: name }));
    if (isLost(response)) return;
    // Must come after the check for a lost response: a broken connection says nothing about the
    // name, and 404 would present it as refused.
    if (response.failed) {
      onResult(404);
      return;
    }
    // An ok response gives two calls, for example first the data and then 200. `onResult` must
    // cope with both shapes, and the status comes last.
    onResult(response.ok ? response.data : response.status);
    onResult(response.status);
  });

/**
 * Must match the server's message exactly, since `clubInvite` compares it with `===`. It is also
 * the default text of the toast.
 */
const IN_OTHER_CLUB = 'user is member in another group';

export const clubInvite = (invite: {
  club_id: Id;
  user_ids: Id[];
  clubname?: string;
  largeIcon?: string;
}): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await post<ServerTexts>(CLUB_INVITE, invite);
    showClubRefusal(dispatch, response, 'Invite to club');
    if (!response.ok) return false;
    // The server can accept the request and still report through its message that a user belongs
    // to another club, so `ok` alone does not prove that the invitations went out.
    if (response.data?.message === IN_OTHER_CLUB) {
      dispatch(failureToast('Club Invite', IN_OTHER_CLUB, response.data));
      return false;
    }
    const text = 'Now wait for them to join your club.';
    dispatch(successToast('Invites sent successfully 📧', text, response.data));
    return true;
  });

export const clubKick = (clubId: Id, memberIds: Id[]): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const body = { club_id: clubId, member_ids: memberIds };
    const response = await post(KICK_MEMBERS, body);
    if (response.failed) {
      dispatch(failureToast('Kick Members', 'Check the member list, then try again.'));
      return false;
    }
    const text = asString(response.data?.message);
    if (!response.ok) {
      dispatch(failureToast(text || 'Something went wrong', ''));
      return false;
    }
    // The server's text wins. Without it, the number of ids picks the wording: one gives "Member
    // removed", two give "Members removed".
    const title = text || (memberIds.length > 1 ? 'Members removed' : 'Member removed');
    dispatch(successToast(title, 'Now go & invite your rivals to the club.'));
    return true;
  });

/**
 * Leaves the club on the server first and touches the chat and the store only after an ok
 * response, so a refused request changes neither.
 */
export const leaveClub = (clubId: Id, userId: Id, chatId: string): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const url = withQuery(LEAVE_CLUB, { club_id: clubId });
    const response = await put<unknown>(url, { club_id: clubId, user_id: userId });
    showClubRefusal(dispatch, response, 'Request to leave club');
    if (!response.ok) return false;
    removeUserFromClub(chatId, userId, clubRoomId(clubId));
    dispatch({ type: t.LEAVE_CLUB });
    // Tells the guard that the club has changed. Otherwise a `userClub` request that began earlier
    // could bring the club back when its response arrives. The guard is declared further down,
    // which works because this runs after the module has loaded.
    ownClubStaleGuard.markChanged();
    dispatch({ type: t.USER_CLUB, userClub: [] });
    const text = 'Club members will miss you or maybe not.';
    dispatch(successToast('You left this club.😓', text));
    return true;
  });

/**
 * `needsApproval` is not sent to the server. It only selects the text of the toast, so it must
 * agree with how the club really admits members. As it is required and comes last, callers pass
 * undefined to get the empty `largeIcon`.
 */
export const requestToJoinClub = (
  clubId: Id,
  userId: Id,
  largeIcon = '',
  needsApproval: boolean,
): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const body = { user_id: userId, club_id: clubId, largeIcon };
    const response = await post<unknown>(REQUEST_TO_JOIN_CLUB, body);
    showClubRefusal(dispatch, response, 'Request to join club');
    if (!response.ok) return false;
    dispatch(
      needsApproval
        ? successToast('Request sent successfully!', "soon you'll be a part of this club ")
        : successToast('Joined successfully!', 'You are now part of this club.'),
    );
    return true;
  });

export type Decision = 'approved' | 'rejected';

/**
 * Reports a failure itself, so both callers only have to stop when it returns false.
 */
async function sendDecision(dispatch: Dispatch, url: string, request: object): Promise<boolean> {
  const response = await put<unknown>(url, request);
  showClubRefusal(dispatch, response, 'Request to join club');
  return response.ok;
}

export const acceptOrRejectRequest = (
  status: Decision,
  userId: Id,
  clubId: Id,
): Thunk<Promise<boolean>> =>
  thunk(async (dispatch, getState) => {
    const request = { status, user_id: userId, club_id: clubId };
    if (!(await sendDecision(dispatch, ACCEPT_OR_REJECT_REQUEST, request))) return false;
    // Read after the request has finished, so that requests loaded meanwhile are kept. An entry's
    // `id` is the user's id: with users 4 and 6 in the list, a decision on 6 leaves 4.
    const { clubJoinRequest: requests } = getState().socialReducer;
    const others = requests.filter(({ id }) => !sameId(id, userId));
    // After the last request, the server may send a 404, which does not count as an empty list.
    dispatch({ type: t.PENDING_REQUESTS, clubJoinRequest: others });
    return true;
  });

/** Accepts or rejects an invitation to a club. Invitations count as unread chats. */
export const userAcceptOrRejectRequest = (
  status: Decision,
  userId: Id,
  clubId: Id,
): Thunk<Promise<boolean>> =>
  thunk(async (dispatch, getState) => {
    const request = { status, user_id: userId, club_id: clubId };
    if (!(await sendDecision(dispatch, USER_ACCEPT_OR_REJECT_REQUEST, request))) return false;
    // The three loads run side by side, and only the one for the invitations is waited for, as its
    // result decides about the fallback below.
    void dispatch(userClub());
    const invites = dispatch(userClubInvites());
    void dispatch(clubDetails(clubId));
    dispatch({ type: t.UNREAD_CHATS, decrementUnreadChats: true });
    // If the reload brought no list, the answered invitation is taken out by hand. Here an entry's
    // `id` is the club's id: with invitations to clubs 7 and 9, an answer to 7 leaves 9.
    if (!(await invites)) {
      // After the last invitation, the server may send a 404 as well.
      const others = getState().socialReducer.userClubInvites.filter(
        ({ id }) => !sameId(id, clubId),
      );
      dispatch({ type: t.USER_CLUB_INVITES, userClubInvites: others });
    }
    return true;
  });

/**
 * Replaces the stored list only after an ok response, so a failure keeps the clubs loaded before.
 * No toast appears; the caller learns of it from the result.
 */
export const getAllClubs = (): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await getList<Club>(GET_ALL_CLUBS);
    if (response.ok) dispatch({ type: t.GET_ALL_CLUBS, allClubs: response.data });
    return response.ok;
  });

export const searchedClub = (name: string): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await getList<Club>(withQuery(SEARCHED_CLUB, { name }));
    if (response.ok) dispatch({ type: t.SEARCHED_CLUB, searchedClubData: response.data });
    return response.ok;
  });

/**
 * Keyed by the club's id, so a slow response for one club cannot replace the details of another
 * that was requested later.
 */
const clubDetailsGuard = createLatestIdGuard();

/** The last loaded club if it does not list the user as a member. */
let clubWithoutUser: Id | undefined;

export const clubDetails = (
  clubId: Id,
  onMembers?: (members: ClubMember[]) => void,
): Thunk<Promise<boolean>> =>
  thunk(async (dispatch, getState) => {
    const isCurrent = clubDetailsGuard(clubId);
    const club = await loadClub(clubId);
    if (!club) return false;
    if (isCurrent()) {
      const { id: userId } = getState().userReducer.userData;
      // Remembers the club if the user is missing from its members, for `userClub` to use. A club
      // without a member list counts the same way, because `?.` then yields undefined.
      clubWithoutUser = club.members?.some(({ id }) => sameId(id, userId)) ? undefined : clubId;
      dispatch({ type: t.CLUB_DETAILS, clubDetails: club });
    }
    onMembers?.(club.members ?? []);
    return true;
  });

const ownClubStaleGuard = createStaleGuard();

/** Calls back with the user's club, or with undefined. */
export const userClub = (onClub?: (club?: Club) => void): Thunk<Promise<boolean>> =>
  thunk(async (dispatch, getState) => {
    const clubTalk = await loadRunningTalk();
    const talkClubId = clubTalk?.currentTalkClubId();
    // Begins only now, after the wait for the talk, so a departure during that wait does not
    // outdate a request that has not been sent yet.
    const isFresh = ownClubStaleGuard.begin();
    const response = await getList<Club>(USER_CLUB);
    const ownClubs = response.failed ? [] : response.data;
    const [club] = ownClubs;
    // Comes before the checks below, so a failed request calls back as well, with undefined. The
    // callback cannot tell that from having no club; the returned boolean can.
    onClub?.(club);
    // A 404 without a reason may come from a gateway, so the club's members decide.
    const [lastClub] = getState().socialReducer.userClub;
    // For example, if club 5 is stored and `clubDetails` last loaded club 5 without the user among
    // its members, a 404 confirms the removal. If it last loaded club 8, the 404 counts as a
    // failure and club 5 stays in the store.
    const isRemovedFromClub = sameId(lastClub?.id, clubWithoutUser);
    const isSuccess = response.ok || (response.status === 404 && isRemovedFromClub);
    if (!isSuccess || !isFresh()) return isSuccess;
    clubWithoutUser = undefined;
    dispatch({ type: t.USER_CLUB, userClub: ownClubs });
    // Leaves the voice room if the user was removed from its club.
    const isRemoved = talkClubId !== undefined && !sameId(talkClubId, club?.id);
    // Asks for the talk's club a second time, as the user may have switched rooms while the
    // request ran. If the talk was in club 5 and the server returns club 8, it ends only if it is
    // still the one in club 5.
    if (isRemoved && clubTalk?.currentTalkClubId() === talkClubId) {
      void clubTalk?.endClubTalk({ silent: true });
    }
    return true;
  });

const inviteStaleGuard = createStaleGuard();

export const userClubInvites = (
  onInvites?: (invites: ClubInviteRecord[]) => void,
): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const isFresh = inviteStaleGuard.begin();
    const response = await getList<ClubInviteRecord>(USER_CLUB_INVITES);
    if (response.failed) return false;
    onInvites?.(response.data);
    if (response.ok && isFresh())
      dispatch({ type: t.USER_CLUB_INVITES, userClubInvites: response.data });
    return response.ok;
  });

/**
 * Unlike `clubDetailsGuard`, this guard also gets a callback that empties the list, so one club's
 * requests do not appear under another.
 */
const requestsGuard = createLatestIdGuard();

export const getPendingClubRequest = (clubId: Id): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    // Clears the requests of the previous club.
    const isCurrent = requestsGuard(clubId, () =>
      dispatch({ type: t.PENDING_REQUESTS, clubJoinRequest: [] }),
    );
    const response = await getList<ClubJoinRequest>(
      withQuery(PENDING_REQUESTS, { club_id: clubId }),
    );
    if (response.ok && isCurrent()) {
      dispatch({ type: t.PENDING_REQUESTS, clubJoinRequest: response.data });
    }
    return response.ok;
  });

/** The result of a club's members in a match. */
export interface ClubStanding {
  club_id?: Id;
  /** Undefined for deleted clubs. */
  club_name?: string;
  dp?: string;
  total_points?: number;
  rank?: number;
  is_users_club?: boolean;
  /** The prize of each member, for the best clubs only. `type` is "bonus", "xp" or "glimmo". */
  winning_details?: { amount?: number; type?: string };
}

export interface ClubLeaderboard extends ServerTexts {
  clubLeaderboard?: ClubStanding[];
}

/**
 * Hands the ranking to `onBoard` and stores nothing. An empty response body becomes `[]`, so the
 * callback must handle an array as well as an object. Without an ok response it is not called.
 */
export const getClubleader = (
  matchId: Id,
  onBoard?: (board: ClubLeaderboard | never[]) => void,
): Thunk<Promise<boolean>> =>
  thunk(async () => {
    const response = await get<ClubLeaderboard>(withQuery(LEADERBOARD_CLUB, { match_id: matchId }));
    if (response.ok) onBoard?.(response.data || []);
    return response.ok;
  });

/** A member's share of the club's points. */
export interface ClubBattleMember {
  user_id?: Id;
  username?: string;
  profile_photo_small?: string;
  /** A text if the member did not play. */
  points?: number | string;
}

interface ClubRank {
  total_points?: number;
  rank?: number;
}

/** Compares the user's club with another one in a match. */
export interface ClubBattle {
  clubRank?: ClubRank;
  rivalClubRank?: ClubRank;
  clubUsers?: (ClubBattleMember | null)[];
  rivalClubUsers?: (ClubBattleMember | null)[];
}

export const getClubBattle = (
  clubId: Id,
  rivalClubId: Id,
  matchId: Id,
  onBattle: (battle: ClubBattle) => void,
): Thunk<Promise<boolean>> =>
  thunk(async () => {
    const query = { club_id: clubId, rival_club_id: rivalClubId, match_id: matchId };
    const response = await get<ClubBattle>(withQuery(COMPARE_CLUBS, query));
    if (response.ok) onBattle(response.data);
    return response.ok;
  });

const talkGuard = createLatestIdGuard();

/**
 * `onResponse` gets the response or, after a failed request, false. `onMembers` gets only the data
 * of an ok response. If the response is neither ok nor failed, no callback runs.
 */
export const getClubtalkUsers = (
  clubId: Id,
  onResponse?: (response: ApiResponse<ClubTalkMembers> | false) => void,
  onMembers?: (members: ClubTalkMembers) => void,
): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const isCurrent = talkGuard(clubId);
    const url = withQuery(GET_CLUBTALK_USER, { clubId });
    const response = await getOrDefault<ClubTalkMembers>(url, {}, { config: requestConfigs.bare });
    if (response.failed) onResponse?.(false);
    if (!response.ok) return false;
    onResponse?.(response);
    onMembers?.(response.data);
    if (!isCurrent()) return true;
    dispatch({ type: t.CLUBTALK_MEMBERS, clubDetails: response.data });
    // The presence of the list counts, not its length: `members: []` gives true, and a response
    // without `members` gives false.
    dispatch({
      type: t.CLUBTALK_MEMBERS_CHECK,
      presentClubTalk: Array.isArray(response.data?.members),
    });
    return true;
  });

export const getClubtalkToken = (
  request: { user_id: Id; channel: string },
  onResponse?: (response: ApiResponse<{ token?: string }> | false) => void,
): Thunk<Promise<void>> =>
  thunk(async () => {
    const response = await post<{ token?: string }>(GET_CLUBTALK_TOKEN, request);
    if (response.ok) onResponse?.(response);
    if (response.failed) onResponse?.(false);
  });

export const getClubtalkJoin = (request: {
  userId: Id;
  clubId: Id;
  club: true;
  largeIcon?: string;
  clubName?: string;
}): Thunk<Promise<boolean>> => thunk(async () => (await post(GET_CLUBTALK_JOIN, request)).ok);

/** In ms. On a broken connection, the next attempt may arrive. */
const LEAVE_TIMEOUT = 15_000;

/** True if the server has responded, even with a refusal. An expired session does not count. */
export const getClubtalkLeave = (
  request: { userId: Id[]; clubId: Id },
  /** False if the user could not enter the voice room. Then no toast says that it has ended. */
  hasEntered = true,
): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const options = { timeout: LEAVE_TIMEOUT };
    // Without a status, 500 is assumed, so a lost response counts as unanswered. For example, 200
    // and 403 give true, while 401 and 503 give false.
    const { ok, status = 500 } = await post<unknown>(GET_CLUBTALK_LEAVE, request, options);
    if (ok && hasEntered) {
      dispatch(successToast('Club talk ended!', "That was a great talk, let's play now!"));
    }
    return status < 500 && status !== 401;
  });

/**
 * Any kind except exactly `Error` is shown as a success. For a failure, `||` replaces empty texts
 * with the defaults, whereas for a success `??` keeps an empty text and only fills in a missing
 * one.
 */
export const errorAgora = (message: Message, kind: string): Thunk =>
  dispatchAll(
    kind === 'Error'
      ? failureToast(
          message.title || 'Club Talk failed',
          message.description || 'Something went wrong pls try again later!!',
        )
      : successToast(message.title ?? '', message.description ?? ''),
  );

interface Message {
  title?: string;
  description?: string;
}

/**
 * The four thunks from here on pass a value straight to the store, without a request.
 */
export const joinSucceedAgora = (ids: Id[]): Thunk =>
  dispatchAll({ type: t.JOIN_SUCCEED_AGORA, setJoin: ids });
export const audioAgora = (on: boolean): Thunk =>
  dispatchAll({ type: t.AUDIO_AGORA, setAUDIO: on });
export const loadingClubTalk = (loading: boolean): Thunk =>
  dispatchAll({ type: t.LOADING_CLUBTALK, loading });
export const notifeeInstance = (instance: {
  subscribe?: unknown;
  notificationId?: string;
}): Thunk => dispatchAll({ type: t.INSTANCE_NOTIFEE, notifeeInstance: instance });

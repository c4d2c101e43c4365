import { useEffect, useEffectEvent, useRef } from 'react';

import { actions } from '../../../api';
import { createChatUser, updateChatUser } from '../../../api/chat/mutations';
import type { UserWithRooms } from '../../../api/chat/rooms';
import { retryWithBackoff } from '../../../core/async/retryWithBackoff';
import type { Id } from '../../../core/records/id';
import { serverTime } from '../../../core/serverTime';
import { storeData } from '../../../core/storage/storage';
import { store } from '../../../core/store';
import { countUnreadChats } from '../../../core/unreadChats';
import { createChatProfile, getChatProfileUpdate } from './chatProfile';

/** In ms. The matches are loaded first. */
const START_DELAY = 800;

/**
 * Imported on demand, since it contains the chat client, which the dashboard doesn't need at first.
 */
const loadChatRooms = () => import('../../../api/chat/rooms');

/** `getUser` contains one user or none. It is undefined until a request has succeeded. */
interface ChatUserResponse {
  getUser?: UserWithRooms[];
}

async function loadChatUser(userId: Id): Promise<ChatUserResponse | undefined> {
  try {
    const user = await (await loadChatRooms()).getUserWithRooms(userId);
    return { getUser: user ? [user] : [] };
  } catch {
    return undefined;
  }
}

/**
 * Returns what an action creator passes to its callback, or undefined if the request has failed.
 * The response is wrapped, since it may be undefined itself.
 */
async function getResponse<Response>(
  request: (onResponse: (response: Response) => void) => Promise<unknown>,
): Promise<{ response: Response } | undefined> {
  let result: { response: Response } | undefined;
  await request((response) => {
    result = { response };
  });
  return result;
}

/** Updates the number of unread chats. If a request fails, the old number stays. */
async function updateUnreadCount(userId: Id, userResponse: ChatUserResponse): Promise<void> {
  const [requests, leagueInvites, clubInvites, club] = await Promise.all([
    getResponse(actions.getFriendsList),
    getResponse(actions.getLeagueInvites),
    getResponse(actions.userClubInvites),
    getResponse(actions.userClub),
  ]);
  if (!requests || !leagueInvites || !clubInvites || !club) return;
  const clubId = club.response?.id;
  const clubRoom =
    clubId === undefined
      ? undefined
      : await (await loadChatRooms()).getClubRoom(clubId).catch(() => undefined);
  const count = countUnreadChats({
    userId,
    rooms: userResponse.getUser?.[0]?.getPrivateRooms ?? [],
    requests: requests.response,
    leagueInvites: leagueInvites.response,
    clubInvites: clubInvites.response,
    club: club.response,
    clubRoom,
  });
  actions.unreadChats(count);
}

/** Updates the user's profile on the chat server, and the number of unread chats. */
async function syncChatUnreadCount(
  userResponse: ChatUserResponse,
  isFirstResponse: boolean,
): Promise<void> {
  const { userReducer, matchReducer } = store.getState();
  const { userData } = userReducer;
  if (!userData.id) return;

  const chatUser = userResponse.getUser?.[0];
  if (chatUser) {
    actions.chatFriendList(userResponse);
    const profileUpdate = getChatProfileUpdate(
      chatUser,
      userData,
      matchReducer.profileStats,
      serverTime(),
    );
    if (profileUpdate) updateChatUser(profileUpdate);
    actions.storeMyGraphqlId(chatUser.id);
    void storeData('MyGraphqlId', chatUser.id);
  } else if (isFirstResponse && userResponse.getUser) {
    createChatUser(createChatProfile(userData, matchReducer.profileStats, serverTime())).catch(
      () => {},
    );
  }
  await updateUnreadCount(userData.id, userResponse);
}

/** Returns what to call when the user returns to the dashboard. */
export function useChatSync(userId: Id | undefined): () => void {
  // Undefined until the first attempt has ended, without `getUser` until one has succeeded.
  const latest = useRef<ChatUserResponse>(undefined);

  const sync = async (id: Id, isWanted: () => boolean): Promise<boolean> => {
    const response = await loadChatUser(id);
    if (!isWanted()) return false;
    const isFirst = !latest.current?.getUser;
    latest.current = response ?? latest.current ?? {};
    await syncChatUnreadCount(latest.current, !!response && isFirst);
    return !!response;
  };
  const start = useEffectEvent((id: Id) =>
    // `refresh` may have loaded the user since the last attempt.
    retryWithBackoff(async (isWanted) => !!latest.current?.getUser || sync(id, isWanted)),
  );

  // Not `useEnsureLoaded`: the chat tab shows the number on other screens, too.
  useEffect(() => {
    if (!userId) return;
    let stop: (() => void) | undefined;
    const timer = setTimeout(() => {
      stop = start(userId);
    }, START_DELAY);
    return () => {
      clearTimeout(timer);
      stop?.();
      latest.current = undefined;
    };
  }, [userId]);

  const refresh = async () => {
    // The first attempt is still in progress, and its response will be as recent.
    if (!userId || !latest.current) return;
    await sync(userId, () => !!latest.current);
  };
  return () => {
    void actions.saveChatReactions();
    refresh().catch(() => {});
  };
}

import { actions } from '../../../api';
import { getUserWithRooms, ROOMS_PER_PAGE, type UserWithRooms } from '../../../api/chat/rooms';
import type { Id } from '../../../core/records/id';
import type { ChatListEntry } from '../../../core/records/social';
import { store } from '../../../core/store';
import { buildChatList, getLastMessageTime, isConversation } from './buildChatList';

/** Returns loaded chats below the newest page, so that a refresh keeps them. */
function getOlderRows(
  rooms: readonly ChatListEntry[],
  storedList: readonly ChatListEntry[],
): readonly ChatListEntry[] {
  if (rooms.length < ROOMS_PER_PAGE) return [];
  const ids = new Set(rooms.map(({ chatId }) => chatId));
  const oldestTime = getLastMessageTime(rooms.at(-1));
  return storedList.filter(
    (row) => isConversation(row) && !ids.has(row.chatId) && getLastMessageTime(row) <= oldestTime,
  );
}

/** Stores the chat list, built from the newest rooms, requests and invitations. */
export function storeChatList(userId: Id, newest: readonly ChatListEntry[]): void {
  const {
    pendingFriendRequest: requests,
    getLeagueInvites,
    userClubInvites: clubInvites,
    getChatList: storedList,
    loadedChatList: isLoaded,
  } = store.getState().socialReducer;
  const leagueInvites = Array.isArray(getLeagueInvites) ? {} : getLeagueInvites;
  const rooms = [...newest, ...getOlderRows(newest, storedList)];
  const list = buildChatList({ userId, rooms, requests, leagueInvites, clubInvites });
  // Most responses change nothing, and must not re-render the list.
  if (!isLoaded || JSON.stringify(list) !== JSON.stringify(storedList)) actions.setChatList(list);
}

/** Adds the next page to the stored list. Returns true if there may be more. */
export async function loadOlderChats(userId: Id): Promise<boolean> {
  const offset = store.getState().socialReducer.getChatList.filter(isConversation).length;
  const user = await getUserWithRooms(userId, offset);
  const page = user?.getPrivateRooms ?? [];
  const { getChatList: storedList } = store.getState().socialReducer;
  const ids = new Set(storedList.map(({ chatId }) => chatId));
  const rooms = page.filter(({ chatId }) => !ids.has(chatId));
  const older = buildChatList({ userId, rooms, requests: [], leagueInvites: {}, clubInvites: [] });
  if (older.length > 0) actions.setChatList([...storedList, ...older]);
  return page.length === ROOMS_PER_PAGE;
}

/** Updates the stored list, and returns the user's record on the chat server. */
export async function refreshChatList(userId: Id): Promise<UserWithRooms | undefined> {
  const user = await getUserWithRooms(userId);
  storeChatList(userId, user?.getPrivateRooms ?? []);
  return user;
}

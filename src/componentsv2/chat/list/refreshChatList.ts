import { actions } from '../../../api';
import { getUserWithRooms, type UserWithRooms } from '../../../api/chat/rooms';
import type { Id } from '../../../core/records/id';
import type { ChatListEntry } from '../../../core/records/social';
import { store } from '../../../core/store';
import { chatList } from './chatList';

/** Puts the user's chats together, from their rooms and from who waits for an answer. */
export function storeChatList(userId: Id, rooms: readonly ChatListEntry[]): void {
  const {
    pendingFriendRequest: requests,
    getLeagueInvites,
    userClubInvites: clubInvites,
    getChatList: held,
    loadedChatList: isLoaded,
  } = store.getState().socialReducer;
  const leagueInvites = Array.isArray(getLeagueInvites) ? {} : getLeagueInvites;
  const list = chatList({ userId, rooms, requests, leagueInvites, clubInvites });
  // Most answers bring nothing new, and then nothing is drawn anew.
  if (!isLoaded || JSON.stringify(list) !== JSON.stringify(held)) actions.setChatList(list);
}

/** Brings the stored list of the user's chats up to date, and answers how the chat knows the user. */
export async function refreshChatList(userId: Id): Promise<UserWithRooms | undefined> {
  const user = await getUserWithRooms(userId);
  storeChatList(userId, user?.getPrivateRooms ?? []);
  return user;
}

import { actions } from '../../../api';
import { getUserWithRooms, type UserWithRooms } from '../../../api/chat/rooms';
import { store } from '../../../core/store';
import { chatList } from './chatList';

/** Brings the stored list of the user's chats up to date, and answers how the chat knows the user. */
export async function refreshChatList(userId: number): Promise<UserWithRooms | undefined> {
  const user = await getUserWithRooms(userId);
  if (!user) return undefined;
  const { pendingFriendRequest: requests, getLeagueInvites } = store.getState().socialReducer;
  const leagueInvites = Array.isArray(getLeagueInvites) ? {} : getLeagueInvites;
  const rooms = user.getPrivateRooms ?? [];
  const list = chatList({ userId, rooms, requests, leagueInvites });
  if (list.length > 0) actions.setChatList(list);
  return user;
}

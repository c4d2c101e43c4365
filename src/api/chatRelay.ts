import * as t from '../core/actionTypes';
import { CHAT_NOTIFICATION, MESSAGE_REACTIONS_FILE } from '../core/endpoints';
import type { Id } from '../core/records/id';
import type { ChatListEntry, ReactionCatalogueEntry } from '../core/records/social';
import type { Task } from '../core/store';
import { sendReaction } from './chat/mutations';
import { relayBody, type RelayArguments } from './chat/relay';
import { post, task } from './http/request';
import { send } from './send';
import { storeFile } from './storeFile';

export function chatNotification(...values: RelayArguments): Task<Promise<void>> {
  const body = relayBody(...values);
  return task(async () => {
    await post(CHAT_NOTIFICATION, body);
  });
}

export const sendMessageReaction =
  (messageId: string, userId: Id, reactionId: number): Task =>
  () =>
    sendReaction(messageId, userId, reactionId);

export const saveChatReactions = (): Task<Promise<boolean>> =>
  storeFile<{ reactions?: ReactionCatalogueEntry[] }>(MESSAGE_REACTIONS_FILE, ({ reactions }) => ({
    type: t.CHAT_REACTIONS,
    chatMessageReactions: reactions,
  }));

export const setChatList = (list: ChatListEntry[]): Task =>
  send({ type: t.SET_CHAT_LIST, setChatList: list });
export const setClubChatList = (
  message: string,
  type: string,
  createdAt: string,
  unread: number,
): Task =>
  send({ type: t.SET_CLUB_CHAT_LIST, setClubChatList: { message, type, createdAt, unread } });
export const unreadChats = (count: number): Task =>
  send({ type: t.UNREAD_CHATS, unreadChats: count });
export const storeMyGraphqlId = (myGraphqlId: string): Task =>
  send({ type: t.MY_GRAPHQL_ID, myGraphqlId });
export const friendGraphqlId = (id: string): Task =>
  send({ type: t.FRIEND_GRAPHQL_ID, friendGraphqlId: id });
export const chatForeground = (kind: 'chat' | 'club' | 'none'): Task =>
  send({ type: t.CHAT_FOREGROUND, response: kind });
export const chatFriendList = (answer: unknown): Task =>
  send({ type: t.CHAT_FRIENDLIST, chatFriendList: answer });

export const showGiphyModal =
  (
    chatId: string,
    senderId: Id,
    roomType: string,
    participants: Id[],
    onShown?: (shown: true) => void,
  ): Task =>
  (dispatch) => {
    onShown?.(true);
    dispatch({ type: t.TOGGLE_GIPHY_MODAL, chatId, senderId, roomType, participants });
  };
export const readLobbyTooltip = (): Task => send({ type: t.READ_LOBBY_GUIDELINES });

import * as t from '../core/actionTypes';
import { CHAT_NOTIFICATION, MESSAGE_REACTIONS_FILE } from '../core/endpoints';
import type { Id } from '../core/records/id';
import type { ChatListEntry, ReactionCatalogueEntry } from '../core/records/social';
import type { Thunk } from '../core/store';
import {
  createChatNotificationBody,
  type ChatNotificationArguments,
} from './chat/chatNotification';
import { sendReaction } from './chat/mutations';
import { dispatchAll } from './dispatchAll';
import { loadFileIntoStore } from './hostedFiles/loadFileIntoStore';
import { post, thunk } from './http/request';

export function chatNotification(...values: ChatNotificationArguments): Thunk<Promise<void>> {
  const body = createChatNotificationBody(...values);
  return thunk(async () => {
    await post(CHAT_NOTIFICATION, body);
  });
}

export const sendMessageReaction =
  (messageId: string, userId: Id, reactionId: number): Thunk =>
  () =>
    sendReaction(messageId, userId, reactionId);

export const saveChatReactions = (): Thunk<Promise<boolean>> =>
  loadFileIntoStore<{ reactions?: ReactionCatalogueEntry[] }>(
    MESSAGE_REACTIONS_FILE,
    ({ reactions }) => ({
      type: t.CHAT_REACTIONS,
      chatMessageReactions: reactions,
    }),
  );

export const setChatList = (list: ChatListEntry[]): Thunk =>
  dispatchAll({ type: t.SET_CHAT_LIST, setChatList: list });
export const setClubChatList = (
  message: string,
  type: string,
  createdAt: string,
  unread: number,
): Thunk =>
  dispatchAll({
    type: t.SET_CLUB_CHAT_LIST,
    setClubChatList: { message, type, createdAt, unread },
  });
export const unreadChats = (count: number): Thunk =>
  dispatchAll({ type: t.UNREAD_CHATS, unreadChats: count });
export const storeMyGraphqlId = (myGraphqlId: string): Thunk =>
  dispatchAll({ type: t.MY_GRAPHQL_ID, myGraphqlId });
export const friendGraphqlId = (id: string): Thunk =>
  dispatchAll({ type: t.FRIEND_GRAPHQL_ID, friendGraphqlId: id });
export const chatForeground = (kind: 'chat' | 'club' | 'none'): Thunk =>
  dispatchAll({ type: t.CHAT_FOREGROUND, response: kind });
export const chatFriendList = (response: unknown): Thunk =>
  dispatchAll({ type: t.CHAT_FRIENDLIST, chatFriendList: response });

export const showGiphyModal =
  (
    chatId: string,
    senderId: Id,
    roomType: string,
    participants: Id[],
    onShown?: (shown: true) => void,
  ): Thunk =>
  (dispatch) => {
    onShown?.(true);
    dispatch({ type: t.TOGGLE_GIPHY_MODAL, chatId, senderId, roomType, participants });
  };
export const readLobbyTooltip = (): Thunk => dispatchAll({ type: t.READ_LOBBY_GUIDELINES });

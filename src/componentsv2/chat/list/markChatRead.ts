import { actions } from '../../../api';
import { sameId } from '../../../core/records/id';
import type { ChatListEntry } from '../../../core/records/social';
import { store } from '../../../core/store';
import { countUnreadMessages } from '../../../core/unreadChats';
import { isConversation } from './buildChatList';

export function decrementUnread(): void {
  actions.unreadChats(Math.max(0, store.getState().socialReducer.unreadChats - 1));
}

/** Updates the list and the number of unread chats immediately when the user opens a chat. */
export function markChatRead(entry: ChatListEntry): void {
  const { socialReducer, userReducer } = store.getState();
  const { id: userId = '' } = userReducer.userData;
  if (!isConversation(entry) || countUnreadMessages(entry, userId) === 0) return;
  const read = {
    ...entry,
    participants: entry.participants?.map((one) =>
      sameId(one.userId, userId) ? { ...one, unread: 0 } : one,
    ),
  };
  actions.setChatList(socialReducer.getChatList.map((other) => (other === entry ? read : other)));
  decrementUnread();
}

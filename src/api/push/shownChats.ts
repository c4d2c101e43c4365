import type { Conversation, Person } from '../../platform/notifications/types';

export type ShownMessage = Conversation['messages'][number];

/**
 * The content of a chat's notification. Messages without a `person` are by the `person` of the
 * chat.
 */
export interface ShownChat {
  person: Person;
  messages: readonly ShownMessage[];
}

/** The key of all club chats, which share one notification. */
export const ALL_CLUBS = 'clubs';
const CLUB_MESSAGES = 6;
/** Android shows no more messages, and refuses notifications with too much data. */
const CHAT_MESSAGES = 25;

const chats = new Map<string, ShownChat>();

export const getShownChat = (room: string): ShownChat | undefined => chats.get(room);

export function storeShownChat(room: string, chat: ShownChat): ShownChat {
  const messages = chat.messages.slice(room === ALL_CLUBS ? -CLUB_MESSAGES : -CHAT_MESSAGES);
  const shortened = { ...chat, messages };
  chats.set(room, shortened);
  return shortened;
}

export const removeShownChat = (room: string): boolean => chats.delete(room);

/** Returns the number of private chats with a notification. */
export const countUnreadChats = (): number =>
  [...chats.keys()].filter((room) => room !== ALL_CLUBS).length;

export function clearShownChats(): void {
  chats.clear();
}

import type { Conversation, Person } from '../../platform/notifications/types';

export type ShownMessage = Conversation['messages'][number];

/** What a chat's notification shows. A message without a person is by the chat's own one. */
export interface ShownChat {
  person: Person;
  messages: readonly ShownMessage[];
}

/** All clubs share one notification, and so one chat. */
export const ALL_CLUBS = 'clubs';
const CLUB_MESSAGES = 6;
/** The phone shows no more of them, and refuses a notification that carries too much. */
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

/** How many chats between two have something new. */
export const countUnreadChats = (): number =>
  [...chats.keys()].filter((room) => room !== ALL_CLUBS).length;

export function clearShownChats(): void {
  chats.clear();
}

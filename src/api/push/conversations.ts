/** The messages shown in each chat notification, by chat room: what a reply or the next message adds to. */
export interface ShownMessage {
  text: string;
  timestamp: number;
  person?: { name: string; icon?: string };
}

const conversations = new Map<string, ShownMessage[]>();

export const conversationOf = (room: string): readonly ShownMessage[] =>
  conversations.get(room) ?? [];

export function keepConversation(room: string, messages: ShownMessage[]): void {
  conversations.set(room, messages);
}

export function forgetConversations(): void {
  conversations.clear();
}

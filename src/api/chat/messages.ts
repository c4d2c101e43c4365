import { withTimeout } from '../../core/async/withTimeout';
import type { Id } from '../../core/records/id';
import { query, subscribe } from './graphqlRequests';

interface Sender {
  userId?: number | null;
  teamName?: string | null;
  profilePicture?: string | null;
  /** The level. */
  xp?: number | null;
}

export interface ChatMessage {
  id: string;
  /** The room. In the feed of a lobby: the URL of an image, or the over and what happened in it. */
  chatId: string;
  /** The lobby, if `chatId` contains something else. */
  commentryChatId?: string | null;
  /** The type of a post in the feed of a lobby. */
  feed_type?: string | null;
  /** Pinned above the lobby. */
  pinComment?: boolean | null;
  senderId: number;
  content: string;
  type: string;
  createdAt: string;
  /**
   * The id of the message that this one replies to. In the feed of a lobby, the target of a tap.
   */
  replyTo?: string | null;
  replyMessage?: { senderId: number; type: string; content: string; teamName: string } | null;
  reactions?: { userId: number; reactionId: number }[] | null;
  userDetails?: Sender[] | null;
}

/** A page with fewer messages is the last one. */
export const MESSAGES_PER_PAGE = 50;

/** Sent along with requests for the lobby of a match. */
export interface LobbyMatch {
  matchId?: number;
  /** The date in UTC. */
  matchDate?: string | null;
}

const MESSAGE_FIELDS = `
  id
  chatId
  commentryChatId
  feed_type
  pinComment
  senderId
  content
  type
  createdAt
  replyTo
  replyMessage {
    senderId
    type
    content
    teamName
  }
  reactions {
    userId
    reactionId
  }
  userDetails {
    userId
    teamName
    profilePicture
    xp
  }
`;

const GET_MESSAGES = `
  query GetMessages(
    $chatId: String!
    $offset: Int!
    $userId: Int!
    $matchDate: String
    $matchId: Int
  ) {
    getMessages(
      chatId: $chatId
      offset: $offset
      userId: $userId
      matchDate: $matchDate
      matchId: $matchId
    ) {${MESSAGE_FIELDS}}
  }
`;

export interface PinnedMessage {
  /** The number of messages that are newer than the pinned one. */
  position: number;
  /** The pinned message, with those before and after it. */
  message: ChatMessage[];
}

const GET_PINNED_MESSAGE = `
  query getPinnedMessage($chatId: String!, $matchDate: String!, $matchId: Int!) {
    getPinnedMessage(chatId: $chatId, matchDate: $matchDate, matchId: $matchId) {
      position
      message {${MESSAGE_FIELDS}}
    }
  }
`;

const MESSAGE_SENT = `
  subscription MessageSent($chatId: String!) {
    messageSent(chatId: $chatId) {${MESSAGE_FIELDS}}
  }
`;

/** Returns a page of a room's messages, the newest first. Throws if they cannot be loaded. */
export async function getMessages(chatId: string, offset: number, user: Id, match?: LobbyMatch) {
  const variables = { chatId, offset, userId: Number(user), ...match };
  const data = await query<{ getMessages?: ChatMessage[] | null }>(GET_MESSAGES, variables);
  return data?.getMessages ?? [];
}

/** Throws if the pinned message cannot be loaded. */
export async function getPinnedMessage(chatId: string, match: LobbyMatch) {
  const variables = { chatId, ...match };
  type Data = { getPinnedMessage?: Partial<PinnedMessage> | null };
  const { position = 0, message } =
    (await query<Data>(GET_PINNED_MESSAGE, variables))?.getPinnedMessage ?? {};
  return message && { position, message };
}

/**
 * Calls `onMessage` with each new message until the returned function is called. Calls it without
 * one if messages may have been missed.
 */
export function subscribeToMessages(
  chatId: string,
  onMessage: (message?: ChatMessage) => void,
): () => void {
  type Data = { messageSent?: ChatMessage };
  return subscribe<Data>(MESSAGE_SENT, { chatId }, (response) => onMessage(response?.messageSent));
}

const GET_RESET_CHAT = `
  query GetResetChat($chatId: String!, $userId: Int!) {
    getResetChat(chatId: $chatId, userId: $userId)
  }
`;

/** Reports that the server has not confirmed yet. */
const pendingReports = new Set<Promise<boolean>>();

/** Marks all messages of the room as read. Resolves with false if the request failed. */
export function reportChatRead(chatId: string, user: Id): Promise<boolean> {
  const report = query(GET_RESET_CHAT, { chatId, userId: Number(user) }).then(
    () => true,
    () => false,
  );
  pendingReports.add(report);
  return report.finally(() => pendingReports.delete(report));
}

/** In ms. */
const REPORT_TIMEOUT = 3000;

/**
 * Waits before the chat list is loaded, so that it does not show messages as unread that the user
 * has just read.
 */
export const waitForReadReports = (): Promise<unknown> =>
  withTimeout(Promise.all(pendingReports), REPORT_TIMEOUT);

export interface ReactionDetail {
  reactionId: number;
  /** The user who has reacted, in a list of one. */
  userDetails?: Sender[] | null;
}

const GET_ALL_MESSAGE_REACTIONS = `
  query GetAllMessageReactions($messageId: String!) {
    getAllMessageReactions(messageId: $messageId) {
      reactionId
      userDetails {
        userId
        teamName
        xp
        profilePicture
      }
    }
  }
`;

/** Throws if the reactions cannot be loaded. */
export async function getReactions(messageId: string): Promise<ReactionDetail[]> {
  type Data = { getAllMessageReactions?: ReactionDetail[] | null };
  const data = await query<Data>(GET_ALL_MESSAGE_REACTIONS, { messageId });
  return data?.getAllMessageReactions ?? [];
}

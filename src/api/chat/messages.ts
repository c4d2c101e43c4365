import type { Id } from '../../core/records/id';
import { withTimeout } from '../../core/withTimeout';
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
  /** The room, but for posts in a lobby's feed: an address of a picture, or the over and what happened. */
  chatId: string;
  /** The lobby, where `chatId` says something else. */
  commentryChatId?: string | null;
  /** What kind of post it is, in a lobby's feed. */
  feed_type?: string | null;
  /** Stays in sight above the lobby. */
  pinComment?: boolean | null;
  senderId: number;
  content: string;
  type: string;
  createdAt: string;
  /** The message that this one answers; in a lobby's feed where a tap leads. */
  replyTo?: string | null;
  replyMessage?: { senderId: number; type: string; content: string; teamName: string } | null;
  reactions?: { userId: number; reactionId: number }[] | null;
  userDetails?: Sender[] | null;
}

/** A shorter page is the last one. */
export const MESSAGES_PER_PAGE = 50;

/** The lobby of a match is asked for with the match. */
export interface LobbyMatch {
  matchId?: number;
  /** The day in UTC. */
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
  /** How many messages are newer than the pinned one. */
  position: number;
  /** The pinned one, and what was said around it. */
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

/** A page of a room's messages, the newest first. Fails when they do not come. */
export async function getMessages(chatId: string, offset: number, user: Id, match?: LobbyMatch) {
  const variables = { chatId, offset, userId: Number(user), ...match };
  const data = await query<{ getMessages?: ChatMessage[] | null }>(GET_MESSAGES, variables);
  return data?.getMessages ?? [];
}

/** What is pinned in a lobby. Fails when it does not come. */
export async function getPinnedMessage(chatId: string, match: LobbyMatch) {
  const variables = { chatId, ...match };
  type Data = { getPinnedMessage?: Partial<PinnedMessage> | null };
  const { position = 0, message } =
    (await query<Data>(GET_PINNED_MESSAGE, variables))?.getPinnedMessage ?? {};
  return message && { position, message };
}

/**
 * Tells each new message of a room, until the answered function is called. Tells nothing where some may
 * have been missed.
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

/** What the server has not heard yet. */
const pendingReports = new Set<Promise<boolean>>();

/** The user has read all messages of the room. Answers whether the server has heard it. */
export function reportChatRead(chatId: string, user: Id): Promise<boolean> {
  const report = query(GET_RESET_CHAT, { chatId, userId: Number(user) }).then(
    () => true,
    () => false,
  );
  pendingReports.add(report);
  return report.finally(() => pendingReports.delete(report));
}

/** After so many milliseconds the list does not wait any longer. */
const REPORT_TIMEOUT = 3000;

/** Who leaves a chat and sees the list of them does not find there as new what he has just read. */
export const waitForReadReports = (): Promise<unknown> =>
  withTimeout(Promise.all(pendingReports), REPORT_TIMEOUT);

export interface ReactionDetail {
  reactionId: number;
  /** Who has reacted, as a list of one. */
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

/** Who has reacted to a message, and how. Fails when it does not come. */
export async function getReactions(messageId: string): Promise<ReactionDetail[]> {
  type Data = { getAllMessageReactions?: ReactionDetail[] | null };
  const data = await query<Data>(GET_ALL_MESSAGE_REACTIONS, { messageId });
  return data?.getAllMessageReactions ?? [];
}

import type { Id } from '../../core/records/id';
import { mutate } from './graphqlRequests';

const REMOVE_USER_FROM_CLUB = `
  mutation RemoveUserFromClub($id: String!, $userId: Int!, $clubId: String!) {
    removeUserFromClub(id: $id, userId: $userId, clubId: $clubId) {
      id
      chatId
    }
  }
`;

const SEND_REACTION = `
  mutation SendReaction($id: String!, $userId: Int!, $reactionId: Int!) {
    sendReaction(id: $id, userId: $userId, reactionId: $reactionId) {
      id
    }
  }
`;

interface NewMessage {
  chatId: string;
  senderId: number;
  type: string;
  content: string;
  /** The id of the message that this one replies to. */
  replyTo: string | null;
  /** Pins the message above a lobby. */
  pinComment?: boolean;
}

const CREATE_MESSAGE = `
  mutation CreateMessage(
    $chatId: String!
    $senderId: Int!
    $type: String!
    $content: String!
    $replyTo: String
    $pinComment: Boolean
  ) {
    createMessage(
      chatId: $chatId
      senderId: $senderId
      type: $type
      content: $content
      replyTo: $replyTo
      pinComment: $pinComment
    ) {
      chatId
      senderId
      content
    }
  }
`;

/** Throws if the message may not have been sent: a `Refusal` if it certainly has not. */
export async function createMessage(message: NewMessage): Promise<void> {
  await mutate(CREATE_MESSAGE, message);
}

const DELETE_MESSAGE = `
  mutation DeleteMessage($messageId: String!, $userId: Int!) {
    deleteMessage(messageId: $messageId, userId: $userId)
  }
`;

/** Throws if the message may still exist. */
export async function deleteMessage(messageId: string, userId: Id): Promise<void> {
  await mutate(DELETE_MESSAGE, { messageId, userId: Number(userId) });
}

const DELETE_REACTION = `
  mutation DeleteReaction($messageId: String!, $userId: Int!, $reactionId: Int!) {
    deleteReaction(messageId: $messageId, userId: $userId, reactionId: $reactionId)
  }
`;

/** Resolves with false if the reaction still exists. */
export async function deleteReaction(messageId: string, userId: Id, reactionId: number) {
  const variables = { messageId, userId: Number(userId), reactionId };
  const response = await mutate<{ deleteReaction?: boolean }>(DELETE_REACTION, variables);
  return response?.deleteReaction === true;
}

// No caller waits for these, and their failures are ignored.

export function removeUserFromClub(chatUserId: string, userId: Id, clubRoom: string): void {
  const variables = { id: chatUserId, userId: Number(userId), clubId: clubRoom };
  mutate(REMOVE_USER_FROM_CLUB, variables).catch(() => {});
}

export function sendReaction(messageId: string, userId: Id, reactionId: number): void {
  const variables = { id: messageId, userId: Number(userId), reactionId };
  mutate(SEND_REACTION, variables).catch(() => {});
}

const CREATE_USER = `
  mutation CreateUser(
    $teamName: String!
    $xp: Int!
    $profilePicture: String!
    $userId: Int!
    $lastActive: String!
  ) {
    createUser(
      teamName: $teamName
      xp: $xp
      profilePicture: $profilePicture
      userId: $userId
      lastActive: $lastActive
    ) {
      id
    }
  }
`;

const UPDATE_USER = `
  mutation UpdateUser($id: String!, $xp: Int!, $profilePicture: String!, $lastActive: String) {
    updateUser(id: $id, xp: $xp, profilePicture: $profilePicture, lastActive: $lastActive) {
      teamName
    }
  }
`;

/** The profile that the chat shows. `xp` is the level. */
interface ChatProfile {
  xp: number;
  profilePicture: string;
  /** The local time with its offset, in seconds: "2025-04-01T19:30:00+05:30". */
  lastActive: string;
}

/** Returns the id of the user on the chat server. */
export async function createChatUser(user: ChatProfile & { teamName: string; userId: number }) {
  return (await mutate<{ createUser?: { id: string } }>(CREATE_USER, user))?.createUser?.id;
}

export function updateChatUser(user: ChatProfile & { id: string }): void {
  mutate(UPDATE_USER, user).catch(() => {});
}

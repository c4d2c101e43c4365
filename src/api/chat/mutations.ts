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
  /** The room. */
  chatId: string;
  senderId: number;
  type: string;
  content: string;
  /** The id of the message that this one answers. */
  replyTo: string | null;
  /** Stays in sight above a lobby. */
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

/** Fails when the message has not been sent: with a `Refusal` if that is certain. */
export async function createMessage(message: NewMessage): Promise<void> {
  await mutate(CREATE_MESSAGE, message);
}

const DELETE_MESSAGE = `
  mutation DeleteMessage($messageId: String!, $userId: Int!) {
    deleteMessage(messageId: $messageId, userId: $userId)
  }
`;

/** Fails when the message is still there. */
export async function deleteMessage(messageId: string, userId: Id): Promise<void> {
  await mutate(DELETE_MESSAGE, { messageId, userId: Number(userId) });
}

const DELETE_REACTION = `
  mutation DeleteReaction($messageId: String!, $userId: Int!, $reactionId: Int!) {
    deleteReaction(messageId: $messageId, userId: $userId, reactionId: $reactionId)
  }
`;

/** Whether the user's reaction has gone. */
export async function deleteReaction(messageId: string, userId: Id, reactionId: number) {
  const variables = { messageId, userId: Number(userId), reactionId };
  const response = await mutate<{ deleteReaction?: boolean }>(DELETE_REACTION, variables);
  return response?.deleteReaction === true;
}

// Nobody waits for these, and no failure of theirs is told.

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

/** How the chat server shows a user. Its `xp` is the user's level. */
interface ChatProfile {
  xp: number;
  profilePicture: string;
  /** The local time with its offset, to the second. */
  lastActive: string;
}

/** Answers the id under which the chat knows the user from now on. */
export async function createChatUser(user: ChatProfile & { teamName: string; userId: number }) {
  return (await mutate<{ createUser?: { id: string } }>(CREATE_USER, user))?.createUser?.id;
}

export function updateChatUser(user: ChatProfile & { id: string }): void {
  mutate(UPDATE_USER, user).catch(() => {});
}

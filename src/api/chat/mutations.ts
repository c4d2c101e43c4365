import type { Id } from '../../core/records/id';

/** Sends in the name of the user. The client is large, so it comes with the first thing to send. */
async function mutate(mutation: string, variables: object): Promise<void> {
  const { gql, graphqlClient } = await import('./client');
  await graphqlClient.mutate({ mutation: gql(mutation), variables, fetchPolicy: 'no-cache' });
}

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

export interface NewMessage {
  /** The room. */
  chatId: string;
  senderId: number;
  type: string;
  content: string;
  /** The id of the message that this one answers. */
  replyTo: string | null;
}

const CREATE_MESSAGE = `
  mutation CreateMessage(
    $chatId: String!
    $senderId: Int!
    $type: String!
    $content: String!
    $replyTo: String
  ) {
    createMessage(
      chatId: $chatId
      senderId: $senderId
      type: $type
      content: $content
      replyTo: $replyTo
    ) {
      chatId
      senderId
      content
    }
  }
`;

/** Fails when the message has not been sent. */
export const createMessage = (message: NewMessage): Promise<void> =>
  mutate(CREATE_MESSAGE, message);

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
interface ChatFace {
  xp: number;
  profilePicture: string;
  /** The local time with its offset, to the second. */
  lastActive: string;
}

export function createChatUser(user: ChatFace & { teamName: string; userId: number }): void {
  mutate(CREATE_USER, user).catch(() => {});
}

export function updateChatUser(user: ChatFace & { id: string }): void {
  mutate(UPDATE_USER, user).catch(() => {});
}

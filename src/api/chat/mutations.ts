import { gql, type TypedDocumentNode } from '@apollo/client';

import type { Id } from '../../core/records/id';
import { graphqlClient } from './client';

const REMOVE_USER_FROM_CLUB: TypedDocumentNode<
  unknown,
  { id: string; userId: number; clubId: string }
> = gql`
  mutation RemoveUserFromClub($id: String!, $userId: Int!, $clubId: String!) {
    removeUserFromClub(id: $id, userId: $userId, clubId: $clubId) {
      id
      chatId
    }
  }
`;

const SEND_REACTION: TypedDocumentNode<
  unknown,
  { id: string; userId: number; reactionId: number }
> = gql`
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

const CREATE_MESSAGE: TypedDocumentNode<unknown, NewMessage> = gql`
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
export async function createMessage(message: NewMessage): Promise<void> {
  await graphqlClient.mutate({
    mutation: CREATE_MESSAGE,
    variables: message,
    fetchPolicy: 'no-cache',
  });
}

// Nobody waits for either, and neither's failure is told.

export function removeUserFromClub(chatUserId: string, userId: Id, clubRoom: string): void {
  const variables = { id: chatUserId, userId: Number(userId), clubId: clubRoom };
  graphqlClient
    .mutate({ mutation: REMOVE_USER_FROM_CLUB, variables, fetchPolicy: 'no-cache' })
    .catch(() => {});
}

export function sendReaction(messageId: string, userId: Id, reactionId: number): void {
  const variables = { id: messageId, userId: Number(userId), reactionId };
  graphqlClient.mutate({ mutation: SEND_REACTION, variables }).catch(() => {});
}

import { gql, type TypedDocumentNode } from '@apollo/client';

import type { Id } from '../../core/records/id';
import { graphqlClient, onConnected } from './client';

interface Sender {
  teamName?: string | null;
  profilePicture?: string | null;
  /** The level. */
  xp?: number | null;
}

export interface ChatMessage {
  id: string;
  chatId: string;
  senderId: number;
  content: string;
  type: string;
  createdAt: string;
  replyTo?: string | null;
  /** The message that this one answers. */
  replyMessage?: { senderId: number; type: string; content: string; teamName: string } | null;
  reactions?: { userId: number; reactionId: number }[] | null;
  userDetails?: Sender[] | null;
}

/** A shorter page is the last one. */
export const MESSAGE_PAGE = 50;

const fields = `
  id
  chatId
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
    teamName
    profilePicture
    xp
  }
`;

type Page = TypedDocumentNode<
  { getMessages?: ChatMessage[] | null },
  { chatId: string; offset: number; userId: number }
>;
const GET_MESSAGES: Page = gql(`
  query GetMessages($chatId: String!, $offset: Int!, $userId: Int!) {
    getMessages(chatId: $chatId, offset: $offset, userId: $userId) {${fields}}
  }
`);

const MESSAGE_SENT: TypedDocumentNode<{ messageSent?: ChatMessage }, { chatId: string }> = gql(`
  subscription MessageSent($chatId: String!) {
    messageSent(chatId: $chatId) {${fields}}
  }
`);

/** A page of a room's messages, the newest first. Fails when they do not come. */
export async function getMessages(chatId: string, offset: number, user: Id) {
  const { data } = await graphqlClient.query({
    query: GET_MESSAGES,
    variables: { chatId, offset, userId: Number(user) },
    fetchPolicy: 'no-cache',
  });
  return data?.getMessages ?? [];
}

/**
 * Tells each new message of a room, until the answered function is called. Tells nothing where some may
 * have been missed.
 */
export function hearMessages(chatId: string, heard: (message?: ChatMessage) => void): () => void {
  const subscription = graphqlClient
    .subscribe({ query: MESSAGE_SENT, variables: { chatId }, fetchPolicy: 'no-cache' })
    .subscribe(({ data }) => heard(data?.messageSent));
  const stop = onConnected(() => heard());
  return () => {
    stop();
    subscription.unsubscribe();
  };
}

/** Brings the chat client along, so it is loaded when the rest of the dashboard is there. */
import { gql, type TypedDocumentNode } from '@apollo/client';

import { graphqlClient } from '../../../api/chat/client';
import type { ChatUser } from './chatFace';
import type { ChatRoom } from './waitingPeople';

export interface UserAnswer {
  getUser?: (ChatUser & { getPrivateRooms?: ChatRoom[] | null })[];
}

const GET_USER: TypedDocumentNode<UserAnswer, { userId: number; offset: number }> = gql`
  query GetUser($userId: Int!, $offset: Int) {
    getUser(userId: $userId) {
      id
      userId
      teamName
      xp
      lastActive
      profilePicture
      getPrivateRooms(offset: $offset) {
        chatId
        participants {
          userId
          unread
        }
        getUserDetails(userId: $userId) {
          userId
          teamName
          profilePicture
          xp
        }
        getAllrecentMessages {
          id
          chatId
          senderId
          content
          createdAt
          userDetails {
            teamName
            profilePicture
          }
        }
      }
    }
  }
`;

const GET_ROOM: TypedDocumentNode<{ getRoom?: ChatRoom[] }, { chatId: string }> = gql`
  query GetRoom($chatId: String!) {
    getRoom(chatId: $chatId) {
      id
      chatId
      participants {
        userId
        unread
      }
      getAllrecentMessages {
        id
        chatId
        content
        senderId
        createdAt
      }
    }
  }
`;

export async function askChatUser(userId: number): Promise<UserAnswer | undefined> {
  const variables = { userId, offset: 0 };
  return (await graphqlClient.query({ query: GET_USER, variables, fetchPolicy: 'no-cache' })).data;
}

export async function askRoom(chatId: string): Promise<ChatRoom | undefined> {
  const { data } = await graphqlClient.query({ query: GET_ROOM, variables: { chatId } });
  return data?.getRoom?.[0];
}

import { gql, type TypedDocumentNode } from '@apollo/client';

import { graphqlClient } from '../api/chat/client';
import type { Id } from '../core/records/id';

interface ChatUser {
  id: string;
  chatIdList?: string[] | null;
  getAllRooms?: { chatId: string; participants?: { unread?: number }[] | null }[] | null;
}

const GET_USER: TypedDocumentNode<{ getUser?: ChatUser[] }, { userId: number }> = gql`
  query GetUser($userId: Int!) {
    getUser(userId: $userId) {
      id
      chatIdList
      getAllRooms {
        chatId
        participants {
          userId
          unread
        }
      }
    }
  }
`;

const ADD_IN_GROUP: TypedDocumentNode<
  unknown,
  { id: string; userId: number; chatId: string; type: string }
> = gql`
  mutation AddInGroup($id: String!, $userId: Int!, $chatId: String!, $type: String!) {
    addInGroup(id: $id, userId: $userId, chatId: $chatId, type: $type) {
      id
      chatId
    }
  }
`;

/**
 * Makes the user a member of the league's chat room, and answers how many of its messages are unread if
 * the chat tells. Who has no chat record yet stays outside.
 */
export async function joinLeagueChat(
  user: Id,
  matchId: Id,
  leagueId: Id,
): Promise<number | undefined> {
  const userId = Number(user);
  const chatId = `${matchId}_${leagueId}_league`;
  try {
    const { data } = await graphqlClient.query({
      query: GET_USER,
      variables: { userId },
      fetchPolicy: 'network-only',
    });
    const member = data?.getUser?.[0];
    if (!member) return undefined;
    if (!member.chatIdList?.includes(chatId)) {
      await graphqlClient.mutate({
        mutation: ADD_IN_GROUP,
        variables: { id: member.id, userId, chatId, type: 'public' },
      });
    }
    const room = member.getAllRooms?.find((one) => one.chatId === chatId);
    return room?.participants?.[0]?.unread ?? 0;
  } catch {
    // The screen works without the chat.
    return undefined;
  }
}

import { gql, type TypedDocumentNode } from '@apollo/client';

import { graphqlClient } from '../api/chat/client';
import type { Id } from '../core/records/id';

interface ChatUser {
  id: string;
  chatIdList?: string[] | null;
}

const GET_USER: TypedDocumentNode<{ getUser?: ChatUser[] }, { userId: number }> = gql`
  query GetUser($userId: Int!) {
    getUser(userId: $userId) {
      id
      chatIdList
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

/** Makes the user a member of the league's chat room. Who has no chat record yet stays outside. */
export async function joinLeagueChat(user: Id, matchId: Id, leagueId: Id): Promise<void> {
  const userId = Number(user);
  const chatId = `${matchId}_${leagueId}_league`;
  try {
    const { data } = await graphqlClient.query({
      query: GET_USER,
      variables: { userId },
      fetchPolicy: 'network-only',
    });
    const member = data?.getUser?.[0];
    if (!member || member.chatIdList?.includes(chatId)) return;
    await graphqlClient.mutate({
      mutation: ADD_IN_GROUP,
      variables: { id: member.id, userId, chatId, type: 'public' },
    });
  } catch {
    // The screen works without the chat.
  }
}

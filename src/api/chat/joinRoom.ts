import type { Id } from '../../core/records/id';
import { mutate, query } from './graphqlRequests';

interface Room {
  chatId: string;
  participants?: { userId: number; unread: number }[] | null;
}

interface Member {
  id: string;
  chatIdList?: string[] | null;
  getAllRooms?: Room[] | null;
}

const GET_USER = `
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

const ADD_IN_GROUP = `
  mutation AddInGroup($id: String!, $userId: Int!, $chatId: String!, $type: String!) {
    addInGroup(id: $id, userId: $userId, chatId: $chatId, type: $type) {
      id
      chatId
      participants {
        userId
        unread
      }
    }
  }
`;

/**
 * Adds the user to a public room. Returns the number of unread messages, or undefined if the user
 * has no profile on the chat server yet, or a request fails.
 */
export async function joinRoom(
  user: Id,
  chatId: string,
  /** Called with the user's id on the chat server. */
  onMember?: (chatUserId: string) => void,
): Promise<number | undefined> {
  const userId = Number.parseInt(String(user), 10);
  const unreadIn = (room?: Room | null): number =>
    room?.participants?.find((one) => one.userId === userId)?.unread ?? 0;
  try {
    const data = await query<{ getUser?: Member[] }>(GET_USER, { userId });
    const member = data?.getUser?.[0];
    if (!member) return undefined;
    onMember?.(member.id);
    if (member.chatIdList?.includes(chatId)) {
      return unreadIn(member.getAllRooms?.find((room) => room.chatId === chatId));
    }
    const variables = { id: member.id, userId, chatId, type: 'public' };
    const added = await mutate<{ addInGroup?: Room }>(ADD_IN_GROUP, variables);
    return unreadIn(added?.addInGroup);
  } catch {
    // Screens work without the chat.
    return undefined;
  }
}

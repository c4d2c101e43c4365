import { clubRoomId } from '../../core/chatRooms';
import type { Id } from '../../core/records/id';
import type { ChatListEntry } from '../../core/records/social';
import { query } from './graphqlRequests';
import { waitForReadReports } from './messages';

/** The user as the chat server knows them, with their chats with one other person each. */
export interface UserWithRooms {
  id: string;
  /** The level. */
  xp?: number | null;
  profilePicture?: string | null;
  lastActive?: string | null;
  /** May pin messages in public rooms. */
  isAdmin?: boolean | null;
  getPrivateRooms?: ChatListEntry[] | null;
}

const GET_USER = `
  query GetUser($userId: Int!, $offset: Int) {
    getUser(userId: $userId) {
      id
      userId
      teamName
      xp
      profilePicture
      lastActive
      isAdmin
      getPrivateRooms(offset: $offset) {
        chatId
        participants {
          userId
          unread
        }
        getUserDetails(userId: $userId) {
          userId
          teamName
          lastActive
          profilePicture
          xp
        }
        getAllrecentMessages {
          id
          chatId
          senderId
          content
          type
          createdAt
          userDetails {
            teamName
            profilePicture
            lastActive
          }
        }
      }
    }
  }
`;

/** So many rooms come at once, those with the newest messages first. */
export const ROOMS_PER_PAGE = 50;

/** Nothing for who has never been in a chat. Fails when it does not come. */
export async function getUserWithRooms(user: Id, offset = 0): Promise<UserWithRooms | undefined> {
  await waitForReadReports();
  const variables = { userId: Number(user), offset };
  const data = await query<{ getUser?: UserWithRooms[] }>(GET_USER, variables);
  return data?.getUser?.[0];
}

const GET_ROOM = `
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
        type
        senderId
        createdAt
      }
    }
  }
`;

/** A club's room with the last message in it. Fails when it does not come. */
export async function getClubRoom(clubId: Id): Promise<ChatListEntry | undefined> {
  await waitForReadReports();
  const variables = { chatId: clubRoomId(clubId) };
  const data = await query<{ getRoom?: ChatListEntry[] }>(GET_ROOM, variables);
  return data?.getRoom?.[0];
}

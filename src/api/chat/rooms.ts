import { clubRoomId } from '../../core/chatRooms';
import type { Id } from '../../core/records/id';
import type { ChatListEntry } from '../../core/records/social';
import { query } from './graphqlRequests';
import { waitForReadReports } from './messages';

/** A user of the chat server, with their private chats. */
export interface UserWithRooms {
  id: string;
  /** The level. */
  xp?: number | null;
  profilePicture?: string | null;
  lastActive?: string | null;
  /** Can pin messages in public rooms. */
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

/** Rooms with the newest messages come first. */
export const ROOMS_PER_PAGE = 50;

/** Undefined if the user has never used the chat. Throws if the rooms cannot be loaded. */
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

/** Returns the room of a club with its last message. Throws if it cannot be loaded. */
export async function getClubRoom(clubId: Id): Promise<ChatListEntry | undefined> {
  await waitForReadReports();
  const variables = { chatId: clubRoomId(clubId) };
  const data = await query<{ getRoom?: ChatListEntry[] }>(GET_ROOM, variables);
  return data?.getRoom?.[0];
}

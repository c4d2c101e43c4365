import { clubRoomId } from '../../core/chatRooms';
import { sameId, type Id } from '../../core/records/id';
import { mutate, query } from './graphqlRequests';

/** For the chat server, `clubId` is the id of the room. */
const createMutation = (name: 'AddUserToClub' | 'CreateClub') => {
  const field = name.charAt(0).toLowerCase() + name.slice(1);
  return `
    mutation ${name}($id: String!, $userId: Int!, $clubId: String!) {
      ${field}(id: $id, userId: $userId, clubId: $clubId) {
        id
        chatId
      }
    }
  `;
};

const GET_ROOM = `
  query GetRoom($chatId: String!) {
    getRoom(chatId: $chatId) {
      participants {
        userId
      }
    }
  }
`;

interface Member {
  /** The user's id on the chat server. */
  chatUserId: string;
  userId: Id;
  clubId: Id;
}

async function sendMutation(
  name: 'AddUserToClub' | 'CreateClub',
  { chatUserId, userId, clubId }: Member,
) {
  const variables = { id: chatUserId, userId: Number(userId), clubId: clubRoomId(clubId) };
  await mutate(createMutation(name), variables);
}

/** Adds a user to the room of a club. Throws if the request fails. */
export const addUserToClub = (member: Member): Promise<void> =>
  sendMutation('AddUserToClub', member);

/** Creates the room of a club with the user in it. Throws if the request fails. */
export const createClubRoom = (member: Member): Promise<void> => sendMutation('CreateClub', member);

/**
 * Creates the room if the club has none, and adds a member who is missing in it, since an earlier
 * attempt may have been interrupted. Ignores failures: the next visit to the club tries again.
 */
export async function ensureClubRoom(member: Member): Promise<void> {
  try {
    const variables = { chatId: clubRoomId(member.clubId) };
    type Data = { getRoom?: { participants?: { userId: number }[] | null }[] };
    const rooms = (await query<Data>(GET_ROOM, variables))?.getRoom;
    if (!rooms) return;
    const [room] = rooms;
    if (!room) await createClubRoom(member);
    else if (room.participants?.every(({ userId }) => !sameId(userId, member.userId))) {
      await addUserToClub(member);
    }
  } catch {
    // The first message creates the room as well.
  }
}

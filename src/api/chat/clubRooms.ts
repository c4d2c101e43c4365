import { clubRoomId } from '../../core/chatRooms';
import { sameId, type Id } from '../../core/records/id';
import { mutate, query } from './graphqlRequests';

/** In the chat server's words the club's id is that of its room. */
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
  /** The id under which the chat knows the user. */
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

/** The user talks with the club from now on. Fails when the chat server does not say so. */
export const addUserToClub = (member: Member): Promise<void> =>
  sendMutation('AddUserToClub', member);

/** Makes the club's room, with the user in it. Fails when the chat server does not say so. */
export const createClubRoom = (member: Member): Promise<void> => sendMutation('CreateClub', member);

/**
 * Makes the club's room if there is none yet, and lets in a member who is not in it: his joining may have been
 * cut short. No failure is told: the next visit tries again.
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
    // The first message makes the room as well.
  }
}

import dayjs from 'dayjs';

import type { UserData } from '../../core/records/user';
import { serverTime } from '../../core/serverTime';
import { query } from './graphqlRequests';
import { updateChatUser } from './mutations';

const GET_USER = `
  query GetUser($userId: Int!) {
    getUser(userId: $userId) {
      id
      xp
    }
  }
`;

/** Updates the user's level and photo on the chat server. Ignores failures. */
export async function refreshChatUser({ id, level }: UserData, photo = ''): Promise<void> {
  try {
    const variables = { userId: Number(id) };
    const data = await query<{ getUser?: { id: string; xp: number }[] }>(GET_USER, variables);
    const user = data?.getUser?.[0];
    if (!user) return;
    const lastActive = dayjs(serverTime()).format();
    updateChatUser({ id: user.id, xp: level || user.xp, profilePicture: photo, lastActive });
  } catch {
    // The next visit to home tries again.
  }
}

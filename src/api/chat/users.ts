import dayjs from 'dayjs';

import type { Id } from '../../core/records/id';
import { serverTime } from '../../core/serverTime';
import { query } from './graphqlRequests';
import { createChatUser } from './mutations';

const GET_USER = `
  query GetUser($userId: Int!) {
    getUser(userId: $userId) {
      id
    }
  }
`;

/** A user as lists and profiles contain them. */
export interface ChatPerson {
  friendId?: Id;
  teamName?: string;
  profilePicture?: string;
  /** The level. */
  xp?: number;
}

/** Returns the id of a user on the chat server, or null if they have never used the chat. */
export async function getChatUserId(user: Id): Promise<string | null> {
  const variables = { userId: Number(user) };
  const data = await query<{ getUser?: { id: string }[] }>(GET_USER, variables);
  return data?.getUser?.[0]?.id ?? null;
}

/**
 * Like `getChatUserId`, but creates the user on the chat server if necessary. Undefined if a
 * request fails, or without a team name.
 */
export async function ensureChatUser(person: ChatPerson): Promise<string | undefined> {
  const { friendId, teamName, xp, profilePicture } = person;
  if (!friendId) return undefined;
  try {
    const existingId = await getChatUserId(friendId);
    if (existingId || !teamName) return existingId ?? undefined;
    const profile = { teamName, xp: xp ?? 1, profilePicture: profilePicture ?? '' };
    return await createChatUser({
      ...profile,
      userId: Number(friendId),
      lastActive: dayjs(serverTime()).format(),
    });
  } catch {
    // Messages can be sent without the id.
    return undefined;
  }
}

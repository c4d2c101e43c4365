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

/** Somebody as lists and profiles know them. */
export interface ChatPerson {
  friendId?: Id;
  teamName?: string;
  profilePicture?: string;
  /** The level. */
  xp?: number;
}

/** The id under which the chat knows a user; null for who has never been there. */
export async function getChatUserId(user: Id): Promise<string | null> {
  const variables = { userId: Number(user) };
  const data = await query<{ getUser?: { id: string }[] }>(GET_USER, variables);
  return data?.getUser?.[0]?.id ?? null;
}

/**
 * The same for somebody whom the user wants to write to, and who is entered there if need be. Nothing
 * when the chat server cannot be asked, or too little is known of them.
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
    // Messages go without it.
    return undefined;
  }
}

import dayjs from 'dayjs';

import type { ProfileStats } from '../../../core/records/profileStats';
import type { UserData } from '../../../core/records/user';

/** A user on the chat server. */
export interface ChatUser {
  id: string;
  /** The level, not the XP. */
  xp?: number | null;
  lastActive?: string | null;
  profilePicture?: string | null;
}

const ACTIVE_DURATION = 5 * 60_000;

/** Returns the update for the chat server, or undefined if its data is current. */
export function getChatProfileUpdate(
  chatUser: ChatUser,
  user: UserData,
  stats: ProfileStats,
  now: number,
) {
  const { profile_photo_small: profilePicture } = user;
  const xp = stats.level ?? user.level;
  if (!profilePicture || xp === undefined) return undefined;
  const isCurrent =
    !!chatUser.lastActive &&
    // This time is in the future if it was sent by a phone with a fast clock.
    Math.abs(now - Date.parse(chatUser.lastActive)) <= ACTIVE_DURATION &&
    chatUser.profilePicture === profilePicture &&
    chatUser.xp === (user.level ?? stats.level);
  return isCurrent
    ? undefined
    : { id: chatUser.id, xp, profilePicture, lastActive: dayjs(now).format() };
}

export const createChatProfile = (user: UserData, stats: ProfileStats, now: number) => ({
  teamName: user.team_name ?? '',
  xp: stats.level ?? user.level ?? 1,
  profilePicture: user.profile_photo_small ?? '',
  userId: Number(user.id),
  lastActive: dayjs(now).format(),
});

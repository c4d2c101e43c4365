import dayjs from 'dayjs';

import type { ProfileStats } from '../../../core/records/profileStats';
import type { UserData } from '../../../core/records/user';

/** The chat server's record of a user. */
export interface ChatUser {
  id: string;
  /** The level. */
  xp?: number | null;
  lastActive?: string | null;
  profilePicture?: string | null;
}

const ACTIVE_DURATION = 5 * 60_000;

/** What the chat server has to be told of the user; nothing while it is up to date. */
export function chatProfileUpdate(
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
    // A phone whose clock was fast has told of a time to come.
    Math.abs(now - Date.parse(chatUser.lastActive)) <= ACTIVE_DURATION &&
    chatUser.profilePicture === profilePicture &&
    chatUser.xp === (user.level ?? stats.level);
  return isCurrent
    ? undefined
    : { id: chatUser.id, xp, profilePicture, lastActive: dayjs(now).format() };
}

/** As the chat server first hears of the user. */
export const initialChatProfile = (user: UserData, stats: ProfileStats, now: number) => ({
  teamName: user.team_name ?? '',
  xp: stats.level ?? user.level ?? 1,
  profilePicture: user.profile_photo_small ?? '',
  userId: Number(user.id),
  lastActive: dayjs(now).format(),
});

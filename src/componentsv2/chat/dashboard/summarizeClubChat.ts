import type { Id } from '../../../core/records/id';
import type {
  ChatListEntry,
  ClubChatSummary,
  ClubLeagueInvites,
} from '../../../core/records/social';
import { countUnreadMessages } from '../../../core/unreadChats';

/**
 * Returns the last message, or the newest challenge if that is more recent. `previous` is the
 * summary shown so far: if the user has read it, it stays read until there is a newer message.
 */
export function summarizeClubChat(
  room: ChatListEntry,
  userId: Id,
  { invitedLeagues = [] }: ClubLeagueInvites,
  previous: ClubChatSummary,
): ClubChatSummary | undefined {
  const lastMessage = room.getAllrecentMessages;
  if (!lastMessage?.createdAt) return undefined;
  const unread = countUnreadMessages(room, userId);

  let latest = lastMessage.createdAt;
  let challenge: (typeof invitedLeagues)[number] | undefined;
  for (const league of invitedLeagues) {
    const { last_invited_at: at = '', match_status: status } = league;
    if (status === 'completed' || Date.parse(at) <= Date.parse(latest) || !at) continue;
    latest = at;
    challenge = league;
  }
  if (challenge) {
    const { invited_by: inviters, team_name, match_name } = challenge;
    const message = `${inviters?.at(-1)?.team_name ?? team_name}: Beat me in ${match_name}?`;
    return { message, type: 'leagueInvite', createdAt: latest, unread };
  }

  const isNew = !previous.createdAt || Date.parse(latest) > Date.parse(previous.createdAt);
  return {
    message: lastMessage.content ?? '',
    type: lastMessage.type ?? '',
    createdAt: latest,
    unread: !isNew && previous.unread === 0 ? 0 : unread,
  };
}

/** Messages start with the sender's name. GIFs are shown as "GIF" instead of their URL. */
export function formatClubMessage({ message = '', type }: ClubChatSummary): string {
  const [name = '', address] = message.split(':');
  const isGif = type ? type === 'gif' : address?.trim() === 'https';
  if (!isGif) return message;
  return /^https?$/.test(name) ? 'GIF' : `${name}: GIF`;
}

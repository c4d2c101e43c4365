import { privateRoomId } from './chatRooms';
import { sameId, type Id } from './records/id';
import type {
  ChatListEntry,
  Club,
  ClubInviteRecord,
  FriendRequestRecord,
  LeagueInviteRecord,
} from './records/social';

type Room = Pick<ChatListEntry, 'chatId' | 'participants' | 'getAllrecentMessages'>;

interface Inbox {
  userId: Id;
  /** The user's chats with one other user. */
  rooms: readonly Room[];
  requests: readonly FriendRequestRecord[];
  /** By the id of the user who invites. */
  leagueInvites: Record<string, LeagueInviteRecord[]> | never[];
  clubInvites: readonly ClubInviteRecord[];
  club?: Club;
  clubRoom?: Room;
}

const lastMessageAt = (room?: Room): string | undefined => room?.getAllrecentMessages?.createdAt;

export const countUnreadMessages = ({ participants }: Room, userId: Id): number =>
  participants?.find((one) => sameId(one.userId, userId))?.unread ?? 0;

const hasUnread = (room: Room, userId: Id): boolean =>
  !!lastMessageAt(room) && countUnreadMessages(room, userId) > 0;

/** Returns from how many users there is something unread. The user's club counts as one more. */
export function countUnreadChats(inbox: Inbox): number {
  const { userId, rooms, requests, leagueInvites, clubInvites, club } = inbox;

  /** True if the two users have exchanged messages after the invitation. */
  const isAnswered = (from: Id, invitedAt?: string): boolean => {
    const room = rooms.find(({ chatId }) => chatId === privateRoomId(userId, from));
    return Date.parse(lastMessageAt(room) ?? '') > Date.parse(invitedAt ?? '');
  };
  // Only the latest invitation of each captain is used.
  const clubs = new Map(clubInvites.map((invite) => [invite.admin_id, invite.updated_at]));

  const ids = [
    ...requests.map(({ user_id }) => user_id),
    ...rooms
      .filter((room) => hasUnread(room, userId))
      .map(({ participants }) => participants?.find((one) => !sameId(one.userId, userId))?.userId),
    ...Object.entries(leagueInvites)
      .filter(([from, [first]]) => !isAnswered(from, first?.updated_at))
      .map(([from]) => from),
    ...[...clubs]
      .filter(([captainId, invitedAt]) => captainId && !isAnswered(captainId, invitedAt))
      .map(([captainId]) => captainId),
  ];
  const senders = new Set(ids.filter((id) => id !== undefined).map(Number));
  const isClubUnread = !!club?.id && !!inbox.clubRoom && hasUnread(inbox.clubRoom, userId);
  return senders.size + Number(isClubUnread);
}

import { clubRoom, privateRoom } from '../../../core/chatRooms';
import { sameId, type Id } from '../../../core/records/id';
import type {
  Club,
  ClubInviteRecord,
  FriendRequestRecord,
  LeagueInviteRecord,
} from '../../../core/records/social';

export interface ChatRoom {
  chatId: string;
  participants?: { userId: number; unread: number }[] | null;
  /** The newest one. */
  getAllrecentMessages?: { createdAt?: string | null } | null;
}

interface Waiting {
  userId: Id;
  /** The user's rooms with one other person. */
  rooms: readonly ChatRoom[];
  requests: readonly FriendRequestRecord[];
  /** By the id of who invites. */
  leagueInvites: Record<string, LeagueInviteRecord[]> | never[];
  clubInvites: readonly ClubInviteRecord[];
  club?: Club;
  clubRoom?: ChatRoom;
}

const lastMessageAt = (room?: ChatRoom): string | undefined =>
  room?.getAllrecentMessages?.createdAt ?? undefined;

const hasUnread = (room: ChatRoom, userId: Id): boolean =>
  !!lastMessageAt(room) &&
  !!room.participants?.some((one) => sameId(one.userId, userId) && one.unread > 0);

/** How many people wait for the user in the chats, each counted once, and his club as one more. */
export function countWaiting(waiting: Waiting): number {
  const { userId, rooms, requests, leagueInvites, clubInvites, club } = waiting;

  /** Whoever has been written with since the invitation waits no longer for it. */
  const isAnswered = (from: Id, invitedAt?: string): boolean => {
    const room = rooms.find(({ chatId }) => chatId === privateRoom(userId, from));
    return Date.parse(lastMessageAt(room) ?? '') > Date.parse(invitedAt ?? '');
  };
  // A captain's latest invitation counts.
  const clubs = new Map(clubInvites.map((invite) => [invite.admin_id, invite.updated_at]));

  const ids = [
    ...requests.map(({ user_id }) => user_id),
    ...rooms
      .filter((room) => hasUnread(room, userId))
      .map(({ participants }) => participants?.find((one) => !sameId(one.userId, userId))?.userId),
    ...Object.entries(leagueInvites)
      .filter(([from, [first]]) => !isAnswered(from, first?.updated_at))
      .map(([from]) => from),
    ...[...clubs].filter(([from, at]) => from && !isAnswered(from, at)).map(([from]) => from),
  ];
  const people = new Set(ids.filter((id) => id !== undefined).map(Number));
  const isClubWaiting = !!club?.id && !!waiting.clubRoom && hasUnread(waiting.clubRoom, userId);
  return people.size + Number(isClubWaiting);
}

export const roomOfClub = (club?: Club): string | undefined =>
  club?.id === undefined ? undefined : clubRoom(club.id);

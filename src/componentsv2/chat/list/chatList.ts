import { privateRoomId } from '../../../core/chatRooms';
import { sameId, type Id } from '../../../core/records/id';
import type {
  ChatListEntry,
  ClubInviteRecord,
  FriendRequestRecord,
  LeagueInviteRecord,
} from '../../../core/records/social';
import { parseServerTime } from '../../../core/time';

interface Sources {
  userId: Id;
  /** The user's rooms with one other person. */
  rooms: readonly ChatListEntry[];
  requests: readonly FriendRequestRecord[];
  /** By the id of who invites. */
  leagueInvites: Readonly<Record<string, readonly LeagueInviteRecord[]>>;
  clubInvites: readonly ClubInviteRecord[];
}

type Person = NonNullable<ChatListEntry['getUserDetails']>[number];
type LastMessage = NonNullable<ChatListEntry['getAllrecentMessages']>;

const personOf = (entry: ChatListEntry): Person | undefined => entry.getUserDetails?.[0];
export const timeOf = (entry?: ChatListEntry): number =>
  parseServerTime(entry?.getAllrecentMessages?.createdAt);

const REQUEST = 'Wants to be Your Rival! 😎';
const CHALLENGE = 'Can you beat me?';
const CLUB_INVITE = 'Join my club!';

/**
 * The user's chats, the latest first: rooms, and whoever asks something of the user without one. An
 * invitation that is newer than what was last said takes the place of that.
 */
export function chatList(sources: Sources): ChatListEntry[] {
  const { userId, rooms, requests, leagueInvites, clubInvites } = sources;

  /** Somebody who waits for an answer, in a row that no room has. */
  const waiting = (
    person: Person,
    row: Pick<ChatListEntry, 'chatId' | 'type'>,
    message: LastMessage,
  ): ChatListEntry => ({
    ...row,
    participants: [
      { userId: person.userId, unread: 1 },
      { userId, unread: 1 },
    ],
    getUserDetails: [person],
    getAllrecentMessages: { senderId: person.userId, ...message },
  });

  /** A room whose last word is an invitation. */
  const takenOver = (entry: ChatListEntry, message: LastMessage, lastActive?: string) => {
    const person = personOf(entry);
    return {
      ...entry,
      participants: entry.participants?.map((one) =>
        sameId(one.userId, userId) ? { ...one, unread: (one.unread ?? 0) + 1 } : one,
      ),
      getUserDetails: [{ ...person, ...(lastActive && { lastActive }) }],
      getAllrecentMessages: {
        id: 'invite',
        chatId: privateRoomId(userId, person?.userId ?? ''),
        senderId: person?.userId,
        ...message,
      },
    };
  };

  const kept = rooms.filter(
    ({ participants, getAllrecentMessages: last }) =>
      last &&
      typeof last.content === 'string' &&
      participants?.slice(0, 2).some((one) => one.userId),
  );
  const askedBy = (entry: ChatListEntry) =>
    requests.some(({ user_id }) => sameId(user_id, personOf(entry)?.userId));
  const asking = requests.map((request) => {
    const { user_id, team_name, profile_photo_small, level, updatedAt } = request;
    return waiting(
      { ...face(user_id, team_name, profile_photo_small, level), lastActive: updatedAt },
      { chatId: 'D', type: 'friendrequest' },
      { createdAt: updatedAt, content: REQUEST, type: 'friendrequest' },
    );
  });

  const inviters = new Map(
    Object.entries(leagueInvites).flatMap(([id, [first]]) => (first ? [[id, first] as const] : [])),
  );
  // A captain's latest invitation counts.
  const captains = new Map(clubInvites.map((invite) => [String(invite.admin_id), invite] as const));
  const talking = [...asking, ...kept.filter((entry) => !askedBy(entry))].map((entry) => {
    const id = String(personOf(entry)?.userId);
    const isOlder = (than?: string) => !timeOf(entry) || timeOf(entry) < parseServerTime(than);
    const league = inviters.get(id);
    if (league) {
      inviters.delete(id);
      if (!isOlder(league.created_at)) return entry;
      const message = { content: CHALLENGE, createdAt: league.created_at, type: 'invite' };
      return takenOver(entry, message, league.updated_at);
    }
    const club = captains.get(id);
    captains.delete(id);
    if (!club || !isOlder(club.updated_at)) return entry;
    const lastActive = personOf(entry)?.lastActive ?? club.updated_at;
    return takenOver(entry, { content: CLUB_INVITE, createdAt: club.updated_at }, lastActive);
  });

  const challenging = [...inviters.values()].map((first) => {
    const { id, team_name, data, level, updated_at: createdAt } = first;
    return waiting(
      { ...face(id, team_name, data?.profile_photo_small, level), lastActive: createdAt },
      { chatId: 'invite', type: 'leagueInvite' },
      { id: 'invite', createdAt, content: CHALLENGE, type: 'invite' },
    );
  });
  const inviting = [...captains.values()].map((invite) =>
    waiting(
      face(invite.admin_id, invite.admin_name, invite.admin_profile_photo, invite.admin_level),
      { chatId: 'invite', type: 'clubInvite' },
      { id: 'invite', createdAt: invite.updated_at, content: CLUB_INVITE },
    ),
  );
  return [...talking, ...challenging, ...inviting]
    .filter(({ chatId, getAllrecentMessages: last }) => chatId && last?.content)
    .sort((one, other) => timeOf(other) - timeOf(one));
}

const face = (userId?: Id, teamName?: string, profilePicture?: string, xp?: number): Person => ({
  userId,
  teamName,
  profilePicture,
  xp,
});

/** Somebody has written: it is neither a rival request nor an invitation. */
export const isConversation = ({ type, getAllrecentMessages: last }: ChatListEntry): boolean =>
  !type && last?.id !== 'invite' && last?.type !== 'invite';

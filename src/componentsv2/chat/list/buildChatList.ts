import { privateRoomId } from '../../../core/chatRooms';
import { parseServerTime } from '../../../core/format/time';
import { sameId, type Id } from '../../../core/records/id';
import type {
  ChatListEntry,
  ClubInviteRecord,
  FriendRequestRecord,
  LeagueInviteRecord,
} from '../../../core/records/social';

interface Sources {
  userId: Id;
  rooms: readonly ChatListEntry[];
  requests: readonly FriendRequestRecord[];
  /** By the id of the inviting user. */
  leagueInvites: Readonly<Record<string, readonly LeagueInviteRecord[]>>;
  clubInvites: readonly ClubInviteRecord[];
}

type Person = NonNullable<ChatListEntry['getUserDetails']>[number];
type LastMessage = NonNullable<ChatListEntry['getAllrecentMessages']>;

const getPerson = (entry: ChatListEntry): Person | undefined => entry.getUserDetails?.[0];
export const getLastMessageTime = (entry?: ChatListEntry): number =>
  parseServerTime(entry?.getAllrecentMessages?.createdAt);

const REQUEST = 'Wants to be Your Rival! 😎';
const CHALLENGE = 'Can you beat me?';
const CLUB_INVITE = 'Join my club!';

/**
 * Combines private chats, rival requests and invitations, the latest first. An invitation replaces
 * the last message of its chat if it is newer.
 */
export function buildChatList(sources: Sources): ChatListEntry[] {
  const { userId, rooms, requests, leagueInvites, clubInvites } = sources;

  /** Creates a row for a request or an invitation without a chat. */
  const createRow = (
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

  /** Shows an invitation as the last message of a chat. */
  const withInvite = (entry: ChatListEntry, message: LastMessage, lastActive?: string) => {
    const person = getPerson(entry);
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

  const conversations = rooms.filter(
    ({ participants, getAllrecentMessages: last }) =>
      last &&
      typeof last.content === 'string' &&
      participants?.slice(0, 2).some((one) => one.userId),
  );
  const hasRequest = (entry: ChatListEntry) =>
    requests.some(({ user_id }) => sameId(user_id, getPerson(entry)?.userId));
  const requestRows = requests.map((request) => {
    const { user_id, team_name, profile_photo_small, level, updatedAt } = request;
    return createRow(
      { ...createPerson(user_id, team_name, profile_photo_small, level), lastActive: updatedAt },
      { chatId: 'D', type: 'friendrequest' },
      { createdAt: updatedAt, content: REQUEST, type: 'friendrequest' },
    );
  });

  const challenges = new Map(
    Object.entries(leagueInvites).flatMap(([id, [challenge]]) =>
      challenge ? [[id, challenge] as const] : [],
    ),
  );
  // Only the last invitation of each captain is shown.
  const invitesByCaptain = new Map(
    clubInvites.map((invite) => [String(invite.admin_id), invite] as const),
  );
  const rows = [...requestRows, ...conversations.filter((entry) => !hasRequest(entry))].map(
    (entry) => {
      const id = String(getPerson(entry)?.userId);
      const isOlder = (time?: string) =>
        !getLastMessageTime(entry) || getLastMessageTime(entry) < parseServerTime(time);
      const league = challenges.get(id);
      if (league) {
        challenges.delete(id);
        if (!isOlder(league.created_at)) return entry;
        const message = { content: CHALLENGE, createdAt: league.created_at, type: 'invite' };
        return withInvite(entry, message, league.updated_at);
      }
      const club = invitesByCaptain.get(id);
      invitesByCaptain.delete(id);
      if (!club || !isOlder(club.updated_at)) return entry;
      const lastActive = getPerson(entry)?.lastActive ?? club.updated_at;
      return withInvite(entry, { content: CLUB_INVITE, createdAt: club.updated_at }, lastActive);
    },
  );

  const challengeRows = [...challenges.values()].map((challenge) => {
    const { id, team_name, data, level, updated_at: createdAt } = challenge;
    return createRow(
      { ...createPerson(id, team_name, data?.profile_photo_small, level), lastActive: createdAt },
      { chatId: 'invite', type: 'leagueInvite' },
      { id: 'invite', createdAt, content: CHALLENGE, type: 'invite' },
    );
  });
  const clubInviteRows = [...invitesByCaptain.values()].map((invite) =>
    createRow(
      createPerson(
        invite.admin_id,
        invite.admin_name,
        invite.admin_profile_photo,
        invite.admin_level,
      ),
      { chatId: 'invite', type: 'clubInvite' },
      { id: 'invite', createdAt: invite.updated_at, content: CLUB_INVITE },
    ),
  );
  return [...rows, ...challengeRows, ...clubInviteRows]
    .filter(({ chatId, getAllrecentMessages: last }) => chatId && last?.content)
    .sort((one, other) => getLastMessageTime(other) - getLastMessageTime(one));
}

const createPerson = (
  userId?: Id,
  teamName?: string,
  profilePicture?: string,
  xp?: number,
): Person => ({
  userId,
  teamName,
  profilePicture,
  xp,
});

/** False for rival requests, and if the last message is an invitation. */
export const isConversation = ({ type, getAllrecentMessages: last }: ChatListEntry): boolean =>
  !type && last?.id !== 'invite' && last?.type !== 'invite';

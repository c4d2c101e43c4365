import type { ChatListEntry } from '../../../core/records/social';
import { countUnreadChats } from '../../../core/unreadChats';
import { type ChatUser, createChatProfile, getChatProfileUpdate } from './chatProfile';

const timeAt = (minute: number) => `2024-05-01T10:${minute}:00Z`;

const createRoom = (chatId: string, lastAt?: string, unread = 0): ChatListEntry => ({
  chatId,
  participants: [
    { userId: 30, unread: 0 },
    { userId: 12, unread },
  ],
  getAllrecentMessages: lastAt ? { createdAt: lastAt } : undefined,
});

const noChats = { userId: '12', rooms: [], requests: [], leagueInvites: {}, clubInvites: [] };

test.each<[string, Partial<Parameters<typeof countUnreadChats>[0]>, number]>([
  ['nothing unread', { leagueInvites: [] }, 0],
  [
    'a request, an invitation and a message of the same user',
    {
      rooms: [createRoom('12_30', timeAt(20), 2)],
      requests: [{ user_id: '30' }],
      leagueInvites: { 30: [{ updated_at: timeAt(10) }] },
      clubInvites: [{ admin_id: 30, updated_at: timeAt(10) }],
    },
    1,
  ],
  [
    'two invitations, one of them answered',
    {
      rooms: [createRoom('12_44', timeAt(20)), createRoom('12_30', timeAt(20))],
      leagueInvites: { 44: [{ updated_at: timeAt(30) }], 30: [{ updated_at: timeAt(10) }] },
    },
    1,
  ],
  [
    "a captain's second invitation, after an answer to the first",
    {
      rooms: [createRoom('9_12', timeAt(20))],
      clubInvites: [
        { admin_id: 9, updated_at: timeAt(10) },
        { admin_id: 9, updated_at: timeAt(30) },
      ],
    },
    1,
  ],
  [
    'unread messages of the club',
    { club: { id: 8 }, clubRoom: createRoom('8_club', timeAt(20), 1) },
    1,
  ],
  [
    'a club without unread messages',
    { club: { id: 8 }, clubRoom: createRoom('8_club', timeAt(20)) },
    0,
  ],
])('the number of unread chats is correct for %s', (_, more, count) => {
  expect(countUnreadChats({ ...noChats, ...more })).toBe(count);
});

const now = Date.parse(timeAt(30));
const known: ChatUser = { id: 'c1', xp: 5, lastActive: timeAt(28), profilePicture: 'me.png' };
const user = { id: 12, level: 5, team_name: 'Asha', profile_photo_small: 'me.png' };

test.each<[string, ChatUser, boolean]>([
  ['up to date', known, false],
  ['an old level', { ...known, xp: 4 }, true],
  ['another picture', { ...known, profilePicture: '' }, true],
  ['last active six minutes ago', { ...known, lastActive: timeAt(24) }, true],
  ['last active in the future', { ...known, lastActive: timeAt(50) }, true],
  ['never active', { ...known, lastActive: null }, true],
])(
  'the profile on the chat server is updated only if it is outdated: %s',
  (_, chatUser, isUpdated) => {
    const update = getChatProfileUpdate(chatUser, user, {}, now);
    expect(update !== undefined).toBe(isUpdated);
    if (update) expect(update).toMatchObject({ id: 'c1', xp: 5, profilePicture: 'me.png' });
  },
);

test('a user without a photo gets a chat profile, but no updates', () => {
  expect(getChatProfileUpdate(known, { id: 12, level: 5 }, {}, now)).toBeUndefined();
  const update = { teamName: 'New', xp: 1, profilePicture: '', userId: 12 };
  expect(createChatProfile({ id: '12', team_name: 'New' }, {}, now)).toMatchObject(update);
});

import type { ChatListEntry } from '../../../core/records/social';
import { buildChatList } from './buildChatList';

const at = (minute: number) => `2026-05-01T10:${minute}:00.000Z`;
const room = (other: number, minute: number, unread = 0): ChatListEntry => ({
  chatId: `7_${other}`,
  participants: [
    { userId: 7, unread },
    { userId: other, unread: 0 },
  ],
  getUserDetails: [{ userId: other, teamName: `Team ${other}` }],
  getAllrecentMessages: { id: 'm', content: 'Hi', createdAt: at(minute), senderId: other },
});
const request = (user_id: number, minute: number) => ({ user_id, updatedAt: at(minute) });
const challenge = (id: number, minute: number) => ({
  [id]: [{ id, created_at: at(minute), updated_at: at(minute) }],
});
const clubInvite = (admin_id: number, minute: number) => ({ admin_id, updated_at: at(minute) });

/** Each row as user id, message and number of unread messages. */
const rows = (sources: Partial<Parameters<typeof buildChatList>[0]>) =>
  buildChatList({
    userId: '7',
    rooms: [],
    requests: [],
    leagueInvites: {},
    clubInvites: [],
    ...sources,
  }).map(({ getUserDetails, getAllrecentMessages, participants }) => [
    getUserDetails?.[0]?.userId,
    getAllrecentMessages?.content,
    participants?.find(({ userId }) => Number(userId) === 7)?.unread,
  ]);

const [REQUEST, CHALLENGE, CLUB] = [
  'Wants to be Your Rival! 😎',
  'Can you beat me?',
  'Join my club!',
];

test.each<[string, Partial<Parameters<typeof buildChatList>[0]>, unknown[][]]>([
  [
    'the latest chat first',
    { rooms: [room(8, 10), room(9, 20, 2)] },
    [
      [9, 'Hi', 2],
      [8, 'Hi', 0],
    ],
  ],
  [
    'a rival request instead of the chat',
    { rooms: [room(8, 20)], requests: [request(8, 10)] },
    [[8, REQUEST, 1]],
  ],
  [
    'a newer challenge as the last message',
    { rooms: [room(8, 20, 2)], leagueInvites: challenge(8, 30) },
    [[8, CHALLENGE, 3]],
  ],
  [
    'a message instead of an older challenge',
    { rooms: [room(8, 20)], leagueInvites: challenge(8, 10) },
    [[8, 'Hi', 0]],
  ],
  [
    'a challenge from a user without a chat',
    { rooms: [room(8, 20)], leagueInvites: challenge(9, 30) },
    [
      [9, CHALLENGE, 1],
      [8, 'Hi', 0],
    ],
  ],
  [
    "only a captain's latest invitation",
    { rooms: [room(8, 20)], clubInvites: [clubInvite(8, 10), clubInvite(8, 30)] },
    [[8, CLUB, 1]],
  ],
  [
    'a club invitation from a user without a chat',
    { clubInvites: [clubInvite(9, 30)] },
    [[9, CLUB, 1]],
  ],
  [
    'no chats without messages',
    { rooms: [{ ...room(8, 20), getAllrecentMessages: undefined }] },
    [],
  ],
])('the list shows %s', (_case, sources, expected) => {
  expect(rows(sources)).toEqual(expected);
});

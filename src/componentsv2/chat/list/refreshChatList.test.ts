import { getUserWithRooms } from '../../../api/chat/rooms';
import type { ChatListEntry } from '../../../core/records/social';
import { store } from '../../../core/store';
import { loadOlderChats, refreshChatList } from './refreshChatList';

const rooms: ChatListEntry[] = [];
jest.mock('../../../api/chat/rooms', () => ({ ROOMS_PER_PAGE: 50, getUserWithRooms: jest.fn() }));
jest.mocked(getUserWithRooms).mockImplementation(async (_user, offset = 0) => ({
  id: 'me',
  getPrivateRooms: rooms.slice(offset, offset + 50),
}));

const createRoom = (userId: number, minutesAgo: number): ChatListEntry => ({
  chatId: `1_${userId}`,
  participants: [{ userId }],
  getUserDetails: [{ userId }],
  getAllrecentMessages: {
    content: 'Hi',
    createdAt: new Date(1_800_000_000_000 - minutesAgo * 60_000).toISOString(),
  },
});
const getShownIds = () =>
  store.getState().socialReducer.getChatList.map((row) => row.getUserDetails?.[0]?.userId);

test('refreshing the newest chats keeps the older pages', async () => {
  rooms.push(...Array.from({ length: 70 }, (_, index) => createRoom(index + 2, index)));
  await refreshChatList(1);
  expect(getShownIds()).toHaveLength(50);
  expect(await loadOlderChats(1)).toBe(false);
  expect(getShownIds()).toHaveLength(70);

  // A chat of the last page gets a new message.
  const [last] = rooms.splice(69, 1);
  rooms.unshift(createRoom(Number(last!.getUserDetails![0]!.userId), -1));
  await refreshChatList(1);
  expect(getShownIds()).toHaveLength(70);
  expect(getShownIds().slice(0, 2)).toEqual([71, 2]);
});

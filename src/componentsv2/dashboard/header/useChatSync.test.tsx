import { act, waitFor } from '@testing-library/react-native';

import { openScreen } from '../../../../test/openScreen';
import { updateChatUser } from '../../../api/chat/mutations';
import { getUserWithRooms } from '../../../api/chat/rooms';
import { NavigationService } from '../../../shell/NavigationService';

jest.mock('../../../api/chat/rooms', () => ({ getUserWithRooms: jest.fn() }));
jest.mock('../../../api/chat/mutations', () => ({ updateChatUser: jest.fn() }));

const createUserWithUnread = (unread: number) => ({
  id: 'c1',
  getPrivateRooms: [
    {
      chatId: '12_30',
      participants: [
        { userId: 30, unread: 0 },
        { userId: 12, unread },
      ],
      getAllrecentMessages: { createdAt: '2024-05-01T10:00:00Z' },
    },
  ],
});

const unreadChats = jest.fn();

async function openHome(clockAhead = 0): Promise<void> {
  const loadNothing = async (onResponse?: (response: never) => void) => {
    onResponse?.([] as never);
    return true;
  };
  const actions = {
    getFriendsList: loadNothing,
    getLeagueInvites: loadNothing,
    userClubInvites: loadNothing,
    userClub: loadNothing,
    unreadChats,
  };
  await openScreen('MatchesList', {
    user: { id: 12, level: 5, profile_photo_small: 'me.png' },
    store: { matchReducer: { serverTimeDiff: clockAhead } },
    actions,
  });
}

test('the number of unread chats is updated when the user returns', async () => {
  jest
    .mocked(getUserWithRooms)
    .mockResolvedValueOnce(createUserWithUnread(2))
    .mockResolvedValue(createUserWithUnread(0));
  await openHome();
  await waitFor(() => expect(unreadChats).toHaveBeenLastCalledWith(1), { timeout: 5000 });
  act(() => NavigationService.navigate('Leagues'));
  act(() => NavigationService.navigate('MatchesList'));
  await waitFor(() => expect(unreadChats).toHaveBeenLastCalledWith(0));
});

test('`lastActive` is the time on the server, even if the phone has a fast clock', async () => {
  jest.mocked(getUserWithRooms).mockResolvedValue(createUserWithUnread(0));
  jest.mocked(updateChatUser).mockClear();
  await openHome(10 * 86_400);
  await waitFor(() => expect(updateChatUser).toHaveBeenCalled(), { timeout: 5000 });
  const { lastActive } = jest.mocked(updateChatUser).mock.lastCall![0];
  expect(Date.parse(lastActive!)).toBeLessThan(Date.now() - 9 * 86_400_000);
});

test('chats are requested again after a failure, and then counted', async () => {
  jest.useFakeTimers();
  jest
    .mocked(getUserWithRooms)
    .mockReset()
    .mockRejectedValueOnce(new Error('Lost'))
    .mockResolvedValue(createUserWithUnread(2));
  await openHome();
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(unreadChats).toHaveBeenLastCalledWith(0);
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(unreadChats).toHaveBeenLastCalledWith(1);
});

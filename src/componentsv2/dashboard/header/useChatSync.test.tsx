import { act, waitFor } from '@testing-library/react-native';

import { openScreen } from '../../../../test/openScreen';
import { getUserWithRooms } from '../../../api/chat/rooms';
import { NavigationService } from '../../../shell/NavigationService';

jest.mock('../../../api/chat/rooms', () => ({ getUserWithRooms: jest.fn() }));

const roomWith = (unread: number) => ({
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

async function openHome(): Promise<void> {
  const none = async (onAnswer?: (answer: never) => void) => {
    onAnswer?.([] as never);
    return true;
  };
  const actions = {
    getFriendsList: none,
    getLeagueInvites: none,
    userClubInvites: none,
    userClub: none,
    unreadChats,
  };
  await openScreen('MatchesList', { user: { id: 12 }, actions });
}

test('who has read his chats and comes back is waited for no longer', async () => {
  jest.mocked(getUserWithRooms).mockResolvedValueOnce(roomWith(2)).mockResolvedValue(roomWith(0));
  await openHome();
  await waitFor(() => expect(unreadChats).toHaveBeenLastCalledWith(1), { timeout: 5000 });
  act(() => NavigationService.navigate('Leagues'));
  act(() => NavigationService.navigate('MatchesList'));
  await waitFor(() => expect(unreadChats).toHaveBeenLastCalledWith(0));
});

test('chats whose answer was lost are asked for again, and then counted', async () => {
  jest.useFakeTimers();
  jest
    .mocked(getUserWithRooms)
    .mockReset()
    .mockRejectedValueOnce(new Error('Lost'))
    .mockResolvedValue(roomWith(2));
  await openHome();
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(unreadChats).toHaveBeenLastCalledWith(0);
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(unreadChats).toHaveBeenLastCalledWith(1);
});

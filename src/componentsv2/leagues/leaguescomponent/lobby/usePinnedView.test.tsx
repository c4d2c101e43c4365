/*
 * Checks that the lobby copes with a match whose date arrives late, both for the pinned message
 * and for the room's messages. Each test starts with `matchDate: null` and then supplies the date.
 */
import { renderHook, waitFor } from '@testing-library/react-native';

import {
  type ChatMessage,
  getMessages,
  getPinnedMessage,
  type LobbyMatch,
} from '../../../../api/chat/messages';
import { Room } from '../../../chat/room/Room';
import { usePinnedView } from './usePinnedView';

jest.mock('../../../../api/chat/messages');

test('the pinned message loads when the date of the match is known', async () => {
  const message = { id: '7', pinComment: true } as ChatMessage;
  // Answers like a server that finds a pinned message only when it gets a date.
  jest
    .mocked(getPinnedMessage)
    .mockImplementation((_room, { matchDate }) =>
      Promise.resolve(matchDate ? { position: 0, message: [message] } : undefined),
    );
  const room = new Room('12_1_match', 5);
  const { result, rerender } = renderHook((match: LobbyMatch) => usePinnedView(room, match), {
    initialProps: { matchId: 12, matchDate: null },
  });
  expect(result.current.pinned).toBeUndefined();

  rerender({ matchId: 12, matchDate: '2026-12-24' });
  await waitFor(() => expect(result.current.pinned).toBe(message));
});

test('the lobby loads its messages again when the date of the match is known', async () => {
  const requests = jest.mocked(getMessages).mockResolvedValue([]);
  const room = new Room('12_1_match', 5);
  room.setMatch({ matchId: 12, matchDate: null });
  room.open();
  await waitFor(() => expect(requests).toHaveBeenCalledTimes(1));

  const match = { matchId: 12, matchDate: '2026-12-24' };
  room.setMatch(match);
  // Going back to a null date must neither cause a third request nor replace the known date.
  room.setMatch({ matchId: 12, matchDate: null });
  await waitFor(() => expect(requests).toHaveBeenCalledTimes(2));
  expect(requests).toHaveBeenLastCalledWith('12_1_match', 0, 5, match);
});

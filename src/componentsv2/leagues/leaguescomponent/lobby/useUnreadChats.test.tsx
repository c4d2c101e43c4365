/*
 * Checks that `useUnreadChats` handles a late response from `enterLobby`. The test holds the
 * response back, so it can reset the count before or after the number is known.
 */
import { act, renderHook } from '@testing-library/react-native';

import * as t from '../../../../core/actionTypes';
import { store } from '../../../../core/store';
import { enterLobby } from './enterLobby';
import { useUnreadChats } from './useUnreadChats';

jest.mock('./enterLobby');

test.each([
  ['shows the number of unread messages', false, 8],
  ['shows no number if the user opens it before the response', true, 0],
])('the lobby %s', async (_what, isRead, expected) => {
  store.dispatch({ type: t.LOGIN, userData: { id: 1 } });
  let respond = (_count: number) => {};
  jest.mocked(enterLobby).mockReturnValue(new Promise((resolve) => (respond = resolve)));
  const match = { matchId: 1, sportId: 1, matchStatus: 'ongoing', actions: {} } as never;
  const { result } = renderHook(() => useUnreadChats(match));
  // In the second case the reset comes first, and the 8 that arrives later must not bring the
  // badge back.
  await act(async () => {
    if (isRead) result.current.resetUnread();
  });
  await act(async () => respond(8));
  expect(result.current.unreadChats).toBe(expected);
});

import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { actions } from '../../../api';
import { addUserToClub } from '../../../api/chat/clubRooms';
import type { ChatHost } from '../room/chatHost';
import { ClubInviteCard } from './ClubInviteCard';

jest.mock('../../../api/chat/clubRooms', () => ({ addUserToClub: jest.fn(async () => {}) }));

test.each([
  ['opens the club if the user is in it', 9, 1],
  ['does nothing if the user is in another club', 8, 0],
])('accepting an invitation without a response %s', async (_case, clubId, expectedCalls) => {
  const navigate = jest.fn();
  const succeed = async () => true;
  const fail = async () => false;
  const host: Partial<ChatHost> = {
    kind: 'private',
    userId: 5,
    navigation: { navigate, push: navigate, getParam: jest.fn(), isFocused: () => true },
    actions: {
      ...actions,
      userAcceptOrRejectRequest: fail,
      userClub: async (onClub) => {
        onClub?.({ id: clubId });
        return true;
      },
      userClubInvites: succeed,
      getPendingClubRequest: succeed,
      clubDetails: fail,
    },
  };
  jest.mocked(addUserToClub).mockClear();
  render(<ClubInviteCard content={{ id: 9, club_name: 'GullyGang' }} host={host as ChatHost} />);
  await act(async () => {
    fireEvent.press(screen.getByRole('button', { name: 'Accept' }));
  });
  expect(addUserToClub).toHaveBeenCalledTimes(expectedCalls);
  expect(navigate).toHaveBeenCalledTimes(expectedCalls);
});

import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import type { Actions } from '../../api';
import * as t from '../../core/actionTypes';
import type { RivalProfile } from '../../core/records/social';
import { store } from '../../core/store';
import { NavigationService } from '../../shell/NavigationService';

jest.mock('../../api/chat/users', () => ({ ensureChatUser: async () => 'chat-7' }));
// Tested in `ChatRoom.test.tsx`.
jest.mock('./room/ChatRoom', () => ({ ChatRoom: () => null }));

const profiles: Record<string, RivalProfile> = {};
const getFriendsProfile = jest.fn<Promise<boolean>, Parameters<Actions['getFriendsProfile']>>(
  async (userId) => {
    const friendsProfile = { ...profiles[userId] };
    store.dispatch({ type: t.FRIENDS_PROFILE, friendsProfile, userId });
    return true;
  },
);

const open = (profile: RivalProfile, actions: Partial<Actions> = {}) => {
  profiles[7] = { id: 7, team_name: 'NakulXI', ...profile };
  return openScreen('OtherUserProfile', {
    params: { user_id: 7, friendDetails: { friendId: 7 } },
    user: { id: 1, team_name: 'AshaXI', xp: 340 },
    actions: { getFriendsProfile, ...actions },
  });
};
const press = (label: string) =>
  act(async () => {
    fireEvent.press(screen.getByText(label));
  });
const getSelectedTab = () => screen.getByRole('tab', { selected: true });

test('a rival request contains the sender, and can be repeated after a failure', async () => {
  const sendFriendRequest = jest
    .fn<Promise<boolean>, Parameters<Actions['sendFriendRequest']>>()
    .mockResolvedValueOnce(false)
    .mockImplementationOnce(async () => {
      profiles[7] = { ...profiles[7], friend_status: 'Pending' };
      return true;
    });
  await open({}, { sendFriendRequest });
  expect(getSelectedTab()).toHaveTextContent('Stats');
  await press('+ ADD RIVAL');
  await press('+ ADD RIVAL');
  screen.getByText('REQUEST SENT');
  expect(sendFriendRequest.mock.lastCall?.[0]).toEqual({
    id: 7,
    senderId: '1',
    largeIcon: '',
    screenData: {
      friendDetailsProfilePicture: '',
      myId: 7,
      friendDetailsTeamName: 'AshaXI',
      friendDetailsFriendId: 1,
      myGraphqlId: 'chat-7',
      friendxp: 340,
    },
  });
});

test('an accepted request opens the chat, and the rival can be removed', async () => {
  const set = async (profile: RivalProfile) => {
    profiles[7] = { id: 7, team_name: 'NakulXI', ...profile };
    await getFriendsProfile(7);
  };
  await open(
    { is_request_sent_by_user: true, friend_status: 'Pending' },
    {
      updateFriendStatus: ({ status }) => set({ is_friend: true, friend_status: status }),
      unFriendRival: () => set({}),
    },
  );
  await press('ACCEPT REQUEST');
  expect(getSelectedTab()).toHaveTextContent('Chat');

  await act(async () => {
    fireEvent.press(screen.getByLabelText('More'));
  });
  await press('Remove Rival');
  await press('YES');
  screen.getByText('+ ADD RIVAL');
});

test('an open profile can show another user', async () => {
  profiles[8] = { id: 8, team_name: 'TejasXI', friend_status: 'Accepted', is_friend: true };
  await open({});
  await press('Rivals');
  await act(async () => NavigationService.navigate('OtherUserProfile', { user_id: 8 }));
  expect(currentRoute().params).toMatchObject({ user_id: 8 });
  screen.getByRole('header', { name: 'TejasXI' });
  expect(getSelectedTab()).toHaveTextContent('Chat');
});

test('an open profile selects the chat after a rival request was accepted', async () => {
  await open({ friend_status: 'Pending' });
  screen.getByText('REQUEST SENT');
  profiles[7] = { id: 7, team_name: 'NakulXI', friend_status: 'Accepted', is_friend: true };
  await act(async () => NavigationService.navigate('OtherUserProfile', { user_id: 7 }));
  expect(getSelectedTab()).toHaveTextContent('Chat');
});

test('level and XP are shown without statistics', async () => {
  await open({ level: 13, xp_earned: 9003, stats: {} });
  // Below the name, and in the comparison.
  expect(screen.getAllByText('9,003')).toHaveLength(2);
  screen.getByText('340');
});

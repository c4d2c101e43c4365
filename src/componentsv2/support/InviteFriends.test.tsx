import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import { files } from '../../../test/platform/files';
import { share } from '../../../test/platform/share';
import * as t from '../../core/actionTypes';
import { store } from '../../core/store';
import { NavigationService } from '../../shell/NavigationService';

const template = {
  title: 'Play with me',
  message: 'My code is {{referral_code}}, yes, {{referral_code}}.',
  image_url: 'https://files.example/invite.jpg',
};
const friends = [
  { id: 8, team_name: 'Mihir', total_referral_bonus: 100, signup_bonus: 25 },
  { user_id: 9, team_name: 'Ritvik', total_referral_bonus: 25 },
];

const open = (image: Promise<string>) => {
  files.readBase64.mockReturnValueOnce(image);
  return openScreen('InviteFriends', {
    user: { id: 4, team_name: 'AshaXI', share_template: { invite_friend: template } },
    store: {
      userReducer: { userReferralsLoaded: true, userReferrals: { referral_users: friends } },
    },
    actions: {},
  });
};
const shareCode = () => fireEvent.press(screen.getByText('SHARE THE CODE'));

beforeEach(() => jest.clearAllMocks());

test('an invitation waits for its image, and further taps are ignored', async () => {
  let resolveImage = (_image: string) => {};
  await open(new Promise((resolve) => (resolveImage = resolve)));
  shareCode();
  fireEvent.press(screen.getByRole('button', { busy: true }));
  expect(share.open).not.toHaveBeenCalled();
  await act(async () => resolveImage('abc'));
  expect(share.open.mock.calls).toEqual([
    [
      {
        title: 'Play with me',
        message: 'My code is AshaXI, yes, {{referral_code}}.',
        url: 'data:image/jpeg;base64,abc',
        subject: 'Subject',
      },
    ],
  ]);
});

test('nothing is shared if the user leaves before the image is loaded', async () => {
  let resolveImage = (_image: string) => {};
  await open(new Promise((resolve) => (resolveImage = resolve)));
  shareCode();
  act(() => NavigationService.navigate('MatchesList'));
  await act(async () => resolveImage('abc'));
  expect(share.open).not.toHaveBeenCalled();
});

test('an invitation is shared without its image if that cannot be loaded', async () => {
  await open(Promise.reject(new Error('gone')));
  await act(async () => shareCode());
  expect(share.open).toHaveBeenCalledWith(expect.objectContaining({ url: undefined }));
  screen.getByText('₹75/ ₹100');
  screen.getByText('₹25/ ₹25');
  fireEvent.press(screen.getByRole('button', { name: 'Profile of Ritvik' }));
  expect(currentRoute()).toMatchObject({
    name: 'OtherUserProfile',
    params: { user_id: 9, myId: 4 },
  });
});

test('a failed request for the referrals is repeated', async () => {
  jest.useFakeTimers();
  const getUserReferrals = jest.fn(async () => false);
  await openScreen('InviteFriends', { actions: { getUserReferrals } });
  getUserReferrals.mockImplementation(async () => {
    store.dispatch({ type: t.GET_REFERRALS_STATUS, userReferrals: { referral_users: friends } });
    return true;
  });
  await act(() => jest.advanceTimersByTimeAsync(11_000));
  screen.getByText('₹75/ ₹100');
  jest.useRealTimers();
});

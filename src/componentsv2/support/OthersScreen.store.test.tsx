import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import { location } from '../../../test/platform/location';
import { http } from '../../api/http/client';
import { appStorage } from '../../core/storage/storage';
import { NavigationService } from '../../shell/NavigationService';

jest.mock('../../core/config', () => ({
  ...jest.requireActual<object>('../../core/config'),
  isPlaystoreBuild: true,
}));

const openMenu = () =>
  openScreen('OthersScreen', {
    user: { id: 4, email_verified: true, pan_status: 'Verified', aadhar_status: 'Verified' },
    store: {
      userReducer: { userProfileLoaded: true, walletBalance: { withdrawal_amount: 500 } },
    },
    actions: { getProfile: async () => {}, getWithdrawInfo: async () => true },
  });
const withdraw = () => act(async () => fireEvent.press(screen.getByText('Money Withdrawal')));

beforeEach(() => appStorage.remove(['locationFetchDetails']));

test('opening another screen during the location check cancels the withdrawal', async () => {
  let find = () => {};
  location.getPosition.mockImplementation(
    () => new Promise((_found, fail) => (find = () => fail(new Error('no satellites')))),
  );
  await openMenu();
  await withdraw();
  await screen.findByText('Fetching your location...');
  await act(async () => NavigationService.navigate('Leaderboard'));
  await act(async () => find());
  expect(currentRoute().name).toBe('Leaderboard');

  await act(async () => NavigationService.goBack());
  await withdraw();
  expect(currentRoute().name).toBe('Withdraw');
});

test('location is turned on only once if the phone still reports it as off', async () => {
  location.isOn.mockResolvedValue(false);
  location.turnOn.mockClear();
  location.getPosition.mockRejectedValue(new Error('no satellites'));
  await openMenu();
  await withdraw();
  expect(location.turnOn).toHaveBeenCalledTimes(1);
  expect(currentRoute().name).toBe('Withdraw');
});

test('the built-in restricted states are barred until the list is loaded', async () => {
  const part = (type: string, short_name: string) => ({ types: [type], short_name });
  const address_components = [part('administrative_area_level_1', 'OD'), part('country', 'IN')];
  jest.spyOn(http, 'request').mockResolvedValue({
    status: 200,
    data: { status: 'OK', results: [{ address_components }] },
  });
  location.isOn.mockResolvedValue(true);
  location.getPosition.mockResolvedValue({ latitude: 20.3, longitude: 85.8 });
  await openMenu();
  await withdraw();
  await screen.findByText(/^exit game$/i);
});

import { act, fireEvent, screen } from '@testing-library/react-native';

import { here, openScreen } from '../../../test/openScreen';
import { location } from '../../../test/platform/location';
import { NavigationService } from '../../shell/NavigationService';

jest.mock('../../core/config', () => ({
  ...jest.requireActual<object>('../../core/config'),
  isPlaystoreBuild: true,
}));

test('who follows a message while his place is looked for is not led to the withdrawal', async () => {
  let find = () => {};
  location.position.mockImplementation(
    () => new Promise((_found, fail) => (find = () => fail(new Error('no satellites')))),
  );
  await openScreen('OthersScreen', {
    user: { id: 4, email_verified: true, pan_status: 'Verified', aadhar_status: 'Verified' },
    store: { userReducer: { userProfileLoaded: true } },
    actions: { getProfile: async () => {}, getWithdrawInfo: async () => {} },
  });
  const withdraw = () => act(async () => fireEvent.press(screen.getByText('Money Withdrawal')));
  await withdraw();
  await screen.findByText('Fetching your location...');
  await act(async () => NavigationService.navigate('Leaderboard'));
  await act(async () => find());
  expect(here().name).toBe('Leaderboard');

  await act(async () => NavigationService.goBack());
  await withdraw();
  expect(here().name).toBe('Withdraw');
});

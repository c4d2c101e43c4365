import { fireEvent, screen } from '@testing-library/react-native';

import { here, openScreen } from '../../../test/openScreen';

test('settings keep what the phone and the server need to know', async () => {
  const changeTheme = jest.fn(async () => {});
  await openScreen('Settings', {
    user: { preferences: { rivalRequests: true, leagueInvites: true } },
    store: {
      userReducer: { userProfileLoaded: true },
      commonReducer: { userSelectedTheme: 'auto' },
    },
    actions: { changeTheme },
  });
  const tap = (name: string) => fireEvent.press(screen.getByRole('checkbox', { name }));
  expect(screen.getByRole('button', { name: 'SAVE CHANGES' })).toBeDisabled();
  tap('All');
  tap('Rival Requests');
  fireEvent.press(screen.getByText('SAVE CHANGES'));
  expect(changeTheme).toHaveBeenCalledWith(
    'auto',
    { rivalRequests: true, leagueInvites: false, chat: false },
    expect.any(Function),
  );
  expect(here().name).toBe('OthersScreen');
});

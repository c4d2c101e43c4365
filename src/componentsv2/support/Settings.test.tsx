import { act, cleanupAsync, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import * as t from '../../core/actionTypes';
import { store } from '../../core/store';

test('settings keep what the phone and the server need to know', async () => {
  const changeTheme = jest.fn(async () => true);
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
  expect(changeTheme).toHaveBeenCalledWith('auto', {
    rivalRequests: true,
    leagueInvites: false,
    chat: false,
  });
  expect(currentRoute().name).toBe('OthersScreen');
});

test('what was changed on another phone stays when something else is changed on this one', async () => {
  const changeTheme = jest.fn(async () => true);
  const getProfile = async () => {
    const userData = { id: 4, preferences: { rivalRequests: false, leagueInvites: true } };
    store.dispatch({ type: t.GET_PROFILE, userData });
  };
  await openScreen('Settings', {
    user: { id: 4, preferences: { rivalRequests: true, leagueInvites: true } },
    store: { userReducer: { userProfileLoaded: true } },
    actions: { changeTheme, getProfile },
  });
  fireEvent.press(screen.getByRole('checkbox', { name: 'League Invites' }));
  fireEvent.press(screen.getByText('SAVE CHANGES'));
  const sent = { rivalRequests: false, leagueInvites: false };
  expect(changeTheme).toHaveBeenCalledWith('dark', expect.objectContaining(sent));
});

test('who has never saved any can save what is shown', async () => {
  const changeTheme = jest.fn(async () => true);
  await openScreen('Settings', {
    store: { userReducer: { userProfileLoaded: true } },
    actions: { changeTheme },
  });
  fireEvent.press(screen.getByText('SAVE CHANGES'));
  const shown = expect.objectContaining({ rivalRequests: false, leagueInvites: false });
  expect(changeTheme).toHaveBeenCalledWith('dark', shown);
});

test('whoever comes back while they are being saved does not see the old ones', async () => {
  let end = () => {};
  const changeTheme = () => new Promise<boolean>((resolve) => (end = () => resolve(true)));
  const phone = {
    store: { userReducer: { userProfileLoaded: true } },
    actions: { changeTheme },
  };
  await openScreen('Settings', phone);
  fireEvent.press(screen.getByRole('checkbox', { name: 'All' }));
  fireEvent.press(screen.getByText('SAVE CHANGES'));

  await cleanupAsync();
  await openScreen('Settings', phone);
  expect(screen.queryByRole('checkbox', { name: 'All' })).toBeNull();
  await act(async () => end());
  expect(screen.getByRole('checkbox', { name: 'All' })).toBeOnTheScreen();
});

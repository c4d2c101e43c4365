import { act, cleanupAsync, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import * as t from '../../core/actionTypes';
import { store } from '../../core/store';

test('changed settings are sent to the server with the selected theme', async () => {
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

test('saving keeps settings that were changed on another phone', async () => {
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

test('the shown settings can be saved if none were saved before', async () => {
  const changeTheme = jest.fn(async () => true);
  await openScreen('Settings', {
    store: { userReducer: { userProfileLoaded: true } },
    actions: { changeTheme },
  });
  fireEvent.press(screen.getByText('SAVE CHANGES'));
  const shown = expect.objectContaining({ rivalRequests: false, leagueInvites: false });
  expect(changeTheme).toHaveBeenCalledWith('dark', shown);
});

test('old settings are not shown while new ones are being saved', async () => {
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

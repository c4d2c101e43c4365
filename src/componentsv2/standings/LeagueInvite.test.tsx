import { act, fireEvent, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import type { Actions } from '../../api';
import * as t from '../../core/actionTypes';
import { store } from '../../core/store';

const response = (...names: string[]) =>
  store.dispatch({
    type: t.ALL_FRIENDS_LIST,
    allFriendsList: names.map((team_name) => ({ id: team_name, team_name, level: 3 })),
  });
const getAllFriendsList = async () => {
  response('Asha', 'Binod');
  return true;
};
const league = { id: 5, match_id: 7, referral_code: 'ABCD1234' };

const findBinod = async () => {
  response('Binod');
  return true;
};
const open = (actions: Partial<Actions>) =>
  openScreen('LeagueInvite', {
    params: { leagueDetails: league, fromPrivateLeague: true },
    actions: { getAllFriendsList, ...actions },
  });
const type = (text: string) =>
  fireEvent.changeText(screen.getByLabelText('Enter team name to find your rival'), text);

test('an invitation can be sent again after a failure, and then opens the league', async () => {
  const sendLeagueInvitation = jest
    .fn<Promise<boolean>, Parameters<Actions['sendLeagueInvitation']>>()
    .mockResolvedValueOnce(false)
    .mockResolvedValueOnce(true);
  await open({ sendLeagueInvitation });
  fireEvent.press(screen.getByText('Binod'));
  const send = () =>
    act(async () => {
      fireEvent.press(screen.getByText('CHALLENGE RIVALS'));
    });
  jest.spyOn(performance, 'now').mockReturnValueOnce(0).mockReturnValueOnce(5000);
  await send();
  expect(currentRoute().name).toBe('LeagueInvite');
  await send();
  expect(sendLeagueInvitation.mock.calls).toEqual([
    [['Binod'], [], 5, false, false],
    [['Binod'], [], 5, false, false],
  ]);
  expect(currentRoute()).toMatchObject({
    name: 'LeagueDetails',
    params: { fromInviteLeague: true },
  });
});

test('selecting the only search result invites no other rival', async () => {
  const sendLeagueInvitation = jest.fn(async () => false);
  await open({ searchFriends: findBinod, sendLeagueInvitation });
  await act(async () => type('Binod'));
  fireEvent.press(screen.getByText('Binod'));
  await act(async () => type(''));
  screen.getByText('Asha');
  await act(async () => {
    fireEvent.press(screen.getByText('CHALLENGE RIVALS'));
  });
  expect(sendLeagueInvitation).toHaveBeenLastCalledWith(['Binod'], [], 5, false, false);
});

test('the list shows the latest search, whichever response arrives last', async () => {
  const responses: Record<string, () => void> = {};
  const searchFriends: Actions['searchFriends'] = (text) =>
    new Promise((resolve) => {
      responses[text] = () => {
        response(`${text}XI`);
        resolve(true);
      };
    });
  await open({ searchFriends });
  type('chai');
  type('gully');
  await act(async () => responses.gully!());
  await act(async () => responses.chai!());
  await act(async () => responses.gully!());
  screen.getByText('gullyXI');

  type('gul');
  expect(Object.keys(responses)).toEqual(['chai', 'gully']);
  screen.getByText('Enter mininum 4 characters of rival name');
});

test('a search without results shows no error, even if loading rivals failed before', async () => {
  const searchFriends = async () => {
    response();
    return true;
  };
  await open({ getAllFriendsList: async () => false, searchFriends });
  screen.getByText(/^We could not load your rivals/);
  await act(async () => type('Binod'));
  screen.getByText('No rival with this team name');
});

test('a further page that arrives late does not replace the search results', async () => {
  const names = Array.from({ length: 50 }, (_, index) => `Player${index}`);
  let release = () => {};
  const pages: Actions['getAllFriendsList'] = async (options) => {
    if (options?.offset) await new Promise<void>((resolve) => (release = resolve));
    response(...names);
    return true;
  };
  await open({ getAllFriendsList: pages, searchFriends: findBinod });
  fireEvent(screen.getByText('Player0'), 'endReached');
  await act(async () => type('Binod'));
  await act(async () => release());
  screen.getByText('Binod');
  expect(screen.queryByText('Player0')).toBeNull();
});

test('the league code is hidden above the keyboard and after the match has started', async () => {
  await open({});
  screen.getByText('ABCD1234');
  const keyboard = { endCoordinates: { screenY: 400, height: 240 } };
  act(() => DeviceEventEmitter.emit('keyboardDidShow', keyboard));
  screen.getByText('Binod');
  expect(screen.queryByText(/ABCD1234|Match Lobby|CHALLENGE RIVALS/)).toBeNull();
  act(() => DeviceEventEmitter.emit('keyboardDidHide', keyboard));
  screen.getByText('ABCD1234');

  const matchData = { id: 7, match_status: 'ongoing' as const };
  act(() => void store.dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchId: 7, matchData }));
  expect(screen.queryByText('ABCD1234')).toBeNull();
});

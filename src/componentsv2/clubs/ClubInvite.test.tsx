import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import type { Actions } from '../../api';
import * as t from '../../core/actionTypes';
import type { RivalListEntry } from '../../core/records/social';
import { store } from '../../core/store';

type LoadArguments = Parameters<Actions['getAllFriendsList']>;

const rivals = (from: number, count: number): RivalListEntry[] =>
  Array.from({ length: count }, (_, index) => ({
    id: from + index,
    team_name: `Rival${from + index}`,
    has_club: from + index === 2,
  }));

const getAllFriendsList = jest.fn(async (...[options = {}, onList]: LoadArguments) => {
  const { offset = 0, oldList, search } = options;
  // The server returns fewer rows than requested.
  const page = search ? rivals(500, 1) : rivals(1 + offset, offset ? Math.max(0, 53 - offset) : 50);
  store.dispatch({ type: t.ALL_FRIENDS_LIST, oldList, allFriendsList: page });
  onList?.(page);
  return true;
});
const getCheckbox = (name: string) => screen.getByRole('checkbox', { name });
const search = (text: string) =>
  act(async () => {
    fireEvent.changeText(screen.getByLabelText('Enter team name to find your rival'), text);
  });

test('rivals without a club can be selected from all pages, or searched by name', async () => {
  const clubInvite = jest.fn<Promise<boolean>, Parameters<Actions['clubInvite']>>(async () => true);
  await openScreen('ClubInvite', {
    params: { clubId: 9 },
    store: { socialReducer: { clubDetails: { id: 9, club_name: 'GullyGang', dp: 'club.png' } } },
    actions: { getAllFriendsList, clubInvite },
  });
  fireEvent.press(getCheckbox('Rival1'));
  await act(async () => {
    fireEvent(screen.getByTestId('choices'), 'endReached', { distanceFromEnd: 0 });
  });
  expect(getCheckbox('Rival1')).toBeChecked();
  fireEvent.press(getCheckbox('Select all'));
  for (const _ of ['the empty page', 'nothing more']) {
    await act(async () => {
      fireEvent(screen.getByTestId('choices'), 'endReached', { distanceFromEnd: 0 });
    });
  }
  expect(getCheckbox('Select all')).toBeChecked();
  expect(getAllFriendsList.mock.calls.map(([options]) => options?.offset)).toEqual([0, 50, 53]);

  await search('riv');
  screen.getByText('Enter mininum 4 characters of rival name');
  getCheckbox('Rival1');
  await search('rival');
  expect(getAllFriendsList.mock.lastCall?.[0]).toEqual({
    offset: 0,
    limit: 80,
    oldList: false,
    sort: 'sort_by_club_user',
    search: 'rival',
  });
  getCheckbox('Rival500');
  getAllFriendsList.mockImplementationOnce(async (_options, onList) => {
    store.dispatch({ type: t.ALL_FRIENDS_LIST, oldList: false, allFriendsList: [] });
    onList?.([]);
    return true;
  });
  await search('nobody');
  screen.getByText('No rival with this team name');

  await search('');
  fireEvent.press(getCheckbox('Select all'));
  fireEvent.press(getCheckbox('Rival1'));
  expect(getCheckbox('Rival2')).toBeDisabled();
  await act(async () => {
    fireEvent.press(screen.getByText('SEND INVITE'));
  });
  const ids = rivals(3, 48).map(({ id }) => id);
  expect(clubInvite.mock.calls[0]?.[0]).toEqual({
    club_id: 9,
    user_ids: ids,
    clubname: 'GullyGang',
    largeIcon: 'club.png',
  });
  expect(currentRoute()).toMatchObject({ name: 'ClubDetail', params: { clubId: 9 } });
});

test('failed requests are repeated, and late pages do not replace search results', async () => {
  jest.useFakeTimers();
  getAllFriendsList.mockImplementationOnce(async (_options, onList) => {
    onList?.();
    return false;
  });
  await openScreen('ClubInvite', { params: { clubId: 9 }, actions: { getAllFriendsList } });
  screen.getByText('Finding your Rivals ...');
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  getCheckbox('Rival1');

  getAllFriendsList.mockImplementationOnce(async (_options, onList) => {
    onList?.();
    return false;
  });
  await search('rival');
  // The list of all rivals must not look like the search result.
  expect(screen.queryByRole('checkbox', { name: 'Rival1' })).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  getCheckbox('Rival500');
  await search('');

  const respond = getAllFriendsList.getMockImplementation();
  let finishLoading = () => {};
  getAllFriendsList.mockImplementationOnce(async (...args) => {
    await new Promise<void>((resolve) => (finishLoading = resolve));
    return respond!(...args);
  });
  await act(async () => {
    fireEvent(screen.getByTestId('choices'), 'endReached', { distanceFromEnd: 0 });
  });
  await search('rival');
  await act(async () => finishLoading());
  getCheckbox('Rival500');
  expect(screen.queryByRole('checkbox', { name: 'Rival1' })).toBeNull();
});

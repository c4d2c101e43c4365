import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import type { Actions } from '../../api';
import * as t from '../../core/actionTypes';
import { store } from '../../core/store';
import { NavigationService } from '../../shell/NavigationService';

const tasks = [
  { id: 1, name: 'Open Zorvani', xp: 5, is_completed: true, xp_claimed: true },
  { id: 2, name: 'Play the Daily Strike', xp: 10, is_completed: true, xp_claimed: false },
  // The server omits `xp_claimed`.
  { id: 3, name: 'Join a paid league', xp: 20, is_completed: true },
  { id: 4, name: 'Ask for a new rival', xp: 15, is_completed: false, xp_claimed: false },
  { id: 5, category: 'extra xp', xp: 50, is_completed: true, xp_claimed: false },
];
const profile = { id: 7, team_name: 'AshaXI', tasks };

const open = (params = {}, actions: Partial<Actions> = {}) =>
  openScreen('MyProfile', {
    params,
    user: { id: 7 },
    store: { socialReducer: { userProfile: profile } },
    actions,
  });

const selected = () => screen.getByRole('tab', { selected: true });

test.each([
  [{}, 'Activity'],
  [{ src: 'chat', showInfo: true }, 'Rivals'],
  [{ showMyProfile: true }, 'Stats'],
  [{ showInfo: true }, 'My Info'],
])('the params %j open the tab "%s"', async (params, title) => {
  await open(params);
  expect(selected()).toHaveTextContent(title);
});

test('completed tasks can be claimed once', async () => {
  let finish = () => {};
  const claimXp = jest.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  await open({}, { claimXp });
  const labels = screen.getAllByText(/^CLAIM/).map(({ props }) => props.children as string);
  expect(labels).toEqual(['CLAIM 10XP', 'CLAIM EXTRA 50XP']);

  fireEvent.press(screen.getByText('CLAIM 10XP'));
  fireEvent.press(screen.getByText('CLAIM 10XP'));
  await act(async () => finish());
  expect(claimXp.mock.calls).toEqual([[2, 7]]);
});

test('rivals are loaded page by page, and a failed page is requested again', async () => {
  const page = (from: number, length: number) =>
    Array.from({ length }, (_, index) => ({
      id: from + index,
      team_name: `Rival ${from + index}`,
    }));
  const requestedOffsets: unknown[] = [];
  const responses = [page(0, 50), undefined, page(50, 1), []];
  const getAllFriendsList: Actions['getAllFriendsList'] = async (options, onList) => {
    const { offset, oldList } = options ?? {};
    requestedOffsets.push(offset);
    const allFriendsList = responses[requestedOffsets.length - 1];
    if (allFriendsList) store.dispatch({ type: t.ALL_FRIENDS_LIST, oldList, allFriendsList });
    onList?.(allFriendsList);
    return !!allFriendsList;
  };
  await open({ src: 'chat' }, { getAllFriendsList });
  const scroll = (y: number) =>
    act(async () =>
      fireEvent.scroll(screen.getByText('Name'), { nativeEvent: { contentOffset: { y } } }),
    );
  await scroll(2000);
  await scroll(4000);
  await scroll(0);
  expect(requestedOffsets).toEqual([0, 50, 50, 51]);
  expect(store.getState().socialReducer.allFriendsList).toHaveLength(51);

  fireEvent.press(screen.getByText('Rival 0'));
  expect(currentRoute()).toMatchObject({
    name: 'OtherUserProfile',
    params: { user_id: 0, myId: 7, friendDetails: { teamName: 'Rival 0', friendId: 0 } },
  });
  // Another screen has replaced the list in the Redux store.
  store.dispatch({ type: t.ALL_FRIENDS_LIST, allFriendsList: page(200, 80) });
  await act(async () => NavigationService.goBack());
  expect(requestedOffsets).toEqual([0, 50, 50, 51, 0]);
});

test('a new rival is in the list after returning to the screen', async () => {
  const rivals = [{ id: 1, team_name: 'Mihir' }];
  const getAllFriendsList: Actions['getAllFriendsList'] = async (options, onList) => {
    const allFriendsList = [...rivals];
    store.dispatch({ type: t.ALL_FRIENDS_LIST, oldList: options?.oldList, allFriendsList });
    onList?.(allFriendsList);
    return true;
  };
  await open({ src: 'chat' }, { getAllFriendsList });
  await act(async () => NavigationService.navigate('AddFriend'));
  rivals.push({ id: 2, team_name: 'Neha' });
  await act(async () => NavigationService.goBack());
  expect(screen.getAllByText(/Mihir|Neha/)).toHaveLength(2);
});

test.each<[string, [] | undefined, number]>([
  ['a failed request for rivals does not show an empty list', undefined, 0],
  ['an empty response shows that there are no rivals', [], 1],
])('%s', async (_name, response, notes) => {
  const getAllFriendsList: Actions['getAllFriendsList'] = async (_options, onList) => {
    onList?.(response);
    return !!response;
  };
  await open({ src: 'chat' }, { getAllFriendsList });
  expect(screen.queryAllByText(/You have no rivals/)).toHaveLength(notes);
});

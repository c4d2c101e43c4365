/*
 * Opens the two leaderboard screens with mocked actions and checks what they request and show. The
 * mocks answer by dispatching to the real store, or resolve without dispatching to act as a failed
 * request. Fake timers drive the repeated requests, so each test decides how much time passes and
 * when a response arrives.
 */
import { act, cleanupAsync, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import type { Actions } from '../../api';
import * as t from '../../core/actionTypes';
import type { Id } from '../../core/records/id';
import type { PeriodStandings } from '../../core/records/leaderboard';
import type { LeaderboardStanding } from '../../core/records/user';
import { store } from '../../core/store';
import type { NavigateParams } from '../../shell/navigation/params';

/**
 * `id` and `user_id` differ by 100, so that a test can tell which of them a screen passes on.
 */
const player = (rank: number, more?: LeaderboardStanding): LeaderboardStanding => ({
  rank,
  user_id: rank,
  id: 100 + rank,
  user_profile_name: `Player ${rank}`,
  profile_photo_small: `face${rank}`,
  level: 3,
  points: 1000 - rank,
  ...more,
});
const players = (count: number) => Array.from({ length: count }, (_, index) => player(index + 1));

/**
 * The weekly periods run from the newest to the oldest, and the last one can't be selected.
 */
const list = {
  cricket_weekly: [
    { id: 12, name: 'This week' },
    { id: 11, name: 'Last week' },
    { id: 10, name: 'Long ago', disabled: true },
  ],
  monthly: [{ id: 21, name: 'January' }],
};
const respondWithList = async () => {
  store.dispatch({
    type: t.NEW_LEADERBOARD_LIST,
    leaderboardList: list,
    leaderboardTypes: [
      { type: 'cricket_weekly', name: 'Cricket' },
      { type: 'monthly', name: 'Monthly' },
    ],
  });
  return true;
};

/**
 * Resolves without touching the store by default, so standings appear only when a test calls
 * `response`.
 */
const getLeaderboardDataById = jest.fn<Promise<void>, [Id, string]>();
/** Loads the standings of a period. Their first player is named after its id. */
const response = (id: Id, type = 'cricket_weekly', more?: PeriodStandings) =>
  act(() => {
    // Only the first name depends on the period, which is enough to tell whose standings are
    // visible. A `leaderboard` in `more` replaces these rows.
    const leaderboard = [player(1, { user_profile_name: `Best of ${id}` }), ...players(5).slice(1)];
    const leaderboardData = { leaderboard, ...more };
    store.dispatch({ type: t.LEADERBOARD_DATA_BY_ID, l_id: id, l_type: type, leaderboardData });
  });

/**
 * Opens the screen as user 4 and lets half a second pass, so that the first requests are made.
 * `replies` can override the default actions.
 */
const open = async (params?: NavigateParams<'Leaderboard'>, replies?: Partial<Actions>) => {
  await openScreen('Leaderboard', {
    params,
    user: { id: 4 },
    actions: { getNewLeaderboardlist: respondWithList, getLeaderboardDataById, ...replies },
  });
  await act(() => jest.advanceTimersByTimeAsync(500));
};
const press = (name: string) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));
/**
 * The period that the selector names, to be compared with the standings below it.
 */
const shownPeriod = () => screen.getByRole('combobox').props.accessibilityValue?.text;

beforeEach(() => {
  jest.useFakeTimers();
  // Also removes the return values and implementations that a previous test has set.
  getLeaderboardDataById.mockReset().mockResolvedValue();
});
afterEach(() => jest.useRealTimers());

test('a period is shown once its standings are loaded, unless another was selected', async () => {
  await open();
  expect(getLeaderboardDataById.mock.calls).toEqual([[12, 'cricket_weekly']]);
  screen.getByText('Fetching Leaderboard');
  response(12);
  screen.getByText('Best of 12');
  expect(screen.getByRole('button', { name: 'Later' })).toBeDisabled();

  // This request never settles, so the screen stays between two periods: 12 is still visible while
  // 11 has been requested. The second press on "Earlier" adds no request.
  getLeaderboardDataById.mockReturnValue(new Promise(() => {}));
  await press('Earlier');
  await press('Earlier');
  expect(getLeaderboardDataById.mock.calls.slice(1)).toEqual([[11, 'cricket_weekly']]);
  screen.getByText('Best of 12');
  expect(shownPeriod()).toBe('This week');

  fireEvent.press(screen.getByRole('combobox'));
  expect(screen.getByRole('button', { name: 'Long ago' })).toBeDisabled();
  // Selecting the visible period again withdraws the wait for 11. Its late response then reaches
  // the store but must not switch the screen.
  await press('This week');
  response(11);
  screen.getByText('Best of 12');
  expect(shownPeriod()).toBe('This week');

  // The standings of 11 are in the store by now, so they appear although the request is still
  // pending.
  await press('Earlier');
  screen.getByText('Best of 11');
  expect(shownPeriod()).toBe('Last week');
});

test('standings are requested again after a failure, and stay while the list reloads', async () => {
  await open();
  // The first request resolved without standings, which counts as a failure and leads to a second
  // one.
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(getLeaderboardDataById).toHaveBeenCalledTimes(2);
  response(12);

  // A new list causes a third request. The old standings remain visible, and since they are
  // present, no further request follows within 30 seconds.
  await act(respondWithList);
  expect(getLeaderboardDataById).toHaveBeenCalledTimes(3);
  screen.getByText('Best of 12');
  await act(() => jest.advanceTimersByTimeAsync(30_000));
  expect(getLeaderboardDataById).toHaveBeenCalledTimes(3);
});

test('a list that could not be loaded is requested again', async () => {
  const getNewLeaderboardlist = jest.fn(async () => {
    store.dispatch({ type: t.NEW_LEADERBOARD_LIST, unableToFetch: true });
    return false;
  });
  await open(undefined, { getNewLeaderboardlist });
  expect(getNewLeaderboardlist).toHaveBeenCalledTimes(1);
  // From here on the list loads, so the tab can only come from a repeated request.
  getNewLeaderboardlist.mockImplementation(respondWithList);
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  screen.getByRole('tab', { name: 'Cricket' });
});

test('an empty list of leaderboards ends the loading state', async () => {
  const none = { leaderboardList: {}, leaderboardTypes: [] };
  await open(undefined, {
    getNewLeaderboardlist: async () => {
      store.dispatch({ type: t.NEW_LEADERBOARD_LIST, ...none });
      return true;
    },
  });
  screen.getByText('Matches not completed yet.');

  // Removes the first screen before the other one opens, so that the queries below can't find its
  // texts.
  await cleanupAsync();
  await openScreen('IPLLeaderboard', {
    actions: {
      getEventList: async () =>
        void store.dispatch({ type: t.LEADERBOARD_LIST, leaderBoardList: [] }),
    },
  });
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect(screen.queryByText('Fetching Leaderboard')).toBeNull();
});

test('a tournament that fails to load is requested again, but without error messages', async () => {
  const getEventList = jest.fn(async () => {});
  await openScreen('IPLLeaderboard', { actions: { getEventList } });
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  const [first, ...later] = getEventList.mock.calls;
  expect(first).toEqual([350, false]);
  // Builds a list as long as the actual one with the expected arguments in each place, so every
  // later call is compared.
  expect(later).toEqual([...later].fill([350, true] as never));
  // Without this the comparison above would also pass if nothing had been requested again.
  expect(later.length).toBeGreaterThan(1);
});

// In the first case the text '11' finds the period with the number 11. In the second, tab 3 leads
// to the last tab, and as it has no period 31, its first period, 21, is loaded.
test.each<[tab: number, id: Id, asked: [Id, string]]>([
  [0, '11', [11, 'cricket_weekly']],
  // The card's tab index is higher than the number of tabs.
  [3, 31, [21, 'monthly']],
])('a rank card for tab %i and period %s loads %j', async (tab, id, requested) => {
  await open({ cardInfo: [{ id }, 'in current week', tab], index: tab });
  expect(getLeaderboardDataById.mock.calls).toEqual([requested]);
});

test('a row shows its paid prize, and opens the profile of other users', async () => {
  await open();
  const winning_split_up = [{ rank: 1, amount: 10000 }];
  // Everyone has an amount, but before the payment it appears only twice; once `is_payment_done`
  // is set, it appears for all five and the prize list disappears.
  const leaderboard = players(5).map((one) => ({ ...one, amount: 500 }));
  response(12, undefined, { leaderboard, winning_split_up });
  screen.getByText('Rank 1:\n₹10000');
  expect(screen.getAllByText('₹500')).toHaveLength(2);

  response(12, undefined, { leaderboard, winning_split_up, is_payment_done: true });
  expect(screen.queryByText(/Cash Prizes/)).toBeNull();
  expect(screen.getAllByText('₹500')).toHaveLength(5);

  // User 4 is the one signed in, so this press must not leave the screen.
  fireEvent.press(screen.getByText('Player 4'));
  expect(currentRoute().name).toBe('Leaderboard');
  fireEvent.press(screen.getByText('Player 5'));
  expect(currentRoute()).toEqual({
    name: 'FriendProfile',
    params: expect.objectContaining({
      user_id: 5,
      myId: 4,
      friendDetails: { teamName: 'Player 5', friendId: 105, profilePicture: 'face5', xp: 3 },
    }),
  });
});

// A single player is treated like an empty list.
test.each([0, 1])('standings with %i players show that no match is completed', async (count) => {
  await open();
  response(12, undefined, { leaderboard: players(count) });
  screen.getByText('Matches not completed yet.');
});

test.each([
  [350, 1],
  [7, 0],
])('with tournament %i in the store, 350 shows %i first ranks', async (ref_id, count) => {
  // Adds nothing to the store, so the tab can only show what was put there beforehand.
  const getEventList = jest.fn(async () => {});
  const event = [{ type: 'event', ref_id, topUsers: players(3) }];
  await openScreen('IPLLeaderboard', {
    store: { userReducer: { leaderboardData: { event } } },
    actions: { getEventList },
  });
  expect(getEventList).toHaveBeenCalledWith(350, false);
  fireEvent.press(screen.getByRole('tab', { name: 'TOURNAMENT' }));
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect(screen.queryAllByText('Player 1')).toHaveLength(count);
});

test('weekly standings stay visible while the tournament is reloaded', async () => {
  const week = { type: 'event_weekly', ref_id: 9 };
  const event = { type: 'event', ref_id: 350 };
  const loadedBoards = [week, event].map((board) => ({ ...board, topUsers: players(3) }));
  await openScreen('IPLLeaderboard', {
    store: {
      userReducer: {
        leaderBoard: loadedBoards,
        leaderboardData: { event_weekly: loadedBoards.slice(0, 1), event: loadedBoards.slice(1) },
      },
    },
    actions: {
      // The new list arrives without top users, and only those of tournament 350 follow. The
      // weekly ones have to survive from before the reload.
      async getEventList() {
        store.dispatch({ type: t.LEADERBOARD_LIST, leaderBoardList: [week, event] });
        const topUserList = { leaderboard: players(4) };
        store.dispatch({ type: t.LEADERBOARD_TOP_USER_LIST, ref_id: 350, topUserList });
      },
    },
  });
  await act(() => jest.advanceTimersByTimeAsync(500));
  screen.getByText('Player 1');
  expect(screen.queryByText('Fetching Leaderboard')).toBeNull();
});

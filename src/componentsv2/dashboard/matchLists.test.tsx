/*
 * Opens the History and UpcomingMatches screens through openScreen, with mocked actions and
 * prepared store contents, and checks what the user sees and where a tap leads. The matches come
 * from createMatch, whose team names contain the id, so a test can press one card by its text,
 * such as A2. Results are read from the screen, from currentRoute or from the calls of the mocks.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import * as t from '../../core/actionTypes';
import type { Match } from '../../core/records/match';
import { store } from '../../core/store';
import { NavigationService } from '../../shell/NavigationService';

/**
 * Relative to the moment of the call. The table below calls it while the tests are being
 * collected, so some time passes before a row is rendered.
 */
const getDateInHours = (hours: number) => new Date(Date.now() + hours * 3600_000).toISOString();

/**
 * The fields in more come last, so a test can replace the defaults.
 */
const createMatch = (id: number, more: Match): Match => ({
  id,
  sport_id: 1,
  t1_short_name: `A${id}`,
  t2_short_name: `B${id}`,
  ...more,
});

test('the text for an empty list is shown only after a successful response', async () => {
  // Does nothing until getLiveMatches is called. Each call then replaces it with a function that
  // ends the request of that call.
  let finishLoading = () => {};
  const getLiveMatches = jest.fn(
    () => new Promise<boolean>((resolve) => (finishLoading = () => resolve(false))),
  );
  await openScreen('History', { actions: { getLiveMatches } });
  const emptyText = "You haven't played any cricket matches";
  expect(screen.queryByText(emptyText)).toBeNull();

  // The request ends with false, which stands for a failure, so the list must offer a retry
  // instead of claiming that there are no matches.
  await act(async () => finishLoading());
  expect(screen.queryByText(emptyText)).toBeNull();
  fireEvent.press(screen.getByText('TRY AGAIN'));
  expect(getLiveMatches).toHaveBeenCalledTimes(2);
  // The mock doesn't write to the store, so the test dispatches the empty list itself. The second
  // request is still pending here, which shows that the text depends on the stored response.
  act(() => void store.dispatch({ type: t.GET_LIVE_MATCHES, matchesList: { matches: [] } }));
  expect(screen.getByText(emptyText)).toBeOnTheScreen();
});

test('My Matches reloads matches and wallet when the user returns', async () => {
  const getLiveMatches = jest.fn(async () => true);
  const getWallet = jest.fn(async () => true);
  await openScreen('History', { actions: { getLiveMatches, getWallet } });
  await act(async () => NavigationService.navigate('Leagues'));
  await act(async () => NavigationService.goBack());
  // One call comes from opening the screen and one from coming back to it.
  expect(getLiveMatches).toHaveBeenCalledTimes(2);
  expect(getWallet).toHaveBeenCalledTimes(2);
});

// Amounts are cut to whole rupees, so 250.7 becomes ₹250. The cancelled match has winnings, but
// its row expects only the status. A match that is still marked as upcoming two hours after its
// start counts as live. The 0.01 in 2.01 hours is a reserve of 36 seconds, without which the
// countdown could already have dropped below 2h when the row is checked.
test.each<[string, Match, string[]]>([
  [
    'in review, with a first amount',
    { match_status: 'completed', league_winning_done: 0, won_amount: 250.7 },
    ['In-Review', '₹250'],
  ],
  ['paid', { match_status: 'completed', league_winning_done: 1 }, ['Payouts done']],
  ['refunded', { match_status: 'completed', refund_amount: 49 }, ['Refund', '₹49']],
  ['cancelled', { match_status: 'cancelled', won_amount: 9 }, ['Cancelled']],
  ['started two hours ago', { match_status: 'upcoming', match_date: getDateInHours(-2) }, ['LIVE']],
  [
    'upcoming',
    { match_status: 'upcoming', match_date: getDateInHours(2.01), leagues_joined: 2, squad: 3 },
    ['2h', '2', 'Joined', '3', 'Squads'],
  ],
])('My Matches shows the status of a match: %s', async (_, more, texts) => {
  await openScreen('History', {
    store: { matchReducer: { getLiveMatches: { matches: [createMatch(1, more)] } } },
    actions: {},
  });
  texts.forEach((text) => expect(screen.getByText(text)).toBeOnTheScreen());
  // A tap on a team's name reaches the handler of the card around it. From History, the joined
  // leagues open first.
  fireEvent.press(screen.getByText('A1'));
  expect(currentRoute()).toMatchObject({
    name: 'Leagues',
    params: { matchId: 1, activeTab: 'joined', fromScreen: 'History' },
  });
});

test('upcoming matches open their leagues, or show an error if there are none', async () => {
  const showErrorMessage = jest.fn();
  // Match 1 has no leagues to open yet, and match 2 is a normal one, so the two taps cover both
  // branches.
  const cricket = [
    createMatch(1, { match_status: 'upcoming', match_result: 'disabled' }),
    createMatch(2, { match_status: 'upcoming', leagues_joined: 2, squad: 3 }),
  ];
  await openScreen('UpcomingMatches', {
    params: { sport_type: 'cricket', is_ipl: true },
    store: { matchReducer: { upcomingMatches: { matches: { cricket } } } },
    actions: { showErrorMessage },
  });
  expect(screen.getByText('Leagues Joined')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('A1'));
  expect(showErrorMessage).toHaveBeenCalledTimes(1);
  expect(currentRoute().name).toBe('UpcomingMatches');
  fireEvent.press(screen.getByText('A2'));
  // The tab is leagues here, unlike joined on History, even though the user has joined leagues of
  // this match.
  expect(currentRoute()).toMatchObject({
    name: 'Leagues',
    params: { matchId: 2, activeTab: 'leagues' },
  });
});

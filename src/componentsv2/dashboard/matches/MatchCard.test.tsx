/*
 * Renders a single MatchCard with mocked navigation, error message and analytics, and checks its
 * status text, its countdown and the effects of a tap. The clock is fake and starts anew before
 * each test, so times can be computed exactly and moved forward by hand. The mocks are shared by
 * the tests and emptied at the same point, which the exact call counts rely on.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { actions } from '../../../api';
import * as t from '../../../core/actionTypes';
import { callAllEvents } from '../../../core/analytics';
import type { Match } from '../../../core/records/match';
import { store } from '../../../core/store';
import { MatchCard } from './MatchCard';

// Only callAllEvents is replaced. The rest of the module stays real for other code that imports
// it.
jest.mock('../../../core/analytics', () => ({
  ...jest.requireActual('../../../core/analytics'),
  callAllEvents: jest.fn(),
}));

const navigate = jest.fn();
const showErrorMessage = jest.fn();

const hour = 3600_000;
/**
 * Has to be called inside a test, after beforeEach has set the fake clock. Otherwise the result
 * would be based on the real time.
 */
const getDateInHours = (hours: number) => new Date(Date.now() + hours * hour).toISOString();

/**
 * The given match comes last and can override the id and the names. The real actions are passed on
 * for the parts of the card that need them, with only the error message mocked.
 */
const renderCard = (match: Match) =>
  render(
    <MatchCard
      match={{ id: 5, t1_short_name: 'KNC', t2_short_name: 'SNS', ...match }}
      navigation={{ navigate }}
      actions={{ ...actions, showErrorMessage }}
      userId={7}
    />,
  );

beforeEach(() => {
  // Months count from zero, so this is 1 May, 10:00 in local time. The card formats dates in local
  // time too, which keeps the expected texts independent of the time zone.
  jest.useFakeTimers({ now: new Date(2024, 4, 1, 10) });
  jest.clearAllMocks();
});

// The patterns are anchored, so they must match a whole text: winnings of 120.75 appear as exactly
// ₹120. In the second row, the review hides the winnings of 5.
test.each<[Match, RegExp]>([
  [{ match_status: 'ongoing' }, /^LIVE$/],
  [{ match_status: 'completed', league_winning_done: 0, won_amount: 5 }, /^In-Review$/],
  [{ match_status: 'completed', league_winning_done: 1, won_amount: 120.75 }, /^₹120$/],
  [{ match_status: 'completed', league_winning_done: 1 }, /^Payouts$/],
  [{ match_status: 'cancelled' }, /^Cancelled$/],
])('the card of %j shows %s', (match, text) => {
  renderCard(match);
  expect(screen.getByText(text)).toBeOnTheScreen();
});

test('one day before the start, a countdown replaces the date', () => {
  // The phone is ten minutes ahead of the server.
  store.dispatch({ type: t.GET_UPCOMING_MATCHES_LIST, upcomingMatches: {}, serverTimeDiff: 600 });
  // The start is 24 h 30 min away on the phone, but 24 h 40 min by the server's clock. The
  // countdown therefore begins after 40 minutes: at 39 the date is still shown, and at 41 there
  // are 23 h 59 min left.
  renderCard({ match_status: 'upcoming', match_date: getDateInHours(24.5) });
  expect(screen.getByText('02-May 10:30 am')).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(39 * 60_000));
  expect(screen.getByText('02-May 10:30 am')).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(2 * 60_000));
  expect(screen.getByText('23h 59m')).toBeOnTheScreen();
});

test.each([
  [1, 'cricket', 'dashboard_cricket_matches'],
  [2, 'football', 'dashboard_football_matches'],
  [3, 'football', undefined],
])('a match of sport %s opens its leagues with the sport type %s', (sport_id, sporttype, event) => {
  renderCard({ sport_id, match_status: 'upcoming' });
  fireEvent.press(screen.getByText('KNC'));
  const params = { matchId: 5, sport_id, sporttype, activeTab: 'leagues' };
  expect(navigate).toHaveBeenCalledWith('Leagues', expect.objectContaining(params));
  const details = { match_id: 5, match_status: 'upcoming' };
  // Comparing the full list of calls also proves that sport 3, which has no event, sends nothing.
  expect(jest.mocked(callAllEvents).mock.calls).toEqual(event ? [[event, 7, details]] : []);
});

test('a tap on a match without leagues shows an error', () => {
  renderCard({ sport_id: 1, match_result: 'disabled' });
  fireEvent.press(screen.getByRole('button'));
  expect(navigate).not.toHaveBeenCalled();
  expect(showErrorMessage).toHaveBeenCalledWith(
    expect.objectContaining({ title: 'Match will open soon' }),
  );
  // The tap is still counted in analytics, although no screen opens.
  expect(callAllEvents).toHaveBeenCalledTimes(1);
});

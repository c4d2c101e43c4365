import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { backButton } from '../../../test/platform/backButton';
import { actions } from '../../api';
import { setJoinLeagueLoading } from '../../api/joinLeague';
import * as t from '../../core/actionTypes';
import { store } from '../../core/store';
import { MatchWentLiveModal } from './MatchWentLiveModal';
import { WentLive } from './WentLive';

/** The user has joined no league of the match. */
const hasNone = (matchId: number) =>
  store.dispatch({ type: t.JOINED_LEAGUES_BY_MATCH_ID, matchId, leaguesData: { leagues: [] } });
beforeAll(() => [7, 8].forEach(hasNone));

const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString();
const open = (matchDate: string, matchId = 7) =>
  render(
    <Provider store={store}>
      <WentLive isUpcoming {...{ matchId, matchDate }} />
    </Provider>,
  );

const loadServerTime = () =>
  void store.dispatch({
    type: t.GET_UPCOMING_MATCHES_LIST,
    upcomingMatches: {},
    serverTimeDiff: 0,
  });

test("a match is not reported as live by the phone's clock alone", () => {
  open(minutesAgo(5));
  expect(screen.queryByText(/went LIVE/)).toBeNull();
  act(loadServerTime);
  screen.getByText(/went LIVE/);
  act(() => void store.dispatch({ type: t.MARK_SERVER_TIME_STALE }));
  expect(screen.queryByText(/went LIVE/)).toBeNull();
});

test('a start that the user has seen is not reported again on the screen below', async () => {
  loadServerTime();
  const first = minutesAgo(5);
  const { unmount } = open(first);
  await act(async () => fireEvent.press(screen.getByText('Show upcoming matches')));
  expect(screen.queryByText(/went LIVE/)).toBeNull();
  unmount();
  const below = open(first);
  expect(screen.queryByText(/went LIVE/)).toBeNull();
  below.unmount();
  const later = open(minutesAgo(3));
  screen.getByText(/went LIVE/);
  later.unmount();
  // Another match with the same start time is reported.
  open(first, 8);
  screen.getByText(/went LIVE/);
});

test("the start is reported once the user's leagues of the match are loaded", async () => {
  loadServerTime();
  const request = jest.spyOn(actions, 'joinedLeaguesByMatchId');
  request.mockImplementation(async (matchId) => !!hasNone(Number(matchId)));
  open(minutesAgo(5), 9);
  await act(async () => {});
  screen.getByText(/went LIVE/);
});

test('a false start is no longer reported once the match is upcoming again', () => {
  loadServerTime();
  hasNone(13);
  const matchDate = minutesAgo(-20);
  const page = (status: { isUpcoming: boolean; hasStarted?: boolean }) => (
    <Provider store={store}>
      <WentLive matchId={13} {...{ matchDate }} {...status} />
    </Provider>
  );
  render(page({ isUpcoming: true }));
  screen.rerender(page({ isUpcoming: false, hasStarted: true }));
  screen.getByText(/went LIVE/);
  // The start has opened the tab with the user's leagues, where `isUpcoming` is always false.
  screen.rerender(page({ isUpcoming: false }));
  expect(screen.queryByText(/went LIVE/)).toBeNull();
});

test.each([
  ['has joined a league', 11, [{ id: 5 }]],
  ['has closed the message', 14, []],
])('the match is requested until it begins if the user %s', async (_, matchId, leagues) => {
  jest.useFakeTimers();
  loadServerTime();
  store.dispatch({ type: t.JOINED_LEAGUES_BY_MATCH_ID, matchId, leaguesData: { leagues } });
  const request = jest.spyOn(actions, 'matchByMatchId').mockResolvedValue(true);
  open(minutesAgo(-1 / 60), matchId);
  await act(() => jest.advanceTimersByTimeAsync(1200));
  expect(request).not.toHaveBeenCalledWith(matchId);
  // The message appears a second after the start.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  if (leagues.length === 0) {
    expect(request).not.toHaveBeenCalledWith(matchId);
    await act(async () => fireEvent.press(screen.getByText('Show upcoming matches')));
    await act(() => jest.advanceTimersByTimeAsync(10_000));
  }
  expect(request).toHaveBeenCalledWith(matchId);
  jest.useRealTimers();
});

test('the start is reported after a join in progress only if it fails', () => {
  loadServerTime();
  const load = (value: boolean) => store.dispatch(setJoinLeagueLoading(value));
  hasNone(10);
  load(true);
  open(minutesAgo(5), 10);
  expect(screen.queryByText(/went LIVE/)).toBeNull();
  act(() => void load(false));
  screen.getByText(/went LIVE/);
});

const loadMatch = (minutes: number) =>
  store.dispatch({
    type: t.MATCH_DATA_BY_MATCH_ID,
    matchId: 12,
    matchData: { id: 12, match_status: 'upcoming', date: minutesAgo(minutes) },
  });

test.each([
  ['stays on the screen if the match was postponed', -30, 0],
  ['leaves the screen if the match has not been postponed', 1, 1],
])('a user who wants to see other matches %s', async (_, newStart, leaves) => {
  loadServerTime();
  loadMatch(1);
  jest.spyOn(actions, 'matchByMatchId').mockImplementation(async () => !!loadMatch(newStart));
  const hide = jest.fn();
  render(
    <Provider store={store}>
      <MatchWentLiveModal matchId={12} hideDeadlineModal={hide} />
    </Provider>,
  );
  await act(async () => fireEvent.press(screen.getByText('Show upcoming matches')));
  expect(hide).toHaveBeenCalledTimes(leaves);
});

test('back leaves the screen after two seconds if the match cannot be loaded', async () => {
  jest.useFakeTimers();
  loadServerTime();
  loadMatch(1);
  jest.spyOn(actions, 'matchByMatchId').mockReturnValue(new Promise(() => {}));
  const hide = jest.fn();
  render(
    <Provider store={store}>
      <MatchWentLiveModal matchId={12} hideDeadlineModal={hide} />
    </Provider>,
  );
  act(() => void backButton.press());
  await act(() => jest.advanceTimersByTimeAsync(1900));
  expect(hide).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTimeAsync(200));
  expect(hide).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

/*
 * Renders the card against the real store, with a mocked `getClubleader` whose callback the tests
 * call by hand. Store changes and responses both go through `act`, so effects and renders have
 * finished before the next assertion. The store is shared by the tests, which is why the user's
 * club is set again before each one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import type { Actions } from '../../../api';
import type { ClubStanding } from '../../../api/clubs';
import * as t from '../../../core/actionTypes';
import { store } from '../../../core/store';
import { ClubLeaderboardCard } from './ClubLeaderboardCard';

const navigate = jest.fn();
const getClubleader = jest.fn<Promise<boolean>, Parameters<Actions['getClubleader']>>();
/**
 * Answers the latest request only. After a reload, the callback of the earlier request is no
 * longer reachable here.
 */
const response = (board: Parameters<NonNullable<Parameters<Actions['getClubleader']>[1]>>[0]) =>
  act(() => getClubleader.mock.lastCall![1]!(board));

/**
 * Points run from 4000 down to 3997, so the order here is also the ranking. The third club has no
 * name, and the fourth is the user's, just below the podium.
 */
const clubs: ClubStanding[] = ['MonsoonXI', 'SixMachine', undefined, 'OfficeHeroes'].map(
  (club_name, index) => ({
    club_id: index + 1,
    club_name,
    total_points: 4000 - index,
    is_users_club: index === 3,
    ...(index < 3 && { winning_details: { amount: 10 - index, type: 'xp' } }),
  }),
);

const card = (reload: boolean) => (
  <Provider store={store}>
    <ClubLeaderboardCard
      matchid={7}
      {...{ reload }}
      navigation={{ navigate }}
      actions={{ getClubleader }}
    />
  </Provider>
);
const belongTo = (userClub: { club_name: string }[]) =>
  act(() => void store.dispatch({ type: t.USER_CLUB, userClub }));

beforeEach(() => {
  jest.clearAllMocks();
  // The promise never settles, so the callback alone decides what the card sees.
  getClubleader.mockReturnValue(new Promise(() => {}));
  belongTo([{ club_name: 'OfficeHeroes' }]);
});

test('clubs are listed by points, and open a comparison with the user’s club', () => {
  render(card(false));
  response({ clubLeaderboard: clubs });
  for (const text of ['10/each', '8/each', 'OfficeHeroes (your club)', '3997']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  // A club without a name that isn't the user's can't be opened.
  fireEvent.press(screen.getByText('[Retired]'));
  expect(navigate).not.toHaveBeenCalled();

  fireEvent.press(screen.getByText('SixMachine'));
  expect(navigate).toHaveBeenLastCalledWith(
    'ClubComparisons',
    expect.objectContaining({ rivalClubId: 2, matchid: 7, myclub: clubs[3] }),
  );
  // The user's own club has no duel with itself, so its details open instead.
  fireEvent.press(screen.getByText('OfficeHeroes (your club)'));
  const detail = (clubId: number) => ['ClubDetail', { clubId, from: 'club_leaderboard' }];
  expect(navigate).toHaveBeenLastCalledWith(...detail(4));

  // Without a club in the store there is no comparison, even though the board still marks one as
  // the user's.
  belongTo([]);
  fireEvent.press(screen.getByText('SixMachine'));
  expect(navigate).toHaveBeenLastCalledWith(...detail(2));
});

test('clubs stay after a response with a message, and disappear after an empty one', () => {
  belongTo([]);
  render(card(false));
  fireEvent.press(screen.getByText('Not part of a club?'));
  expect(navigate).toHaveBeenCalledWith('Clubs');

  response({ clubLeaderboard: clubs });
  // Flipping `reload` reruns the effect, which makes the second request.
  screen.rerender(card(true));
  expect(getClubleader).toHaveBeenCalledTimes(2);
  response({ message: 'No club has points yet.' });
  expect(screen.getByText('MonsoonXI')).toBeOnTheScreen();
  response([]);
  expect(screen.queryByText('MonsoonXI')).toBeNull();
});

test('clubs are requested once when the match starts and the first points arrive', () => {
  // The `upcoming` status holds the request back. The second dispatch changes status and
  // `points_last_updated` together, so the effect runs once for both.
  const loadLeagues = (match_status: 'upcoming' | 'ongoing', points_last_updated?: string) =>
    act(() => {
      const leaguesData = { leagues: [{ id: 1, points_last_updated }], match: { match_status } };
      store.dispatch({ type: t.JOINED_LEAGUES_BY_MATCH_ID, matchId: 7, leaguesData });
    });
  loadLeagues('upcoming');
  render(card(false));
  expect(getClubleader).not.toHaveBeenCalled();
  loadLeagues('ongoing', '2026-03-14T09:00:00Z');
  expect(getClubleader).toHaveBeenCalledTimes(1);
});

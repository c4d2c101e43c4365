import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import { app } from '../../../test/platform/app';
import { type Actions, actions } from '../../api';
import * as t from '../../core/actionTypes';
import type { JoinedLeague, LeagueEntry } from '../../core/records/league';
import type { MatchStatus } from '../../core/records/match';
import { store } from '../../core/store';
import { NavigationService } from '../../shell/NavigationService';
import type { ProfilePicProps } from '../../ui/game/ProfilePic';
import { dispatchBackPress } from '../../ui/hooks/useBackButton';
import { leaveLeague } from './details/leaveLeague';

const mockAvatar = jest.fn<null, [ProfilePicProps]>(() => null);
jest.mock('../../ui/Avatar', () => ({
  Avatar: (props: ProfilePicProps) => mockAvatar(props),
}));
jest.mock('../../shell/joinLeagueChat', () => ({ joinLeagueChat: async () => 0 }));

const row = (id: number, more?: LeagueEntry): LeagueEntry => ({
  id,
  user_id: id,
  user_profile_name: `Player ${id}`,
  profile_photo_small: `face${id}`,
  team_name: `Squad ${id}`,
  rank: id,
  total_points: 100 - id,
  squad: [31],
  captain: 31,
  ...more,
});
const rows = (from: number, count: number) =>
  Array.from({ length: count }, (_, index) => row(from + index));

const league: JoinedLeague = {
  id: 5,
  match_id: 7,
  league_type: 'pyramid',
  entry_fee: 59,
  winning_amount: 7522,
  max_limit: 200,
  total_count: 120,
  points_last_updated: '2024-05-01T10:00:00Z',
  winning_amount_splitup: { totalWinners: 2 },
};
const match = (match_status: MatchStatus) => ({ id: 7, sport_id: 1, match_status });

const loadLeague = (more: JoinedLeague, status: MatchStatus = 'ongoing') =>
  store.dispatch({
    type: t.JOINED_LEAGUES_BY_MATCH_ID,
    matchId: 7,
    leaguesData: { match: match(status), leagues: [{ ...league, ...more }] },
  });
const page = (leagueData: LeagueEntry[]) => ({ matchId: 7, leagueId: 5, leagueData });
const loadStandings = (entries: LeagueEntry[]) =>
  store.dispatch({ type: t.SQUADS_BY_LEAGUE_ID, ...page(entries) });

const squadsByLeagueId = jest.fn<Promise<number | undefined>, unknown[]>();
const addToSquadsByLeagueId = jest.fn<Promise<number | undefined>, unknown[]>();
const joinedLeaguesByMatchId = jest.fn<Promise<boolean>, unknown[]>();

/** Sets the league that the server returns from now on. */
const respondWithLeague = (more: JoinedLeague, status?: MatchStatus) =>
  joinedLeaguesByMatchId.mockImplementation(async () => {
    loadLeague(more, status);
    return true;
  });

const settle = () => act(() => jest.advanceTimersByTimeAsync(500));

/** Opens the screen as a message does, without the match in the store. */
const open = async (status: MatchStatus = 'ongoing', replies: Partial<Actions> = {}) => {
  respondWithLeague({}, status);
  await openScreen('LeagueDetails', {
    params: { league, matchId: 7, matchStatus: status },
    user: { id: 2 },
    store: { matchReducer: { serverTimeDiff: 0 } },
    actions: { squadsByLeagueId, addToSquadsByLeagueId, joinedLeaguesByMatchId, ...replies },
  });
  await settle();
};

beforeEach(() => {
  jest.useFakeTimers();
  mockAvatar.mockClear();
  joinedLeaguesByMatchId.mockReset();
  squadsByLeagueId.mockReset().mockImplementation(async () => {
    loadStandings(rows(1, 50));
    return 50;
  });
  addToSquadsByLeagueId.mockReset().mockImplementation(async () => {
    store.dispatch({ type: t.ADD_TO_SQUADS_BY_LEAGUE_ID, ...page(rows(51, 20)) });
    return 20;
  });
});
afterEach(() => jest.useRealTimers());

test('new points reload the standings, and re-render only rows that have moved', async () => {
  await open();
  expect(squadsByLeagueId.mock.calls).toEqual([[7, 5, 0, 50, false, 'rank']]);
  screen.getByText('Player 1');

  mockAvatar.mockClear();
  squadsByLeagueId.mockImplementation(async () => {
    loadStandings([
      row(1),
      row(3, { rank: 2, total_points: 99 }),
      row(2, { rank: 3 }),
      ...rows(4, 47),
    ]);
    return 50;
  });
  respondWithLeague({ points_last_updated: '2024-05-01T10:01:00Z' });
  await act(() => jest.advanceTimersByTimeAsync(10_500));
  expect(squadsByLeagueId).toHaveBeenCalledTimes(2);
  expect(new Set(mockAvatar.mock.calls.map(([{ src }]) => src))).toEqual(
    new Set(['face2', 'face3']),
  );

  // The same points again.
  mockAvatar.mockClear();
  await act(() => jest.advanceTimersByTimeAsync(10_500));
  expect(squadsByLeagueId).toHaveBeenCalledTimes(2);
  expect(mockAvatar).not.toHaveBeenCalled();
});

const scrollToEnd = () =>
  act(async () => {
    fireEvent(screen.getByText('Player 1'), 'endReached');
  });

test('pages are requested in the selected order, also after a failure and on return', async () => {
  await open();
  fireEvent.press(screen.getByText(/^Sort squad by/));
  await settle();
  fireEvent.press(screen.getByText('Time joined'));
  await settle();
  expect(squadsByLeagueId).toHaveBeenLastCalledWith(7, 5, 0, 50, false, 'time_joined');

  addToSquadsByLeagueId.mockImplementationOnce(async () => undefined);
  await scrollToEnd();
  await act(() => jest.advanceTimersByTimeAsync(10_500));
  expect(addToSquadsByLeagueId.mock.calls).toEqual([
    [7, 5, 50, 50, false, 'time_joined'],
    [7, 5, 50, 50, false, 'time_joined'],
  ]);

  act(() => NavigationService.navigate('Wallet'));
  act(() => NavigationService.goBack());
  await settle();
  expect(squadsByLeagueId).toHaveBeenLastCalledWith(7, 5, 0, 50, false, 'time_joined');
});

test('no page is requested after the last squad', async () => {
  await open();
  let response = () => {};
  squadsByLeagueId.mockImplementation(() => {
    loadStandings(rows(1, 2));
    return new Promise((resolve) => (response = () => resolve(2)));
  });
  respondWithLeague({ total_count: 2, points_last_updated: '2024-05-01T10:01:00Z' });
  await act(() => jest.advanceTimersByTimeAsync(10_500));
  // A short list reports `endReached` as soon as it is rendered.
  await scrollToEnd();
  await act(async () => response());
  expect(addToSquadsByLeagueId).not.toHaveBeenCalled();
});

test('standings that could not be loaded are requested again', async () => {
  squadsByLeagueId.mockImplementationOnce(async () => undefined);
  await open('completed');
  expect(screen.queryByText('Player 1')).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(10_500));
  screen.getByText('Player 1');
});

test('prizes that could not be loaded are requested again after ten seconds', async () => {
  await open();
  squadsByLeagueId
    .mockImplementationOnce(async () => undefined)
    .mockImplementation(async () => {
      loadStandings([row(1, { won_amount: 500, is_won: true })]);
      return 1;
    });
  act(() => void loadLeague({}, 'completed'));
  await settle();
  expect(screen.queryByText('₹500')).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(10_500));
  screen.getByText('₹500');
});

test('a tap on a rival opens the comparison, and on the own squad its preview', async () => {
  await open();
  fireEvent.press(screen.getByText('Player 1'));
  expect(currentRoute()).toMatchObject({
    name: 'TeamComparison',
    params: { matchId: 7, leagueId: 5, rivalInfo: row(1), userId: 2, squadName: '1' },
  });
  act(() => NavigationService.goBack());
  await settle();
  const player = { id: 31, name: 'K Striker' };
  act(() => void store.dispatch({ type: t.PLAYERS_BY_MATCH_ID, matchId: 7, playerData: [player] }));
  fireEvent.press(screen.getByText('Player 2'));
  expect(currentRoute()).toMatchObject({
    name: 'SquadPreview',
    params: { selectedPlayers: [player], captainId: 31, rsuperSub: undefined },
  });
});

test('before the start, the squads of other users cannot be opened', async () => {
  const showErrorMessage = jest.fn();
  await open('upcoming', { showErrorMessage });
  fireEvent.press(screen.getByText('Player 1'));
  expect(showErrorMessage).toHaveBeenCalledWith(expect.objectContaining({ title: 'Not allowed' }));
  fireEvent.press(screen.getByLabelText('Profile of Player 1'));
  expect(currentRoute().name).toBe('OtherUserProfile');
});

test('a match whose start time has passed is reloaded', async () => {
  const matchByMatchId = jest.fn(async () => true);
  await open('upcoming', { matchByMatchId });
  const matchData = { ...match('upcoming'), date: '2020-01-01T10:00:00Z' };
  act(() => void store.dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchId: 7, matchData }));
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(matchByMatchId).toHaveBeenCalledWith(7);
});

test('a match that is cancelled before its start shows the cancelled league', async () => {
  await open('upcoming');
  screen.getByText('INVITE RIVALS');
  respondWithLeague({ is_cancelled: true }, 'cancelled');
  await act(() => jest.advanceTimersByTimeAsync(30_500));
  screen.getByText('League got cancelled');
  expect(screen.queryByText('INVITE RIVALS')).toBeNull();
});

test('a league is reloaded once if its match is already known to be cancelled', async () => {
  await open();
  const matchData = match('cancelled');
  act(() => void store.dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchId: 7, matchData }));
  joinedLeaguesByMatchId.mockClear();
  respondWithLeague({ is_cancelled: true }, 'cancelled');
  await act(() => jest.advanceTimersByTimeAsync(30_500));
  screen.getByText('League got cancelled');
  expect(joinedLeaguesByMatchId).toHaveBeenCalledTimes(1);
});

test('a prize that was corrected after the end is shown when the user returns', async () => {
  await open('completed');
  // One of the two squads is below the loaded standings.
  respondWithLeague({ won_amount: 40, total_joined_squads: 2 }, 'completed');
  act(() => app.enter('background'));
  act(() => app.enter('active'));
  await settle();
  screen.getByText(/₹40/);
});

test('back opens the match, and the next back skips the league', async () => {
  await open();
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(currentRoute()).toMatchObject({
    name: 'Leagues',
    params: { matchId: 7, fromLeagueDetails: true },
  });
  act(() => NavigationService.goBack());
  expect(currentRoute().name).toBe('MatchesList');
});

const rejoinable = { winning_amount_splitup: { multipleEntryAllowed: true } };

test.each([
  ['REJOIN LEAGUE', 'JoinLeague'],
  ['Player 2', 'SquadPreview'],
])('a press on "%s" waits until the user’s squads are loaded', async (pressed, route) => {
  const squadsData = [{ id: 2, squad: [{ id: 31 }] }];
  const mySquadsByMatchId = async () => {
    await new Promise((resolve) => setTimeout(resolve, 5000));
    store.dispatch({ type: t.GET_MY_SQUADS_BY_MATCH_ID, matchId: 7, squadsData });
    return true;
  };
  await open('upcoming', { mySquadsByMatchId });
  act(() => void loadLeague(rejoinable, 'upcoming'));
  fireEvent.press(screen.getByText(pressed));
  await settle();
  expect(currentRoute().name).toBe('LeagueDetails');
  expect(screen.queryByText('Create Squad to join a league')).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(2000));
  screen.getByText('Your squads are loading.');
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(currentRoute().name).toBe(route);
  expect(screen.queryByText('Your squads are loading.')).toBeNull();
});

test('an error message is shown if the user’s squads could not be loaded', async () => {
  await open('upcoming', { mySquadsByMatchId: async () => false });
  act(() => void loadLeague(rejoinable, 'upcoming'));
  fireEvent.press(screen.getByRole('button', { name: 'REJOIN LEAGUE' }));
  await settle();
  screen.getByText(/^Your squads could not be loaded/);
  expect(screen.queryByText('Create Squad to join a league')).toBeNull();
});

test('back closes the "Create Squad" dialog, and stays in the league', async () => {
  await open('upcoming');
  const leaguesData = { match: match('upcoming'), leagues: [{ ...league, ...rejoinable }] };
  act(() => void store.dispatch({ type: t.GET_MY_SQUADS_BY_MATCH_ID, matchId: 7, squadsData: [] }));
  act(() => void store.dispatch({ type: t.JOINED_LEAGUES_BY_MATCH_ID, matchId: 7, leaguesData }));
  fireEvent.press(screen.getByRole('button', { name: 'REJOIN LEAGUE' }));
  await settle();
  screen.getByText('Create Squad to join a league');
  act(() => void dispatchBackPress());
  expect(screen.queryByText('Create Squad to join a league')).toBeNull();
  expect(currentRoute().name).toBe('LeagueDetails');
});

test('the winner of the mega league is asked for feedback only once', async () => {
  const setShowFeedbackModalize = jest.fn();
  await open('completed', { setShowFeedbackModalize });
  const leaguesData = { match: match('completed'), mega_league_winner: { user_id: 2 } };
  act(() => void store.dispatch({ type: t.JOINED_LEAGUES_BY_MATCH_ID, matchId: 7, leaguesData }));
  const navigation = { leaveFor: jest.fn(), goBack: jest.fn() };
  for (const _visit of [1, 2]) {
    leaveLeague({ matchId: 7, actions, navigation });
    await settle();
  }
  expect(setShowFeedbackModalize.mock.calls).toEqual([[true]]);
});

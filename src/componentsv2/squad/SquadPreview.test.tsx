/*
 * Opens the preview of a squad with a prepared store and checks what the user sees: points, marks
 * for missing players, the supersub, the edit button and the comparison hint. Most tests go
 * through one helper, which builds a squad of four and a match with thirty players, and then
 * dispatch actions or press elements. The queries starting with "getBy" throw when nothing
 * matches, so a bare call to one is an assertion too.
 */
import { act, cleanupAsync, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import { actions } from '../../api';
import * as t from '../../core/actionTypes';
import type { MatchStatus } from '../../core/records/match';
import type { Player, Squad } from '../../core/records/squad';
import { appStorage } from '../../core/storage/storage';
import { store } from '../../core/store';
import type { SquadPreviewParams } from './ground/squadPreviewParams';

/**
 * The position in each list becomes the player's id, so the fourth role belongs to id 3, the
 * player named "Last".
 */
const roles = {
  1: ['Wicket-Keeper', 'Batsman', 'Bowler', 'All-Rounder'],
  2: ['Goal-Keeper', 'Defender', 'Mid-Fielder', 'Forward'],
  3: ['Defender', 'All-Rounder', 'Raider', 'Raider'],
};
type Sport = keyof typeof roles;

/** The first player is the captain, the second one the vice-captain. */
const createSquad = (sportId: Sport): Player[] =>
  roles[sportId].map((role, index) => ({
    id: index,
    name: ['Cap', 'Vice', 'Some', 'Last'][index],
    role,
    event_total_points: 77,
  }));

/**
 * Whatever is not listed here goes into the route params and can override the defaults of the
 * helper, as selectedPlayers does in the supersub test.
 */
interface OpenOptions extends Partial<SquadPreviewParams> {
  status?: MatchStatus;
  /** Number of players in the lineups, from the first player on. */
  playing?: number;
  /** The last player of the squad is in a team whose lineup is not announced. */
  isLastTeamLate?: boolean;
  squads?: Squad[];
}

async function open(sportId: Sport, options: OpenOptions = {}) {
  // Some tests open the screen several times, so the previous tree has to be unmounted first.
  // Otherwise queries could find its elements as well.
  await cleanupAsync();
  const { status = 'ongoing', playing = 0, isLastTeamLate, squads, ...params } = options;
  // Id 3 is never in a lineup, which makes "Last" the candidate for a missing mark. For 12, the
  // ids 0 to 12 without 3 are playing, which is 12 players. With isLastTeamLate, id 3 is alone in
  // team 2, so nobody in that team is playing.
  const players = Array.from({ length: 30 }, (_, id) => ({
    id,
    total_points: 6.4,
    is_playing: id !== 3 && id <= playing,
    team_id: id === 3 && isLastTeamLate ? 2 : 1,
  }));
  await openScreen('SquadPreview', {
    params: {
      sportId,
      matchId: 7,
      selectedPlayers: createSquad(sportId),
      captainId: 0,
      viceCaptainId: 1,
      ...params,
    },
    store: {
      leaguesReducer: {
        matchData: { 7: { sportId, match_status: status, playing_xi_added: true } },
        squadsByMatchId: { 7: { players, squads } },
      },
    },
    actions: {},
  });
}

/**
 * The space is optional because cricket shows "6.4pts" for ordinary players. The result follows
 * the order on screen, with captain and vice-captain first.
 */
const getPoints = () => screen.getAllByText(/^[\d.]+ ?pts$/).map(({ props }) => props.children);

// Live points start from the 6.4 in the store: the captain gets 6.4 × 2 = 12.8 and the
// vice-captain 6.4 × 1.5 = 9.6. Before the match, the 77 comes from the squad in the params and is
// expected without a multiplier. Whether 77 or 0 appears then depends on the sport and, for
// kabaddi, on the screen it was opened from.
test.each<[Sport, MatchStatus, SquadPreviewParams['screen'], string[]]>([
  [1, 'ongoing', 'Leagues', ['12.8 pts', '9.6 pts', '6.4pts', '6.4pts']],
  [2, 'ongoing', 'Leagues', ['12.8 pts', '9.6 pts', '6.4 pts', '6.4 pts']],
  [3, 'completed', undefined, ['12.8 pts', '9.6 pts', '6.4 pts', '6.4 pts']],
  [1, 'upcoming', 'Leagues', ['0 pts', '0 pts', '0 pts', '0 pts']],
  [2, 'upcoming', 'Leagues', ['77 pts', '77 pts', '77 pts', '77 pts']],
  [3, 'upcoming', 'Leagues', ['0 pts', '0 pts', '0 pts', '0 pts']],
  [3, 'upcoming', undefined, ['77 pts', '77 pts', '77 pts', '77 pts']],
])(
  'sport %i shows the right points: match %s, opened from %s',
  async (sport, status, from, texts) => {
    await open(sport, { status, screen: from });
    expect(getPoints()).toEqual(texts);
  },
);

// Each sport has one case below and one above the lineup size at which marks begin, for example 10
// and 12 in cricket.
test.each<[Sport, number, boolean]>([
  [1, 10, false],
  [1, 12, true],
  [2, 21, false],
  [2, 23, true],
  [3, 13, false],
  [3, 15, true],
])(
  'sport %i with %i players in the lineups marks missing players: %s',
  async (sport, playing, isMarked) => {
    await open(sport, { playing });
    const colour = isMarked ? '#FFF' : '#000';
    expect(screen.getByText('Last')).toHaveStyle({ color: colour });
    // "Some" has id 2 and is in the lineup in all six cases, so the name must stay black even when
    // "Last" turns white.
    expect(screen.getByText('Some')).toHaveStyle({ color: '#000' });
  },
);

test('players whose team has not announced its lineup are not marked as missing', async () => {
  // The same 12 players mark "Last" in the test above; just the team differs here.
  await open(1, { playing: 12, isLastTeamLate: true });
  expect(screen.getByText('Last')).toHaveStyle({ color: '#000' });
});

test('points and breakdowns are reloaded after each change of the score', async () => {
  await open(2);
  // The spies are set after opening, so requests made while the screen mounts are not counted.
  const playersByMatchId = jest.spyOn(actions, 'playersByMatchId');
  const footballMatchPlayerStats = jest.spyOn(actions, 'footballMatchPlayerStats');
  // Three updates contain two changes, because the second one repeats "1st Half". Hence two calls
  // of each action.
  for (const status of ['1st Half', '1st Half', '2nd Half']) {
    act(() => void store.dispatch({ type: t.GET_LIVE_SCORE, matchId: 7, score: { status } }));
  }
  expect(playersByMatchId.mock.calls).toEqual([[7], [7]]);
  expect(footballMatchPlayerStats.mock.calls).toEqual([[7], [7]]);
});

test('a tap on a player opens the breakdown only after the start of the match', async () => {
  await open(2);
  fireEvent.press(screen.getByText('Some'));
  expect(currentRoute()).toMatchObject({
    name: 'FootballPlayerBreakDown',
    params: { player: { id: 2 } },
  });

  await open(2, { status: 'upcoming' });
  fireEvent.press(screen.getByText('Some'));
  expect(currentRoute().name).toBe('SquadPreview');
});

test('data that loads late is added, and no points are shown until then', async () => {
  const lowScorer = { id: 99, name: 'Nil', role: 'Bowler' };
  await openScreen('SquadPreview', {
    params: {
      sportId: 1,
      matchId: 7,
      selectedPlayers: [...createSquad(1), lowScorer],
      squadName: '1',
    },
    store: { leaguesReducer: { matchData: { 7: { sportId: 1, match_status: 'ongoing' } } } },
    actions: {},
  });
  expect(screen.queryByText(/pts/)).toBeNull();

  const superSub = { id: 20, name: 'Sub', role: 'Batsman' };
  // "Nil" is left out of the loaded players and so has no points, while the others and the
  // supersub have 9. That makes him the one to be replaced.
  const playerData = [...createSquad(1), superSub].map((player) => ({
    ...player,
    total_points: 9,
  }));
  await act(async () => {
    const squadsData = [{ super_sub_player: superSub }];
    store.dispatch({ type: t.GET_MY_SQUADS_BY_MATCH_ID, matchId: 7, squadsData });
    store.dispatch({ type: t.PLAYERS_BY_MATCH_ID, matchId: 7, playerData });
  });
  screen.getByText('Sub');
  screen.getByLabelText('Replaced by the supersub');
});

test('the supersub is shown next to the replaced player', async () => {
  const squads = [{ super_sub_player: { id: 20, name: 'Sub', role: 'Batsman' } }];
  // The supersub has id 20, one of the thirty players, and so 6.4 points like the four in the
  // squad. A tie does not lead to a replacement.
  await open(1, { squads, squadName: 'Squad 1' });
  // No player has fewer points than the supersub.
  screen.getByText('Sub');
  expect(screen.queryByLabelText('Replaced by the supersub')).toBeNull();

  // Id 99 is outside the store's ids 0 to 29, so the store adds no 6.4 for this player and he
  // ranks below the supersub. His name is then expected twice on the screen.
  const lowScorer = { id: 99, name: 'Nil', role: 'Bowler', total_points: 3 };
  await open(1, { squads, squadName: '1', selectedPlayers: [...createSquad(1), lowScorer] });
  expect(screen.getAllByText('Nil')).toHaveLength(2);
  screen.getByLabelText('Replaced by the supersub');
});

test('the squad can be edited until the match starts', async () => {
  const squadList: Squad = { id: 31, team_name: 'Squad 4', squad: createSquad(2), captain: 0 };
  await open(2, { status: 'upcoming', squadName: 'Squad 4', squadList, type: 'upcoming' });
  fireEvent.press(screen.getByRole('button', { name: 'Edit S4' }));
  expect(currentRoute()).toMatchObject({
    name: 'PickSquad',
    params: { matchId: 7, sportId: 2, userTeamId: 31, isEdit: true, type: 'upcoming' },
  });

  // The helper's default status is "ongoing": the short name stays, but no longer as a button.
  await open(2, { squadName: 'Squad 4', squadList });
  screen.getByText('S4');
  expect(screen.queryByRole('button', { name: 'Edit S4' })).toBeNull();
});

test('the hint about the comparison is shown on the first three visits', async () => {
  jest.useFakeTimers();
  const hint = 'Tap here to compare squad.';
  const visits = [];
  // The stored count survives from one opening to the next. The fourth visit still raises it to 4
  // without showing the hint, and the fifth leaves it alone. Advancing five seconds must hide the
  // hint each time.
  for (let visit = 1; visit <= 5; visit++) {
    await open(2, { screen: 'TeamComparison' });
    visits.push([!!screen.queryByText(hint), await appStorage.get('preview_tooltip')]);
    act(() => jest.advanceTimersByTime(5000));
    expect(screen.queryByText(hint)).toBeNull();
  }
  expect(visits).toEqual([
    [true, '{"count":1}'],
    [true, '{"count":2}'],
    [true, '{"count":3}'],
    [false, '{"count":4}'],
    [false, '{"count":4}'],
  ]);
  jest.useRealTimers();
});

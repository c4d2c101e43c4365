import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { currentRoute, openScreen } from '../../../test/openScreen';
import { app } from '../../../test/platform/app';
import { backButton } from '../../../test/platform/backButton';
import type { Actions } from '../../api';
import * as t from '../../core/actionTypes';
import type { JoinedLeague, League } from '../../core/records/league';
import type { Match, MatchData } from '../../core/records/match';
import { store } from '../../core/store';
import type { AppVersionFile } from '../../core/versionFile';
import { NavigationService } from '../../shell/NavigationService';
import type { LeaguesParams } from './leaguesRoute';
import type { MatchScene } from './MatchScene';

type Scene = ComponentProps<typeof MatchScene>;

let mockFile: AppVersionFile | undefined;
jest.mock('../../api/hostedFiles/versionFile', () => ({
  getRecentVersionFile: async () => mockFile,
  getVersionFileTimeout: () => 2000,
}));

const mockScene = jest.fn<null, [Scene]>(() => null);
jest.mock('./MatchScene', () => ({
  MatchScene: (scene: Scene) => mockScene(scene),
}));
const scene = () => mockScene.mock.lastCall![0];

const createMatch = (matchStatus: MatchData['matchStatus'], more?: MatchData): MatchData => ({
  id: 7,
  matchId: 7,
  sportId: 1,
  t1name: 'AAA',
  t2name: 'BBB',
  match_status: matchStatus,
  matchStatus,
  ...more,
});

interface OpenOptions {
  params?: Partial<LeaguesParams>;
  match?: MatchData;
  actions?: Partial<Actions>;
  squads?: number;
  leagues?: JoinedLeague[];
}

const open = ({ params, match, actions = {}, squads, leagues = [] }: OpenOptions = {}) =>
  openScreen('Leagues', {
    params: { matchId: 7, sport_id: 1, ...params },
    user: { id: 1, user_id: 1 },
    store: {
      matchReducer: { serverTimeDiff: 0 },
      leaguesReducer: {
        matchData: match ? { 7: match } : {},
        joinedLeaguesByMatchId: { 7: leagues },
        squadsByMatchId:
          squads === undefined ? {} : { 7: { squads: Array.from({ length: squads }, () => ({})) } },
      },
    },
    actions: { matchByMatchId: async () => true, leaguesByMatchId: async () => true, ...actions },
  });

const advance = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const loadMatch = (matchData: Match) =>
  act(async () => void store.dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchId: 7, matchData }));

beforeEach(() => {
  jest.useFakeTimers();
  mockFile = undefined;
});
afterEach(() => jest.useRealTimers());

test('a new score does not re-render the tab, and is polled until the match ends', async () => {
  const getLiveScore = jest.fn();
  const matchByMatchId = jest.fn(async () => true);
  const match = createMatch('ongoing', { matchDetails: {} });
  await open({ match, actions: { getLiveScore, matchByMatchId } });
  expect(scene().tabPhase).toBe('joined');
  await advance(9000);
  expect(getLiveScore).not.toHaveBeenCalled();
  await advance(1500);
  expect(getLiveScore.mock.calls).toEqual([[7, 1]]);

  mockScene.mockClear();
  const innings1 = { team_name: 'BBB', score: 120, wkts: 3, overs: 15.2 };
  act(() => void store.dispatch({ type: t.GET_LIVE_SCORE, matchId: 7, score: { innings1 } }));
  screen.getByText(/^120\/3/);
  expect(mockScene).not.toHaveBeenCalled();
  // The match record has no score, and must not remove the one in the store.
  await loadMatch({ id: 7, sport_id: 1, t2_short_name: 'BBB', match_status: 'ongoing' });
  screen.getByText(/^120\/3/);

  act(
    () =>
      void store.dispatch({ type: t.GET_LIVE_SCORE, matchId: 7, score: { status: 'Completed' } }),
  );
  const matchData = { id: 7, sport_id: 1, match_status: 'completed' } as const;
  matchByMatchId.mockImplementation(async () => {
    store.dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchId: 7, matchData });
    return true;
  });
  await advance(10_000);
  await advance(20_000);
  expect(matchByMatchId).toHaveBeenCalledTimes(1);
  expect(getLiveScore).toHaveBeenCalledTimes(2);
});

test('a live match is requested each minute until it has a score', async () => {
  const matchByMatchId = jest.fn(async () => true);
  const match = createMatch('ongoing', { matchDetails: {} });
  await open({ match, actions: { getLiveScore: async () => true, matchByMatchId } });
  await advance(61_000);
  expect(matchByMatchId).toHaveBeenCalledTimes(1);
  act(() => void store.dispatch({ type: t.GET_LIVE_SCORE, matchId: 7, score: { innings1: {} } }));
  await advance(300_000);
  expect(matchByMatchId).toHaveBeenCalledTimes(1);
});

test('the score is updated as soon as the user returns to the app', async () => {
  const getLiveScore = jest.fn(async () => true);
  const match = createMatch('ongoing', { matchDetails: {} });
  await open({ match, actions: { getLiveScore } });
  act(() => app.enter('background'));
  await advance(60_000);
  expect(getLiveScore).not.toHaveBeenCalled();
  act(() => app.enter('active'));
  await advance(0);
  expect(getLiveScore).toHaveBeenCalledTimes(1);
});

test('the score is not polled while another tab of the app is open', async () => {
  const getLiveScore = jest.fn();
  await open({ match: createMatch('ongoing', { matchDetails: {} }), actions: { getLiveScore } });
  act(() => NavigationService.navigate('Wallet'));
  await advance(30_000);
  expect(getLiveScore).not.toHaveBeenCalled();
  act(() => NavigationService.goBack());
  await advance(100);
  expect(getLiveScore).toHaveBeenCalledTimes(1);
});

test.each([
  ['announced', true],
  ['withdrawn', false],
])('%s lineups are loaded again after a minute', async (_, isAnnounced) => {
  const playersByMatchId = jest.fn(async () => true);
  const match = createMatch('upcoming', {
    playing_xi_added: isAnnounced,
    matchDate: '2999-01-01T10:00:00Z',
  });
  await open({ match, actions: { playersByMatchId } });
  const playerData = [{ id: 1, team_id: 1, is_playing: true }];
  act(() => void store.dispatch({ type: t.PLAYERS_BY_MATCH_ID, matchId: 7, playerData }));
  playersByMatchId.mockClear();
  await advance(61_000);
  expect(playersByMatchId).toHaveBeenCalledTimes(1);
});

test('new lineups are requested once', async () => {
  const playersByMatchId = jest.fn(async () => true);
  const matchData: Match = { id: 7, sport_id: 1, match_status: 'upcoming' };
  const matchByMatchId = async () => {
    store.dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchId: 7, matchData: { ...matchData } });
    return true;
  };
  await open({ match: createMatch('upcoming'), actions: { playersByMatchId, matchByMatchId } });
  await advance(1000);
  matchData.playing_xi_added = true;
  await advance(59_100);
  expect(playersByMatchId).toHaveBeenCalledTimes(1);
});

test('a match that is cancelled shows its joined leagues, and loads them again', async () => {
  const joinedLeaguesByMatchId = jest.fn();
  await open({ match: createMatch('upcoming'), actions: { joinedLeaguesByMatchId } });
  await advance(1000);
  joinedLeaguesByMatchId.mockClear();
  await loadMatch({ id: 7, sport_id: 1, match_status: 'cancelled' });
  expect(joinedLeaguesByMatchId.mock.calls).toEqual([[7]]);
  expect(scene().tabPhase).toBe('joined');
});

test('an unknown match is loaded, and then opens the tab for its status', async () => {
  const leaguesByMatchId = jest.fn();
  const getLiveScore = jest.fn();
  await open({ params: { activeTab: 'academy' }, actions: { leaguesByMatchId, getLiveScore } });
  expect(leaguesByMatchId).toHaveBeenCalledWith(7);
  expect(screen.queryByRole('tab')).toBeNull();
  await loadMatch({ id: 7, sport_id: 1, match_status: 'completed' });
  expect(getLiveScore).toHaveBeenCalledTimes(1);
  expect(screen.getAllByRole('tab')).toHaveLength(3);
  expect(scene().tabPhase).toBe('joined');
});

test('the toss hint is shown once, after the toss is loaded', async () => {
  await open({ params: { toss_details: null }, match: createMatch('upcoming') });
  const pullToRefresh = async () => {
    act(() => scene().callbacks.showTossData());
    await advance(100);
  };
  await pullToRefresh();
  await advance(6000);
  const match_details = { tossDetails: { team: 3, decision: 'Batting' } };
  await loadMatch({ id: 7, sport_id: 1, match_status: 'upcoming', team_a_id: 3, match_details });
  await pullToRefresh();
  screen.getByText('Opted to BAT');
  await advance(6000);
  await pullToRefresh();
  expect(screen.queryByText('Opted to BAT')).toBeNull();
});

const createMatchInHalfMinute = () =>
  createMatch('upcoming', { matchDate: new Date(Date.now() + 30_000).toISOString() });

test('when the match begins, the Join tab offers upcoming matches', async () => {
  await open({ match: createMatchInHalfMinute() });
  await advance(29_000);
  expect(screen.queryByText('KEEP CALM')).toBeNull();
  await advance(3000);
  await loadMatch({ id: 7, sport_id: 1, match_status: 'ongoing' });
  await act(async () => fireEvent.press(screen.getByText('Show upcoming matches')));
  expect(currentRoute().name).toBe('MatchesList');
});

test('back closes the notice that the match has begun, and reloads the match', async () => {
  const matchByMatchId = jest.fn(async () => true);
  await open({ match: createMatchInHalfMinute(), actions: { matchByMatchId } });
  await advance(32_000);
  matchByMatchId.mockClear();
  act(() => void backButton.press());
  expect(screen.queryByText('KEEP CALM')).toBeNull();
  expect(matchByMatchId.mock.calls).toEqual([[7]]);
});

test.each<[string, OpenOptions]>([
  ['a user with joined leagues', { leagues: [{ id: 5 }] }],
  ['a user in the lobby', { params: { activeTab: 'lobby' } }],
])('%s sees no notice when the match begins', async (_, opening) => {
  const matchByMatchId = jest.fn(async () => true);
  await open({ match: createMatchInHalfMinute(), ...opening, actions: { matchByMatchId } });
  await advance(31_000);
  matchByMatchId.mockClear();
  await advance(10_000);
  expect(matchByMatchId).toHaveBeenCalledWith(7);
  await loadMatch({ id: 7, sport_id: 1, match_status: 'ongoing' });
  expect(screen.queryByText('KEEP CALM')).toBeNull();
  expect(scene().tabPhase).toBe(opening.params?.activeTab ?? 'joined');
});

test.each<[string, Match, tab: string]>([
  ['over', { match_status: 'completed' }, 'joined'],
  ['postponed', { match_status: 'upcoming', date: '2999-01-01T10:00:00Z' }, 'leagues'],
])('the notice that the match is live closes if the match is %s', async (_, now, tab) => {
  await open({ match: createMatchInHalfMinute() });
  await advance(32_000);
  screen.getByText('KEEP CALM');
  await loadMatch({ id: 7, sport_id: 1, ...now });
  expect(screen.queryByText('KEEP CALM')).toBeNull();
  expect(scene().tabPhase).toBe(tab);
});

test('a match with a past start date is loaded before it is shown as live', async () => {
  let response = (_hasCome: boolean) => {};
  const matchByMatchId = () => new Promise<boolean>((resolve) => (response = resolve));
  const match = createMatch('upcoming', { matchDate: '2020-01-01T10:00:00Z' });
  const getLiveScore = jest.fn();
  await open({ match, actions: { matchByMatchId, getLiveScore } });
  await advance(5000);
  await loadMatch({ id: 7, sport_id: 1, match_status: 'ongoing' });
  await act(async () => response(true));
  expect(screen.queryByText('KEEP CALM')).toBeNull();
  expect(scene().tabPhase).toBe('joined');
  await advance(11_000);
  expect(getLiveScore).toHaveBeenCalledTimes(1);
});

test('a match is loaded if only its score is in the store', async () => {
  const matchByMatchId = jest.fn(async () => true);
  const params = { matchStatus: 'completed' } as const;
  await open({ match: { matchDetails: {} }, params, actions: { matchByMatchId } });
  await advance(11_000);
  expect(matchByMatchId).toHaveBeenCalledWith(7);
});

test.each([
  ['academy', 1, 'joined'],
  ['academy', undefined, 'academy'],
  ['leagues', 1, 'leagues'],
])(
  'after a league opened from the tab %s (joinedAt: %s), the tab is %s',
  async (activeTab, joinedAt, tab) => {
    await open({ match: createMatch('upcoming'), params: { activeTab } });
    act(() => NavigationService.navigate('JoinLeague', { league_id: 5, match_id: 7 }));
    act(() => NavigationService.navigate('Leagues', { matchId: 7, joinedAt }));
    expect(scene().tabPhase).toBe(tab);
  },
);

describe('an invitation', () => {
  const league: League = { id: 5, entry_fee: 0, total_count: 1, max_limit: 10 };
  const invited = { fromComponent: 'chat', league_id: 5 };
  const match = createMatch('upcoming');

  test('opens its league after the squads are loaded', async () => {
    const mySquadsByMatchId = jest.fn(async () => {
      store.dispatch({ type: t.GET_MY_SQUADS_BY_MATCH_ID, matchId: 7, squadsData: [{ id: 1 }] });
      return true;
    });
    const getJoinLeagueDetails: Actions['getJoinLeagueDetails'] = async (_id, onLoaded) =>
      onLoaded?.(league);
    await open({ params: invited, match, actions: { mySquadsByMatchId, getJoinLeagueDetails } });
    expect(currentRoute()).toEqual({ name: 'JoinLeague', params: { league_id: 5, match_id: 7 } });
  });

  test('to a league that the user has joined shows the joined leagues', async () => {
    const getJoinLeagueDetails: Actions['getJoinLeagueDetails'] = async (_id, onLoaded) =>
      onLoaded?.({ ...league, total_joined_squads: 1 });
    await open({ params: invited, match, squads: 1, actions: { getJoinLeagueDetails } });
    expect(scene().tabPhase).toBe('joined');
  });

  test('opens PickSquad for users without squads, unless they have left the screen', async () => {
    let response = () => {};
    const getJoinLeagueDetails: Actions['getJoinLeagueDetails'] = async (_id, onLoaded) => {
      response = () => onLoaded?.(league);
    };
    await open({ params: invited, match, squads: 0, actions: { getJoinLeagueDetails } });
    act(() => NavigationService.navigate('Wallet'));
    await act(async () => response());
    expect(currentRoute().name).toBe('Wallet');

    act(() => NavigationService.goBack());
    act(() => scene().lobby.inviteLeagueInLobby('challenge', 5));
    await act(async () => response());
    expect(currentRoute()).toMatchObject({
      name: 'PickSquad',
      params: { matchId: 7, leagueCode: 5 },
    });
  });
});

test('an outdated build opens the update screen', async () => {
  mockFile = { app: { android: { current_version: '99.0.0', image_url: 'picture' } } };
  const setSelectionCriteriaCricket = jest.fn();
  await open({ match: createMatch('upcoming'), actions: { setSelectionCriteriaCricket } });
  expect(setSelectionCriteriaCricket).toHaveBeenCalledWith(true);
  expect(currentRoute()).toMatchObject({ name: 'AppUpdate', params: { image_url: 'picture' } });
});

test('navigating to another match replaces the match and the tab', async () => {
  await open({ match: createMatch('upcoming') });
  act(() => scene().callbacks.onTabChange('mysquads'));
  act(() => NavigationService.navigate('Wallet'));
  act(() => NavigationService.navigate('Leagues', { matchId: 7, fromChat: true }));
  expect(scene().tabPhase).toBe('mysquads');
  await act(async () => NavigationService.navigate('Leagues', { matchId: 8, activeTab: 'lobby' }));
  expect(scene()).toMatchObject({ tabPhase: 'lobby', match: { matchId: 8 } });
});

test('another match loads its joined leagues in spite of `fromLeagueDetails`', async () => {
  const joinedLeaguesByMatchId = jest.fn();
  const params = { fromLeagueDetails: true };
  await open({ params, match: createMatch('completed'), actions: { joinedLeaguesByMatchId } });
  act(() => NavigationService.navigate('Leagues', { matchId: 8 }));
  await advance(1000);
  expect(joinedLeaguesByMatchId).toHaveBeenLastCalledWith(8);
});

test('the joined leagues are loaded on each return, except from a league', async () => {
  const joinedLeaguesByMatchId = jest.fn();
  await open({ match: createMatch('completed'), actions: { joinedLeaguesByMatchId } });
  act(() => NavigationService.navigate('Wallet'));
  act(() => NavigationService.navigate('Leagues', { matchId: 7, fromLeagueDetails: true }));
  await advance(1000);
  expect(joinedLeaguesByMatchId).toHaveBeenCalledTimes(1);

  act(() => app.enter('background'));
  act(() => app.enter('active'));
  await advance(1000);
  expect(joinedLeaguesByMatchId).toHaveBeenCalledTimes(2);
});

test('without a match in the params, the last match is shown', async () => {
  const leaguesReducer = { matchId: 7, matchData: { 7: createMatch('upcoming') } };
  await openScreen('Leagues', { store: { leaguesReducer }, actions: {} });
  await loadMatch(createMatch('upcoming'));
  expect(scene().match).toMatchObject({ matchId: 7 });
});

test.each([
  [10, 'Leagues', [['League already filled']]],
  [9, 'AddMoney', []],
])(
  'with %d of 10 slots taken, the button to deposit and join leads to %s',
  async (taken, screenName, errors) => {
    const league: League = { id: 5, match_id: 7, entry_fee: 59, max_limit: 10, total_count: 7 };
    const showError = jest.fn();
    await open({
      match: createMatch('upcoming'),
      actions: {
        getJoinLeagueDetails: async (_id, onLoaded) =>
          onLoaded?.({ ...league, total_count: taken }),
        showErrorMessage: ({ title }) => showError(title),
      },
    });
    act(() => void store.dispatch({ type: t.TOGGLE_BONUS_INFO_MODAL, status: true, league }));
    await act(async () => fireEvent.press(screen.getByText('DEPOSIT ₹59 TO JOIN')));
    await advance(1000);
    expect(currentRoute().name).toBe(screenName);
    expect(showError.mock.calls).toEqual(errors);
  },
);

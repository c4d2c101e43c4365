import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { AccessibilityInfo } from 'react-native';
import { Provider } from 'react-redux';

import { currentRoute, openScreen } from '../../../test/openScreen';
import { network } from '../../../test/platform/network';
import type { Actions } from '../../api';
import * as t from '../../core/actionTypes';
import type { Match } from '../../core/records/match';
import type { Player, Squad } from '../../core/records/squad';
import { store } from '../../core/store';
import { rootNavigation } from '../../shell/navigation/navigator';
import { NavigationService } from '../../shell/NavigationService';
import { dispatchBackPress } from '../../ui/hooks/useBackButton';
import { useWentLive } from '../../ui/overlays/WentLive';
import { getPickSquadParams, type PickSquadParams } from './rules/pickSquadParams';

const mockRenderedTexts: ReactNode[] = [];
jest.mock('../../ui/TextView', () => {
  const { TextView } = jest.requireActual('../../ui/TextView');
  return {
    TextView: (props: { children: ReactNode }) => {
      mockRenderedTexts.push(props.children);
      return <TextView {...props} />;
    },
  };
});

const roles = {
  Defender: 'DEF',
  'Goal-Keeper': 'GK',
  'Mid-Fielder': 'MF',
  Forward: 'FOR',
};

const players: Player[] = Object.keys(roles).flatMap((role) =>
  [1, 2, 3, 4, 5, 6].map((number) => ({
    id: `${role}${number}`,
    name: `${role} ${number}`,
    role,
    team_short_name: number % 2 ? 'AAA' : 'BBB',
    team_logo: 'http://logo',
    event_player_credit: 8,
  })),
);

const eleven = players.filter(({ name = '' }) =>
  /^(Defender [1-4]|Goal-Keeper 1|Mid-Fielder [1-4]|Forward [12])$/.test(name),
);

async function openPickSquad(
  params: Partial<PickSquadParams> = {},
  actions: Partial<Actions> = {},
) {
  await openScreen('PickSquad', {
    params: { matchId: 7, sportId: 2, ...params },
    store: {
      leaguesReducer: {
        matchData: { 7: { id: 7, sportId: 2, match_status: 'upcoming', date: '2099-01-01' } },
        squadsByMatchId: { 7: { players, squads: [] } },
      },
    },
    actions,
  });
}

const press = (text: string | RegExp) => fireEvent.press(screen.getByText(text));

async function pickEleven() {
  for (const [role, title] of Object.entries(roles)) {
    await act(async () => press(new RegExp(`^${title}`)));
    eleven.filter((player) => player.role === role).forEach(({ name = '' }) => press(name));
  }
}

const chooseCaptains = () => {
  fireEvent.press(screen.getAllByText('C')[0]!);
  fireEvent.press(screen.getAllByText('VC')[1]!);
};

test('screen readers say why a player cannot be picked', async () => {
  const readOut = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  await openPickSquad();
  await act(async () => press(/^GK/));
  press('Goal-Keeper 1');
  readOut.mockClear();
  press('Goal-Keeper 2');
  expect(readOut.mock.calls).toEqual([['max 1 GK selected']]);
});

test('screen readers say that a player costs too much', async () => {
  await openPickSquad({ creditsLeft: 5 });
  expect(screen.getAllByLabelText('8, not enough credits left')).not.toHaveLength(0);
});

test('a match that began while the app was offline ends the picking', async () => {
  const response = (matchData: Match) => async () => {
    store.dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchId: 7, matchData });
    return true;
  };
  const date = new Date(Date.now() + 60_000).toISOString();
  await openPickSquad({}, { matchByMatchId: response({ id: 7, match_status: 'ongoing', date }) });
  await act(response({ id: 7, match_status: 'upcoming', date }));
  act(() => network.report(false));
  expect(screen.queryByText('KEEP CALM')).toBeNull();
  await act(async () => network.report(true));
  press('Show upcoming matches');
  // The match's screen below doesn't show the notice again.
  const page = { matchId: 7, isUpcoming: true, hasStarted: true, matchDate: date };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  expect(renderHook(() => useWentLive(page), { wrapper }).result.current[0]).toBe(false);
});

test('closing the start notice keeps the picks if the match was only postponed', async () => {
  const record: Match = { id: 7, match_status: 'upcoming', date: '2020-01-01' };
  const loadMatch = (matchData: Match) =>
    void store.dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchId: 7, matchData });
  const matchByMatchId = jest.fn(async () => false);
  await openPickSquad({}, { matchByMatchId });
  press('Defender 1');
  const upcomingMatches = {};
  act(() => {
    store.dispatch({ type: t.GET_UPCOMING_MATCHES_LIST, upcomingMatches, serverTimeDiff: 0 });
    loadMatch(record);
  });
  screen.getByText('KEEP CALM');
  matchByMatchId.mockImplementation(async () => {
    loadMatch({ ...record, date: '2099-01-01' });
    return true;
  });
  await act(async () => void dispatchBackPress());
  expect(screen.queryByText('KEEP CALM')).toBeNull();
  screen.getByText('1/11');

  act(() => loadMatch(record));
  matchByMatchId.mockImplementation(async () => {
    loadMatch({ ...record, match_status: 'ongoing' });
    return true;
  });
  await act(async () => void dispatchBackPress());
  expect(currentRoute().name).toBe('Leagues');
});

test('a link asks for confirmation before picks are lost, even from another screen', async () => {
  await openPickSquad();
  const follow = () => act(() => NavigationService.navigate('MatchesList'));
  press('Defender 1');
  act(() => NavigationService.navigate('StaticWebView', { title: 'Points', webUrl: '' }));
  expect(currentRoute().name).toBe('StaticWebView');
  follow();
  expect(currentRoute().name).toBe('PickSquad');
  press('NO, STAY');
  expect(currentRoute().name).toBe('PickSquad');
  follow();
  press('YES, GO BACK');
  expect(currentRoute().name).toBe('MatchesList');
});

test("a tap re-renders only the player's row and the totals", async () => {
  await openPickSquad();
  // Closes the hint on the first row.
  press('Defender 1');
  mockRenderedTexts.length = 0;
  press('Defender 2');
  expect(mockRenderedTexts.filter((text) => players.some(({ name }) => name === text))).toEqual([
    'Defender 2',
  ]);
  screen.getByText('2/11');
  screen.getByText('84');
});

test('screen readers read the totals after each pick', async () => {
  await openPickSquad();
  press('Defender 1');
  for (const total of ['1 of 11 players', '92 credits left']) {
    expect(screen.getByLabelText(total)).toHaveProp('accessibilityLiveRegion', 'polite');
    expect(screen.getByLabelText(total)).toBeEnabled();
  }
});

test('requests players again if they could not be loaded', async () => {
  jest.useFakeTimers();
  const playersByMatchId = jest.fn();
  await openPickSquad({ matchId: 8 }, { playersByMatchId });
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  jest.useRealTimers();
  expect(playersByMatchId.mock.calls).toEqual([[8], [8]]);
});

test('a new squad for a league is saved once and opens the league', async () => {
  const createSquad = jest.fn<Promise<void>, Parameters<Actions['createSquad']>>(
    async (_body, _match, onDone) => onDone(200),
  );
  await openPickSquad({ leagueCode: 55 }, { createSquad });
  await pickEleven();
  await act(async () => press('Proceed'));
  chooseCaptains();
  const save = screen.getByText('save squad');
  await act(async () => {
    fireEvent.press(save);
    fireEvent.press(save);
  });

  expect(createSquad).toHaveBeenCalledTimes(1);
  expect(createSquad.mock.calls[0]?.[0]).toMatchObject({
    squad: expect.objectContaining({ length: 11 }),
    captain_id: 'Defender1',
    vice_captain_id: 'Defender2',
  });
  expect(currentRoute()).toEqual({
    name: 'JoinLeague',
    params: { league_id: 55, match_id: 7, fromJoinLeagueByCode: false, fromPickSquad: true },
  });

  // A saved squad needs no confirmation.
  act(() => NavigationService.navigate('MatchesList'));
  expect(currentRoute().name).toBe('MatchesList');
});

describe('the Proceed button', () => {
  const seven = {
    selectedKBDefenders: players.slice(0, 4),
    selectedKBAllRounders: players.slice(6, 7),
    selectedKBRaider: players.slice(12, 14),
  };
  const load = (match: Match) =>
    store.dispatch({
      type: t.MATCH_DATA_BY_MATCH_ID,
      matchId: 7,
      matchData: { match_status: 'upcoming', match_date: '2099-01-01', ...match },
    });

  test('stays on this step if a player is removed while lineups are loading', async () => {
    let response = (_hasCome: boolean) => {};
    const playersByMatchId = () => new Promise<boolean>((resolve) => (response = resolve));
    await openPickSquad({ sportId: 3, ...seven }, { playersByMatchId });
    act(() => void load({ match_date: new Date(Date.now() + 600_000).toISOString() }));

    await act(async () => press('Proceed'));
    press('Defender 1');
    await act(async () => response(true));
    screen.getByText('6/7');
  });

  test('hides the credits hint during the tour', async () => {
    await openPickSquad({ sportId: 3, ...seven, creditsLeft: 2 });
    const tour = { type: t.TOOLTIP_COACHMARKS_STATUS, tooltipCoachMarkStatus: true } as const;
    act(() => void store.dispatch(tour));
    press('Defender 1');
    screen.getByText('Credits left is 10');
    press('Defender 1');
    expect(screen.queryByText(/^Credits left is/)).toBeNull();
  });

  test('warns about players outside a lineup that was announced early', async () => {
    const matchByMatchId = async () => {
      load({ playing_xi_added: true });
      return true;
    };
    await openPickSquad({ sportId: 3, ...seven }, { matchByMatchId });
    const playerData = players.map((player, index) => ({ ...player, is_playing: index > 0 }));
    act(() => void store.dispatch({ type: t.PLAYERS_BY_MATCH_ID, matchId: 7, playerData }));

    await act(async () => press('Proceed'));
    screen.getByText(/These players aren’t in the Lineups/);
  });

  test('shows an error if the match and its players are not loaded', async () => {
    await openPickSquad({ matchId: 8, sportId: 3, ...seven });
    await act(async () => press('Proceed'));
    screen.getByText(/^The match could not be loaded/);
    expect(screen.queryAllByText('VC')).toEqual([]);
  });

  test('opens the captain step if only the match data reports lineups', async () => {
    const playersByMatchId = jest.fn();
    await openPickSquad({ sportId: 3, ...seven }, { playersByMatchId });
    const playerData = players.map((player) => ({ ...player, is_playing: false }));
    act(() => void store.dispatch({ type: t.PLAYERS_BY_MATCH_ID, matchId: 7, playerData }));
    playersByMatchId.mockClear();
    await act(async () => void load({ playing_xi_added: true }));
    expect(playersByMatchId).toHaveBeenCalled();

    await act(async () => press('Proceed'));
    expect(screen.getAllByText('VC')).toHaveLength(7);
  });
});

test('an edit replaces the saved squad, and a copy creates a new one', async () => {
  const saved: Squad = {
    id: 31,
    team_name: 'Squad 4',
    captain: 'Defender1',
    vice_captain: 'Forward1',
    squad: eleven,
  };
  const editSquad = jest.fn();
  const createSquad = jest.fn();
  for (const isEdit of [true, false]) {
    const params = getPickSquadParams(saved, { matchId: 7, sportId: 2, isEdit, type: 'upcoming' });
    await openPickSquad(params, { editSquad, createSquad });
    screen.getByText(isEdit ? 'Pick Squad 4' : 'Pick Squad 1');
    await act(async () => press('Proceed'));
    await act(async () => press('save squad'));
    screen.unmount();
  }
  const body = { captain_id: 'Defender1', vice_captain_id: 'Forward1' };
  expect(editSquad.mock.calls).toEqual([
    [
      expect.objectContaining({ ...body, user_team_id: 31 }),
      expect.anything(),
      7,
      'upcoming',
      expect.anything(),
    ],
  ]);
  expect(createSquad.mock.calls[0]?.[0]).toMatchObject(body);
  expect(createSquad.mock.calls[0]?.[0]).not.toHaveProperty('user_team_id');
});

test.each([
  ['both lineups are announced', ['Mid-Fielder4', 'Forward2'], ['AAA', 'BBB']],
  ['the other team has no lineup yet', ['Mid-Fielder3'], ['AAA']],
])('a saved squad opens at the first missing player if %s', async (_, away, announced) => {
  const record = { match_status: 'upcoming', playing_xi_added: true, sport_id: 2 } as const;
  const playerData = players.map((one) => ({
    ...one,
    team_id: one.team_short_name,
    is_playing: announced.includes(one.team_short_name!) && !away.includes(String(one.id)),
  }));
  await openPickSquad();
  act(() => {
    store.dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchId: 7, matchData: record });
    store.dispatch({ type: t.PLAYERS_BY_MATCH_ID, matchId: 7, playerData });
  });
  const edit = { matchId: 7, sportId: 2, isEdit: true, type: 'upcoming' } as const;
  await act(async () =>
    NavigationService.navigate('PickSquad', getPickSquadParams({ id: 1, squad: eleven }, edit)),
  );
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent(/^MF/);
});

test('a squad that is saved behind another screen leads on when the user returns', async () => {
  let saved = (_status: number) => {};
  const createSquad: Actions['createSquad'] = (_body, _id, onDone) =>
    new Promise((resolve) => {
      saved = (status) => {
        onDone(status);
        resolve();
      };
    });
  const playersByMatchId = jest.fn(async () => true);
  await openPickSquad({}, { createSquad, playersByMatchId });
  await pickEleven();
  await act(async () => press('Proceed'));
  chooseCaptains();
  await act(async () => press('save squad'));
  playersByMatchId.mockClear();
  // The server refuses the squad, since a player has left the match.
  await act(async () => saved(400));
  expect(playersByMatchId).toHaveBeenCalledTimes(1);

  await act(async () => press('save squad'));
  act(() => NavigationService.navigate('StaticWebView', { title: 'Points', webUrl: '' }));
  await act(async () => saved(200));
  expect(currentRoute().name).toBe('StaticWebView');
  await act(async () => NavigationService.goBack());
  expect(currentRoute()).toMatchObject({ name: 'Leagues', params: { tabPhase: 'mysquads' } });
});

test('players who have left the match are removed from a saved squad', async () => {
  const gone = { ...players[0], id: 99, name: 'Defender gone' };
  const squad = [gone, ...eleven.slice(1)];
  await openPickSquad(
    getPickSquadParams(
      { id: 1, squad },
      { matchId: 7, sportId: 2, isEdit: true, type: 'upcoming' },
    ),
  );
  screen.getByText('Pick another player in place of Defender gone.');
  screen.getByText('10/11');
  act(() => void dispatchBackPress());
  expect(currentRoute().name).not.toBe('PickSquad');
});

test('a save that throws shows an error and can be repeated', async () => {
  const createSquad = jest.fn().mockRejectedValue(new Error('broken'));
  const showErrorMessage = jest.fn();
  await openPickSquad({}, { createSquad, showErrorMessage });
  await pickEleven();
  await act(async () => press('Proceed'));
  chooseCaptains();
  await act(async () => press('save squad'));

  expect(showErrorMessage).toHaveBeenCalledTimes(1);
  expect(screen.getByRole('button', { name: 'save squad' }).props['aria-busy']).toBeFalsy();
  expect(currentRoute().name).toBe('PickSquad');
});

test('a squad is sent only once, even after several taps', async () => {
  let clock = 0;
  const now = jest.spyOn(performance, 'now').mockImplementation(() => (clock += 2000));
  const createSquad = jest.fn(() => new Promise<void>(() => {}));
  await openPickSquad({}, { createSquad });
  await pickEleven();
  await act(async () => press('Proceed'));
  chooseCaptains();
  await act(async () => press('save squad'));
  await act(async () => press('save squad'));
  now.mockRestore();
  expect(createSquad).toHaveBeenCalledTimes(1);
});

test('back asks for confirmation before picks are lost', async () => {
  await openPickSquad({ fromMySquad: true });
  press('Defender 1');
  act(() => void dispatchBackPress());
  press('NO, STAY');
  screen.getByText('1/11');

  act(() => void dispatchBackPress());
  await waitFor(() => screen.getByText('YES, GO BACK'));
  press('YES, GO BACK');
  expect(currentRoute().name).not.toBe('PickSquad');
});

test('a challenge in the same match keeps the current picks', async () => {
  await openPickSquad();
  press('Defender 1');
  await act(async () => {
    rootNavigation.navigate('OtherUserProfile');
    rootNavigation.push('Leagues', { matchId: 7 });
    rootNavigation.navigate('PickSquad', { matchId: 7, sportId: 2, leagueCode: 71 });
  });
  screen.getByText('1/11');
  expect(currentRoute().params).toEqual({ matchId: 7, sportId: 2, leagueCode: 71 });

  await act(async () => rootNavigation.navigate('PickSquad', { matchId: 8, sportId: 2 }));
  press('NO, STAY');
  screen.getByText('1/11');
  await act(async () => rootNavigation.navigate('PickSquad', { matchId: 8, sportId: 2 }));
  await act(async () => press('YES, GO BACK'));
  screen.getByText('0/11');
});

test.each(['ongoing', 'completed'] as const)(
  'shows the start notice if only the match data reports the match as %s',
  async (status) => {
    await openPickSquad();
    press('Defender 1');
    const matchData: Match = { id: 7, match_status: status, match_date: '2099-01-01' };
    act(() => void store.dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchId: 7, matchData }));
    screen.getByText('Show upcoming matches');
  },
);

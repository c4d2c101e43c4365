/*
 * Checks how a squad entered in a league is exchanged for another one. Each test fills the store
 * with four squads and one or two leagues, picks a card and presses the button. The action must
 * receive the id of the league entry, which comes from the leaderboard and differs from the id of
 * the squad. The later tests change the store while the screen is open, by a match start or a late
 * leaderboard.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import type { Actions } from '../../api';
import { countFailure } from '../../api/http/failures';
import * as t from '../../core/actionTypes';
import type { Id } from '../../core/records/id';
import { store } from '../../core/store';

const squads = [1, 2, 3, 4].map((id) => ({ id, team_name: `Squad ${id}` }));

test('replaces a squad in the league, but not by one that is in it already', async () => {
  const switchSquad = jest.fn<Promise<void>, Parameters<Actions['switchSquad']>>(async () => {});
  await openScreen('SwitchSquad', {
    // The params have ids as strings, the store has numbers.
    params: {
      squadList: { id: '1' },
      joinedSquads: [{ id: '1' }, { id: '2' }],
      leagueId: '50',
      matchId: 7,
    },
    store: {
      leaguesReducer: {
        // The user has opened another match since.
        matchId: 8,
        squadsByMatchId: { 7: { squads } },
        joinedLeaguesByMatchId: {
          7: [
            { id: 49, leaderboard: [{ id: 1, league_user_team_id: 600 }] },
            { id: 50, leaderboard: [2, 1].map((id) => ({ id, league_user_team_id: 700 + id })) },
          ],
        },
      },
    },
    actions: { switchSquad },
  });
  const card = (number: number) =>
    screen.getByRole('radio', { name: new RegExp(`Squad ${number}`) });

  // Squads 1 and 2 are both in the league already, so neither press may give the button something
  // to send.
  fireEvent.press(card(1));
  fireEvent.press(card(2));
  fireEvent.press(screen.getByText('SWITCH'));
  expect(switchSquad).not.toHaveBeenCalled();

  // The last pick wins. getByRole throws on several matches, so this also proves that card 3 is no
  // longer checked.
  fireEvent.press(card(3));
  fireEvent.press(card(4));
  expect(screen.getByRole('radio', { checked: true })).toBe(card(4));
  await act(async () => fireEvent.press(screen.getByText('SWITCH')));
  // In league 50, the entry of squad 1 has the id 700 + 1 = 701. It is second in the leaderboard
  // and league 49 has squad 1 too, so taking the first entry or the wrong league would fail. The
  // old id stays the string from the params.
  expect(switchSquad.mock.calls[0]?.slice(0, 3)).toEqual([701, 4, '1']);
});

test('after the start of the match, the button returns to the league', async () => {
  await openScreen('SwitchSquad', {
    params: { squadList: { id: 1 }, joinedSquads: [{ id: 1 }], leagueId: 50, matchId: 7 },
    store: {
      leaguesReducer: {
        matchData: { 7: { matchStatus: 'upcoming' } },
        squadsByMatchId: { 7: { squads } },
        joinedLeaguesByMatchId: { 7: [{ id: 50, leaderboard: [] }] },
      },
    },
    actions: {},
  });
  fireEvent.press(screen.getByRole('radio', { name: /Squad 3/ }));
  const matchData = { match_status: 'ongoing' } as const;
  // The match starts after a squad was picked, so the pick alone must not keep the button alive.
  act(() => void store.dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchId: 7, matchData }));
  screen.getByText(/after the start of the match/);
  expect(screen.queryByText('SWITCH')).toBeNull();
  fireEvent.press(screen.getByText('SEE LEAGUE'));
  expect(currentRoute().name).not.toBe('SwitchSquad');
});

test('the button waits until the entry to change is loaded', async () => {
  jest.useFakeTimers();
  const switchSquad = jest.fn(async () => {});
  const leagueData = [{ id: 1, league_user_team_id: 701 }];
  // The first two requests succeed without putting anything in the store, so the entry is still
  // unknown. From the third on, the leaderboard arrives.
  const squadsByLeagueId = jest
    .fn<Promise<undefined>, [Id, Id]>()
    .mockResolvedValueOnce(undefined)
    .mockResolvedValueOnce(undefined)
    .mockImplementation(async (matchId, leagueId) => {
      store.dispatch({ type: t.SQUADS_BY_LEAGUE_ID, matchId, leagueId, leagueData });
    });
  await openScreen('SwitchSquad', {
    params: { squadList: { id: 1 }, joinedSquads: [{ id: 1 }], leagueId: 50, matchId: 7 },
    store: {
      leaguesReducer: {
        squadsByMatchId: { 7: { squads } },
        joinedLeaguesByMatchId: { 7: [{ id: 50 }] },
      },
    },
    actions: { switchSquad, squadsByLeagueId },
  });
  fireEvent.press(screen.getByRole('radio', { name: /Squad 3/ }));
  fireEvent.press(screen.getByText('SWITCH'));
  // The async variant also lets promises settle between timers, which the repeated requests need.
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  // The message is expected once a failure has been counted.
  act(countFailure);
  screen.getByText('The squads of this league could not be loaded. Trying again…');
  expect(switchSquad).not.toHaveBeenCalled();

  await act(() => jest.advanceTimersByTimeAsync(30_000));
  await act(async () => fireEvent.press(screen.getByText('SWITCH')));
  // Squad 3 was picked before the entry was known, and the pick must survive the wait.
  expect(switchSquad).toHaveBeenCalledWith(701, 3, 1, expect.anything());
  jest.useRealTimers();
});

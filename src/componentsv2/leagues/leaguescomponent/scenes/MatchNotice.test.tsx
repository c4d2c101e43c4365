import { act, render, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { Provider } from 'react-redux';

import * as t from '../../../../core/actionTypes';
import { store } from '../../../../core/store';
import { MatchNotice } from './MatchNotice';

const warning = /Some players in your squad are not in Lineups/;

/** Loads a match with announced lineups, and a squad with the picked player. */
function loadMatch(matchId: number, pickedPlayerId: number, playingCount = 22, sport_id = 1): void {
  const playerData = Array.from({ length: 30 }, (_, id) => ({ id, is_playing: id < playingCount }));
  const matchData = {
    id: matchId,
    sport_id,
    match_status: 'upcoming',
    playing_xi_added: true,
  } as const;
  // Some servers send ids as strings.
  const squadsData = [{ id: matchId, squad: [{ id: String(pickedPlayerId) }] }];
  store.dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchId, matchData });
  store.dispatch({ type: t.GET_MY_SQUADS_BY_MATCH_ID, matchId, squadsData });
  store.dispatch({ type: t.PLAYERS_BY_MATCH_ID, matchId, playerData });
}

test('the lineup warning is shown for matches with a missing player, if there is room', () => {
  loadMatch(1, 5);
  loadMatch(2, 25);
  loadMatch(3, 25, 14, 3);
  const show = (matchId: number) => (
    <Provider store={store}>
      <MatchNotice matchId={matchId} tabPhase="leagues" showSquads={() => {}} />
    </Provider>
  );
  const { rerender } = render(show(1));
  expect(screen.queryByText(warning)).toBeNull();
  rerender(show(2));
  screen.getByText(warning);
  rerender(show(3));
  screen.getByText(warning);

  const phone = Dimensions.get('window');
  act(() => Dimensions.set({ window: { ...phone, height: 420 } }));
  expect(screen.queryByText(warning)).toBeNull();
  act(() => Dimensions.set({ window: phone }));
  screen.getByText(warning);
});

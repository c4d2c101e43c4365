import { act, render } from '@testing-library/react-native';
import { Provider, useSelector } from 'react-redux';

import { app } from '../../../../../test/platform/app';
import { actions } from '../../../../api';
import * as t from '../../../../core/actionTypes';
import type { Match } from '../../../../core/records/match';
import { type RootState, store } from '../../../../core/store';
import { Freeze } from '../../../../shell/navigation/Freeze';
import { useLoadAndFollowMatch } from './useLoadAndFollowMatch';

const load = jest.fn(async () => true);
const silentActions = Object.fromEntries(Object.keys(actions).map((name) => [name, load]));
const requests = { ...actions, ...silentActions };

function MatchPage() {
  const match = useSelector(({ leaguesReducer }: RootState) => leaguesReducer.matchData[7]);
  useLoadAndFollowMatch({
    matchId: 7,
    sportId: 1,
    matchStatus: match?.matchStatus,
    matchDate: match?.matchDate,
    hasJoinTab: true,
    actions: requests,
  });
  return null;
}

const loadMatch = (matchData: Match) =>
  store.dispatch({
    type: t.MATCH_DATA_BY_MATCH_ID,
    matchId: 7,
    matchData: { id: 7, sport_id: 1, ...matchData },
  });

// React renders only at the end of each step.
async function advance(seconds: number) {
  for (let second = 0; second < seconds; second += 1)
    await act(() => jest.advanceTimersByTimeAsync(1000));
}

async function coverPage() {
  const getPage = (isFrozen: boolean) => (
    <Provider store={store}>
      <Freeze isFrozen={isFrozen}>
        <MatchPage />
      </Freeze>
    </Provider>
  );
  const { rerender } = render(getPage(false));
  await advance(1);
  rerender(getPage(true));
  await advance(2);
  load.mockClear();
}

beforeEach(() => {
  jest.useFakeTimers();
  store.dispatch({ type: t.GET_UPCOMING_MATCHES_LIST, upcomingMatches: {}, serverTimeDiff: 0 });
});

test('a covered screen follows an upcoming match until it begins', async () => {
  loadMatch({ match_status: 'upcoming' });
  await coverPage();
  await advance(60);
  expect(load).toHaveBeenCalledTimes(1);

  await act(async () => void loadMatch({ match_status: 'completed' }));
  load.mockClear();
  await advance(180);
  expect(load).not.toHaveBeenCalled();
});

test('a covered screen sends nothing in the background while its match is late', async () => {
  loadMatch({ match_status: 'upcoming', date: new Date(Date.now() - 1000).toISOString() });
  await coverPage();
  await advance(20);
  expect(load).toHaveBeenCalled();

  await act(async () => app.enter('background'));
  load.mockClear();
  await advance(180);
  expect(load).not.toHaveBeenCalled();
  await act(async () => app.enter('active'));
  await advance(60);
  expect(load).toHaveBeenCalled();
});

test.each([
  ['upcoming', 1],
  ['ongoing', 0],
] as const)(
  'announced lineups of an %s match are reloaded %i times',
  async (match_status, times) => {
    const loadPlayers = jest.fn(async () => true);
    requests.playersByMatchId = loadPlayers;
    const playerData = [{ id: 1, is_playing: true }];
    store.dispatch({ type: t.PLAYERS_BY_MATCH_ID, matchId: 7, playerData });
    loadMatch({ match_status });
    await coverPage();
    await advance(60);
    expect(loadPlayers).toHaveBeenCalledTimes(times);
  },
);

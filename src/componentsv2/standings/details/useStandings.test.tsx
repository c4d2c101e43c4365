import '../../../../test/sandboxAddress';

import { act, renderHook } from '@testing-library/react-native';

import { actions as realActions } from '../../../api';
import * as t from '../../../core/actionTypes';
import { store } from '../../../core/store';
import { useStandings } from './useStandings';

const place = { matchId: 7, leagueId: 5 };
const rows = (from: number, count: number) =>
  Array.from({ length: count }, (_, at) => ({ id: from + at + 1 }));
const answer = async (_match: unknown, _league: unknown, offset = 0, limit = 50) => {
  store.dispatch({
    type: t.SQUADS_BY_LEAGUE_ID,
    ...place,
    offset,
    leagueData: rows(offset, limit),
  });
  return limit;
};
const squadsByLeagueId = jest.fn(answer);
const actions = { ...realActions, squadsByLeagueId, addToSquadsByLeagueId: answer };
const held = () => store.getState().leaguesReducer.joinedLeaguesByMatchId[7]?.[0]?.leaderboard;
const pages = () => squadsByLeagueId.mock.calls.map(([, , offset, limit]) => [offset, limit]);

test('new points are loaded for the squads in view, and for others when they are seen', async () => {
  store.dispatch({
    type: t.JOINED_LEAGUES_BY_MATCH_ID,
    matchId: 7,
    leaguesData: { leagues: [{ id: 5 }], match: { id: 7 } },
  });
  let view = { first: 0, last: 6 };
  const { result, rerender } = renderHook(
    ({ version }: { version: string }) =>
      useStandings({ league: place, version, sort: 'rank', inView: () => view, actions }),
    { initialProps: { version: '1' } },
  );
  await act(async () => {});
  for (let page = 0; page < 5; page++) await act(async () => result.current.loadMore());
  expect(held()).toHaveLength(300);

  view = { first: 230, last: 243 };
  await act(async () => rerender({ version: '2' }));
  expect(pages()).toEqual([
    [0, 50],
    [200, 100],
  ]);
  expect(held()).toEqual(rows(0, 300));

  view = { first: 60, last: 73 };
  await act(async () => result.current.onScroll());
  view = { first: 0, last: 6 };
  await act(async () => rerender({ version: '3' }));
  expect(pages().slice(2)).toEqual([
    [0, 100],
    [0, 50],
  ]);
  expect(held()).toHaveLength(50);
  await act(async () => result.current.onScroll());
  expect(squadsByLeagueId).toHaveBeenCalledTimes(4);
});

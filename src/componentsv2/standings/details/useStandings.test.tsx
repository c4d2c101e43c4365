import { act, renderHook } from '@testing-library/react-native';

import { actions as realActions } from '../../../api';
import * as t from '../../../core/actionTypes';
import { type Action, store } from '../../../core/store';
import { useStandings } from './useStandings';

const leagueKey = { matchId: 7, leagueId: 5 };
const rows = (from: number, count: number) =>
  Array.from({ length: count }, (_, index) => ({ id: from + index + 1 }));
/** All squads of the league. The server sends at most 50 at a time. */
const squads = rows(0, 290);
const send =
  <Type extends typeof t.SQUADS_BY_LEAGUE_ID | typeof t.ADD_TO_SQUADS_BY_LEAGUE_ID>(type: Type) =>
  async (_match: unknown, _league: unknown, offset = 0, limit = 50) => {
    const leagueData = squads.slice(offset, offset + Math.min(limit, 50));
    store.dispatch({ type, ...leagueKey, offset, leagueData } as Action);
    return leagueData.length;
  };
const squadsByLeagueId = jest.fn(send(t.SQUADS_BY_LEAGUE_ID));
const addToSquadsByLeagueId = jest.fn(send(t.ADD_TO_SQUADS_BY_LEAGUE_ID));
const actions = { ...realActions, squadsByLeagueId, addToSquadsByLeagueId };
const loadedSquads = () =>
  store.getState().leaguesReducer.joinedLeaguesByMatchId[7]?.[0]?.leaderboard;
const offsets = () => squadsByLeagueId.mock.calls.map(([, , offset]) => offset);
const open = (league: object) => {
  store.dispatch({
    type: t.JOINED_LEAGUES_BY_MATCH_ID,
    matchId: 7,
    leaguesData: { leagues: [{ id: 5, ...league }], match: { id: 7 } },
  });
  return renderHook(
    ({ version }: { version: string }) =>
      useStandings({
        league: leagueKey,
        version,
        sort: 'rank',
        getFirstVisibleIndex: () => firstVisibleIndex,
        actions,
      }),
    { initialProps: { version: '1' } },
  );
};
let firstVisibleIndex = 0;
beforeEach(() => jest.clearAllMocks());

test.each([
  { tells: 'an empty page', league: {}, pages: 7 },
  { tells: 'the count of all squads', league: { total_count: 290 }, pages: 6 },
])('all pages are loaded, and $tells marks the end', async ({ league, pages }) => {
  const { result } = open(league);
  await act(async () => {});
  for (let page = 0; page < 9; page++) await act(async () => result.current.loadMore());
  expect(loadedSquads()).toEqual(squads);
  expect(result.current.isComplete).toBe(true);
  expect(addToSquadsByLeagueId).toHaveBeenCalledTimes(pages - 1);
});

test('new points are loaded for visible squads, and for others when scrolled to', async () => {
  const { result, rerender } = open({});
  await act(async () => {});
  for (let page = 0; page < 6; page++) await act(async () => result.current.loadMore());

  firstVisibleIndex = 230;
  await act(async () => rerender({ version: '2' }));
  expect(offsets()).toEqual([0, 215]);
  expect(loadedSquads()).toEqual(rows(0, 265));

  firstVisibleIndex = 60;
  await act(async () => result.current.onScroll());
  firstVisibleIndex = 0;
  await act(async () => rerender({ version: '3' }));
  expect(offsets().slice(2)).toEqual([45, 0]);
  expect(loadedSquads()).toHaveLength(50);
  await act(async () => result.current.onScroll());
  expect(squadsByLeagueId).toHaveBeenCalledTimes(4);
});

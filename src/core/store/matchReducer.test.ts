import * as t from '../actionTypes';
import type { Match } from '../records/match';
import type { Action } from './actions';
import { matchReducer, type MatchState } from './matchReducer';

const initial = matchReducer(undefined, { type: t.LOGOUT });
const after = (...actions: Action[]): MatchState => actions.reduce(matchReducer, initial);

const match = (id: number, sport_id: number, match_status: Match['match_status'] = 'upcoming') => ({
  id,
  sport_id,
  match_status,
  match_date: '2026-03-01T14:00:00Z',
});
const update = (sport_type: string | undefined, ...matches: Match[]): Action => ({
  type: t.UPDATE_USER_LEAGUES,
  matches,
  sport_type,
});
const ids = (matches?: Match[]) => matches?.map(({ id }) => id);

const threeSports = [
  update('cricket', match(1, 1), match(2, 1)),
  update('football', match(3, 2), match(4, 2)),
  update('kabaddi', match(5, 3)),
];

describe('the match lists', () => {
  test.each<[string, Action[], { upcoming: number[]; live: number[]; past: number[] }]>([
    [
      'put the last loaded sport first',
      threeSports,
      { upcoming: [5, 3, 4, 1, 2], live: [], past: [] },
    ],
    [
      'lose the matches of a sport after an empty response',
      [...threeSports, update('football')],
      { upcoming: [5, 1, 2], live: [], past: [] },
    ],
    [
      'keep upcoming matches when recent ones are loaded',
      [
        ...threeSports,
        update(undefined, match(6, 1, 'ongoing'), match(7, 1, 'completed'), match(8, 2)),
      ],
      { upcoming: [5, 3, 4, 1, 2], live: [6], past: [7] },
    ],
    [
      'keep ongoing and finished matches until newer ones of any sport are loaded',
      [
        update(undefined, match(6, 1, 'ongoing'), match(7, 1, 'completed')),
        update('kabaddi', match(9, 3, 'cancelled')),
      ],
      { upcoming: [], live: [6], past: [9] },
    ],
  ])('%s', (_, actions, expected) => {
    const { userLeagues, userLeaguesLoaded } = after(...actions);
    expect({
      upcoming: ids(userLeagues.upcoming),
      live: ids(userLeagues.live),
      past: ids(userLeagues.past),
    }).toEqual(expected);
    expect(userLeaguesLoaded).toBe(true);
  });

  test('reverse the order of upcoming matches in a response with all lists', () => {
    const state = after({
      type: t.GET_USER_LEAGUES,
      userLeagues: { upcoming: [match(1, 1), match(2, 1)], past: [match(3, 1, 'completed')] },
    });
    expect(ids(state.userLeagues.upcoming)).toEqual([2, 1]);
    expect(ids(state.userLeagues.past)).toEqual([3]);
  });

  test('count as loaded after a failed request, and are kept', () => {
    const before = after(...threeSports, { type: t.RESET_USER_LEAGUES_FLAG });
    expect(matchReducer(before, { type: t.GET_USER_LEAGUES, unableToFetch: true })).toEqual({
      ...before,
      userLeaguesLoaded: true,
    });
  });

  test("get a match's new start time", () => {
    const matchDate = '2026-03-01T15:30:00Z';
    const before = after(...threeSports);
    const moved = matchReducer(before, { type: t.UPDATE_MATCH_TIME, matchId: '3', matchDate });
    expect(moved.userLeagues.upcoming?.map((one) => one.match_date === matchDate)).toEqual([
      false,
      true,
      false,
      false,
      false,
    ]);
  });

  test.each([
    ['a start time that is the same', 3, match(3, 2).match_date],
    ['a missing start time', 3, undefined],
    ['the start time of a match that is not upcoming', 77, '2026-03-01T15:30:00Z'],
  ])('%s changes nothing', (_, matchId, matchDate) => {
    const before = after(...threeSports);
    expect(matchReducer(before, { type: t.UPDATE_MATCH_TIME, matchId, matchDate })).toBe(before);
  });
});

test('a reload keeps the objects of unchanged matches', () => {
  const reload = (...joined: number[]): Action => ({
    type: t.GET_LIVE_MATCHES,
    matchesList: { matches: joined.map((leagues_joined, id) => ({ id, leagues_joined })) },
  });
  const before = after(reload(1, 1));
  expect(matchReducer(before, reload(1, 1))).toBe(before);
  const [first, second] = matchReducer(before, reload(1, 2)).getLiveMatches.matches ?? [];
  expect(first).toBe(before.getLiveMatches.matches?.[0]);
  expect(second).toEqual({ id: 1, leagues_joined: 2 });
});

test('an invitation is stored until it is opened', () => {
  const waiting = after({ type: t.ENABLE_DEEP_LINK, deepLinkLeagueCode: 'AB12' });
  expect(waiting).toMatchObject({ enable_deep_link: true, deepLinkLeagueCode: 'AB12' });
  expect(matchReducer(waiting, { type: t.DISABLE_DEEP_LINK })).toEqual(initial);
});

test('a logout resets the state', () => {
  const used = after(
    ...threeSports,
    {
      type: t.GET_UPCOMING_MATCHES_LIST,
      upcomingMatches: { order: ['cricket'] },
      serverTimeDiff: 9,
    },
    { type: t.GET_LEAGUE_BY_CODE, leagueData: { id: 4 } },
    { type: t.SET_SELECTION_CRITERIA_CRICKET, payload: { newCricketSelectionCriteria: false } },
  );
  expect(used).toMatchObject({
    serverTimeDiff: 9,
    individualJoinLeague: { id: 4 },
    newCricketSelectionCriteria: false,
  });
  expect(matchReducer(used, { type: t.LOGOUT })).toEqual(initial);
  expect(initial).toMatchObject({ selectedEventId: 1, newCricketSelectionCriteria: true });
});

test.each<Action>([
  { type: t.GET_LEAGUE_BY_CODE, unableToFetch: true },
  { type: t.UPDATE_USER_LEAGUES },
  { type: t.GET_LIVE_SCORE, matchId: 1, score: {} },
  { type: t.CREATE_LEAGUE, createdLeague: { id: 1 } },
])('$type leaves the state unchanged', (action) => {
  const before = after(...threeSports);
  expect(matchReducer(before, action)).toBe(before);
});

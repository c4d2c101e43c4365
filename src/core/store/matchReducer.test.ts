import * as t from '../actionTypes';
import type { Match } from '../records/match';
import type { Action } from './actions';
import { matchReducer, type MatchState } from './matchReducer';

const start = matchReducer(undefined, { type: t.LOGOUT });
const after = (...actions: Action[]): MatchState => actions.reduce(matchReducer, start);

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

const three = [
  update('cricket', match(1, 1), match(2, 1)),
  update('football', match(3, 2), match(4, 2)),
  update('kabaddi', match(5, 3)),
];

describe('the match lists', () => {
  test.each<[string, Action[], { upcoming: number[]; live: number[]; past: number[] }]>([
    [
      'each sport goes before those that came earlier',
      three,
      { upcoming: [5, 3, 4, 1, 2], live: [], past: [] },
    ],
    [
      'an empty list takes away the matches of its sport only',
      [...three, update('football')],
      { upcoming: [5, 1, 2], live: [], past: [] },
    ],
    [
      'the recent matches leave the upcoming ones alone',
      [...three, update(undefined, match(6, 1, 'ongoing'), match(7, 1, 'completed'), match(8, 2))],
      { upcoming: [5, 3, 4, 1, 2], live: [6], past: [7] },
    ],
    [
      'running and finished matches stay until there are newer ones, of any sport',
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

  test('the lists of one answer come with the upcoming matches turned round', () => {
    const state = after({
      type: t.GET_USER_LEAGUES,
      userLeagues: { upcoming: [match(1, 1), match(2, 1)], past: [match(3, 1, 'completed')] },
    });
    expect(ids(state.userLeagues.upcoming)).toEqual([2, 1]);
    expect(ids(state.userLeagues.past)).toEqual([3]);
  });

  test('an answer that fails ends the waiting and keeps the lists', () => {
    const held = after(...three, { type: t.RESET_USER_LEAGUES_FLAG });
    expect(matchReducer(held, { type: t.GET_USER_LEAGUES, unableToFetch: true })).toEqual({
      ...held,
      userLeaguesLoaded: true,
    });
  });

  test('a new start time moves an upcoming match', () => {
    const matchDate = '2026-03-01T15:30:00Z';
    const held = after(...three);
    const moved = matchReducer(held, { type: t.UPDATE_MATCH_TIME, matchId: '3', matchDate });
    expect(moved.userLeagues.upcoming?.map((one) => one.match_date === matchDate)).toEqual([
      false,
      true,
      false,
      false,
      false,
    ]);
  });

  test.each([
    ['the same time', 3, match(3, 2).match_date],
    ['no time', 3, undefined],
    ['a match that is not upcoming', 77, '2026-03-01T15:30:00Z'],
  ])('%s changes nothing', (_, matchId, matchDate) => {
    const held = after(...three);
    expect(matchReducer(held, { type: t.UPDATE_MATCH_TIME, matchId, matchDate })).toBe(held);
  });
});

test('a reload leaves the matches alone that have not changed', () => {
  const reload = (...joined: number[]): Action => ({
    type: t.GET_LIVE_MATCHES,
    matchesList: { matches: joined.map((leagues_joined, id) => ({ id, leagues_joined })) },
  });
  const held = after(reload(1, 1));
  expect(matchReducer(held, reload(1, 1))).toBe(held);
  const [first, second] = matchReducer(held, reload(1, 2)).getLiveMatches.matches ?? [];
  expect(first).toBe(held.getLiveMatches.matches?.[0]);
  expect(second).toEqual({ id: 1, leagues_joined: 2 });
});

test('an invitation waits until it is taken', () => {
  const waiting = after({ type: t.ENABLE_DEEP_LINK, deepLinkLeagueCode: 'AB12' });
  expect(waiting).toMatchObject({ enable_deep_link: true, deepLinkLeagueCode: 'AB12' });
  expect(matchReducer(waiting, { type: t.DISABLE_DEEP_LINK })).toEqual(start);
});

test('the next user starts anew', () => {
  const used = after(
    ...three,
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
  expect(matchReducer(used, { type: t.LOGOUT })).toEqual(start);
  expect(start).toMatchObject({ selectedEventId: 1, newCricketSelectionCriteria: true });
});

test.each<Action>([
  { type: t.GET_LEAGUE_BY_CODE, unableToFetch: true },
  { type: t.UPDATE_USER_LEAGUES },
  { type: t.GET_LIVE_SCORE, matchId: 1, score: {} },
  { type: t.CREATE_LEAGUE, createdLeague: { id: 1 } },
])('$type leaves the record as it is', (action) => {
  const held = after(...three);
  expect(matchReducer(held, action)).toBe(held);
});

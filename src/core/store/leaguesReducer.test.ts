/*
 * Drives `leaguesReducer` with the actions that responses cause, and checks the stored leagues,
 * matches, squads, standings and leaderboards. Small builders make the responses, mostly for match
 * 7, and `after` folds them from the initial state. Many tests compare ids instead of whole
 * records, so that the expected order is easy to read. Others use `toBe`, because keeping the same
 * object is part of what the reducer promises. Ids and numbers appear both as numbers and as
 * strings, since servers send both.
 */
import * as t from '../actionTypes';
import type { JoinedLeague, League, LeagueEntry } from '../records/league';
import type { Player, Squad } from '../records/squad';
import type { Action } from './actions';
import { leaguesReducer, type LeaguesState } from './leaguesReducer';
import { initialState } from './leaguesState';

const after = (...actions: Action[]): LeaguesState => actions.reduce(leaguesReducer, initialState);

/**
 * A missing list stays undefined, so a test can tell a category that does not exist from an empty
 * one.
 */
const ids = (list?: readonly { id?: unknown }[]) => list?.map(({ id }) => id);
const idsByCategory = (state: LeaguesState, matchId = 7) =>
  Object.fromEntries(
    Object.entries(state.leaguesByMatchId[matchId] ?? {}).map(([name, list]) => [name, ids(list)]),
  );

/**
 * By default a league has two places, a fee of 10 and a prize of 100. `more` comes last, so a test
 * states just what matters to it.
 */
const league = (id: number, league_type: string, more: League = {}): League => ({
  id,
  match_id: 7,
  league_type,
  entry_fee: 10,
  winning_amount: 100,
  max_limit: 2,
  ...more,
});
/**
 * Without `leagueType` this is a full load that sets up the categories; with it, a reload of that
 * category.
 */
const loaded = (leagues: League[], leagueType?: string): Action => ({
  type: t.LEAGUES_BY_MATCH_ID,
  matchId: 7,
  leagueType,
  leaguesData: { leagues, match: { id: 7 } },
});

describe('the leagues of a match', () => {
  // In the first row, league 2 has three places and becomes a battle, while league 3 has '2'
  // places, as a string, and stays head to head. Leagues 1, 5 and 6 share the multiplier list. In
  // the second row, the prize '900' ranks below 1000 but above 50, and leagues 1 and 3 tie at 50
  // and keep their order.
  test.each<[string, League[], Record<string, number[]>]>([
    [
      'are sorted into categories, four of which always exist',
      [
        league(1, 'hit_a_six'),
        league(2, 'head_to_head', { max_limit: 3 }),
        league(3, 'head_to_head', { max_limit: '2' }),
        league(4, 'all_star'),
        league(5, 'double_your_money'),
        league(6, 'hit_a_four'),
      ],
      { pyramid: [], multiplier: [1, 5, 6], battles: [2], head_to_head: [3], all_star: [4] },
    ],
    [
      'are sorted by prize, and keep their order if it is equal',
      [
        league(1, 'pyramid', { winning_amount: 50 }),
        league(2, 'pyramid', { winning_amount: '900' }),
        league(3, 'pyramid', { winning_amount: 50 }),
        league(4, 'pyramid', { winning_amount: 1000 }),
      ],
      { pyramid: [4, 2, 1, 3], multiplier: [], battles: [], head_to_head: [] },
    ],
    [
      'with unlimited prizes are sorted by fee in pyramids, and come first in battles',
      [
        league(1, 'pyramid', { winning_amount: 50 }),
        league(2, 'pyramid', { winning_amount: 'unlimited', entry_fee: 20 }),
        league(3, 'head_to_head', { winning_amount: 50, max_limit: 5 }),
        league(4, 'head_to_head', { winning_amount: 'unlimited', max_limit: 5 }),
      ],
      { pyramid: [1, 2], multiplier: [], battles: [4, 3], head_to_head: [] },
    ],
    [
      'keep the order of the response in other categories',
      [
        league(1, 'winner_takes_all', { winning_amount: 1 }),
        league(2, 'winner_takes_all', { winning_amount: 5 }),
      ],
      { pyramid: [], multiplier: [], battles: [], head_to_head: [], winner_takes_all: [1, 2] },
    ],
  ])('%s', (_, leagues, expected) => {
    const state = after(loaded(leagues));
    expect(idsByCategory(state)).toEqual(expected);
    // The name of the list is also written into its leagues, so a league taken out of its list
    // still tells where it belongs.
    for (const [name, list] of Object.entries(state.leaguesByMatchId[7] ?? {})) {
      expect(list.every(({ category }) => category === name)).toBe(true);
    }
  });

  test('are empty lists if the response contains null', () => {
    // `JSON.parse` returns `any`, which lets null through where the types do not allow it, as a
    // real response may.
    const nothing = JSON.parse('{ "leagues": null, "private_leagues": null, "match": null }');
    const state = after({ type: t.LEAGUES_BY_MATCH_ID, matchId: 7, leaguesData: nothing });
    expect(idsByCategory(state)).toEqual({
      pyramid: [],
      multiplier: [],
      battles: [],
      head_to_head: [],
    });
    // The match may still get an entry, but no field in it may hold a value.
    expect(Object.values(state.matchData[7] ?? {}).filter(Boolean)).toEqual([]);
  });

  // Leagues 1 and 3 have two places, the others more, so one response of type head_to_head feeds
  // two categories. A reload must pick the leagues of its own category from it.
  const headToHead = [
    league(1, 'head_to_head', { max_limit: 2, winning_amount: 5 }),
    league(2, 'head_to_head', { max_limit: 4, winning_amount: 5 }),
    league(3, 'head_to_head', { max_limit: '2', winning_amount: 8 }),
    league(4, 'head_to_head', { max_limit: 9, winning_amount: 'unlimited', entry_fee: 1 }),
  ];
  // Head to head gives league 3 with prize 8 before league 1 with 5. In battles, the unlimited
  // league 4 with a fee of 1 follows league 2 with a prize of 5, whereas a full load puts
  // unlimited battles first.
  test.each([
    ['battles', [2, 4]],
    ['head_to_head', [3, 1]],
  ])('a reload of %s replaces that list only', (category, expected) => {
    // Before the reload the state has league 9 in pyramid, 1 in head to head and 2 in battles. The
    // lists that are not reloaded must still contain exactly these.
    const before = after(loaded([league(9, 'pyramid'), ...headToHead.slice(0, 2)]));
    const state = leaguesReducer(before, loaded(headToHead, category));
    expect(idsByCategory(state)).toEqual({ ...idsByCategory(before), [category]: expected });
  });

  test('a reload of private leagues leaves the other leagues unchanged', () => {
    const response = (private_leagues: League[], leagueType?: string): Action => ({
      type: t.LEAGUES_BY_MATCH_ID,
      matchId: 7,
      leagueType,
      leaguesData: { leagues: [league(1, 'pyramid')], private_leagues, league_types: ['pyramid'] },
    });
    const before = after(response([league(5, 'winner_takes_all')]));
    expect(ids(before.privateLeaguesByMatchId[7])).toEqual([5]);
    const state = leaguesReducer(before, response([], 'rival_leagues'));
    expect(state.privateLeaguesByMatchId[7]).toEqual([]);
    // `toBe` demands the very same object, so screens that draw the public leagues have no reason
    // to update.
    expect(state.leaguesByMatchId).toBe(before.leaguesByMatchId);
    expect(state.leagueTypeAvailable[7]).toEqual(['pyramid']);
  });

  test.each<[string, string, League, number[] | undefined]>([
    ['replaces the loaded one', 'pyramid', league(2, 'pyramid', { total_count: 8 }), [1, 2]],
    ['is not added to a list that does not contain it', 'pyramid', league(3, 'pyramid'), [1, 2]],
    ['is added to winner-takes-all leagues', 'winner_takes_all', league(3, 'pyramid'), [3]],
    ['without a category is ignored', '', league(2, 'pyramid'), undefined],
  ])('a single league %s', (_, leagueType, leagueData, expected) => {
    const before = after(loaded([league(1, 'pyramid'), league(2, 'pyramid')]));
    // The ids are strings here, while the stored leagues have numbers. The reducer has to find the
    // league all the same.
    const state = leaguesReducer(before, {
      type: t.INDIVIDUAL_LEAGUES_BY_ID,
      matchId: '7',
      leagueId: String(leagueData.id),
      leagueType,
      leagueData,
    });
    const list = state.leaguesByMatchId[7]?.[leagueType];
    expect(ids(list)).toEqual(expected);
    // `includes` compares by reference, so an accepted league is stored as the object that came
    // in. When it is not accepted, the state must be the same object as before.
    expect(list?.includes(leagueData) ?? false).toBe(state !== before);
  });
});

// Fields of the list such as `t1_short_name` stay and are also stored under the names that match
// screens read, here `t1name`. A live score joins the match it belongs to without replacing these
// fields.
test('a match gets the field names of the match screens, and its live score', () => {
  const state = after(
    {
      type: t.MATCH_DATA_BY_MATCH_ID,
      matchId: 7,
      matchData: { id: 7, t1_short_name: 'AAA', team_b_id: 12, match_date: 'list', sport_id: 1 },
    },
    { type: t.GET_LIVE_SCORE, matchId: 7, score: { status: 'Live' } },
    { type: t.GET_LIVE_SCORE, matchId: 8, score: { status: 'Completed' } },
  );
  expect(state.matchData[7]).toMatchObject({
    t1_short_name: 'AAA',
    t1name: 'AAA',
    team2Id: 12,
    sportId: 1,
    matchDetails: { status: 'Live' },
  });
  // The date of the list must not be passed off as the `matchDate` of the match screens.
  expect(state.matchData[7]?.matchDate).toBeUndefined();
  // A score can arrive before its match. It then creates an entry with nothing else, and the
  // current match becomes 8.
  expect(state.matchData[8]).toEqual({ matchDetails: { status: 'Completed' } });
  expect(state.matchId).toBe(8);
});

describe('squads and lineups', () => {
  const squad = (...players: number[]): Squad => ({ squad: players.map((id) => ({ id })) });
  const player = (id: number | string, is_playing: boolean): Player => ({ id, is_playing });
  const mySquads = (...squadsData: Squad[]): Action => ({
    type: t.GET_MY_SQUADS_BY_MATCH_ID,
    matchId: 7,
    squadsData,
  });
  const players = (...playerData: Player[]): Action => ({
    type: t.PLAYERS_BY_MATCH_ID,
    matchId: 7,
    playerData,
  });

  test('players in the lineup come first, and the squads are kept', () => {
    const { squadsByMatchId } = after(
      mySquads(squad(1)),
      players(player(1, false), player(2, true), player(3, false), player(4, true)),
    );
    // Players 2 and 4 are in the lineup and move to the front. Within both groups the order of the
    // response stays.
    expect(ids(squadsByMatchId[7]?.players)).toEqual([2, 4, 1, 3]);
    expect(squadsByMatchId[7]?.squads).toEqual([squad(1)]);
  });

  // The check is meant to warn, so it passes while squads or players are unknown. Once both are
  // there, one squad with a player who is not playing is enough to fail it, as with player 2 in
  // the fourth row. An empty squad has no such player and passes. The last row shows that player
  // ids are compared strictly: '1' is not 1.
  test.each<[string, Action[], boolean]>([
    ['before the squads are loaded', [players(player(1, false))], true],
    ['without players', [mySquads(squad(1)), players()], true],
    [
      'if all players are playing',
      [mySquads(squad(1), squad(1, 2)), players(player(1, true), player(2, true))],
      true,
    ],
    [
      'if one squad has a player who is not playing',
      [mySquads(squad(1), squad(1, 2)), players(player(1, true), player(2, false))],
      false,
    ],
    ['if no lineup is announced', [mySquads(squad(1)), players(player(1, false))], false],
    ['with an empty squad', [mySquads(squad()), players(player(1, false))], true],
    ['if ids have different types', [mySquads(squad(1)), players(player('1', true))], false],
  ])('the lineup check works %s', (_, actions, expected) => {
    expect(after(...actions).correctLineUpSelected).toBe(expected);
  });
});

describe('joined leagues', () => {
  // The match data is the same in each response, so the tests vary just the leagues and the squad
  // limit.
  const joined = (leagues: JoinedLeague[], max_squad_limit?: number): Action => ({
    type: t.JOINED_LEAGUES_BY_MATCH_ID,
    matchId: 7,
    leaguesData: {
      leagues,
      match: { id: 7, question: { id: 3 } },
      mega_league_comparison: { mega_league: { id: 1, rank: 4 } },
      mega_league_winner: { team_name: 'Best' },
      team_voting: { answer: 'AAA' },
      max_squad_limit,
    },
  });
  // The rank doubles as the id, which makes a squad easy to follow from page to page.
  const rows = (...ranks: number[]): LeagueEntry[] => ranks.map((rank) => ({ id: rank, rank }));
  const page = (leagueId: number | string, ...ranks: number[]) => ({
    matchId: 7,
    leagueId,
    leagueData: rows(...ranks),
    userData: { id: 5 },
  });

  test('are stored with the other data of the match', () => {
    // The second response replaces the list of leagues, but its limit of 0 does not replace the
    // stored 8.
    const state = after(joined([{ id: 1 }], 8), joined([{ id: 2 }], 0));
    expect(state).toMatchObject({
      joinedLeaguesByMatchId: { 7: [{ id: 2 }] },
      megaLeagueWinner: { 7: { team_name: 'Best' } },
      teamVoting: { 7: { answer: 'AAA' } },
      question: { 7: { id: 3 } },
      maxAllowedSquads: 8,
    });
    expect(leaguesReducer(state, { type: t.LOGOUT })).toEqual(initialState);
  });

  // After the user has entered a league, an empty answer may simply be too early. The list is then
  // undefined, meaning unknown, instead of empty.
  test('are unknown after an entry, until the server lists one', () => {
    const awaited = (isAwaited: boolean): Action => ({
      type: t.AWAIT_JOINED_LEAGUE,
      matchId: 7,
      isAwaited,
    });
    // Step by step: an empty list is stored, the wait makes it unknown, another empty answer
    // leaves it unknown, and league 1 makes it known. The last empty answer is ignored, since the
    // wait is still on.
    const lists = [joined([]), awaited(true), joined([]), joined([{ id: 1 }]), joined([])];
    // Replays the actions from the start for each step, so the results show the list after one,
    // two, up to five actions.
    const loadedLeagues = lists.map(
      (_, index) => after(...lists.slice(0, index + 1)).joinedLeaguesByMatchId[7],
    );
    expect(loadedLeagues).toEqual([[], undefined, undefined, [{ id: 1 }], [{ id: 1 }]]);
    // Once the wait is switched off, an empty answer counts again and clears the list.
    expect(after(...lists, awaited(false), joined([])).joinedLeaguesByMatchId[7]).toEqual([]);
  });

  test('get their standings page by page', () => {
    // The first page names the league '1' and the second 1, and both must reach the same league.
    // League 2 gets no leaderboard.
    const two = after(
      joined([{ id: 1, rank: 9 }, { id: 2 }]),
      { type: t.SQUADS_BY_LEAGUE_ID, ...page('1', 1, 2) },
      { type: t.ADD_TO_SQUADS_BY_LEAGUE_ID, ...page(1, 3) },
    );
    expect(two.joinedLeaguesByMatchId[7]).toEqual([
      { id: 1, rank: 9, leaderboard: rows(1, 2, 3) },
      { id: 2 },
    ]);
    // A first page without `offset` starts over, so the three loaded entries give way to the new
    // one.
    const reloaded = leaguesReducer(two, { type: t.SQUADS_BY_LEAGUE_ID, ...page(1, 5) });
    expect(reloaded.joinedLeaguesByMatchId[7]?.[0]?.leaderboard).toEqual(rows(5));
  });

  test('get new standings from one page on', () => {
    // The page replaces the list from index 2 on, so the old entries 3, 4 and 5 go. Squad 2 has
    // fallen from index 1 into the new page and would be listed twice.
    const state = after(
      joined([{ id: 1 }]),
      { type: t.SQUADS_BY_LEAGUE_ID, ...page(1, 1, 2, 3, 4, 5) },
      { type: t.SQUADS_BY_LEAGUE_ID, offset: 2, ...page(1, 2, 4) },
    );
    // The older entry of squad 2 keeps its place, so the offsets of later pages still fit, but it
    // loses its id and no longer counts as that squad.
    const [first, fallen] = rows(1, 2);
    expect(state.joinedLeaguesByMatchId[7]?.[0]?.leaderboard).toEqual([
      first,
      { ...fallen, id: undefined },
      ...rows(2, 4),
    ]);
  });

  test('keep their standings, without duplicate squads', () => {
    // The second page repeats squad 2, which is stored once. The last response has no standings:
    // it updates the rank from 9 to 8 and must not wipe the pages already loaded.
    const state = after(
      joined([{ id: 1, rank: 9 }]),
      { type: t.SQUADS_BY_LEAGUE_ID, ...page(1, 1, 2) },
      { type: t.ADD_TO_SQUADS_BY_LEAGUE_ID, ...page(1, 2, 3) },
      joined([{ id: 1, rank: 8 }]),
    );
    expect(state.joinedLeaguesByMatchId[7]).toEqual([
      { id: 1, rank: 8, leaderboard: rows(1, 2, 3) },
    ]);
  });

  test('ignore the standings of other leagues', () => {
    // The score for match 9 makes 9 the current match, so the test can see the change to 7.
    const before = after(joined([{ id: 1 }]), { type: t.GET_LIVE_SCORE, matchId: 9, score: {} });
    const state = leaguesReducer(before, { type: t.SQUADS_BY_LEAGUE_ID, ...page(4, 1) });
    // League 4 is not joined, so its entries are dropped. The current match and the user are still
    // taken from the page.
    expect(state).toEqual({ ...before, matchId: 7, userData: { id: 5 } });
  });

  test('the mega league gets its standings if a comparison is loaded', () => {
    const standings = (matchId: number): Action => ({
      type: t.MEGA_LEAGUE_LEADER_BOARD,
      matchId,
      leagueData: rows(1),
    });
    // The comparison comes with the joined leagues, so these must be loaded first. Match 8 has
    // none, and its standings leave the state untouched.
    const state = after(joined([]), standings(7));
    expect(state.megaLeagueComparison[7]).toEqual({
      mega_league: { id: 1, rank: 4, leaderboard: rows(1) },
    });
    expect(leaguesReducer(state, standings(8))).toBe(state);
  });
});

test('the details of a league to join are added to those of other leagues', () => {
  const state = after(
    { type: t.GET_JOIN_LEAGUE_DETAILS, leagueData: league(1, 'pyramid') },
    { type: t.GET_JOIN_LEAGUE_DETAILS, leagueData: league(2, 'pyramid') },
  );
  // Details are stored by match and then by league, using the ids in the league itself. Without
  // those ids there is no place for them, and the state stays the same.
  expect(Object.keys(state.joinLeagueDetailsByMatchId[7] ?? {})).toEqual(['1', '2']);
  expect(leaguesReducer(state, { type: t.GET_JOIN_LEAGUE_DETAILS, leagueData: {} })).toBe(state);
});

describe('leaderboards', () => {
  const listed = after({
    type: t.NEW_LEADERBOARD_LIST,
    leaderboardList: { weekly: [{ id: 4 }, { id: 5 }], monthly: [] },
    leaderboardTypes: [{ type: 'weekly' }, { type: 'monthly' }],
  });
  const standings = (l_type: string, l_id: string): Action => ({
    type: t.LEADERBOARD_DATA_BY_ID,
    l_type,
    l_id,
    leaderboardData: { is_payment_done: true },
  });

  test('select the first period until another one is loaded', () => {
    // Weekly starts with its first period, 4. Monthly has no periods, so its key exists with
    // nothing selected.
    expect(listed.leaderboardIds).toEqual({ weekly: 4, monthly: undefined });
    const state = leaguesReducer(listed, standings('weekly', '5'));
    expect(state.leaderboardIds.weekly).toBe('5');
    // The id '5' finds the listed period 5, and the standings are added to that entry. The
    // selection keeps the id as it was given, a string.
    expect(state.newLeaderboardList?.weekly).toEqual([
      { id: 4 },
      { id: 5, leaderboardData: { is_payment_done: true } },
    ]);
  });

  test('select a period that is not listed, but ignore unknown types', () => {
    // Period 99 has no entry to hold standings, so the list stays equal while the selection moves.
    // A type that was never listed changes nothing at all.
    const unknown = leaguesReducer(listed, standings('weekly', '99'));
    expect(unknown.newLeaderboardList).toEqual(listed.newLeaderboardList);
    expect(unknown.leaderboardIds.weekly).toBe('99');
    expect(leaguesReducer(listed, standings('yearly', '5'))).toBe(listed);
  });

  test('are reset if they cannot be loaded', () => {
    // The selected ids must go with the list, or they would point to periods that are no longer
    // there.
    const state = leaguesReducer(listed, { type: t.NEW_LEADERBOARD_LIST, unableToFetch: true });
    expect(state.newLeaderboardList).toBeUndefined();
    expect(state.leaderboardTypes).toBeUndefined();
    expect(state.leaderboardIds).toEqual({});
  });
});

test("a comparison lists the user's best squad first, and is reset after a failure", () => {
  const compared = after({
    type: t.COMPARISON_SQUAD,
    rivalSquad: { id: 1 },
    // Some servers send numbers as strings.
    userSquad: JSON.parse(
      '[{"id":2,"total_points":"9.5"},{"id":3,"total_points":"10"},{"id":4,"total_points":9.5}]',
    ),
    rivalInfo: { user_id: 8 },
  });
  // Points are compared as numbers: 10 beats 9.5, although the text "9.5" would sort above "10".
  // Squads 2 and 4 tie and keep their order.
  expect(ids(compared.userSquad)).toEqual([3, 2, 4]);
  expect(compared.rivalInfo).toEqual({ user_id: 8 });
  const state = leaguesReducer(compared, { type: t.COMPARISON_SQUAD, unableToFetch: true });
  // A failure leaves an empty list for the user's squads, and the rival of the earlier comparison
  // is gone.
  expect(state).toEqual({ ...initialState, userSquad: [] });
});

test('a response without changes keeps the state, and others replace only what differs', () => {
  // Builds new objects on each call, so an unchanged reference in the result must come from the
  // old state and not from the response.
  const response = (total_count: number): Action[] => [
    loaded([league(1, 'pyramid'), league(2, 'pyramid', { total_count })]),
    { type: t.GET_LIVE_SCORE, matchId: 7, score: { status: 'Live' } },
  ];
  const before = after(...response(1));
  // An equal score and a value that is already set both return the very same state, which spares
  // the screens an update.
  expect(leaguesReducer(before, response(1)[1]!)).toBe(before);
  expect(leaguesReducer(before, { type: t.SHOW_JOIN, showJoin: false })).toBe(before);

  const state = response(2).reduce(leaguesReducer, before);
  const [first, second] = before.leaguesByMatchId[7]!.pyramid!;
  expect(state.leaguesByMatchId[7]!.pyramid).toEqual([first, { ...second, total_count: 2 }]);
  // Just the count of league 2 differs, from 1 to 2. League 1 must remain the same object even
  // though its list was replaced.
  expect(state.leaguesByMatchId[7]!.pyramid![0]).toBe(first);
});

test('the squad sheet opens with its squad and screen', () => {
  const { squadInfoModal } = after({
    type: t.TOGGLE_SQUAD_INFO_MODAL,
    status: true,
    squad: { id: 3 },
    screen: 'Leagues',
  });
  // The action has no league, so that field gets its default instead of keeping a value from an
  // earlier sheet.
  expect(squadInfoModal).toEqual({ show: true, league: '', squad: { id: 3 }, screen: 'Leagues' });
});

// Three groups share one expectation: failed requests, a score without a match, and action types
// that this reducer does not handle.
test.each<Action>([
  { type: t.MATCH_DATA_BY_MATCH_ID, unableToFetch: true },
  { type: t.LEAGUES_BY_MATCH_ID, unableToFetch: true },
  { type: t.INDIVIDUAL_LEAGUES_BY_ID, unableToFetch: true },
  { type: t.JOINED_LEAGUES_BY_MATCH_ID, unableToFetch: true },
  { type: t.GET_LIVE_SCORE, unableToFetch: true },
  { type: t.PLAYERS_BY_MATCH_ID, unableToFetch: true },
  { type: t.GET_MY_SQUADS_BY_MATCH_ID, unableToFetch: true },
  { type: t.GET_INVITED_LEAGUES, unableToFetch: true },
  { type: t.GET_JOIN_LEAGUE_DETAILS, unableToFetch: true },
  { type: t.SQUADS_BY_LEAGUE_ID, unableToFetch: true },
  { type: t.ADD_TO_SQUADS_BY_LEAGUE_ID, unableToFetch: true },
  { type: t.MEGA_LEAGUE_LEADER_BOARD, unableToFetch: true },
  { type: t.LEADERBOARD_DATA_BY_ID, unableToFetch: true },
  { type: t.GET_LIVE_SCORE, matchId: '', score: {} },
  { type: t.CREATE_LEAGUE },
  { type: t.SHOW_PLAYER_GROUND_VIEW },
])('$type without a response or a match leaves the state unchanged', (action) => {
  // Leagues are loaded first, so that a failure which cleared them would show up.
  const before = after(loaded([league(1, 'pyramid')]));
  expect(leaguesReducer(before, action)).toBe(before);
});

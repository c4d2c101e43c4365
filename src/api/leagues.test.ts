/*
 * Checks the league loaders, and some of matches, payouts and rivals, by dispatching them to the
 * real store against a sandbox server. The table pairs each call with the state, actions or
 * callback calls it should cause, and with its behaviour on failure. The tests after it cover
 * query strings, the choice of a rival's squad, paging, and the many ways in which a server can
 * say "nothing". The matches and the league they use are picked from the sandbox once, before the
 * tests, so the tables refer to them inside functions.
 */
import type { League } from '../../sandbox/matches/league';
import type { LiveMatch } from '../../sandbox/matches/match';
import {
  callbackMock,
  navigation,
  nonEmptyList,
  dispatchesFailure,
  setUpSignedInUser,
  testActionCreators,
} from '../../test/actionCreators';
import { requestsDuring } from '../../test/sandbox';
import * as t from '../core/actionTypes';
import {
  GET_LEAGUE_INVITES,
  GET_LIVE_MATCHES_LIST,
  GET_MY_SQUADS_BY_MATCH_ID,
  GET_PAYMENT_METHODS,
  GET_PLAYER_STATS,
  GET_REFERRALS_STATUS,
  GET_UPCOMING_MATCHES_LIST,
  JOINED_LEAGUES_BY_MATCH_ID,
  LEAGUES_BY_MATCH_ID,
} from '../core/endpoints';
import { store, type Thunk } from '../core/store';
import * as leagues from './leagues';
import { getLiveMatches, getUpcomingMatches } from './matches';
import { fetchPaymentList } from './payouts';
import { getPlayerStats } from './playerStatistics';
import { getUserReferrals } from './profile';
import { getLeagueInvites } from './rivals';

const { sandbox, me } = setUpSignedInUser();
/**
 * Assigned in `beforeAll`, thus still undefined while the tables below are built. Use these
 * variables inside functions there, not directly in a row.
 */
let upcoming: LiveMatch;
/** A live match in which the user plays. */
let cricket: LiveMatch;
/** A league of the cricket match that the user has joined. */
let league: League;

beforeAll(() => {
  const { matches } = sandbox.world.matches;
  // Closed matches are passed over although they are upcoming. The league and invitation tests all
  // use this one match.
  upcoming = matches.find((match) => match.isUpcoming && !match.isClosed)!;
  cricket = matches.find(
    ({ sport, record }) => sport === 'cricket' && record.match_status === 'ongoing',
  )!;
  // `joined` maps each user to a map whose keys are leagues; the first key is taken. The table
  // relies on this being the first league in the store too, where it reads index 0 of the joined
  // leagues.
  league = [...cricket.joined.get(me())!.keys()][0]!;
  const privateLeague = upcoming.leagues.find(({ isOfficial }) => !isOfficial)!;
  // The first entrant of a league that is not official invites the user, so that
  // `getInvitedLeagues` has something to find for this match.
  sandbox.world.matches.invite(privateLeague.entries[0]!.user, privateLeague, [me()]);
});

/**
 * Picks the first entry of the joined league that belongs to someone else. It gives the comparison
 * both a squad and a user to compare with.
 */
const rival = () => league.entries.find(({ user }) => user !== me())!;
/**
 * Builds a path into the store: for the slice `matchData` and a match with the id 12 it is
 * `leaguesReducer.matchData.12`.
 */
const of = (slice: string, match: LiveMatch) => `leaguesReducer.${slice}.${match.id}`;
/**
 * `field` brings its own leading dot, as in '.length' or '.0.leaderboard.length', and is appended
 * unchanged.
 */
const joined = (match: LiveMatch, field: string) =>
  `${of('joinedLeaguesByMatchId', match)}${field}`;
// The order of the rows matters, as some build on the state that earlier ones leave.
// `joinedLeaguesByMatchId` stores the joined leagues, `squadsByLeagueId` then loads two entries
// into the first of them, and `addToSquadsByLeagueId` adds three from offset 2, which gives the
// expected 5. In the same way `getLeaderboardDataById` picks its leaderboard from the list that
// `getNewLeaderboardlist` has stored.
testActionCreators<typeof leagues>(sandbox, {
  leaguesByMatchId: [
    () => leagues.leaguesByMatchId(upcoming.id),
    () => ({
      state: {
        [`${of('leaguesByMatchId', upcoming)}.pyramid`]: nonEmptyList,
        [of('leagueTypeAvailable', upcoming)]: nonEmptyList,
      },
    }),
    dispatchesFailure(t.LEAGUES_BY_MATCH_ID),
  ],
  matchByMatchId: [
    () => leagues.matchByMatchId(upcoming.id),
    () => ({ state: { [`${of('matchData', upcoming)}.t1name`]: upcoming.record.t1_short_name } }),
    dispatchesFailure(t.MATCH_DATA_BY_MATCH_ID),
  ],
  joinedLeaguesByMatchId: [
    () => leagues.joinedLeaguesByMatchId(cricket.id, callbackMock),
    () => ({
      callbackCalls: [[expect.objectContaining({ leagues: nonEmptyList })]],
      state: { [joined(cricket, '.length')]: cricket.joined.get(me())!.size },
    }),
    dispatchesFailure(t.JOINED_LEAGUES_BY_MATCH_ID),
  ],
  squadsByLeagueId: [
    () => leagues.squadsByLeagueId(cricket.id, league.record.id, 0, 2),
    () => ({ state: { [joined(cricket, '.0.leaderboard.length')]: 2 } }),
    dispatchesFailure(t.SQUADS_BY_LEAGUE_ID),
  ],
  addToSquadsByLeagueId: [
    () => leagues.addToSquadsByLeagueId(cricket.id, league.record.id, 2, 3),
    () => ({ state: { [joined(cricket, '.0.leaderboard.length')]: 5 } }),
    dispatchesFailure(t.ADD_TO_SQUADS_BY_LEAGUE_ID),
  ],
  getMegaLeagueLeaderBoard: [
    () => leagues.getMegaLeagueLeaderBoard(cricket.id, league.record.id),
    () => ({
      dispatched: [
        { type: t.MEGA_LEAGUE_LEADER_BOARD, leagueId: league.record.id, leagueData: nonEmptyList },
      ],
    }),
    dispatchesFailure(t.MEGA_LEAGUE_LEADER_BOARD),
  ],
  getInvidualLeaguesById: [
    () => leagues.getInvidualLeaguesById(upcoming.leagues[0]!.record.id),
    () => ({
      dispatched: [
        {
          type: t.INDIVIDUAL_LEAGUES_BY_ID,
          matchId: upcoming.id,
          leagueId: upcoming.leagues[0]!.record.id,
        },
      ],
    }),
    dispatchesFailure(t.INDIVIDUAL_LEAGUES_BY_ID),
  ],
  getJoinLeagueDetails: [
    () => leagues.getJoinLeagueDetails(upcoming.leagues[0]!.record.referral_code, callbackMock),
    () => {
      // The league is requested by its referral code but stored under its id, so the expected path
      // needs the id.
      const { id } = upcoming.leagues[0]!.record;
      return {
        callbackCalls: [[expect.objectContaining({ id })]],
        state: {
          [`${of('joinLeagueDetailsByMatchId', upcoming)}.${id}.id`]: id,
          'leaguesReducer.promoCodes': nonEmptyList,
        },
      };
    },
    {
      ...dispatchesFailure(t.GET_JOIN_LEAGUE_DETAILS),
      failure: ['Join League Failed', 'Unable to validate league code. Please try again.'],
    },
  ],
  getInvitedLeagues: [
    () => leagues.getInvitedLeagues(upcoming.id),
    () => ({ state: { [of('invitedLeagues', upcoming)]: nonEmptyList } }),
    dispatchesFailure(t.GET_INVITED_LEAGUES),
  ],
  getLiveScore: [
    () => leagues.getLiveScore(cricket.id, 1),
    () => ({ state: { [`${of('matchData', cricket)}.matchDetails`]: expect.anything() } }),
    dispatchesFailure(t.GET_LIVE_SCORE),
  ],
  playersByMatchId: [
    () => leagues.playersByMatchId(cricket.id),
    () => ({
      dispatched: [{ type: t.PLAYERS_BY_MATCH_ID, matchId: cricket.id, playerData: nonEmptyList }],
    }),
    dispatchesFailure(t.PLAYERS_BY_MATCH_ID),
  ],
  mySquadsByMatchId: [
    () => leagues.mySquadsByMatchId(cricket.id),
    () => ({ state: { [of('squadsByMatchId', cricket)]: expect.anything() } }),
    dispatchesFailure(t.GET_MY_SQUADS_BY_MATCH_ID),
  ],
  getTeamComparison: [
    () => {
      // The squad and its owner must come from the same entry, since the response lists squads by
      // user and the squad is looked up among those of `rival().user`.
      const { squad, user } = rival();
      return leagues.getTeamComparison(league.record.id, squad.id, me().id, user.id, { rank: 1 });
    },
    () => ({
      state: {
        'leaguesReducer.rivalSquad.id': rival().squad.id,
        'leaguesReducer.userSquad': nonEmptyList,
        'leaguesReducer.rivalInfo.rank': 1,
      },
    }),
    dispatchesFailure(t.COMPARISON_SQUAD),
  ],
  getNewLeaderboardlist: [
    () => leagues.getNewLeaderboardlist(),
    { state: { 'leaguesReducer.leaderboardTypes': nonEmptyList } },
    dispatchesFailure(t.NEW_LEADERBOARD_LIST),
  ],
  getLeaderboardDataById: [
    () => {
      // Takes the first leaderboard of the first type in the store. The fallbacks '' and 0 satisfy
      // the types; with them the request would name no real leaderboard and the row would not pass
      // by accident.
      const { newLeaderboardList = {}, leaderboardTypes } = store.getState().leaguesReducer;
      const type = leaderboardTypes?.[0]?.type ?? '';
      return leagues.getLeaderboardDataById(newLeaderboardList[type]?.[0]?.id ?? 0, type);
    },
    { state: { 'leaguesReducer.leaderboardIds': expect.anything() } },
    dispatchesFailure(t.LEADERBOARD_DATA_BY_ID),
  ],
  leaguePDF: [
    () => leagues.leaguePDF(league.record.id, navigation),
    () => {
      // The link carries the address of the running sandbox, so it can be built only once the test
      // runs. The screen and the store must receive the same link.
      const pdf_link = `${sandbox.world.url}/match/leagues/${league.record.id}/squads.pdf`;
      return {
        navigateCalls: [['LeaguePdf', { pdf_link, title: 'League Pdf' }]],
        dispatched: [{ type: t.LEAGUE_PDF, pdf_url: pdf_link }],
      };
    },
    {
      failure: ['PDF generation failed', 'Unable to generate pdf, please try after some time'],
    },
  ],
  getPrivateLeagueBreakup: [
    () => leagues.getPrivateLeagueBreakup(),
    { state: { 'leaguesReducer.getPrivateLeagueBreakup.1.minimum_entries': 4 } },
    {},
  ],
  showBonusInfoModal: [
    () => leagues.showBonusInfoModal(true, { id: 1 }),
    { state: { 'leaguesReducer.bonusInfoModal': { show: true, league: { id: 1 } } } },
  ],
  showLeagueInfoModal: [
    () => leagues.showLeagueInfoModal({ id: 1 }, 'lobby', true),
    { state: { 'leaguesReducer.leagueInfoModal.screen': 'lobby' } },
  ],
  showSquadInfoModal: [
    () => leagues.showSquadInfoModal({ id: 1 }, 'lobby', true, 'AshaXI'),
    { state: { 'leaguesReducer.squadInfoModal.teamName': 'AshaXI' } },
  ],
  showPlayerBreakDown: [
    () => leagues.showPlayerBreakDown(true, { id: 1 }),
    {
      dispatched: [{ type: t.SHOW_PLAYER_POINTS_BREAKDOWN, show: true, selectedPlayer: { id: 1 } }],
    },
  ],
  showLeagueCardOfferTooltip: [
    () => leagues.showLeagueCardOfferTooltip(true),
    { state: { 'leaguesReducer.showLeagueCardOfferTooltip': true } },
  ],
});

// `battles` is the one category with another name in the request. Without a category the parameter
// has to be absent, not empty or "undefined".
test.each([
  ['battles', '&type=head_to_head'],
  ['pyramid', '&type=pyramid'],
  [undefined, ''],
])('leagues of the category %s are requested with "%s"', async (category, query) => {
  const requests = await requestsDuring(sandbox, () =>
    store.dispatch(leagues.leaguesByMatchId(upcoming.id, category)),
  );
  // Compares the whole list, so an additional request would fail the test as well.
  expect(requests).toEqual([`/match/leagues?match_id=${upcoming.id}${query}`]);
});

// Squad 42 is second in the list on purpose: taking the first squad would give 41. The ids are
// strings in the response and a number in the call, so the test also covers comparison across
// types.
test('a comparison finds the requested squad among all squads of the rival', async () => {
  // The response is keyed by user id; 7 is the rival, and the user's own squads are left out.
  const body = { 7: [{ id: '41' }, { id: '42' }] };
  sandbox.interference.add({ path: '/match/leagues/compare-teams', status: 200, body });
  await store.dispatch(leagues.getTeamComparison(1, 42, me().id, 7, undefined));
  expect(store.getState().leaguesReducer.rivalSquad).toEqual({ id: '42' });
});

test('a further page returns its number of entries, or undefined if it fails', async () => {
  // Asks for two entries from offset 5, so the league in the sandbox needs at least seven for the
  // first expectation to hold.
  const page = () =>
    store.dispatch(leagues.addToSquadsByLeagueId(cricket.id, league.record.id, 5, 2));
  expect(await page()).toBe(2);
  sandbox.interference.add({ path: '/match/leagues', status: 500 });
  // A failure must differ from an empty page, which would give 0.
  expect(await page()).toBeUndefined();
});

/**
 * The body sent with status 404 where the server reports an empty collection as "not found".
 */
const noneYet = { message: 'None yet' };
// A row holds the name of what is missing, the loader, the server's answer and the place in the
// store. The answers differ in form: an empty object in place of a list, null, a missing field, or
// a 404 with a message. The status is 200 unless the row gives another. The place is a function
// because some of them contain the id of `cricket`.
test.each<
  [
    string,
    () => Thunk<Promise<unknown>>,
    { path: string; body: object; status?: number },
    () => string,
  ]
>([
  [
    'earlier matches of players',
    () => getPlayerStats(cricket.id),
    { path: GET_PLAYER_STATS, body: {} },
    () => 'leaguesReducer.playerStats',
  ],
  [
    'leagues of the user',
    () => leagues.joinedLeaguesByMatchId(cricket.id),
    { path: JOINED_LEAGUES_BY_MATCH_ID, body: { leagues: {} } },
    () => of('joinedLeaguesByMatchId', cricket),
  ],
  [
    'matches of the user',
    () => getLiveMatches(),
    { path: GET_LIVE_MATCHES_LIST, body: { matches: null } },
    () => 'matchReducer.getLiveMatches.matches',
  ],
  [
    'matches of a new user',
    () => getLiveMatches(),
    { path: GET_LIVE_MATCHES_LIST, status: 404, body: noneYet },
    () => 'matchReducer.getLiveMatches.matches',
  ],
  [
    'accounts for withdrawals',
    () => fetchPaymentList(),
    { path: GET_PAYMENT_METHODS, status: 404, body: noneYet },
    () => 'withdrawReducer.paymentList.bank',
  ],
  [
    'challenges of rivals',
    () => getLeagueInvites(),
    { path: GET_LEAGUE_INVITES, status: 404, body: noneYet },
    () => 'socialReducer.getLeagueInvites',
  ],
  [
    'league types',
    () => leagues.leaguesByMatchId(cricket.id),
    { path: LEAGUES_BY_MATCH_ID, body: { league_types: {} } },
    () => of('leagueTypeAvailable', cricket),
  ],
  [
    'squads of a new user',
    () => leagues.mySquadsByMatchId(cricket.id),
    { path: GET_MY_SQUADS_BY_MATCH_ID, status: 404, body: noneYet },
    () => `${of('squadsByMatchId', cricket)}.squads`,
  ],
  [
    'invited friends',
    () => getUserReferrals(),
    { path: GET_REFERRALS_STATUS, body: {} },
    () => 'userReducer.userReferrals.referral_users',
  ],
  [
    'upcoming matches',
    () => getUpcomingMatches(),
    { path: GET_UPCOMING_MATCHES_LIST, body: { matches: {} } },
    () => 'matchReducer.upcomingMatches.matches',
  ],
])(
  'the store knows that there are no %s, in any format of the server',
  async (_, load, response, place) => {
    // The endpoints are full addresses, while the sandbox is given paths. `pathname` drops the
    // host and any query.
    const path = new URL(response.path).pathname;
    // The order of the spread counts: the row's status replaces 200, and `path` comes last to
    // replace the full address from the row.
    sandbox.interference.add({ status: 200, ...response, path });
    // "None" is a success, so a loader that reports a boolean must not report false. Loaders that
    // resolve to undefined pass this line and are judged by the state below.
    expect(await store.dispatch(load())).not.toBe(false);
    // Walks the path name by name. `Object(held)` turns undefined or null into an empty object, so
    // a missing step ends in undefined instead of throwing.
    const found = place()
      .split('.')
      .reduce<unknown>((held, name) => Object(held)[name], store.getState());
    // Accepts an empty list as well as an empty object. If nothing was stored, `found` is
    // undefined and the comparison fails, which separates "known to be empty" from "not loaded".
    expect(found && Object.keys(found)).toEqual([]);
  },
);

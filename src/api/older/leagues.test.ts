/*
 * Runs the older league action creators against the sandbox and checks their actions, toasts,
 * callbacks and effects on the store. Nearly everything happens in one upcoming match, which the
 * user has not joined at the start: squads are created and updated there, a free league is joined,
 * the squad in it is switched, and a duel is entered. Some rows therefore build on what others
 * have left behind, and their order matters. A match under way serves the rows that need joined
 * leagues or the squads of a league.
 */
import type { LiveMatch } from '../../../sandbox/matches/match';
import {
  callbackMock,
  dispatchesFailure,
  nonEmptyList,
  setUpSignedInUser,
  testActionCreators,
  type Row,
} from '../../../test/actionCreators';
import { device } from '../../../test/platform/device';
import { saveSquad, squadBody } from '../../../test/squads';
import * as t from '../../core/actionTypes';
import { store } from '../../core/store';
import * as leagues from './leagues';

const { sandbox, me } = setUpSignedInUser();
/**
 * Both matches are set in `beforeAll`, which runs after the table below has been built. Whatever
 * needs their ids has to sit inside a function, as the calls and some of the expectations do; read
 * directly in the table, `match.id` would throw on undefined.
 */
let match: LiveMatch;
let live: LiveMatch;
beforeAll(() => {
  const { matches } = sandbox.world.matches;
  // The match must still take entries and must not have the user in it yet, so that `joinLeague`
  // below makes the first entry, the one that `switchTeams` looks up.
  match = matches.find((one) => one.isUpcoming && !one.isClosed && !one.joined.has(me()))!;
  // Squads and joined leagues are read from a match that is already being played.
  live = matches.find((one) => one.record.match_status === 'ongoing')!;
});

/**
 * Costs nothing, so that joining does not depend on the wallet. Leagues marked for new users are
 * passed over.
 */
const freeLeague = () =>
  match.leagues.find(
    ({ record }) => record.entry_fee === 0 && !record.winning_amount_splitup.new_user_league,
  )!;
/**
 * Two places, one of them taken: the user's entry fills the league. It is looked up anew at each
 * call, since the free slots change with every entry.
 */
const duel = () =>
  match.leagues.find(({ record, freeSlots }) => record.max_limit === 2 && freeSlots === 1)!;
/**
 * A function, as the balance has to be read from the ledger when the expectation is checked and
 * not when the table is built.
 */
const getBalance = () => sandbox.world.ledger.walletBalance(me().id).total_amount;

/**
 * The sandbox has no leagues of groups, celebrities or bloggers, so these tests set the responses.
 */
const respondOnce = (path: string, body: object, method = 'GET') =>
  sandbox.interference.add({ path, method, status: 200, body });

/**
 * For creators that send no request. The row has no third part, because there is no failure to
 * provoke, and it names the types of the actions only, in the order in which they are dispatched.
 */
const dispatches = (call: Row[0], ...types: string[]): Row => [
  call,
  { dispatched: types.map((type) => ({ type })) },
];
const cannotJoin = 'Unable to join league. Please try again.';
const nothingDeducted = 'No money was deducted. Check your connection and try again.';
const seeJoinedLeagues = 'Go to JOINED LEAGUES to see more information';

testActionCreators<typeof leagues>(sandbox, {
  changeUnreadMessageStatus: dispatches(
    () => leagues.changeUnreadMessageStatus(1, 2, true),
    t.CHANGE_UNREAD_MESSAGE_STATUS,
  ),
  clearRedirectToMatches: dispatches(
    () => leagues.clearRedirectToMatches(),
    t.CLEAR_REDIRECT_TO_MATCHES,
  ),
  clearSavedSquadFlag: dispatches(() => leagues.clearSavedSquadFlag(), t.CLEAR_SQUAD_SAVED_FLAG),
  disableInvalidJoinLeagueCode: dispatches(
    () => leagues.disableInvalidJoinLeagueCode(),
    t.DISABLE_INVALID_JOIN_LEAGUE_CODE,
  ),
  joinLeagueDeepLink: dispatches(() => leagues.joinLeagueDeepLink(true), t.JOIN_LEAGUE_DEEP_LINK),
  swithMatch: dispatches(() => leagues.swithMatch(1), t.SWITCH_MATCH),
  hideSelectedGroupLeague: dispatches(
    () => leagues.hideSelectedGroupLeague(),
    t.HIDE_GROUP_LEAGUE,
    t.HIDE_MODAL,
  ),
  getUserLeague: [
    () => leagues.getUserLeague('cricket', match.id),
    { state: { 'matchReducer.userLeagues.live': nonEmptyList } },
    dispatchesFailure(t.GET_USER_LEAGUES),
  ],
  resetUserLeaguesFlag: [
    () => leagues.resetUserLeaguesFlag(),
    { state: { 'matchReducer.userLeaguesLoaded': false } },
  ],
  getLeaguesByMatchId: [
    () => leagues.getLeaguesByMatchId('cricket', match.id, 'pyramid'),
    () => ({
      dispatched: [
        { type: t.GET_LEAGUES_BY_MATCH_ID, matchId: match.id, leagueType: 'pyramid' },
        { type: t.UPDATE_MATCH_TIME, matchDate: match.record.date },
      ],
    }),
    dispatchesFailure(t.GET_LEAGUES_BY_MATCH_ID),
  ],
  getMyJoinedLeaguesByMatchId: [
    () => leagues.getMyJoinedLeaguesByMatchId('cricket', live.id),
    {
      dispatched: [
        {
          type: t.GET_MY_JOINED_LEAGUES_BY_MATCH_ID,
          leaguesData: expect.objectContaining({ leagues: nonEmptyList }),
        },
      ],
    },
    dispatchesFailure(t.GET_MY_JOINED_LEAGUES_BY_MATCH_ID),
  ],
  getPlayersByMatchAndEventId: [
    () => leagues.getPlayersByMatchAndEventId('football', match.id),
    { dispatched: [{ type: t.GET_PLAYERS_BY_EVENT_AND_MATCH_ID, playersData: nonEmptyList }] },
    dispatchesFailure(t.GET_PLAYERS_BY_EVENT_AND_MATCH_ID),
  ],
  getSquadsByLeagueId: [
    () => leagues.getSquadsByLeagueId(live.id, 'cricket', live.leagues[0]!.record.id),
    {
      dispatched: [
        {
          type: t.GET_SQUADS_BY_LEAGUE_ID,
          leagueData: nonEmptyList,
          userData: expect.objectContaining({ team_name: 'AshaXI' }),
        },
      ],
    },
    dispatchesFailure(t.GET_SQUADS_BY_LEAGUE_ID),
  ],
  getGroupSquadsByLeagueId: [
    () => {
      // The path carries both group ids as the creator puts them into the query: groups 1 and 2
      // give `group1_id=1&group2_id=2`.
      respondOnce('/match/groups/squads?group1_id=1&group2_id=2', { squads: [1] });
      return leagues.getGroupSquadsByLeagueId(match.id, 'cricket', 1, 2);
    },
    { dispatched: [{ type: t.GET_SQUADS_BY_GROUP_ID, groupData: { squads: [1] } }] },
    dispatchesFailure(t.GET_SQUADS_BY_GROUP_ID),
  ],
  getBossLeague: [
    () => {
      respondOnce('/match/leagues/celebrity-league', { id: 3 });
      return leagues.getBossLeague(match.id);
    },
    { dispatched: [{ type: t.GET_BOSS_LEAGUE, bossLeague: { id: 3 } }] },
    dispatchesFailure(t.GET_BOSS_LEAGUE),
  ],
  getBloggerLeagues: [
    () => {
      // The one answer is expected twice: as the free contest, and as the league just joined.
      // After a failure, the first action carries false and the second is not dispatched at all.
      respondOnce('/match/leagues/bloggerleague', { id: 4 });
      return leagues.getBloggerLeagues(match.id);
    },
    {
      dispatched: [
        { type: t.GET_FREE_BLOGGER_CONTEST, getFreeBloggerContest: { id: 4 }, isBlogger: true },
        { type: t.JOIN_LEAGUE, joinedLeague: { id: 4 } },
      ],
    },
    {
      dispatched: [
        { type: t.GET_FREE_BLOGGER_CONTEST, getFreeBloggerContest: false, isBlogger: false },
      ],
    },
  ],
  getGroupLeaguePDF: [
    () => {
      // The link is opened on the device and not put into the store, so the row expects no action.
      // The test after the table checks the opening.
      respondOnce('/match/groups/group-stats?group_a_id=1&group_b_id=2', { pdf_link: 'g.pdf' });
      return leagues.getGroupLeaguePDF('cricket', 1, 2);
    },
    { dispatched: [] },
    {
      failure: ['PDF generation failed', 'Unable to generate pdf, please try after some time'],
    },
  ],
  getMatchFeeds: [
    () => {
      // The key is encoded, so `key 1` turns into `key%201` before `.json` is added. The path ends
      // at `q=` because the creator appends the current time there, which no fixed text could
      // match.
      respondOnce('/files/production/match-feeds/key%201.json?q=', { feeds: [] });
      return leagues.getMatchFeeds(match.id, 'key 1');
    },
    { dispatched: [{ type: t.GET_MATCH_FEEDS, matchFeeds: { feeds: [] } }] },
    {},
  ],
  getBloggerBanner: [
    () => leagues.getBloggerBanner(),
    { dispatched: [{ type: t.GET_BLOGGER_BANNER, getBloggerBanner: { banners: nonEmptyList } }] },
    {},
  ],
  getBloggerLeaguesBreakup: [
    () => leagues.getBloggerLeaguesBreakup(),
    { dispatched: [{ type: t.GET_BLOGGER_BREAKUPS, getBloggerBreakups: expect.anything() }] },
    {},
  ],
  getAutoScaleLeagueBreakup: [
    () => leagues.getAutoScaleLeagueBreakup(),
    { dispatched: [{ type: t.GET_AUTOSCALE_BREAKUPS, getAutoScaleBreakups: expect.anything() }] },
    {},
  ],

  createSquadOld: [
    () => leagues.createSquadOld('cricket', squadBody(sandbox, match, 'one'), callbackMock),
    {
      callbackCalls: [[]],
      dispatched: [{ type: t.CREATE_SQUAD }],
      success: ['Squad Created Successfully', 'Go ahead and join a league.'],
    },
    { failure: ['Squad Creation Failed', 'Please try creating squad again.'] },
  ],
  updateSquad: [
    () => {
      // Needs a squad of the user in this match. `createSquadOld`, listed above, sends one for the
      // same match.
      const user_team_id = match.squads.of(me())[0]!.id;
      // The id in the body tells which squad is to be changed; the rest is a whole new squad.
      const body = { ...squadBody(sandbox, match, 'two'), user_team_id };
      return leagues.updateSquad('cricket', body, callbackMock);
    },
    {
      callbackCalls: [[]],
      dispatched: [{ type: t.UPDATE_SQUAD }],
      success: ['Squad Successfully Updated', 'Go ahead and join a league.'],
    },
    { failure: ['Squad Updation Failed', 'Unable to update squad. Please try again.'] },
  ],
  joinLeague: [
    () =>
      leagues.joinLeague(
        'cricket',
        {
          match_id: match.id,
          league_id: freeLeague().record.id,
          squad_id: match.squads.of(me())[0]!.id,
        },
        callbackMock,
        callbackMock,
      ),
    () => ({
      callbackCalls: [[]],
      success: ['League Joined Successfully', seeJoinedLeagues],
      state: { 'userReducer.walletBalance.total_amount': getBalance() },
    }),
    { status: 400, failure: ['Join League Failed', cannotJoin] },
  ],
  switchTeams: [
    () => {
      // Looks up the user's entry in the free league. There is none until `joinLeague` has run, as
      // the match was chosen for not being joined.
      const [entry] = match.joined.get(me())!.get(freeLeague())!;
      // An entry can only be switched to another squad. With a single squad saved, index 1 is
      // undefined and a second one is saved here.
      const next = match.squads.of(me())[1] ?? saveSquad(sandbox, match, me());
      // Names the entry, the squad that comes in and the squad that goes out, so `from_id` has to
      // be the one entered now.
      const record = { league_team_id: entry!.id, squad_id: next.id, from_id: entry!.squad.id };
      return leagues.switchTeams('cricket', record, match.id, callbackMock);
    },
    {
      callbackCalls: [[]],
      dispatched: [{ type: t.SWITCH_TEAM }],
      success: ['Squad Switched Successfully', 'Go to MY JOINED SQUADS to see more information'],
    },
    { failure: ['Squad Switching Failed', 'Unable to switch squad. Please try again.'] },
  ],
  rejoinLeague: [
    () =>
      leagues.rejoinLeague(
        {
          match_id: match.id,
          league_id: duel().record.id,
          squad_id: match.squads.of(me())[0]!.id,
        },
        'cricket',
        callbackMock,
      ),
    { callbackCalls: [[]], success: ['League Joined Successfully', seeJoinedLeagues] },
    { callbackCalls: [[]], failure: ['League Joined Failed', nothingDeducted] },
  ],
  createGroupLeague: [
    () => {
      // The method has to be given, since `respondOnce` prepares an answer to a GET by default and
      // the creator posts.
      respondOnce('/match/groups', { id: 8 }, 'POST');
      return leagues.createGroupLeague('cricket', { name: 'Us' });
    },
    {
      dispatched: [
        { type: t.HIDE_CREATE_LEAGUE_MODAL },
        { type: t.HIDE_MODAL },
        { type: t.CREATE_GROUP_LEAGUE, createdGroupLeague: { id: 8 } },
      ],
      success: ['League Battle Successfully Created', seeJoinedLeagues],
    },
    { failure: ['Group League Creation Failed', 'Please try creating a league again.'] },
  ],
  joinBossLeague: [
    () => {
      // Answers the POST only. After a success, the creator also loads the boss league anew, which
      // is a GET of its own.
      respondOnce('/match/leagues/celebrity-league?match_id=', { id: 9 }, 'POST');
      return leagues.joinBossLeague({ squad: [] }, match.id, callbackMock);
    },
    {
      callbackCalls: [[]],
      dispatched: [{ type: t.JOIN_BOSS_LEAGUE, joinedBossLeague: { id: 9 } }],
      success: ['League Joined Successfully', 'Check Boss League to see more information'],
    },
    {},
  ],
  editSquadBossLeague: [
    () => {
      // Editing sends the match id in the body and not in the query, so this path has none, unlike
      // the one for joining.
      respondOnce('/match/leagues/celebrity-league', {}, 'PUT');
      return leagues.editSquadBossLeague([1], match.id, callbackMock);
    },
    {
      callbackCalls: [[]],
      success: ['Squad Updated Successfully', 'Check Squad Preview for more Information'],
    },
    {},
  ],
});

// Checks the call that the `getGroupLeaguePDF` row has made, so it depends on that row having run
// before.
test('the PDF of a group league opens outside the app', () => {
  expect(device.openUrl).toHaveBeenCalledWith('g.pdf');
});

test('a match without leagues redirects to the matches', async () => {
  respondOnce('/match/leagues?match_id=7', {});
  // Stands in for the store's dispatch, so that the actions are recorded in order and do not reach
  // the reducers.
  const sent = jest.fn();
  await leagues.getLeaguesByMatchId('cricket', 7)(sent, () => store.getState());
  // Each call has one argument, so `flat` turns the list of calls into a list of actions.
  // `toMatchObject` also compares the length of an array: the toast and the redirect have to be
  // the only two, in this order.
  expect(sent.mock.calls.flat()).toMatchObject([
    { errorMessage: { title: 'Match will open soon' } },
    { type: t.GET_LEAGUES_BY_MATCH_ID, redirectToMatches: true },
  ]);
});

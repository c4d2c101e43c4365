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
import { getUserReferrals } from './profile';
import { getLeagueInvites } from './rivals';

const { sandbox, me } = setUpSignedInUser();
let upcoming: LiveMatch;
/** Live matches in which the user plays, one per sport. */
let cricket: LiveMatch;
let football: LiveMatch;
let kabaddi: LiveMatch;
/** A league of the cricket match that the user has joined. */
let league: League;

beforeAll(() => {
  const { matches } = sandbox.world.matches;
  upcoming = matches.find((match) => match.isUpcoming && !match.isClosed)!;
  const live = (sport: string) =>
    matches.find((match) => match.sport === sport && match.record.match_status === 'ongoing')!;
  [cricket, football, kabaddi] = [live('cricket'), live('football'), live('kabaddi')];
  league = [...cricket.joined.get(me())!.keys()][0]!;
  const privateLeague = upcoming.leagues.find(({ isOfficial }) => !isOfficial)!;
  sandbox.world.matches.invite(privateLeague.entries[0]!.user, privateLeague, [me()]);
});

const rival = () => league.entries.find(({ user }) => user !== me())!;
const of = (slice: string, match: LiveMatch) => `leaguesReducer.${slice}.${match.id}`;
const joined = (match: LiveMatch, field: string) =>
  `${of('joinedLeaguesByMatchId', match)}${field}`;
const vote = () => ({
  question_id: upcoming.id,
  answer: upcoming.record.question!.options![0],
  user_id: me().id,
  match_id: upcoming.id,
});

/** The id of a player in the match, as in the statistics. */
const playingId = ({ players }: LiveMatch) =>
  players.find((player) => player.is_playing)!.player_id;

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
  matchPlayerStats: [
    () => {
      const type = cricket.record.match_type;
      return leagues.matchPlayerStats(type === 'ODI' ? 'one-day' : String(type), cricket.id);
    },
    () => ({
      state: {
        [`leaguesReducer.matchPlayerBreakDown.${playingId(cricket)}`]: expect.anything(),
      },
    }),
    {},
  ],
  footballMatchPlayerStats: [
    () => leagues.footballMatchPlayerStats(football.id),
    () => ({
      state: {
        [`leaguesReducer.footballMatchPlayerBreakDown.${playingId(football)}`]: nonEmptyList,
      },
    }),
    {},
  ],
  kabaddiMatchPlayerStats: [
    () => leagues.kabaddiMatchPlayerStats(kabaddi.id),
    () => ({
      state: {
        [`leaguesReducer.kabaddiMatchPlayerBreakDownRaw.${playingId(kabaddi)}`]: expect.anything(),
      },
    }),
    {},
  ],
  getPlayerStats: [
    () => leagues.getPlayerStats(upcoming.id),
    { state: { 'leaguesReducer.playerStats': nonEmptyList } },
    {},
  ],
  teamVote: [
    () => leagues.teamVote(vote()),
    () => ({ state: { [of('question', upcoming)]: expect.anything() } }),
    {},
  ],
  editTeamVote: [
    () => leagues.editTeamVote({ ...vote(), answer: upcoming.record.question!.options![1] }),
    { state: { 'leaguesReducer.teamVoteCount.answer2_count': expect.any(Number) } },
    {},
  ],
  getTeamVote: [
    () => leagues.getTeamVote(upcoming.id, upcoming.id),
    { state: { 'leaguesReducer.teamVoteCount.answer1_count': expect.any(Number) } },
    {},
  ],
  getPrivateLeagueBreakup: [
    () => leagues.getPrivateLeagueBreakup(),
    { state: { 'leaguesReducer.getPrivateLeagueBreakup.1.minimum_entries': 4 } },
    {},
  ],
  getunreadAcademyArticles: [
    () => leagues.getunreadAcademyArticles(upcoming.id),
    { state: { 'leaguesReducer.unreadArticles': expect.any(Number) } },
    { dispatched: [{ type: t.UNREAD_ARTICLES_COUNT, unreadArticles: 0 }] },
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

test.each([
  ['battles', '&type=head_to_head'],
  ['pyramid', '&type=pyramid'],
  [undefined, ''],
])('leagues of the category %s are requested with "%s"', async (category, query) => {
  const requests = await requestsDuring(sandbox, () =>
    store.dispatch(leagues.leaguesByMatchId(upcoming.id, category)),
  );
  expect(requests).toEqual([`/match/leagues?match_id=${upcoming.id}${query}`]);
});

test('a comparison finds the requested squad among all squads of the rival', async () => {
  const body = { 7: [{ id: '41' }, { id: '42' }] };
  sandbox.interference.add({ path: '/match/leagues/compare-teams', status: 200, body });
  await store.dispatch(leagues.getTeamComparison(1, 42, me().id, 7, undefined));
  expect(store.getState().leaguesReducer.rivalSquad).toEqual({ id: '42' });
});

test('a further page returns its number of entries, or undefined if it fails', async () => {
  const page = () =>
    store.dispatch(leagues.addToSquadsByLeagueId(cricket.id, league.record.id, 5, 2));
  expect(await page()).toBe(2);
  sandbox.interference.add({ path: '/match/leagues', status: 500 });
  expect(await page()).toBeUndefined();
});

test.each([
  ['votes', '/match/leagues/team-voting', [{ answer1_count: 9 }], 'teamVoteCount.answer1_count'],
  ['unread articles', '/user/article/unread-articles', { unreadArticles: 9 }, 'unreadArticles'],
])('the %s of a match are not shown for the next match', async (what, path, body, place) => {
  const load = (matchId: number) =>
    store.dispatch(
      what === 'votes'
        ? leagues.getTeamVote(matchId, matchId)
        : leagues.getunreadAcademyArticles(matchId),
    );
  const state = () => store.getState().leaguesReducer;
  const response = { path, status: 200, body };
  sandbox.interference.add(response);
  await load(upcoming.id);
  expect(state()).toHaveProperty(place, 9);

  sandbox.interference.add({ ...response, delay: 200 });
  const late = load(upcoming.id);
  sandbox.interference.add({ path, cut: true });
  await new Promise((resolve) => setTimeout(resolve, 50));
  const next = load(cricket.id);
  expect(state()).not.toHaveProperty(place, 9);
  await Promise.all([late, next]);
  expect(state()).not.toHaveProperty(place, 9);
});

test('a changed vote is shown even if the response gets lost', async () => {
  const [, other] = upcoming.record.question!.options!;
  sandbox.interference.add({ path: '/match/leagues/team-voting', method: 'PUT', lost: true });
  await store.dispatch(leagues.editTeamVote({ ...vote(), answer: other }));
  expect(store.getState().leaguesReducer.teamVoting[upcoming.id]).toEqual({ answer: other });
});

const noneYet = { message: 'None yet' };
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
    () => leagues.getPlayerStats(cricket.id),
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
    const path = new URL(response.path).pathname;
    sandbox.interference.add({ status: 200, ...response, path });
    expect(await store.dispatch(load())).not.toBe(false);
    const found = place()
      .split('.')
      .reduce<unknown>((held, name) => Object(held)[name], store.getState());
    expect(found && Object.keys(found)).toEqual([]);
  },
);

import type { LiveMatch } from '../../sandbox/matches/match';
import {
  callbackMock,
  nonEmptyList,
  sendsUnable,
  setUpSignedInUser,
  testCreators,
} from '../../test/creators';
import * as t from '../core/actionTypes';
import * as matches from './matches';

let live: LiveMatch;
beforeAll(() => {
  const { matches } = sandbox.world.matches;
  match = matches.find((one) => one.isUpcoming && !one.isClosed && !one.joined.has(me()))!;
  live = matches.find((one) => one.record.match_status === 'ongoing')!;
});

const getBalance = () => sandbox.world.ledger.walletBalance(me().id).total_amount;
const { sandbox, me } = setUpSignedInUser();
const freeLeague = () =>
  match.leagues.find(
    ({ record }) => record.entry_fee === 0 && !record.winning_amount_splitup.new_user_league,
  )!;
let match: LiveMatch;

testCreators<typeof matches>(sandbox, {
  disableDeepLink: [
    () => matches.disableDeepLink(),
    { holds: { 'matchReducer.enable_deep_link': false } },
  ],
  setSelectionCriteriaCricket: [
    () => matches.setSelectionCriteriaCricket(false),
    { holds: { 'matchReducer.newCricketSelectionCriteria': false } },
  ],
  getUpcomingMatches: [
    () => matches.getUpcomingMatches(),
    {
      holds: {
        'matchReducer.upcomingMatches.matches.kabaddi': nonEmptyList,
        'matchReducer.serverTimeDiff': expect.any(Number),
        'matchReducer.userLeagues.upcoming': nonEmptyList,
      },
    },
    {},
  ],
  getLiveMatches: [
    () => matches.getLiveMatches(2),
    { holds: { 'matchReducer.getLiveMatches.matches.length': 2 } },
    {},
  ],
  getLeaguesInfoForAMatch: [
    () => matches.getLeaguesInfoForAMatch('cricket', live.id),
    () => ({
      sent: [
        {
          type: t.GET_WALLET,
          walletBalance: expect.objectContaining({ total_amount: getBalance() }),
        },
        {
          type: t.GET_LEAGUES_INFO_FOR_A_MATCH,
          matchId: live.id,
          sportType: 'cricket',
          playersData: nonEmptyList,
          squadsData: nonEmptyList,
        },
        { type: t.GET_LEAGUES },
      ],
    }),
    sendsUnable(t.GET_LEAGUES_INFO_FOR_A_MATCH),
  ],
  getLeagueByCode: [
    () => matches.getLeagueByCode('cricket', freeLeague().record.referral_code, callbackMock),
    () => {
      const { id } = freeLeague().record;
      return {
        replies: [[expect.objectContaining({ id })]],
        holds: { 'matchReducer.individualJoinLeague.id': id },
      };
    },
    {
      ...sendsUnable(t.GET_LEAGUE_BY_CODE),
      replies: [[undefined]],
      failure: ['Join League Failed', 'Unable to validate league code. Please try again.'],
    },
  ],
});

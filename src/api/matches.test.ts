/*
 * Runs the match creators against the sandbox and checks what they dispatch, leave in the store or
 * pass to a callback. The cases need an upcoming match that the user has not joined and an ongoing
 * one. Both are picked only after the table below has been built, so the table reads them inside
 * functions and never directly.
 */
import type { LiveMatch } from '../../sandbox/matches/match';
import {
  callbackMock,
  nonEmptyList,
  dispatchesFailure,
  setUpSignedInUser,
  testActionCreators,
} from '../../test/actionCreators';
import * as t from '../core/actionTypes';
import * as matches from './matches';

let live: LiveMatch;
// Runs once the whole module has been evaluated, which is why it can use names that are declared
// further down.
beforeAll(() => {
  const { matches } = sandbox.world.matches;
  match = matches.find((one) => one.isUpcoming && !one.isClosed && !one.joined.has(me()))!;
  live = matches.find((one) => one.record.match_status === 'ongoing')!;
});

/**
 * A function, so that the amount is read from the ledger when the check is made and not when the
 * table is built.
 */
const getBalance = () => sandbox.world.ledger.walletBalance(me().id).total_amount;
const { sandbox, me } = setUpSignedInUser();
/**
 * Finds a league that costs nothing and is not marked for new users. It searches anew at each
 * call, since the match is not set yet when this is defined.
 */
const freeLeague = () =>
  match.leagues.find(
    ({ record }) => record.entry_fee === 0 && !record.winning_amount_splitup.new_user_league,
  )!;
let match: LiveMatch;

// The third entry of a case tells what a failed request leads to. For the league code that is
// undefined for the callback, a failure action and a toast.
testActionCreators<typeof matches>(sandbox, {
  disableDeepLink: [
    () => matches.disableDeepLink(),
    { state: { 'matchReducer.enable_deep_link': false } },
  ],
  setSelectionCriteriaCricket: [
    () => matches.setSelectionCriteriaCricket(false),
    { state: { 'matchReducer.newCricketSelectionCriteria': false } },
  ],
  getUpcomingMatches: [
    () => matches.getUpcomingMatches(),
    {
      state: {
        'matchReducer.upcomingMatches.matches.kabaddi': nonEmptyList,
        'matchReducer.serverTimeDiff': expect.any(Number),
        'matchReducer.userLeagues.upcoming': nonEmptyList,
      },
    },
    {},
  ],
  getLiveMatches: [
    () => matches.getLiveMatches(2),
    { state: { 'matchReducer.getLiveMatches.matches.length': 2 } },
    {},
  ],
  getLeaguesInfoForAMatch: [
    () => matches.getLeaguesInfoForAMatch('cricket', live.id),
    () => ({
      dispatched: [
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
    dispatchesFailure(t.GET_LEAGUES_INFO_FOR_A_MATCH),
  ],
  getLeagueByCode: [
    () => matches.getLeagueByCode('cricket', freeLeague().record.referral_code, callbackMock),
    () => {
      const { id } = freeLeague().record;
      // The callback and the store must get the same league, so both are compared with one id.
      return {
        callbackCalls: [[expect.objectContaining({ id })]],
        state: { 'matchReducer.individualJoinLeague.id': id },
      };
    },
    {
      ...dispatchesFailure(t.GET_LEAGUE_BY_CODE),
      callbackCalls: [[undefined]],
      failure: ['Join League Failed', 'Unable to validate league code. Please try again.'],
    },
  ],
});

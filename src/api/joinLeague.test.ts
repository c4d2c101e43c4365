import { join } from '../../sandbox/matches/joining';
import type { LiveMatch } from '../../sandbox/matches/match';
import {
  callbackMock,
  navigation,
  setUpSignedInUser,
  testActionCreators,
} from '../../test/actionCreators';
import { device } from '../../test/platform/device';
import { saveSquad } from '../../test/squads';
import * as t from '../core/actionTypes';
import { store } from '../core/store';
import * as joinLeague from './joinLeague';
import { getJoinLeagueDetails } from './leagues';
import { getPerqsCoins, getWalletInfo } from './wallet';

const { sandbox, me } = setUpSignedInUser();
let match: LiveMatch;
beforeAll(() => {
  const { matches } = sandbox.world.matches;
  match = matches.find((one) => one.isUpcoming && !one.isClosed && !one.joined.has(me()))!;
  saveSquad(sandbox, match, me());
});
const getSquads = () => match.squads.of(me());
const getMegaLeague = () =>
  match.leagues.find(({ record }) => record.winning_amount_splitup.is_mega_league)!;
const getHeadToHead = () =>
  match.leagues.find(({ record, freeSlots }) => record.max_limit === 2 && freeSlots === 1)!;
const getBalance = () => sandbox.world.ledger.walletBalance(me().id).total_amount;

const cannotJoin = 'Unable to join league. Please try again.';
const notCharged = 'No money was deducted. Check your connection and try again.';
const joinedToast: [string, string] = [
  'League Joined Successfully',
  'Go to MY LEAGUES to see more information',
];
const loadingAction = (value: boolean) => ({ type: t.SET_JOIN_LEAGUE_LOADING, payload: { value } });

testActionCreators<typeof joinLeague>(sandbox, {
  joinLeagueMultipleSquad: [
    () =>
      joinLeague.joinLeagueMultipleSquad(
        {
          match_id: match.id,
          league_id: getMegaLeague().record.id,
          squad_id: [getSquads()[0]!.id],
        },
        callbackMock,
        callbackMock,
        callbackMock,
      ),
    () => ({
      callbackCalls: [
        [],
        [expect.objectContaining({ id: getMegaLeague().record.id, total_joined_squads: 1 })],
      ],
      success: joinedToast,
      state: {
        'userReducer.walletBalance.total_amount': getBalance(),
        'leaguesReducer.joinLeagueLoading': false,
      },
    }),
    {
      status: 400,
      dispatched: [loadingAction(true), loadingAction(false)],
      failure: ['Join League Failed', cannotJoin],
    },
  ],
  createLeague: [
    () =>
      joinLeague.createLeague(
        '1',
        {
          name: 'Two of us',
          match_id: match.id,
          squad_id: getSquads()[0]!.id,
          entry_fee: 50,
          winning_amount: 85,
          max_limit: 2,
          multiple_squad_allowed: false,
          winning_criteria: 1,
        },
        navigation,
        'upcoming',
      ),
    {
      success: ['League Creation Success', 'Go to MY LEAGUES to see more information'],
      navigateCalls: [
        [
          'LeagueInvite',
          {
            matchStatus: 'upcoming',
            fromPrivateLeague: true,
            leagueDetails: expect.objectContaining({ winning_amount: 85 }),
          },
        ],
      ],
      dispatched: [{ type: t.HIDE_CREATE_LEAGUE_MODAL }, { type: t.CREATE_LEAGUE }],
    },
    { failure: ['League Creation Failed', notCharged] },
  ],
  rejoinH2HLeague: [
    () =>
      joinLeague.rejoinH2HLeague(
        { match_id: match.id, league_id: getHeadToHead().record.id, squad_id: getSquads()[0]!.id },
        callbackMock,
      ),
    { callbackCalls: [[]], success: joinedToast },
    { callbackCalls: [[]], failure: ['League Joined Failed', notCharged] },
  ],
  leagueOffer: [
    () => joinLeague.leagueOffer(match.id, callbackMock),
    { callbackCalls: [[expect.objectContaining({ total_offers_worth: expect.any(Number) })]] },
    {},
  ],
  setJoinLeagueLoading: [
    () => joinLeague.setJoinLeagueLoading(true),
    { state: { 'leaguesReducer.joinLeagueLoading': true } },
  ],
  showJoinLeague: [
    () => joinLeague.showJoinLeague(true),
    { state: { 'leaguesReducer.showJoin': true } },
  ],
  hideJoinLeague: [
    () => joinLeague.hideJoinLeague(),
    { state: { 'leaguesReducer.showJoin': false } },
  ],
});

test('a full league costs nothing, and a similar one is offered', async () => {
  const league = getHeadToHead();
  const rival = [...match.joined.keys()].find((user) => !match.joined.get(user)!.has(league))!;
  join(sandbox.world, rival, league, [match.squads.of(rival)[0]!]);
  const balanceBefore = getBalance();
  device.vibrate.mockClear();
  callbackMock.mockClear();
  store.dispatch({ type: t.TOGGLE_ERROR_MESSAGE, showToast: false });
  const body = { match_id: match.id, league_id: league.record.id, squad_id: [getSquads()[0]!.id] };
  const onRejoin = jest.fn();
  await store.dispatch(
    joinLeague.joinLeagueMultipleSquad(body, callbackMock, callbackMock, onRejoin),
  );
  expect(onRejoin).toHaveBeenCalledWith(true);
  expect(callbackMock).not.toHaveBeenCalled();
  expect(device.vibrate).not.toHaveBeenCalled();
  expect(getBalance()).toBe(balanceBefore);
  expect(store.getState().commonReducer.showErrorMessage).toBe(false);
  expect(store.getState().leaguesReducer.joinLeagueLoading).toBe(false);
});

test.each([
  ['the last squad', { total_joined_squads: 2, total_squads: 2 }, true],
  ['one of several squads', { total_joined_squads: 1, total_squads: 2 }, false],
  ['a duel', { league_type: 'head_to_head', total_joined_squads: 1, total_squads: 2 }, true],
  [
    'the maximum number of squads',
    { winning_amount_splitup: { multipleEntries: 3 }, total_joined_squads: 3, total_squads: 9 },
    true,
  ],
  [
    'the only squad that the league allows',
    {
      winning_amount_splitup: { multipleEntryAllowed: false },
      total_joined_squads: 1,
      total_squads: 9,
    },
    true,
  ],
  [
    'one squad in a league without a limit',
    { winning_amount_splitup: {}, total_joined_squads: 1, total_squads: 9 },
    false,
  ],
  ['an unknown number of squads', {}, false],
  ['numbers sent as strings', { total_joined_squads: '9', total_squads: '10' }, false],
])('after a join with %s, %j closes the league for the user: %s', async (_what, body, isClosed) => {
  const path = '/match/leagues/join-multiple';
  sandbox.interference.add({ path, status: 200, body: { id: 1, ...body } });
  const onClosed = jest.fn();
  const join = { match_id: 1, league_id: 1, squad_id: [1] };
  await store.dispatch(joinLeague.joinLeagueMultipleSquad(join, undefined, onClosed));
  expect(onClosed).toHaveBeenCalledTimes(isClosed ? 1 : 0);
});

test('late responses from before an entry do not undo it', async () => {
  // The joins above load the wallet after a short delay.
  await new Promise((resolve) => setTimeout(resolve, 400));
  const { id, match_id } = getMegaLeague().record;
  const league = (total_joined_squads: number) => ({
    id,
    match_id,
    total_joined_squads,
    wallet_total_amount: 75,
  });
  const response = { path: '/match/leagues/', status: 200 };
  sandbox.interference.add({ ...response, method: 'GET', body: league(0), delay: 200 });
  await store.dispatch(getPerqsCoins());
  const { perq } = store.getState().userReducer.walletBalance;
  const wallet = { path: '/user/wallet/getwallet', status: 200, body: { total_amount: 100 } };
  sandbox.interference.add({ ...wallet, delay: 200 });
  const lateResponses = Promise.all([
    store.dispatch(getJoinLeagueDetails(id)),
    store.dispatch(getWalletInfo()),
  ]);
  sandbox.interference.add({ ...wallet, body: { total_amount: 75, perq } });
  sandbox.interference.add({ ...response, method: 'POST', body: league(1) });
  const body = { match_id, league_id: id, squad_id: [1] };
  await store.dispatch(joinLeague.joinLeagueMultipleSquad(body));
  await lateResponses;
  const { joinLeagueDetailsByMatchId: getStoredSquads } = store.getState().leaguesReducer;
  expect(getStoredSquads[match_id]?.[id]?.total_joined_squads).toBe(1);
  expect(store.getState().userReducer.walletBalance).toMatchObject({ total_amount: 75, perq });
});

test('the user never pays more than the shown price', async () => {
  const league = match.leagues.find((one) => one.freeSlots > 9 && one.record.entry_fee === 29)!;
  const [first, second = saveSquad(sandbox, match, me())] = getSquads();
  // The code is only for the first squad, which has joined without it since.
  join(sandbox.world, me(), league, [first!]);
  const promoCode = { id: 9, data: { nThSquad: [1], discount_type: 'free' } };
  const balanceBefore = getBalance();
  const body = { match_id: match.id, league_id: league.record.id, squad_id: [second.id] };
  for (const fee of ['FREE', 25, 29] as const) {
    const shown = { fee, promoCode };
    // Without the current fee, the shown one counts.
    if (fee === 29) {
      const path = `/match/leagues/${league.record.id}`;
      sandbox.interference.add({ path, method: 'GET', cut: true, times: 2 });
    }
    await store.dispatch(
      joinLeague.joinLeagueMultipleSquad(body, undefined, undefined, undefined, shown),
    );
    const { description } = store.getState().commonReducer.errorMessage;
    expect([description, getBalance()]).toEqual(
      fee === 29
        ? [expect.stringContaining('MY LEAGUES'), balanceBefore - 29]
        : [expect.stringContaining('No money was deducted'), balanceBefore],
    );
  }
  const similar = { match_id: match.id, league_id: league.record.id, squad_id: second.id };
  await store.dispatch(joinLeague.rejoinH2HLeague(similar, undefined, { fee: 25 }));
  expect(store.getState().commonReducer.errorMessage.description).toContain('fee has changed');
});

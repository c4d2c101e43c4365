import { act, cleanupAsync, fireEvent, screen } from '@testing-library/react-native';
import type { GestureResponderEvent } from 'react-native';

import { mockMoneyActionCreator } from '../../../test/mockMoneyActionCreator';
import { currentRoute, openScreen } from '../../../test/openScreen';
import { app } from '../../../test/platform/app';
import { network } from '../../../test/platform/network';
import { type Actions, actions } from '../../api';
import { enteringLeague, notifyScreens } from '../../api/payments/moneyOperations';
import * as t from '../../core/actionTypes';
import { wait } from '../../core/async/wait';
import type { League } from '../../core/records/league';
import type { PromoCodeEntry } from '../../core/records/offers';
import { appStorage, storeData } from '../../core/storage/storage';
import { store } from '../../core/store';
import { NavigationService } from '../../shell/NavigationService';
import { trackTaps } from '../../ui/hooks/tapRun';
import { eventHandlers } from '../../ui/hooks/useAfterRender';

jest.mock('../../api/deposits/checkoutOrders');

const league = {
  id: 5,
  match_id: 7,
  league_type: 'pyramid',
  entry_fee: 49,
  wallet_unutilized_amount: 500,
  winning_amount_splitup: { multipleEntries: 6 },
};

async function open({ userReducer = {}, appliedPromoCode = {}, entry_fee = 49 } = {}) {
  const shownLeague = { ...league, entry_fee };
  const joinLeagueMultipleSquad = jest.fn<
    Promise<void>,
    Parameters<Actions['joinLeagueMultipleSquad']>
  >(async (_body, onJoined) => onJoined?.());
  const rejoinH2HLeague = jest.fn<Promise<void>, Parameters<Actions['rejoinH2HLeague']>>(
    () => new Promise<void>(() => {}),
  );
  const setTooltipCoachMarks = jest.fn();
  const getJoinLeagueDetails = jest.fn<Promise<void>, Parameters<Actions['getJoinLeagueDetails']>>(
    async (id, onLoaded) => {
      store.dispatch({ type: t.GET_PROMO_CODES, promoCodes: [] });
      onLoaded?.({ ...shownLeague, id });
    },
  );
  const modifyPromoCode = jest.fn(async () => {});
  const getPromoCodes = jest.fn(async () => {});
  const leaguesByMatchId = jest.fn(async () => true);
  const mocks = {
    leaguesByMatchId,
    modifyPromoCode,
    getPromoCodes,
    joinLeagueMultipleSquad,
    rejoinH2HLeague,
    setTooltipCoachMarks,
    getJoinLeagueDetails,
  };
  jest.useFakeTimers({ advanceTimers: true });
  await openScreen('JoinLeague', {
    params: { league_id: 5, match_id: 7 },
    user: { dob: '1994-08-12', state: 'KA' },
    store: {
      userReducer,
      leaguesReducer: {
        appliedPromoCode,
        joinLeagueDetailsByMatchId: { 7: { 5: shownLeague, 6: { ...shownLeague, id: 6 } } },
        squadsByMatchId: {
          7: { squads: [1, 2, 3].map((id) => ({ id, team_name: `Squad ${id}` })) },
        },
      },
    },
    actions: {
      ...mocks,
      joinLeagueMultipleSquad: mockMoneyActionCreator(joinLeagueMultipleSquad, ({ league_id }) =>
        enteringLeague(league_id),
      ),
      rejoinH2HLeague: mockMoneyActionCreator(rejoinH2HLeague, ({ league_id }) =>
        enteringLeague(league_id),
      ),
    },
  });
  await advanceTime(1000);
  return mocks;
}
afterEach(() => jest.useRealTimers());

const join = () => act(async () => fireEvent.press(screen.getByText('JOIN WITH ₹49')));
const advanceTime = (time: number) => act(async () => jest.advanceTimersByTime(time));

test.each([
  ['a double tap gets an immediate response', 0, [400]],
  ['the user keeps tapping after an immediate response', 0, [1300, 2600, 3900]],
  ['the user keeps tapping until a late response', 3000, [1500, 3100, 3500]],
])('repeated taps join with only one squad if %s', async (_condition, delay, presses) => {
  const { joinLeagueMultipleSquad } = await open();
  joinLeagueMultipleSquad.mockImplementation(async (_body, onJoined) => {
    if (delay) await new Promise((resolve) => setTimeout(resolve, delay));
    onJoined?.();
  });
  await join();
  let now = 0;
  for (const press of presses) {
    await advanceTime(press - now);
    now = press;
    await join();
  }
  expect(joinLeagueMultipleSquad).toHaveBeenCalledTimes(1);
  await advanceTime(2600);
  await join();
  const squads = joinLeagueMultipleSquad.mock.calls.map(([body]) => body);
  expect(squads).toMatchObject([{ squad_id: [1] }, { squad_id: [2] }]);
  await advanceTime(4000);
});

test('all selected squads join in one request', async () => {
  const { joinLeagueMultipleSquad } = await open();
  fireEvent.press(screen.getByText('Select All'));
  await act(async () => fireEvent.press(screen.getByText('JOIN WITH ₹147')));
  const squads = joinLeagueMultipleSquad.mock.calls.map(([body]) => body.squad_id);
  expect(squads).toEqual([[1, 2, 3]]);
  await advanceTime(1000);
});

test('the user can replace the preselected squad', async () => {
  const { joinLeagueMultipleSquad } = await open();
  fireEvent.press(screen.getByText('Squad 1'));
  screen.getByText('CHOOSE A SQUAD');
  fireEvent.press(screen.getByText('Squad 3'));
  await join();
  expect(joinLeagueMultipleSquad.mock.calls[0]?.[0]).toMatchObject({ squad_id: [3] });
  await advanceTime(1000);
});

test('of several fast taps, only those before the one on the join button count', async () => {
  const { joinLeagueMultipleSquad } = await open();
  await advanceTime(1300);
  // A busy phone delivers all taps before the next render.
  await act(async () => {
    for (const label of ['Squad 1', 'Squad 3', 'JOIN WITH ₹49', 'Squad 1']) {
      fireEvent.press(screen.getByText(label));
      eventHandlers.onTouchEndCapture();
    }
  });
  expect(joinLeagueMultipleSquad.mock.calls[0]?.[0]).toMatchObject({ squad_id: [3] });
  await advanceTime(1000);
});

test('a late response to a join keeps the squad that was selected since then', async () => {
  const { joinLeagueMultipleSquad } = await open();
  fireEvent.press(screen.getByText('Squad 1'));
  fireEvent.press(screen.getByText('Squad 3'));
  act(() => void notifyScreens(enteringLeague(5), { type: 'joined', squads: [1] }));
  await advanceTime(3000);
  await join();
  expect(joinLeagueMultipleSquad.mock.calls[0]?.[0]).toMatchObject({ squad_id: [3] });
  await advanceTime(1000);
});

test('the leagues of the match are reloaded after a reconnect', async () => {
  const { leaguesByMatchId } = await open();
  expect(leaguesByMatchId).toHaveBeenCalledTimes(1);
  act(() => network.report(false));
  await act(async () => network.report(true));
  expect(leaguesByMatchId.mock.calls).toEqual([[7], [7]]);
});

test('the join button does nothing after the match has started', async () => {
  const { joinLeagueMultipleSquad } = await open();
  const matchData = { id: 7, match_status: 'ongoing' } as const;
  act(() => void store.dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchId: 7, matchData }));
  await join();
  expect(joinLeagueMultipleSquad).not.toHaveBeenCalled();
});

test('a tap right after returning to the screen is ignored', async () => {
  const { joinLeagueMultipleSquad } = await open();
  act(() => NavigationService.navigate('QuickCheck'));
  act(() => NavigationService.goBack());
  await advanceTime(400);
  await join();
  expect(joinLeagueMultipleSquad).not.toHaveBeenCalled();
});

test('the league is reloaded when the user returns to the app', async () => {
  const { getJoinLeagueDetails } = await open();
  getJoinLeagueDetails.mockClear();
  await act(async () => app.enter('background'));
  expect(getJoinLeagueDetails).not.toHaveBeenCalled();
  await act(async () => app.enter('active'));
  expect(getJoinLeagueDetails).toHaveBeenCalledTimes(1);
});

test('a series of taps that began on the previous screen is ignored', async () => {
  const { joinLeagueMultipleSquad } = await open();
  const touch = (pageX: number) =>
    trackTaps({ nativeEvent: { pageX, pageY: 800 } } as GestureResponderEvent);
  act(() => NavigationService.navigate('QuickCheck'));
  touch(195);
  await advanceTime(50);
  act(() => NavigationService.goBack());
  await advanceTime(1300);
  touch(200);
  await join();
  expect(joinLeagueMultipleSquad).not.toHaveBeenCalled();
  await advanceTime(1300);
  touch(90);
  await join();
  expect(joinLeagueMultipleSquad).toHaveBeenCalledTimes(1);
  await advanceTime(4000);
});

test('a reopened league shows the join in progress and ignores further taps', async () => {
  const { joinLeagueMultipleSquad } = await open();
  let succeed = () => {};
  joinLeagueMultipleSquad.mockImplementation(async (_body, onJoined) => {
    await new Promise<void>((resolve) => (succeed = resolve));
    onJoined?.();
  });
  await join();
  await cleanupAsync();
  const again = await open();
  const button = screen.getByRole('button', { name: 'JOIN WITH ₹49' });
  expect(button).toBeBusy();
  fireEvent.press(button);
  await act(async () => succeed());
  await join();
  expect(again.joinLeagueMultipleSquad).not.toHaveBeenCalled();
  await advanceTime(2600);
  await join();
  const squads = again.joinLeagueMultipleSquad.mock.calls.map(([body]) => body);
  expect(squads).toMatchObject([{ squad_id: [2] }]);
  await advanceTime(4000);
});

test('"Still checking…" is shown if a join takes long', async () => {
  const { joinLeagueMultipleSquad } = await open();
  joinLeagueMultipleSquad.mockImplementation(() => new Promise(() => {}));
  await join();
  expect(screen.queryByText('Still checking…')).toBeNull();
  await advanceTime(11_000);
  screen.getByText('Still checking…');
});

test('the match gets the time of the join only after a join', async () => {
  const leave = () => act(() => fireEvent.press(screen.getByLabelText('Back')));
  const leagueData = { ...league, total_joined_squads: 1, joined_squad_ids: [1] };
  await open();
  act(() => void store.dispatch({ type: t.GET_JOIN_LEAGUE_DETAILS, leagueData }));
  leave();
  expect(currentRoute()).toMatchObject({ name: 'Leagues', params: { joinedAt: undefined } });
  await open();
  await join();
  leave();
  expect(currentRoute()).toMatchObject({
    name: 'Leagues',
    params: { joinedAt: expect.any(Number) },
  });
  // During the tour, the match opens if no other squad can join.
  const { joinLeagueMultipleSquad } = await open({ userReducer: { tooltipCoachMarkStatus: true } });
  joinLeagueMultipleSquad.mockImplementation(async (_body, _onJoined, onClosed) =>
    onClosed?.(league),
  );
  await join();
  expect(currentRoute()).toMatchObject({
    name: 'Leagues',
    params: { joinedAt: expect.any(Number) },
  });
});

test('no other join starts while the user joins a similar league', async () => {
  const { joinLeagueMultipleSquad, rejoinH2HLeague } = await open();
  joinLeagueMultipleSquad.mockImplementation(async (_body, _onJoined, _onClosed, onFull) =>
    onFull?.(true),
  );
  await join();
  screen.getByText(/similar League for ₹49/);
  await act(async () => fireEvent.press(screen.getByText('YES, JOIN')));
  await advanceTime(1500);
  fireEvent.press(screen.getByText('Squad 2'));
  await join();
  expect(joinLeagueMultipleSquad).toHaveBeenCalledTimes(1);
  expect(rejoinH2HLeague).toHaveBeenCalledWith(
    { match_id: 7, league_id: 5, squad_id: 1 },
    expect.any(Function),
    { fee: 49 },
  );
});

test.each([
  [
    'is refused if the league is full by now',
    { max_limit: 9, total_count: 9 },
    'LEAGUE ALREADY FILLED',
  ],
  [
    'is refused if the league has one place for two squads',
    { max_limit: 9, total_count: 8 },
    'TOO MANY SQUADS',
  ],
  ['opens the deposit if the league has room', {}, undefined],
])('adding money %s', async (_condition, slots, refusal) => {
  const leagueWithoutMoney = {
    ...league,
    wallet_unutilized_amount: 0,
    wallet_withdrawal_amount: 0,
  };
  const { getJoinLeagueDetails } = await open();
  const response = (leagueData: League) =>
    store.dispatch({ type: t.GET_JOIN_LEAGUE_DETAILS, leagueData });
  act(() => void response(leagueWithoutMoney));
  fireEvent.press(screen.getByText('Squad 2'));
  getJoinLeagueDetails.mockImplementation(async (_id, onLoaded) => {
    response({ ...leagueWithoutMoney, ...slots });
    onLoaded?.({ ...leagueWithoutMoney, ...slots });
  });
  await act(async () => fireEvent.press(screen.getByText('ADD ₹98 TO WALLET')));
  await advanceTime(100);
  expect(currentRoute().name).toBe(refusal ? 'JoinLeague' : 'AddMoney');
  if (refusal) screen.getByText(refusal);
});

test('adding money is refused if the match was cancelled', async () => {
  const { getJoinLeagueDetails } = await open();
  const leagueWithoutMoney = {
    ...league,
    wallet_unutilized_amount: 0,
    wallet_withdrawal_amount: 0,
  };
  getJoinLeagueDetails.mockImplementation(async (_id, onLoaded) => onLoaded?.(leagueWithoutMoney));
  act(
    () => void store.dispatch({ type: t.GET_JOIN_LEAGUE_DETAILS, leagueData: leagueWithoutMoney }),
  );
  const matchByMatchId = async () => {
    const matchData = { id: 7, match_status: 'cancelled' } as const;
    store.dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchId: 7, matchData });
    return true;
  };
  Object.assign(actions, { matchByMatchId });
  await act(async () => fireEvent.press(screen.getByText('ADD ₹49 TO WALLET')));
  await advanceTime(100);
  expect(currentRoute().name).toBe('JoinLeague');
});

test.each([
  ['a deposit that is not in the wallet yet', true],
  ['a checkout that was open when Android closed the app', undefined],
])('%s stops a tap, and impatient ones after it', async (id, isFinished) => {
  const { getJoinLeagueDetails } = await open();
  const leagueData = { ...league, wallet_unutilized_amount: 0, wallet_withdrawal_amount: 0 };
  let loadingTime = 0;
  getJoinLeagueDetails.mockImplementation(async (_id, onLoaded) => {
    await wait(loadingTime);
    onLoaded?.(leagueData);
  });
  act(() => void store.dispatch({ type: t.GET_JOIN_LEAGUE_DETAILS, leagueData }));
  const order = { id, since: Date.now(), isFinished };
  await storeData('openOrders of undefined', JSON.stringify([order]));
  for (const [duration, pause, route] of [
    [0, 1300, 'JoinLeague'],
    // The tap is early, even if the check after it takes long.
    [1800, 2000, 'JoinLeague'],
    [0, 500, 'AddMoney'],
  ] as const) {
    loadingTime = duration;
    await act(async () => fireEvent.press(screen.getByText('ADD ₹49 TO WALLET')));
    await advanceTime(duration);
    await advanceTime(pause);
    expect(currentRoute().name).toBe(route);
    if (route === 'JoinLeague') screen.getByText('Payment not added yet');
  }
  await appStorage.remove(['openOrders of undefined']);
});

test('a league without balances uses those of the wallet', async () => {
  const wallet = { total_amount: 9, unutilized_amount: 9, withdrawal_amount: 0, bonus_amount: 0 };
  const { getJoinLeagueDetails } = await open({ userReducer: { walletBalance: wallet } });
  const leagueData = { ...league, wallet_unutilized_amount: undefined };
  getJoinLeagueDetails.mockImplementation(async (_id, onLoaded) => onLoaded?.(leagueData));
  act(() => void store.dispatch({ type: t.GET_JOIN_LEAGUE_DETAILS, leagueData }));
  await act(async () => fireEvent.press(screen.getByText('ADD ₹40 TO WALLET')));
  await advanceTime(100);
  expect(currentRoute()).toMatchObject({ name: 'AddMoney', params: { deposit_amount: 40 } });
});

test.each([
  ['opens the deposit', 9, { name: 'AddMoney', params: { deposit_amount: 40 } }],
  ['joins if an earlier deposit has arrived', 49, { name: 'JoinLeague' }],
])('with too little money for a similar league, the app %s', async (_condition, cash, route) => {
  const data = { squad_position: 'any', discount_type: 'free' } as const;
  const { joinLeagueMultipleSquad, rejoinH2HLeague, getJoinLeagueDetails } = await open({
    appliedPromoCode: { id: 9, is_applied: true, appliedTo: 5, data },
  });
  const leagueData = { ...league, wallet_unutilized_amount: 9, wallet_withdrawal_amount: 0 };
  act(() => void store.dispatch({ type: t.GET_JOIN_LEAGUE_DETAILS, leagueData }));
  getJoinLeagueDetails.mockImplementation(async (_id, onLoaded) =>
    onLoaded?.({ ...leagueData, wallet_unutilized_amount: cash }),
  );
  joinLeagueMultipleSquad.mockImplementation(async (_body, _onJoined, _onClosed, onFull) =>
    onFull?.(true),
  );
  await act(async () => fireEvent.press(screen.getByText('JOIN FOR FREE')));
  await act(async () => fireEvent.press(screen.getByText('YES, JOIN')));
  await advanceTime(100);
  expect(currentRoute()).toMatchObject(route);
  expect(rejoinH2HLeague).toHaveBeenCalledTimes(cash < 49 ? 0 : 1);
});

test('the tour for new users ends after the first join', async () => {
  const { setTooltipCoachMarks } = await open({
    userReducer: { tooltipCoachMarkStatus: true, tooltipCoachMarkSteps: 3 },
  });
  await join();
  await advanceTime(800);
  expect(setTooltipCoachMarks).toHaveBeenCalledWith(false);
});

test.each([
  ['this league lowers the fee', 5, 'JOIN WITH ₹37', { promo_code_id: 9 }],
  ['another league is ignored', 6, 'JOIN WITH ₹49', { promo_code_id: undefined }],
])('a promo code applied to %s', async (_condition, appliedTo, price, sent) => {
  const data = { squad_position: 'any', discount_type: 'discount', discount: 25 };
  const { joinLeagueMultipleSquad } = await open({
    appliedPromoCode: { id: 9, is_applied: true, appliedTo, data },
  });
  await act(async () => fireEvent.press(screen.getByText(price)));
  expect({ promo_code_id: undefined, ...joinLeagueMultipleSquad.mock.calls[0]?.[0] }).toMatchObject(
    sent,
  );
  await advanceTime(1000);
});

test('the user can only join after the promo codes are loaded', async () => {
  const data = { type: 'league', league_id: 5, nThSquad: [1], discount_type: 'free' };
  const { getPromoCodes, joinLeagueMultipleSquad } = await open();
  act(() => void store.dispatch({ type: t.REMOVE_APPLIED_PROMO_CODE }));
  await join();
  expect(joinLeagueMultipleSquad).not.toHaveBeenCalled();

  getPromoCodes.mockImplementation(async () => {
    const promoCodes = [{ id: 9, is_applied: true, data }];
    store.dispatch({ type: t.GET_PROMO_CODES, promoCodes });
  });
  await advanceTime(10_000);
  await act(async () => fireEvent.press(screen.getByText('JOIN FOR FREE')));
  const [body, , , , shown] = joinLeagueMultipleSquad.mock.calls[0] ?? [];
  expect(body).toMatchObject({ promo_code_id: 9 });
  expect(shown).toMatchObject({ fee: 'FREE', promoCode: { id: 9 } });
  await advanceTime(1000);
});

test('a free league is joined with a shown fee of 0', async () => {
  const { joinLeagueMultipleSquad } = await open({ entry_fee: 0 });
  await act(async () => fireEvent.press(screen.getByText('JOIN FOR FREE')));
  expect(joinLeagueMultipleSquad.mock.calls[0]?.[4]).toMatchObject({ fee: 0 });
  await advanceTime(1000);
});

describe('if the promo codes cannot be loaded', () => {
  const openWithoutCodes = async (isRefused: boolean, codes: PromoCodeEntry[] = []) => {
    const mocks = await open();
    act(() => {
      store.dispatch({ type: t.REMOVE_APPLIED_PROMO_CODE });
      store.dispatch({ type: t.PROMOCODE_FOR_LEAGUE, promoCode: codes });
      if (isRefused) store.dispatch({ type: t.GET_PROMO_CODES, unableToFetch: true });
    });
    return mocks;
  };

  test.each([
    ['immediately after an error', true, 0],
    ['after five seconds without a response', false, 5000],
  ])('the user joins at the full fee %s', async (_condition, isRefused, wait) => {
    const { joinLeagueMultipleSquad } = await openWithoutCodes(isRefused);
    if (wait) {
      await advanceTime(wait - 2000);
      await join();
      expect(joinLeagueMultipleSquad).not.toHaveBeenCalled();
      await advanceTime(2000);
    }
    await join();
    const entered = joinLeagueMultipleSquad.mock.calls.map(([body]) => body);
    expect(entered).toEqual([{ match_id: 7, league_id: 5, squad_id: [1] }]);
    await advanceTime(1000);
  });

  test('the promo code of the league cards is used while it has uses left', async () => {
    const data = { type: 'league', league_id: 5, nThSquad: [1, 2], discount_type: 'free' };
    const code = { id: 9, is_applied: true, redemption_count: 1, data };
    const { joinLeagueMultipleSquad } = await openWithoutCodes(true, [code]);
    await act(async () => fireEvent.press(screen.getByText('JOIN FOR FREE')));
    expect(joinLeagueMultipleSquad.mock.calls[0]?.[0]).toMatchObject({ promo_code_id: 9 });
    await advanceTime(3000);
    screen.getByText('JOIN WITH ₹49');
  });
});

test('a selected squad that joined from another phone is not replaced', async () => {
  const { joinLeagueMultipleSquad } = await open();
  const leagueData = { ...league, joined_squad_ids: [1], total_joined_squads: 1 };
  act(() => void store.dispatch({ type: t.GET_JOIN_LEAGUE_DETAILS, leagueData }));
  await act(async () => fireEvent.press(screen.getByText('CHOOSE A SQUAD')));
  expect(joinLeagueMultipleSquad).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Squad 3'));
  await join();
  expect(joinLeagueMultipleSquad.mock.calls[0]?.[0]).toMatchObject({ squad_id: [3] });
  await advanceTime(1000);
});

test('a promo code cannot be used for two joins at the same time', async () => {
  const data = { squad_position: 'any', discount_type: 'discount', discount: 25 };
  const { joinLeagueMultipleSquad } = await open({
    appliedPromoCode: { id: 9, is_applied: true, redemption_count: 1, data },
  });
  let succeed = () => {};
  joinLeagueMultipleSquad.mockImplementation(async (_body, onJoined) => {
    await new Promise<void>((resolve) => (succeed = resolve));
    onJoined?.();
  });
  await act(async () => fireEvent.press(screen.getByText('JOIN WITH ₹37')));
  await act(async () => NavigationService.navigate('JoinLeague', { league_id: 6, match_id: 7 }));
  await advanceTime(4000);
  const button = screen.getByRole('button', { name: 'JOIN WITH ₹37' });
  expect(button).toBeBusy();
  await act(async () => fireEvent.press(button));
  expect(joinLeagueMultipleSquad).toHaveBeenCalledTimes(1);
  await act(async () => succeed());
  expect(screen.getByRole('button', { name: /^JOIN/ })).not.toBeBusy();
  await advanceTime(1000);
});

test('an expired promo code lowers the fee again if it is extended', async () => {
  const codeFor = (time: number): PromoCodeEntry => {
    const expiry_date = new Date(Date.now() + time).toISOString();
    const data = { squad_position: 'any', discount_type: 'discount', discount: 25 } as const;
    return { id: 9, is_applied: true, appliedTo: 5, data, expiry_date };
  };
  const { getPromoCodes } = await open({ appliedPromoCode: codeFor(5000) });
  screen.getByText('JOIN WITH ₹37');
  getPromoCodes.mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 1000));
    const appliedPromoCode = codeFor(60_000);
    store.dispatch({ type: t.CHECK_PROMO_AVAILABILITY, appliedPromoCode });
  });
  await advanceTime(5000);
  screen.getByText('JOIN WITH ₹49');
  await advanceTime(1000);
  screen.getByText('JOIN WITH ₹37');
  expect(getPromoCodes).toHaveBeenCalledTimes(1);
});

test('a tap on the applied promo code removes it', async () => {
  const appliedPromoCode = { id: 9, promo_code: 'QUARTER', is_applied: true, appliedTo: 5 };
  const { modifyPromoCode } = await open({ appliedPromoCode });
  await act(async () => fireEvent.press(screen.getByText('QUARTER')));
  expect(modifyPromoCode).toHaveBeenCalledWith(9, expect.objectContaining({ league_id: 5 }));
});

test('the open screen loads another league if its params change', async () => {
  const { getJoinLeagueDetails } = await open();
  await act(async () => NavigationService.navigate('JoinLeague', { league_id: 6 }));
  expect(getJoinLeagueDetails.mock.calls.map(([id]) => id)).toEqual([5, 6]);
});

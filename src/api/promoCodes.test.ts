import { callbackMock, setUpSignedInUser, testActionCreators } from '../../test/actionCreators';
import { waitUntil } from '../../test/waitUntil';
import * as t from '../core/actionTypes';
import { GET_PROMO_CODES } from '../core/endpoints';
import { store } from '../core/store';
import { actions } from './index';
import { joinLeagueMultipleSquad } from './joinLeague';
import { checkPromoCodeAvailability } from './older/wallet';
import * as promoCodes from './promoCodes';

const { sandbox, me } = setUpSignedInUser();
const league = { league_id: 1, match_id: 1, league_type: 'pyramid', entry_fee: 50 };
const getCodes = () => sandbox.world.promoCodes.listFor(me().id);
const UNAVAILABLE = 'Promocode unavailable. Please try Again';

testActionCreators<typeof promoCodes>(sandbox, {
  getPromoCodes: [
    () => promoCodes.getPromoCodes(league),
    () => ({
      state: {
        'leaguesReducer.promoCodes.length': getCodes().length,
        'leaguesReducer.promoCodes.0.is_applicable': true,
      },
    }),
    { dispatched: [{ type: t.GET_PROMO_CODES, unableToFetch: true }] },
  ],
  getPromocodeForLeagues: [
    () => promoCodes.getPromocodeForLeagues(callbackMock),
    () => ({
      callbackCalls: [[getCodes()]],
      state: { 'leaguesReducer.promocodeForLeague': getCodes() },
    }),
    {},
  ],
  applyPromoCode: [
    () =>
      promoCodes.applyPromoCode({ ...league, promo_code: 'SUPER25' }, callbackMock, callbackMock),
    { callbackCalls: [[]], state: { 'leaguesReducer.appliedPromoCode.is_applied': true } },
    { status: 400, callbackCalls: [[UNAVAILABLE]] },
  ],
  modifyPromoCode: [
    () => {
      const { id = 0 } = store.getState().leaguesReducer.appliedPromoCode;
      return promoCodes.modifyPromoCode(id, league);
    },
    { state: { 'leaguesReducer.appliedPromoCode': {} } },
    {},
  ],
  countPromoCodeUse: [
    () => {
      store.dispatch(promoCodes.setLikeDislike([{ id: 1, redemption_count: 1 }]));
      return promoCodes.countPromoCodeUse(1);
    },
    { state: { 'leaguesReducer.promocodeForLeague.0.redeemed_count': 1 } },
  ],
  removeAppliedPromoCode: [
    () => promoCodes.removeAppliedPromoCode(),
    { state: { 'leaguesReducer.appliedPromoCode': {} } },
  ],
  setLikeDislike: [
    () => promoCodes.setLikeDislike([{ id: 1, user_feedback: 'LIKE' }]),
    { state: { 'leaguesReducer.promocodeForLeague.0.user_feedback': 'LIKE' } },
  ],
});

test('a used-up code is removed when the codes are loaded', async () => {
  const duel = { league_id: 2, match_id: 1, league_type: 'head_to_head', entry_fee: 100 };
  await store.dispatch(promoCodes.applyPromoCode({ ...duel, promo_code: 'DUELFREE' }));
  const { appliedPromoCode } = store.getState().leaguesReducer;
  expect(appliedPromoCode.promo_code).toBe('DUELFREE');
  sandbox.world.promoCodes.redeem(me().id, Number(appliedPromoCode.id));
  await store.dispatch(promoCodes.getPromoCodes(duel));
  expect(store.getState().leaguesReducer.appliedPromoCode).toEqual({});
});

test('a removed code gives no discount, even if the codes cannot be loaded', async () => {
  await store.dispatch(promoCodes.applyPromoCode({ ...league, promo_code: 'SUPER25' }));
  await store.dispatch(promoCodes.getPromocodeForLeagues());
  const appliedCodes = () =>
    store.getState().leaguesReducer.promocodeForLeague.filter((one) => one.is_applied);
  const [code] = appliedCodes();
  sandbox.interference.add({ path: '/user/promocode', method: 'GET', status: 500, times: 2 });
  await store.dispatch(promoCodes.modifyPromoCode(code!.id!, league));
  expect(appliedCodes()).toEqual([]);
});

test('the animation for an applied code ends after three seconds', async () => {
  await store.dispatch(promoCodes.applyPromoCode({ ...league, promo_code: 'SUPER25' }));
  expect(store.getState().leaguesReducer.promoCodeAnimationVisible).toBe(true);
  await new Promise((resolve) => setTimeout(resolve, 3050));
  expect(store.getState().leaguesReducer.promoCodeAnimationVisible).toBe(false);
});

test('a code is applied even if the response gets lost', async () => {
  callbackMock.mockClear();
  const onError = jest.fn();
  sandbox.interference.add({ path: '/user/promocode/applycode', lost: true });
  const body = { ...league, promo_code: 'super25' };
  await store.dispatch(promoCodes.applyPromoCode(body, callbackMock, onError));
  expect([callbackMock.mock.calls.length, onError.mock.calls.length]).toEqual([1, 0]);
  expect(store.getState().leaguesReducer.appliedPromoCode.promo_code).toBe('SUPER25');
});

test('a code can be applied and removed with status 201', async () => {
  const path = '/user/promocode/';
  const promoCode = { id: 5, promo_code: 'SUPER25', is_applied: 1 };
  const onError = jest.fn();
  sandbox.interference.add({ path, status: 201, body: { promoCode } });
  const body = { ...league, promo_code: 'SUPER25' };
  await store.dispatch(promoCodes.applyPromoCode(body, undefined, onError));
  const appliedCode = () => store.getState().leaguesReducer.appliedPromoCode;
  expect(appliedCode()).toMatchObject({ id: 5, is_applied: true });
  expect(onError).not.toHaveBeenCalled();

  sandbox.interference.add({ path, status: 201, body: { message: 'Done' } });
  await store.dispatch(promoCodes.modifyPromoCode(5, league));
  expect(appliedCode()).toEqual({});
});

test('a late response neither changes the code of the next league nor restores a removed code', async () => {
  const loadCodes = (league_id: number, delay = 0, league_type = league.league_type) => {
    if (delay) sandbox.interference.add({ path: '/user/promocode', method: 'GET', delay });
    return store.dispatch(promoCodes.getPromoCodes({ ...league, league_id, league_type }));
  };
  const appliedCode = () => store.getState().leaguesReducer.appliedPromoCode;
  sandbox.world.promoCodes.apply(me().id, 'SUPER25', league);

  const late = loadCodes(2, 200);
  await loadCodes(3);
  await late;
  expect(appliedCode()).toMatchObject({ promo_code: 'SUPER25', appliedTo: 3 });

  const later = loadCodes(3, 200);
  store.dispatch(promoCodes.removeAppliedPromoCode());
  await later;
  expect(appliedCode()).toEqual({});

  // A request for another league does not remove the code.
  const own = loadCodes(3, 100);
  await new Promise((resolve) => setTimeout(resolve, 50));
  await Promise.all([own, loadCodes(4, 200, 'head_to_head')]);
  expect(appliedCode()).toMatchObject({ promo_code: 'SUPER25', appliedTo: 3 });
});

test('an empty response means no codes, and a refusal without a message has a default one', async () => {
  const path = new URL(GET_PROMO_CODES).pathname;
  sandbox.interference.add({ path, status: 200, body: {} });
  const onLoaded = jest.fn();
  await actions.getPromocodeForLeagues(onLoaded);
  expect(onLoaded).toHaveBeenCalledWith([]);

  const message = { code: 'NOT_FOUND' };
  sandbox.interference.add({ path: '/', status: 404, body: { title: null, message } });
  await store.dispatch(checkPromoCodeAvailability('SUPER25'));
  expect(store.getState().commonReducer.errorMessage).toMatchObject({
    title: 'Promo Code Not Available',
    description: 'Prmocode unavailable. Please try Again',
  });
});

test('a code that was used up on another phone stops the join and is removed', async () => {
  const { ledger, matches, promoCodes: promoCodeStore } = sandbox.world;
  const match = matches.matches.find(
    (one) => one.isUpcoming && !one.isClosed && one.squads.of(me()).length > 0,
  )!;
  const { record } = match.leagues.find(
    (one) =>
      one.record.league_type === 'pyramid' &&
      one.freeSlots > 9 &&
      !match.joined.get(me())?.has(one),
  )!;
  const body = { match_id: match.id, league_id: record.id };
  const { league_type, entry_fee } = record;
  const applying = { ...body, league_type, entry_fee, promo_code: 'SUPER25' };
  await store.dispatch(promoCodes.applyPromoCode(applying));
  const { id: code, redemption_count } = store.getState().leaguesReducer.appliedPromoCode;
  const id = Number(code);
  for (let uses = 0; uses < Number(redemption_count); uses++) promoCodeStore.redeem(me().id, id);

  const before = ledger.walletBalance(me().id).total_amount;
  const squad_id = [match.squads.of(me())[0]!.id];
  await store.dispatch(joinLeagueMultipleSquad({ ...body, squad_id, promo_code_id: id }));
  expect(ledger.walletBalance(me().id).total_amount).toBe(before);
  await waitUntil(() => store.getState().leaguesReducer.appliedPromoCode.id === undefined);
});

import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import { app } from '../../../test/platform/app';
import { payment } from '../../../test/platform/payment';
import type { Actions } from '../../api';
import { setDepositOffers, setTransitionFilter } from '../../api/common';
import * as orders from '../../api/deposits/checkoutOrders';
import { endSession } from '../../api/http/client';
import * as t from '../../core/actionTypes';
import type { MatchStatus } from '../../core/records/match';
import type { OrderVerification } from '../../core/records/wallet';
import { appStorage } from '../../core/storage';
import { store } from '../../core/store';
import { NavigationService } from '../../shell/NavigationService';

jest.mock('../../api/deposits/checkoutOrders');
const { fetchCheckoutDetails, verifyCheckoutOrder } = jest.mocked(orders);

let order = { payment_session_id: '', order_id: '' };
let today = Date.now();
let orderCount = 0;
/** Each try gets an order of its own. */
const nextOrder = async () => {
  orderCount += 1;
  order = { payment_session_id: `session_${orderCount}`, order_id: `order_${orderCount}` };
  return order;
};
const card = { bonus_id: 7 };
const credited = { txStatus: 'SUCCESS', orderStatus: 'PAID' };
const pending = { txStatus: 'PENDING', orderStatus: 'ACTIVE' };
const failed = { txStatus: 'FAILED', orderStatus: 'EXPIRED', reason: 'Declined' };
const cancelled = { status: 'FAILED', message: '', code: 'action_cancelled', type: '' };

const walletParams = { changeTab: jest.fn(), luckyCardOpen: jest.fn() };
const verifyOrder = jest.fn();
const getRewards = jest.fn();
/** Deposits are not taxed. */
const untaxed = { getUserProfile: async () => true };
const FAILURE = /Payment not completed/;
const OPEN_ORDERS = 'openOrders of undefined';

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const finishCheckout = ({ order_id } = order) =>
  act(async () => payment.report(({ onVerify }) => onVerify(order_id)));
const leaveCheckout = () =>
  act(async () => payment.report(({ onError }) => onError(cancelled, order.order_id)));
const isOpen = () => currentRoute().name === 'AddMoney';

/** The order stands as given, for whoever asks. */
function mockVerification(verification?: OrderVerification | null) {
  verifyCheckoutOrder.mockResolvedValue(verification);
  verifyOrder.mockImplementation(async (_user, _order, _onBonus, onData) =>
    onData(verification ?? undefined),
  );
}

async function openCheckout(params = {}) {
  await openScreen('AddMoney', {
    params: { deposit_amount: 37.5, ...walletParams, ...params },
    actions: { ...untaxed, verifyOrder, getRewards },
  });
  await act(async () => press('ADD MONEY'));
}

beforeEach(async () => {
  await appStorage.remove([OPEN_ORDERS]);
  // Nothing that the last test has left open is looked at.
  endSession();
  // Long after the last test, whose messages have gone.
  jest.useFakeTimers({ now: (today += 24 * 60 * 60_000) });
  jest.clearAllMocks();
  fetchCheckoutDetails.mockImplementation(nextOrder);
});
afterEach(() => jest.useRealTimers());

test.each([
  ['credited', credited, 3000, [1], []],
  ['credited with a card', { ...credited, bonus_card: card }, 0, [0], [card]],
  ['still with the bank', pending, 0, [1], []],
])('a deposit that is %s leads back', async (_end, verification, overlayMs, tabs, cards) => {
  mockVerification(verification);
  await openCheckout();
  expect(fetchCheckoutDetails.mock.calls[0]?.[0]).toBe(38);
  await finishCheckout();
  screen.getByText('waiting for confirmation');
  await wait(1000);
  if (overlayMs) {
    screen.getByText('Deposit Success.');
    await wait(overlayMs - 1);
    expect(isOpen()).toBe(true);
    await wait(1);
  }
  expect(isOpen()).toBe(false);
  expect(walletParams.changeTab.mock.calls.flat()).toEqual(tabs);
  expect(walletParams.luckyCardOpen.mock.calls.flat()).toEqual(cards);
});

test.each([
  ['failed', failed, true],
  ['failed without a reason', { ...failed, reason: '' }, false],
  ['not to be learnt', undefined, false],
])('a deposit whose end is %s stays here', async (_end, verification, isFailureShown) => {
  mockVerification(verification);
  await openCheckout();
  await finishCheckout();
  await wait(1000);
  expect(isOpen()).toBe(true);
  expect(!!screen.queryByText(FAILURE)).toBe(isFailureShown);
});

test('nobody pays in for a match that has begun, unless the payment is under way', async () => {
  const begin = (match_status: MatchStatus) =>
    act(async () => {
      const matchData = { id: 7, match_status };
      store.dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchId: 7, matchData });
    });
  mockVerification(failed);
  for (const isPaying of [false, true]) {
    await begin('upcoming');
    await openScreen('AddMoney', {
      params: { deposit_amount: 38, matchId: 7 },
      actions: { ...untaxed, verifyOrder },
    });
    if (isPaying) await act(async () => press('ADD MONEY'));
    await begin('ongoing');
    expect(isOpen()).toBe(isPaying);
    if (isPaying) {
      await finishCheckout();
      await wait(1000);
      await act(async () => press('TRY AGAIN'));
      expect(payment.open).toHaveBeenCalledTimes(1);
      expect(isOpen()).toBe(false);
    }
    screen.unmount();
  }
});

test('another try makes another order', async () => {
  mockVerification(pending);
  await openCheckout();
  await leaveCheckout();
  screen.getByText(FAILURE);
  await act(async () => press('TRY AGAIN'));
  expect(payment.open).toHaveBeenCalledTimes(2);
});

test('a checkout that was left after paying is no failure', async () => {
  mockVerification(credited);
  await openCheckout();
  await leaveCheckout();
  await wait(1000);
  screen.getByText('Deposit Success.');
});

test('another try finds the last one paid and makes no new order', async () => {
  mockVerification(pending);
  await openCheckout();
  await leaveCheckout();
  mockVerification(credited);
  await act(async () => press('TRY AGAIN'));
  await wait(1000);
  screen.getByText('Deposit Success.');
  expect(payment.open).toHaveBeenCalledTimes(1);
});

test('a new deposit stops if another check finds the last one paid in the meantime', async () => {
  mockVerification(pending);
  await openCheckout();
  await leaveCheckout();
  await wait(9500);
  mockVerification(credited);
  verifyCheckoutOrder.mockImplementationOnce(
    () => new Promise((resolve) => setTimeout(() => resolve(credited), 1000)),
  );
  await act(async () => press('TRY AGAIN'));
  await wait(1500);
  screen.getByText('Deposit Success.');
  expect(payment.open).toHaveBeenCalledTimes(1);
  expect(verifyOrder).toHaveBeenCalledTimes(1);
});

test('no new order is made before it is known whether the last one was paid', async () => {
  mockVerification(pending);
  await openCheckout();
  await leaveCheckout();
  mockVerification(undefined);
  await act(async () => press('TRY AGAIN'));
  screen.getByText('Still checking');
  expect(payment.open).toHaveBeenCalledTimes(1);
  verifyOrder.mockClear();
  mockVerification(credited);
  await wait(10_000);
  expect(verifyOrder).toHaveBeenCalledTimes(1);
});

test('who leaves the checkout on a bad line reads that nobody knows yet', async () => {
  mockVerification(undefined);
  await openCheckout();
  await leaveCheckout();
  screen.getByText('Still checking');
  expect(screen.queryByText(FAILURE)).toBeNull();
  mockVerification(credited);
  await wait(11_000);
  screen.getByText('Deposit Success.');
});

test('what the bank confirms late is told then, once, and nothing is looked at any more', async () => {
  mockVerification(pending);
  await openCheckout();
  await finishCheckout();
  await wait(1000);
  expect(isOpen()).toBe(false);
  await wait(10 * 60_000);
  verifyOrder.mockClear();
  // By now the user looks for something else in his history.
  store.dispatch(setTransitionFilter('Won'));
  mockVerification(credited);
  // However long it has taken: only a bank that does not answer is asked less often.
  await wait(10_000);
  expect(verifyOrder).toHaveBeenCalledTimes(1);
  // The answer that told of it has the lucky card, and the next one would not.
  expect(verifyOrder.mock.lastCall).toContain(credited);
  verifyOrder.mock.lastCall![2](true, card);
  expect(getRewards).toHaveBeenCalledTimes(1);
  expect(store.getState().commonReducer.transactionFilter).toBe('Won');
  verifyCheckoutOrder.mockClear();
  await wait(60_000);
  expect(verifyOrder).toHaveBeenCalledTimes(1);
  expect(verifyCheckoutOrder).not.toHaveBeenCalled();
});

const unbooked = { ...credited, orderStatus: 'ACTIVE' };

test('a paid order is announced once, and its booking is only a toast', async () => {
  mockVerification(unbooked);
  await openCheckout();
  await finishCheckout();
  await wait(1000);
  screen.getByText('Deposit Success.');
  await wait(60_000);
  expect(verifyOrder).toHaveBeenCalledTimes(1);
  // The app may have been restarted since.
  expect(await appStorage.get(OPEN_ORDERS)).toContain('"isAnnounced":true');
  await openScreen('AddMoney', {
    params: { deposit_amount: 50 },
    actions: { ...untaxed, verifyOrder },
  });
  mockVerification(credited);
  await wait(60_000);
  expect(verifyOrder).toHaveBeenCalledTimes(2);
  expect(screen.queryByText('Deposit Success.')).toBeNull();
  expect(isOpen()).toBe(true);
});

test('a new deposit stops if the last one turns out to be paid, and the next one does not', async () => {
  mockVerification(pending);
  await openCheckout();
  await leaveCheckout();
  mockVerification(unbooked);
  await act(async () => press('TRY AGAIN'));
  screen.getByText('Deposit Success.');
  expect(payment.open).toHaveBeenCalledTimes(1);
  await wait(3000);
  expect(isOpen()).toBe(false);
  await openCheckout();
  expect(payment.open).toHaveBeenCalledTimes(2);
});

test.each([
  ['paid but closed', { ...credited, orderStatus: 'EXPIRED' }],
  ['refused', failed],
])('an order that is %s is not polled', async (_state, verification) => {
  mockVerification(verification);
  await openCheckout();
  await finishCheckout();
  await wait(5000);
  verifyCheckoutOrder.mockClear();
  await wait(60_000);
  expect(verifyCheckoutOrder).not.toHaveBeenCalled();
});

test('after a cancelled payment with an unknown result, the user reads once that it is unpaid', async () => {
  const messages: (string | undefined)[] = [];
  const stop = store.subscribe(() => {
    const { title } = store.getState().commonReducer.errorMessage;
    if (title !== messages.at(-1)) messages.push(title);
  });
  mockVerification(undefined);
  await openCheckout();
  await leaveCheckout();
  mockVerification(pending);
  await wait(60_000);
  stop();
  expect(messages.filter(Boolean)).toEqual(['Still checking', 'Payment not completed']);
});

test('an answer that does not say how a payment ended does not end it', async () => {
  mockVerification({});
  await openCheckout();
  await finishCheckout();
  await wait(1000);
  mockVerification(credited);
  await wait(11_000);
  screen.getByText('Deposit Success.');
});

test('a payment that was left and one that took its place are both told', async () => {
  mockVerification(pending);
  await openCheckout();
  const first = order;
  await leaveCheckout();
  await act(async () => press('TRY AGAIN'));
  const second = order;
  mockVerification(credited);
  // Nobody can read anything under the second checkout.
  await wait(20_000);
  await finishCheckout();
  await wait(20_000);
  const verifiedIds = verifyOrder.mock.calls.map(([, id]) => id);
  expect(verifiedIds).toEqual([second.order_id, first.order_id]);
});

test.each([
  ['that the server does not know', null],
  ['that was left and never paid', pending],
])('an order %s is not looked at for ever', async (_which, verification) => {
  mockVerification(pending);
  await openCheckout();
  await leaveCheckout();
  mockVerification(verification);
  await wait(16 * 60_000);
  verifyCheckoutOrder.mockClear();
  await wait(60_000);
  expect(verifyCheckoutOrder).not.toHaveBeenCalled();
});

test('a checkout that the phone has closed is looked after when the app is in front again', async () => {
  mockVerification(credited);
  await openCheckout();
  await act(async () => app.enter('background'));
  await act(async () => app.enter('active'));
  await wait(2900);
  expect(verifyOrder).not.toHaveBeenCalled();
  await wait(200);
  screen.getByText('Deposit Success.');
});

test('a payment that a full phone cannot forget does not stand in the way of the next', async () => {
  mockVerification(credited);
  await openCheckout();
  const setSpy = jest.spyOn(appStorage, 'set').mockRejectedValue(new Error('No room'));
  await finishCheckout();
  await wait(5000);
  setSpy.mockRestore();
  await openCheckout();
  expect(payment.open).toHaveBeenCalledTimes(2);
});

test('two taps make one order', async () => {
  await openScreen('AddMoney', {
    params: { deposit_amount: 100 },
    actions: { ...untaxed, verifyOrder },
  });
  await act(async () => {
    press('ADD MONEY');
    press('ADD MONEY');
  });
  expect(fetchCheckoutDetails).toHaveBeenCalledTimes(1);
});

test('an order that comes after the user has left opens nothing', async () => {
  let response = (_order: typeof order) => {};
  fetchCheckoutDetails.mockReturnValue(new Promise((resolve) => (response = resolve)));
  await openCheckout();
  await act(async () => NavigationService.navigate('Leagues'));
  await act(async () => response(order));
  expect(payment.open).not.toHaveBeenCalled();
});

test('a deposit that ends under another screen waits for the user to return', async () => {
  mockVerification(pending);
  await openCheckout();
  await act(async () => NavigationService.navigate('Leagues'));
  await finishCheckout();
  await wait(1000);
  expect(currentRoute().name).toBe('Leagues');
  await act(async () => NavigationService.goBack());
  expect(isOpen()).toBe(false);
});

test('nothing is paid before it is known what is taxed, and leaving asks first', async () => {
  await openScreen('AddMoney', {
    params: { deposit_amount: 250, ...walletParams },
    actions: {
      getUserProfile: async () => {
        await new Promise((resolve) => setTimeout(resolve, 12_000));
        const userProfile = { gst_regulation_enabled: true };
        store.dispatch({ type: t.USER_PROFILE, userProfile });
        return true;
      },
    },
  });
  await act(async () => press('ADD MONEY'));
  expect(fetchCheckoutDetails).not.toHaveBeenCalled();
  await wait(10_000);
  // A slow line is no failure.
  expect(screen.queryByText(/could not be loaded/)).toBeNull();
  await wait(2000);
  screen.getByText('₹320');
  await act(async () => press('ADD MONEY'));
  expect(fetchCheckoutDetails.mock.calls[0]?.[0]).toBe(320);
  press('Back');
  press('NO');
  expect(isOpen()).toBe(true);
  press('Back');
  await act(async () => press('YES'));
  expect(isOpen()).toBe(false);
  expect(walletParams.changeTab).toHaveBeenCalledWith(1);
});

test.each([
  ['seconds ago', { userProfile: { gst_regulation_enabled: true } }, undefined],
  ['before a restart', {}, true],
])('while the servers do not say, the tax is what they told %s', async (_when, social, stored) => {
  if (stored) await appStorage.set('isDepositTaxed', JSON.stringify({ value: stored }));
  await openScreen('AddMoney', {
    params: { deposit_amount: 250, ...walletParams },
    store: { socialReducer: social },
    actions: { getUserProfile: () => new Promise(() => {}) },
  });
  await wait(4000);
  await act(async () => press('ADD MONEY'));
  expect(fetchCheckoutDetails).not.toHaveBeenCalled();
  await wait(1500);
  await act(async () => press('ADD MONEY'));
  expect(fetchCheckoutDetails.mock.calls[0]?.[0]).toBe(320);
  await appStorage.remove(['isDepositTaxed']);
});

describe('the bonus of an offer', () => {
  const createOffer = (amount: number) => {
    const expiry = new Date(Date.now() + 5000).toISOString();
    return { deposit_amount: amount, deposit_bonus: 10, expiry };
  };
  const openWithOffers = (getoffers: Actions['getoffers']) =>
    openScreen('AddMoney', {
      params: { deposit_amount: 100 },
      store: { commonReducer: { depositOffers: [createOffer(100)] } },
      actions: {
        ...untaxed,
        getoffers,
        setDepositOffers: (offers) => store.dispatch(setDepositOffers(offers)),
      },
    });
  const response = (amounts: number[]) =>
    jest.fn<Promise<void>, Parameters<Actions['getoffers']>>(async (onOffers) => {
      await new Promise((resolve) => setTimeout(resolve, 1000));
      const deposit_offers = amounts.map(createOffer);
      onOffers({ status: 200, data: { offers: { deposit_offers } } });
    });

  test('is promised until it ends, and the next ones are asked for', async () => {
    const getoffers = response([100]);
    await openWithOffers(getoffers);
    await wait(1000);
    screen.getByText('You will get ₹10 as bonus');
    expect(getoffers).toHaveBeenCalledTimes(1);
    await wait(5200);
    expect(screen.queryByText(/as bonus/)).toBeNull();
    expect(getoffers).toHaveBeenCalledTimes(2);
  });

  test.each([
    ['it has ended early', response([])],
    ['nobody can tell of it', jest.fn(async () => {})],
  ])('is not promised where %s', async (_how, getoffers) => {
    await openWithOffers(getoffers);
    expect(screen.queryByText(/as bonus/)).toBeNull();
    await wait(1000);
    expect(screen.queryByText(/as bonus/)).toBeNull();
    await act(async () => press('ADD MONEY'));
    expect(fetchCheckoutDetails).toHaveBeenCalledTimes(1);
  });
});

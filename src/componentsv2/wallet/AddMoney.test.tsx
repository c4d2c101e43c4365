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
import { appStorage, storeData } from '../../core/storage/storage';
import { store } from '../../core/store';
import { NavigationService } from '../../shell/NavigationService';

jest.mock('../../api/deposits/checkoutOrders');
const { fetchCheckoutDetails, verifyCheckoutOrder } = jest.mocked(orders);

let order = { payment_session_id: '', order_id: '' };
let today = Date.now();
let orderCount = 0;
/** Each attempt gets a new order. */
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

/** Both requests return this result from now on. */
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
  // Stops checks of orders from the last test.
  endSession();
  // By then, the toasts of the last test have disappeared.
  jest.useFakeTimers({ now: (today += 24 * 60 * 60_000) });
  jest.clearAllMocks();
  fetchCheckoutDetails.mockImplementation(nextOrder);
});
afterEach(() => jest.useRealTimers());

test.each([
  ['credited', credited, 3000, [1], []],
  ['credited with a card', { ...credited, bonus_card: card }, 0, [0], [card]],
  ['pending', pending, 0, [1], []],
  ['on hold', { ...pending, orderStatus: 'ON_HOLD', txMsg: 'In review' }, 0, [1], []],
])('a deposit that is %s leaves the screen', async (_end, verification, overlayMs, tabs, cards) => {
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
  ['unknown', undefined, false],
])(
  'a deposit whose result is %s keeps the screen open',
  async (_end, verification, isFailureShown) => {
    mockVerification(verification);
    await openCheckout();
    await finishCheckout();
    await wait(1000);
    expect(isOpen()).toBe(true);
    expect(!!screen.queryByText(FAILURE)).toBe(isFailureShown);
  },
);

test('the screen closes when the match begins, unless a payment is in progress', async () => {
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

test('for a match that starts late, the screen stays open until the match begins', async () => {
  const load = (match_status: MatchStatus) =>
    act(async () => {
      const matchData = { id: 7, match_status, date: new Date(Date.now() - 1000).toISOString() };
      store.dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchId: 7, matchData });
      return true;
    });
  let status: MatchStatus = 'upcoming';
  await load(status);
  await openScreen('AddMoney', {
    params: { deposit_amount: 38, matchId: 7 },
    store: { matchReducer: { serverTimeDiff: 0 } },
    actions: { ...untaxed, matchByMatchId: () => load(status) },
  });
  await wait(30_000);
  expect(isOpen()).toBe(true);
  status = 'ongoing';
  await wait(60_000);
  expect(isOpen()).toBe(false);
});

test('trying again creates a new order', async () => {
  mockVerification(pending);
  await openCheckout();
  await leaveCheckout();
  screen.getByText(FAILURE);
  await act(async () => press('TRY AGAIN'));
  expect(payment.open).toHaveBeenCalledTimes(2);
});

test('a checkout closed after paying ends with success', async () => {
  mockVerification(credited);
  await openCheckout();
  await leaveCheckout();
  await wait(1000);
  screen.getByText('Deposit Success.');
});

test('trying again creates no new order if the last one is paid', async () => {
  mockVerification(pending);
  await openCheckout();
  await leaveCheckout();
  mockVerification(credited);
  await act(async () => press('TRY AGAIN'));
  await wait(1000);
  screen.getByText('Deposit Success.');
  expect(payment.open).toHaveBeenCalledTimes(1);
});

test('a new deposit stops if a poll finds the last order paid first', async () => {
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

test('no new order is created while the status of the last one is unknown', async () => {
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

test('a closed checkout without a response is still checking, not failed', async () => {
  mockVerification(undefined);
  await openCheckout();
  await leaveCheckout();
  screen.getByText('Still checking');
  expect(screen.queryByText(FAILURE)).toBeNull();
  mockVerification(credited);
  await wait(11_000);
  screen.getByText('Deposit Success.');
});

test('a late confirmation is shown once, and ends the polling', async () => {
  mockVerification(pending);
  await openCheckout();
  await finishCheckout();
  await wait(1000);
  expect(isOpen()).toBe(false);
  await wait(10 * 60_000);
  verifyOrder.mockClear();
  // The user has selected another filter since then.
  store.dispatch(setTransitionFilter('Won'));
  mockVerification(credited);
  // The interval only increases if the server does not respond.
  await wait(10_000);
  expect(verifyOrder).toHaveBeenCalledTimes(1);
  // Only the first successful response contains the lucky card.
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

test('a paid order shows the success overlay only once', async () => {
  mockVerification(unbooked);
  await openCheckout();
  await finishCheckout();
  await wait(1000);
  screen.getByText('Deposit Success.');
  await wait(60_000);
  expect(verifyOrder).toHaveBeenCalledTimes(1);
  // The app may restart before the next check.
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

test('a paid order stops the next deposit, but not the one after it', async () => {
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
  ['refused but open', { ...failed, orderStatus: 'ACTIVE' }],
])('an order that is %s is not polled', async (_state, verification) => {
  mockVerification(verification);
  await openCheckout();
  await finishCheckout();
  await wait(5000);
  verifyCheckoutOrder.mockClear();
  await wait(60_000);
  expect(verifyCheckoutOrder).not.toHaveBeenCalled();
});

test('a cancelled payment with an unknown result is shown as unpaid only once', async () => {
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

test('an empty response does not end the payment', async () => {
  mockVerification({});
  await openCheckout();
  await finishCheckout();
  await wait(1000);
  mockVerification(credited);
  await wait(11_000);
  screen.getByText('Deposit Success.');
});

test('a closed checkout and the one after it are both confirmed', async () => {
  mockVerification(pending);
  await openCheckout();
  const first = order;
  await leaveCheckout();
  await act(async () => press('TRY AGAIN'));
  const second = order;
  mockVerification(credited);
  // Toasts are not visible under the second checkout.
  await wait(20_000);
  await finishCheckout();
  await wait(20_000);
  const verifiedIds = verifyOrder.mock.calls.map(([, id]) => id);
  expect(verifiedIds).toEqual([second.order_id, first.order_id]);
});

test.each([
  ['unknown to the server', null],
  ['closed and never paid', pending],
])('an order %s is not polled forever', async (_which, verification) => {
  mockVerification(pending);
  await openCheckout();
  await leaveCheckout();
  mockVerification(verification);
  await wait(16 * 60_000);
  verifyCheckoutOrder.mockClear();
  await wait(60_000);
  expect(verifyCheckoutOrder).not.toHaveBeenCalled();
});

test('an order is checked when the app returns without a checkout result', async () => {
  mockVerification(credited);
  await openCheckout();
  await act(async () => app.enter('background'));
  await act(async () => app.enter('active'));
  await wait(2900);
  expect(verifyOrder).not.toHaveBeenCalled();
  await wait(200);
  screen.getByText('Deposit Success.');
});

test('a refusal is shown once, even if Android has closed the checkout', async () => {
  mockVerification(undefined);
  await openCheckout();
  await act(async () => app.enter('active'));
  await wait(3100);
  await act(async () => press('ADD MONEY'));
  screen.getByText('Still checking');
  mockVerification(failed);
  await act(async () => app.enter('active'));
  expect(verifyOrder).toHaveBeenCalledTimes(1);
  expect(screen.queryByText(FAILURE)).toBeNull();
});

test('two taps create one order', async () => {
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

test('the user reads why the server creates no order', async () => {
  fetchCheckoutDetails.mockImplementation(async (_amount, onRefusal) => {
    onRefusal({ message: 'You have reached your limit' });
    return undefined;
  });
  await openCheckout();
  screen.getByText('You have reached your limit');
  expect(payment.open).not.toHaveBeenCalled();
});

test('an order does not open the checkout after the user has left the screen', async () => {
  let response = (_order: typeof order) => {};
  fetchCheckoutDetails.mockReturnValue(new Promise((resolve) => (response = resolve)));
  await openCheckout();
  await act(async () => NavigationService.navigate('Leagues'));
  await act(async () => response(order));
  expect(payment.open).not.toHaveBeenCalled();
});

test('after a deposit ends under another screen, this one closes on return', async () => {
  mockVerification(pending);
  await openCheckout();
  await act(async () => NavigationService.navigate('Leagues'));
  await finishCheckout();
  await wait(1000);
  expect(currentRoute().name).toBe('Leagues');
  await act(async () => NavigationService.goBack());
  expect(isOpen()).toBe(false);
});

test('payments wait until the tax is known, and leaving needs a confirmation', async () => {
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
  // A slow response is not a failure.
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
])('without a response, the tax is as loaded %s', async (_when, social, stored) => {
  if (stored) await storeData('isDepositTaxed', JSON.stringify({ value: stored }));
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

  test('is shown until the offer expires, then the offers are reloaded', async () => {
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
    ['the offer has ended early', response([])],
    ['the offers cannot be loaded', jest.fn(async () => {})],
  ])('is not shown if %s', async (_how, getoffers) => {
    await openWithOffers(getoffers);
    expect(screen.queryByText(/as bonus/)).toBeNull();
    await wait(1000);
    expect(screen.queryByText(/as bonus/)).toBeNull();
    await act(async () => press('ADD MONEY'));
    expect(fetchCheckoutDetails).toHaveBeenCalledTimes(1);
  });
});

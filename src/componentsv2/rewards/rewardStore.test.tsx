import { act, fireEvent, screen } from '@testing-library/react-native';

import { mockMoneyActionCreator } from '../../../test/mockMoneyActionCreator';
import { currentRoute, openScreen } from '../../../test/openScreen';
import { clipboard } from '../../../test/platform/clipboard';
import { network } from '../../../test/platform/network';
import { buyingReward } from '../../api/payments/moneyOperations';
import * as t from '../../core/actionTypes';
import { store } from '../../core/store';
import { NavigationService } from '../../shell/NavigationService';

const coupon = {
  id: 1,
  reward_cost: 50,
  reward_type: 'promo_code',
  data: { title: '25% off', type: 'common' },
};
const cap = { id: 2, reward_cost: 200, reward_type: 'goods', data: { title: 'Zorvani Cap' } };
const claimed_at = '2026-12-20T06:10:00Z';

const loadActions = {
  getPerqsCoins: jest.fn(async () => true),
  getRedeemPerqsOffers: jest.fn(async () => true),
  getRedeemedOffers: jest.fn(async () => true),
};
const lists = { RedeemPerqsOffers: [coupon, cap], RedeemedOffers: [] };
const withGlimmo = (perq?: number) => ({
  userReducer: { walletBalance: { perq } },
  socialReducer: lists,
});

/** Ends the current purchase. */
let finishPurchase = (_isBought: boolean) => {};
const sent = jest.fn();
const purchaseRedeemPerqsOffer = mockMoneyActionCreator(
  async (...args: [id: unknown, onDone: (bought: true) => void, address?: object | null]) => {
    sent(args[0], args[2]);
    if (await new Promise<boolean>((resolve) => (finishPurchase = resolve))) args[1](true);
  },
  (id) => buyingReward(id as number),
);
const actions = { ...loadActions, purchaseRedeemPerqsOffer } as never;

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);

beforeEach(() => jest.clearAllMocks());

test('pressing twice buys a coupon once, and success opens the redeemed rewards', async () => {
  await openScreen('RedeemPerqsDetail', {
    params: { offer: coupon },
    store: withGlimmo(50),
    actions,
  });
  press(/GET IT FOR/);
  press(/GET IT FOR/);
  await act(async () => finishPurchase(false));
  expect(sent).toHaveBeenCalledTimes(1);
  expect(currentRoute().name).toBe('RedeemPerqsDetail');

  press(/GET IT FOR/);
  await act(async () => finishPurchase(true));
  expect(sent.mock.calls).toEqual([
    [1, undefined],
    [1, undefined],
  ]);
  expect(currentRoute()).toMatchObject({ name: 'RedeemPerqsOffers', params: { route: 1 } });
});

test('the redeemed rewards are reloaded when the connection returns', async () => {
  await openScreen('RedeemPerqsOffers', { store: withGlimmo(50), actions });
  await act(async () => network.report(false));
  expect(loadActions.getRedeemedOffers).toHaveBeenCalledTimes(1);
  await act(async () => network.report(true));
  expect(loadActions.getRedeemedOffers).toHaveBeenCalledTimes(2);
  expect(loadActions.getPerqsCoins).toHaveBeenCalledTimes(2);
});

test.each([
  [49, true],
  [50, false],
  [undefined, false],
])('with %s Glimmo, the button for a reward of 50 is disabled: %s', async (perq, isDisabled) => {
  await openScreen('RedeemPerqsDetail', {
    params: { offer: coupon },
    store: withGlimmo(perq),
    actions,
  });
  const button = screen.getByRole('button', { name: /GET IT FOR/ });
  expect(button.props.accessibilityState?.disabled ?? false).toBe(isDisabled);
});

test('a reward can only be bought with its latest price and stock', async () => {
  let response = (_isLoaded: boolean) => {};
  const getRedeemPerqsOffers = () => new Promise((resolve) => (response = resolve));
  await openScreen('RedeemPerqsDetail', {
    params: { offer: coupon },
    store: withGlimmo(640),
    actions: { ...loadActions, getRedeemPerqsOffers, purchaseRedeemPerqsOffer } as never,
  });
  press(/GET IT FOR/);
  expect(sent).not.toHaveBeenCalled();
  const list = (changes: object) =>
    act(async () => {
      const Offers = [{ ...coupon, ...changes }];
      store.dispatch({ type: t.GET_REDEEM_PERQS_OFFERS, Offers });
      response(true);
    });
  await list({ reward_cost: 500 });
  screen.getByText('500');
  press(/GET IT FOR/);
  expect(sent).toHaveBeenCalledTimes(1);
  await act(async () => finishPurchase(false));
  await list({ coupons_left: 0 });
  press('SOLD OUT');
  expect(sent).toHaveBeenCalledTimes(1);
});

test('goods need an address, and a toast reloads the rewards', async () => {
  await openScreen('RedeemPerqsDetail', {
    params: { offer: cap },
    store: withGlimmo(640),
    actions,
  });
  loadActions.getRedeemedOffers.mockClear();
  const errorMessage = { title: 'Successfully Redeemed your reward' };
  await act(async () => {
    store.dispatch({ type: t.TOGGLE_ERROR_MESSAGE, showToast: true, errorMessage });
  });
  expect(loadActions.getRedeemedOffers).toHaveBeenCalledTimes(1);
  press(/GET IT FOR/);
  expect(sent).not.toHaveBeenCalled();
  expect(currentRoute()).toEqual({ name: 'AddressDetails', params: cap });
});

test('an address is only sent when it is complete, and only once', async () => {
  await openScreen('AddressDetails', { params: cap, actions });
  type('Contact Person Name', 'Asha');
  type('Door number & street', '14, Lake View Road');
  fireEvent.press(screen.getByRole('combobox'));
  screen.getByText('Please select your state');
  press('Karnataka');
  type('City name', 'Mysuru');
  type('Pincode', '57000');
  screen.getByText('Enter valid 6 digit Pincode code');
  type('Pincode', '570001');
  type('Contact Mobile number', '9812345670');
  press('SUBMIT');
  expect(sent).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('checkbox'));
  press('SUBMIT');
  press('SUBMIT');

  await act(async () => finishPurchase(true));
  expect(sent.mock.calls).toEqual([
    [
      2,
      {
        contactName: 'Asha',
        addressLine: '14, Lake View Road',
        state: 'KA',
        city: 'Mysuru',
        pinCode: '570001',
        landmark: '',
        contactNumber: '9812345670',
      },
    ],
  ]);
  expect(currentRoute()).toMatchObject({ name: 'RedeemPerqsOffers', params: { route: 1 } });
});

test('the route param selects the redeemed rewards, even if the store is open', async () => {
  await openScreen('RedeemPerqsOffers', { store: withGlimmo(), actions, params: { route: 1 } });
  const expectTab = (name: string) => screen.getByRole('tab', { name, selected: true });
  expectTab('Redeemed');
  fireEvent.press(screen.getByRole('tab', { name: 'Available' }));
  expectTab('Available');
  act(() => NavigationService.navigate('RedeemPerqsOffers', { route: 1 }));
  expectTab('Redeemed');
});

test('a press copies the coupon’s code, with a toast if it was beside the coupon', async () => {
  const copiedToaster = jest.fn();
  const bought = { ...coupon, claimed_at, promo_code: 'SUPER25' };
  const parcel = { ...cap, claimed_at, delivery_address: { state: 'KA' } };
  const status = [
    { name: 'Ordered', completed: true },
    { name: 'Delivered', completed: false },
  ];
  const shipped = { ...parcel, delivery_status: { status } };
  const voucher = { claimed_at, reward_type: 'voucher', promo_code: 'FILM7' };
  const RedeemedOffers = [bought, parcel, shipped, voucher];
  await openScreen('RedeemPerqsOffers', {
    params: { route: 1 },
    store: { socialReducer: { RedeemPerqsOffers: [], RedeemedOffers } },
    actions: { ...loadActions, copiedToaster } as never,
  });
  expect(screen.getAllByText('Karnataka')).toHaveLength(2);
  screen.getByText('NULL');
  screen.getByText('Ordered');
  screen.getByLabelText('Copy code FILM7');
  jest.useFakeTimers();
  press('Copy code SUPER25');
  await act(() => jest.advanceTimersByTimeAsync(300));
  expect(copiedToaster).not.toHaveBeenCalled();
  fireEvent.press(screen.getByLabelText('25% off'));
  await act(() => jest.advanceTimersByTimeAsync(300));
  expect(copiedToaster).toHaveBeenCalledWith('SUPER25');
  expect(await clipboard.getText()).toBe('SUPER25');
  jest.useRealTimers();
  fireEvent.press(screen.getAllByLabelText('Zorvani Cap')[0]!);
  expect(currentRoute()).toMatchObject({ name: 'ShippingDetails', params: { offer: parcel } });
});

test('a video is paused while another screen covers it', async () => {
  await openScreen('WhatArePerqs', { actions: {} });
  const isPaused = () => /paused/.test(screen.getByTestId('video').props.accessibilityLabel);
  expect(isPaused()).toBe(false);
  act(() => NavigationService.navigate('Settings'));
  expect(isPaused()).toBe(true);
});

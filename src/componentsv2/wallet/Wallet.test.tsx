import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import { backButton } from '../../../test/platform/backButton';
import type { Actions } from '../../api';
import { emptyBalance } from '../../core/store/userReducer';
import { NavigationService, type Routes } from '../../shell/NavigationService';

const card = { type: 'lucky_card' as const, bonus_id: 1, amount: 95, is_open: false };

/**
 * The flag lets the screen open without its loader, and the single reward provides the 'Tap to
 * unlock' entry.
 */
const wallet = {
  userReducer: { walletInfoLoaded: true },
  socialReducer: { getRewards: [card] },
};

// No balance is given, so dashes are expected in place of amounts that could be mistaken for ₹0.
test('a balance that could not be loaded is shown as –', async () => {
  await openScreen('Wallet', { store: wallet, actions: {} });
  expect(screen.getAllByText('–')).toHaveLength(5);
});

// ₹99 is just below the minimum and ₹100 meets it exactly. The unknown balance must be the
// `emptyBalance` object itself, as WalletScreen compares it by identity.
test.each([
  ['₹99', { withdrawal_amount: 99 }, 0],
  ['₹100', { withdrawal_amount: 100 }, 1],
  ['an unknown balance', emptyBalance, 1],
])(
  'with %s and a minimum of ₹100, a barred user sees %i buttons to withdraw',
  async (_balance, walletBalance, count) => {
    await openScreen('Wallet', {
      user: { state: 'TL' },
      store: {
        userReducer: {
          walletInfoLoaded: true,
          walletBalance,
          restrictedStates: { image: 0, restricted_states: ['TL'] },
        },
      },
      actions: {},
    });
    // Proves that the restriction modal is open, so a count of 0 cannot come from a missing modal.
    expect(screen.getByText('Exit Game')).toBeOnTheScreen();
    // The query variant returns an empty array for no match, where `getAllByText` would throw.
    expect(screen.queryAllByText('WITHDRAW MONEY')).toHaveLength(count);
  },
);

test('a lucky card that failed to open can be picked again', async () => {
  let isReachable = false;
  // Resolves in both cases. A failure shows just by `onOpen` not having been called.
  const openSurpriseBonus = async (_card: object, onOpen?: () => void) => {
    if (isReachable) onOpen?.();
  };
  const getRewards = jest.fn();
  await openScreen('Wallet', { store: wallet, actions: { openSurpriseBonus, getRewards } });
  fireEvent.press(screen.getByText('Tap to unlock'));
  // Drops the calls made while the wallet was opening, so the counts below cover the picks alone.
  getRewards.mockClear();

  // The async act lets the promises started by the press settle before the checks.
  const pick = () => act(async () => fireEvent.press(screen.getByLabelText('Card 2')));
  await pick();
  expect(screen.getByText(/could not be opened/)).toBeOnTheScreen();
  expect(screen.queryByText('₹95')).toBeNull();
  expect(getRewards).not.toHaveBeenCalled();
  isReachable = true;
  await pick();
  expect(screen.getByText('Congratulations')).toBeOnTheScreen();
  expect(screen.getByText('₹95')).toBeOnTheScreen();
  expect(getRewards).toHaveBeenCalledTimes(1);
});

test('a lucky card opens after the modal was closed and reopened', async () => {
  let handleOpen: (() => void) | undefined;
  let finish = () => {};
  // Holds the request open until `finish` is called, so the modal can be closed and reopened in
  // between.
  const finished = new Promise<void>((resolve) => (finish = resolve));
  // Like the real action, it ignores further calls.
  const openSurpriseBonus = (_card: object, onOpen?: () => void) => {
    // Keeps the callback of the first pick, so the second pick must be served by a callback that
    // the closed modal handed over.
    handleOpen ??= onOpen;
    return finished;
  };
  await openScreen('Wallet', { store: wallet, actions: { openSurpriseBonus } });
  fireEvent.press(screen.getByText('Tap to unlock'));
  fireEvent.press(screen.getByLabelText('Card 1'));
  fireEvent.press(screen.getByLabelText('Close'));
  fireEvent.press(screen.getByText('Tap to unlock'));
  fireEvent.press(screen.getByLabelText('Card 2'));
  // The callback runs before the promise resolves, as with a card that did open. The other order
  // would look like a failure.
  await act(async () => {
    handleOpen?.();
    finish();
  });
  expect(screen.getByText('Congratulations')).toBeOnTheScreen();
  expect(screen.queryByText(/could not be opened/)).toBeNull();
});

test('the lucky card of a deposit opens, and the back button closes it', async () => {
  // One minute ahead, so the offer has not expired during the test.
  const expiry = new Date(Date.now() + 60_000).toISOString();
  const offer = { type: 'deposit_bonus', description: 'Get a lucky card', deposit_amount: 200 };
  const getoffers: Actions['getoffers'] = async (onOffers) => onOffers({ status: 200, data: {} });
  await openScreen('Wallet', {
    store: { ...wallet, commonReducer: { depositOffers: [{ ...offer, expiry }] } },
    actions: { getoffers },
  });
  fireEvent.press(screen.getByText('Get a lucky card'));
  // Read while the deposit screen is the current route, because the params are out of reach after
  // going back.
  const { luckyCardOpen } = currentRoute().params as Routes['AddMoney'];
  await act(async () => NavigationService.goBack());
  // This is the setter that the wallet passed along, so it opens the modal in the wallet.
  await act(async () => luckyCardOpen(card));
  expect(screen.getByText('You’ve got a Lucky Card')).toBeOnTheScreen();
  // `void` keeps the result of the press from being returned to act.
  act(() => void backButton.press());
  expect(screen.queryByText('You’ve got a Lucky Card')).toBeNull();
});

test('rewards are requested again after a failure', async () => {
  // Must come before the screen opens, so that the timer of the retry is a fake one.
  jest.useFakeTimers();
  // Resolves to false to report a failure without throwing.
  const getRewards = jest.fn(async () => false);
  await openScreen('Wallet', {
    store: { userReducer: { walletInfoLoaded: true } },
    actions: { getRewards },
  });
  expect(getRewards).toHaveBeenCalledTimes(1);
  // Exactly one retry is expected within these ten seconds.
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(getRewards).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

import { act, fireEvent, render, screen } from '@testing-library/react-native';

import * as t from '../../../core/actionTypes';
import type { OfferBanner } from '../../../core/records/user';
import { store } from '../../../core/store';
import { type RootNavigator, NavigationService } from '../../../shell/NavigationService';
import { addMoneyRouting } from '../../../ui/account/addMoneyRouting';
import { OfferDetailModal } from '../../../ui/overlays/OfferDetailModal';
import { OfferBannerCarousel } from './OfferBannerCarousel';
import { openBanner } from './openBanner';

const navigate = jest.fn();
const navigateByName = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  const navigator: RootNavigator = { navigate, navigateByName, goBack() {}, dispatch() {} };
  NavigationService.setTopLevelNavigator(navigator);
});

describe('a banner', () => {
  const nextMatch = { id: 9, sport_id: 3, t1_short_name: 'KNC' };

  test.each<[OfferBanner, string, object]>([
    [{ type: 'match', match_id: '4' }, 'Leagues', { sport_id: 1, matchStatus: 'ongoing' }],
    [
      { type: 'match', match_id: 5, sport_id: 2 },
      'Leagues',
      { sport_id: 2, matchStatus: undefined },
    ],
    [{ type: 'deposit_bonus', deposit_amount: 10 }, 'AddMoney', { deposit_amount: 25 }],
    [{ type: 'deposit_bonus', deposit_amount: 40 }, 'AddMoney', { deposit_amount: 40 }],
    [
      { type: 'custom', navigation_url: 'upcoming_match' },
      'Leagues',
      { matchId: 9, sporttype: 'football' },
    ],
    [
      { type: 'custom', navigation_url: 'NFTGlimmo' },
      'StaticWebView',
      { from: 'nftglimmo', webUrl: expect.stringMatching(/\/nft-glimmo\?user_id=7$/) },
    ],
  ])('%j opens %s', async (banner, route, params) => {
    const matches = [{ id: 4, match_status: 'ongoing' as const }];
    store.dispatch({ type: t.UPDATE_USER_LEAGUES, matches });
    await openBanner(banner, { nextMatch, userId: 7 });
    expect(navigate.mock.calls).toEqual([[route, expect.objectContaining(params)]]);
  });

  test('opens any other route by its name, or nothing without a target', async () => {
    const banner = { navigation_url: 'Leaderboard', title: 'Ranks' };
    await openBanner({ ...banner, type: 'custom' }, {});
    await openBanner({ ...banner, type: 'video' }, {});
    await openBanner({ ...banner, type: 'streaks' }, { fromCard: true });
    await openBanner({ type: 'custom', navigation_url: 'upcoming_match' }, {});
    expect(navigateByName.mock.calls).toEqual([
      ['Leaderboard', expect.objectContaining({ title: 'Ranks', from: '' })],
      ['Leaderboard'],
    ]);
    expect(navigate).not.toHaveBeenCalled();
  });
});

test('in the Play Store build, users verify Aadhaar before they add money', () => {
  addMoneyRouting({ aadhar_status: 'Hold' }, 10, undefined, true);
  const params = { fromScreen: 'AddMoney', depositAmount: 10 };
  expect(navigate.mock.calls).toEqual([['KycAadhaar', params]]);
});

test('while deposits are stopped, deposit offers only show an error', () => {
  const wallet = (deposit_service_stopped: boolean) =>
    store.dispatch({ type: t.GET_WALLET, walletBalance: { deposit_service_stopped } });
  wallet(true);
  addMoneyRouting({ aadhar_status: 'Hold' }, 10, undefined, true);
  void openBanner({ type: 'deposit_bonus', deposit_amount: 40 }, {});
  expect(navigate).not.toHaveBeenCalled();
  expect(store.getState().commonReducer.errorMessage).toMatchObject({
    title: "We're taking a break.",
  });
  wallet(false);
});

test('the carousel shows the offers for its screen until they expire', () => {
  const getExpiry = (seconds: number) => new Date(Date.now() + seconds * 1000).toISOString();
  const images: OfferBanner[] = [
    { title: 'Deposit', type: 'deposit_bonus', disableInDashboard: true, expiry: getExpiry(30) },
    { title: 'Watch', type: 'video', expiry: getExpiry(30) },
    { title: 'Share', extra_data: { buttonText: 'Go' }, type: 'streaks', expiry: getExpiry(60) },
  ];
  const showOfferModal = jest.fn();
  const createCarousel = (wallet: boolean) => (
    <OfferBannerCarousel images={images} showOfferModal={showOfferModal} wallet={wallet} />
  );
  const getTitles = () =>
    screen.queryAllByRole('button').map((tile) => tile.props.accessibilityLabel);

  render(createCarousel(true));
  expect(getTitles()).toEqual(['Deposit']);
  screen.rerender(createCarousel(false));
  expect(getTitles()).toEqual(['Watch', 'Share']);
  act(() => jest.advanceTimersByTime(31_000));
  expect(getTitles()).toEqual(['Share']);
  fireEvent.press(screen.getByRole('button'));
  expect(showOfferModal).toHaveBeenCalledWith(2);
  expect(navigate).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(30_000));
  expect(getTitles()).toEqual([]);
});

test('the offer card shows three instructions, and reacts to one tap only', () => {
  const calls: string[] = [];
  const offer = { instructions: ['one', 'two', 'three', 'four'], buttonText: 'Join now' };
  const card = (fromLeagues: boolean) => (
    <OfferDetailModal
      bannerData={offer}
      fromLeagues={fromLeagues}
      navigateAction={() => calls.push('act')}
      hideModal={() => calls.push('hide')}
    />
  );
  render(card(true));
  expect(screen.getByText('three')).toBeOnTheScreen();
  expect(screen.queryByText('four')).toBeNull();
  expect(screen.queryByText('Close')).toBeNull();

  screen.rerender(card(false));
  fireEvent.press(screen.getByText('Join now'));
  fireEvent.press(screen.getByText('Join now'));
  fireEvent.press(screen.getByText('Close'));
  expect(calls).toEqual(['act', 'hide']);
});

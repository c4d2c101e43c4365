import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { actions as realActions, type Actions } from '../../../../api';
import * as t from '../../../../core/actionTypes';
import * as analytics from '../../../../core/analytics';
import type { Id } from '../../../../core/records/id';
import type { League } from '../../../../core/records/league';
import type { UserData } from '../../../../core/records/user';
import { store } from '../../../../core/store';
import { storage } from '../../../../platform/storage';
import type { Navigation } from '../../../../shell/NavigationService';
import { getRollingPlaces } from './getRollingPlaces';
import { LeagueCard, type LeagueCardProps } from './LeagueCard';
import { LeagueCardH2H } from './LeagueCardH2H';
import { LeagueCardMultiplier } from './LeagueCardMultiplier';

const events = jest.spyOn(analytics, 'callAllEvents').mockReturnValue();
const navigate = jest.fn();
const showPickSquadModal = jest.fn();
const mockedActions: Partial<Actions> = {
  showErrorMessage: jest.fn(),
  showLeagueInfoModal: jest.fn(),
  showBonusInfoModal: jest.fn(),
};
const actions: Actions = { ...realActions, ...mockedActions };
const navigation: Pick<Navigation, 'navigate' | 'getParam'> = {
  navigate,
  getParam: <Param,>(name: string) => ({ sport_id: 1 })[name] as Param,
};

const league: League = {
  id: 5,
  match_id: 7,
  league_type: 'pyramid',
  entry_fee: 49,
  winning_amount: 10000,
  max_limit: 100,
  total_count: 40,
  winning_amount_splitup: { totalWinners: 30, squadsWithBonus: 0, multipleEntries: 11 },
};
const elasticRules = { is_expandable: true, isConfirmed: true };

const cash = (unutilized_amount: number) => ({ unutilized_amount, withdrawal_amount: 0 });

const signIn = (userData: UserData) => store.dispatch({ type: t.UPDATE_PROFILE, userData });

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>{children}</Provider>
);

function renderCard(props: Partial<LeagueCardProps> = {}) {
  const cardProps = {
    actions,
    navigation,
    matchStatus: 'upcoming' as const,
    showPickSquadModal,
    ...props,
  };
  return render(<LeagueCard league={league} {...cardProps} />, { wrapper });
}

const pressText = async (text: string | RegExp) => {
  fireEvent.press(screen.getByText(text));
  await act(async () => {});
};

beforeEach(async () => {
  jest.clearAllMocks();
  await storage.remove(['elasticLeagueInfoModal']);
  signIn({ id: 1, dob: '1990-01-01', state: 'KA' });
  store.dispatch({ type: t.TOOLTIP_COACHMARKS_STATUS, tooltipCoachMarkStatus: false });
  store.dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchId: 7, matchData: { id: 7 } });
  store.dispatch({ type: t.GET_MY_SQUADS_BY_MATCH_ID, matchId: 7, squadsData: [{ id: 1 }] });
  store.dispatch({ type: t.GET_WALLET, walletBalance: cash(49) });
});

test('a card shows the league, and opens its info sheet or the join screen', async () => {
  renderCard();
  for (const text of ['Win ₹10,000', '11M', '100 Slots', '60 Left', '30', '₹49']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  await pressText('Win ₹10,000');
  expect(actions.showLeagueInfoModal).toHaveBeenCalledWith(league, 'leagues', true, undefined);
  await pressText('Join');
  expect(navigate.mock.calls).toEqual([['JoinLeague', { league_id: 5, match_id: 7 }]]);
});

test('taps on a disabled card do nothing', async () => {
  renderCard({ disabled: true });
  await pressText('Win ₹10,000');
  await pressText('Join');
  expect(actions.showLeagueInfoModal).not.toHaveBeenCalled();
  expect(navigate).not.toHaveBeenCalled();
});

test('the join button asks for money, a squad or the age if one is missing', async () => {
  store.dispatch({ type: t.GET_WALLET, walletBalance: cash(48) });
  renderCard();
  await pressText('Join');
  expect(actions.showBonusInfoModal).toHaveBeenCalledWith(true, league);

  screen.unmount();

  renderCard({ league: { ...league, total_joined_squads: 1 } });
  await pressText('Join');
  expect(showPickSquadModal).toHaveBeenCalledWith(5, undefined);

  signIn({ id: 1, state: 'KA', dob: '' });
  await pressText('Join');
  await pressText('Win ₹10,000');
  expect(navigate.mock.calls).toEqual([['QuickCheck'], ['QuickCheck']]);
});

test.each([{}, elasticRules])(
  'a tap on the join button waits until the squads are loaded',
  async (rules) => {
    const winning_amount_splitup = { ...league.winning_amount_splitup, ...rules };
    const mySquadsByMatchId = jest.fn(async (matchId: Id) => {
      store.dispatch({ type: t.GET_MY_SQUADS_BY_MATCH_ID, matchId, squadsData: [{ id: 1 }] });
      return true;
    });
    const match_id = rules === elasticRules ? 9 : 8;
    const matchData = { id: match_id };
    store.dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchId: match_id, matchData });
    renderCard({
      league: { ...league, match_id, winning_amount_splitup },
      actions: { ...actions, mySquadsByMatchId },
      navigation: { ...navigation, getParam: () => undefined as never },
    });
    await pressText('Join');
    expect(navigate.mock.calls).toEqual([['JoinLeague', { league_id: 5, match_id }]]);
  },
);

test('during the tour, only a league for new users can be opened', async () => {
  store.dispatch({ type: t.TOOLTIP_COACHMARKS_STATUS, tooltipCoachMarkStatus: true });
  renderCard();
  await pressText('Join');
  await pressText('Win ₹10,000');
  expect(actions.showErrorMessage).toHaveBeenCalledTimes(2);
  screen.unmount();
  // A disabled card is not locked by the tour.
  renderCard({ disabled: true });
  await pressText('Win ₹10,000');
  expect(actions.showErrorMessage).toHaveBeenCalledTimes(2);
  const welcome = { ...league, winning_amount_splitup: { new_user_league: true } };
  renderCard({ league: welcome });
  await pressText('Join');
  expect(navigate).toHaveBeenCalledWith('JoinLeague', { league_id: 5, match_id: 7 });
});

test('the first tap on an elastic league shows an intro, and continues after it', async () => {
  const growing = { ...league, winning_amount_splitup: elasticRules };
  renderCard({ league: growing });
  fireEvent.press(screen.getByText('Join'));
  await pressText('Join');
  await pressText('Join');
  expect(navigate).not.toHaveBeenCalled();

  fireEvent(screen.getByLabelText('Introduction'), 'layout', {
    nativeEvent: { layout: { height: 800 } },
  });
  await pressText('Got it!😎');
  expect(screen.queryByText('Got it!😎')).toBeNull();
  expect(navigate.mock.calls).toEqual([['JoinLeague', { league_id: 5, match_id: 7 }]]);

  await pressText(/Unlimited$/);
  expect(screen.queryByLabelText('Introduction')).toBeNull();
  expect(actions.showLeagueInfoModal).toHaveBeenCalledTimes(1);
  expect(events.mock.calls.map(([name]) => name)).toEqual([
    'elastic_intro_got_it',
    'entry_fee_join',
    'league_info',
  ]);
});

test('the strip above the card shows the offers that the user can still use', () => {
  const total_joined_squads = 1;
  const nthFreeSquads = [3, 9, 10];
  const rules = { ...league.winning_amount_splitup, nthFreeSquads };
  const offered = { ...league, total_joined_squads, winning_amount_splitup: rules };
  renderCard({ league: offered });
  expect(screen.getByText('2+1')).toBeOnTheScreen();
  expect(screen.getByText('8+2')).toBeOnTheScreen();
  expect(screen.getByText('₹147')).toBeOnTheScreen();
  screen.unmount();

  renderCard({ league: { ...offered, total_joined_squads: 2 } });
  expect(screen.getByText('You got FREE entry')).toBeOnTheScreen();
  expect(screen.getByText('Free')).toBeOnTheScreen();
  screen.unmount();

  // The code covers the second and third squad. The user has joined with the second one already.
  const rest = { ...rules, nthFreeSquads: [9, 10] };
  renderCard({
    league: { ...offered, total_joined_squads: 2, winning_amount_splitup: rest },
    promoCodeApplicable: { id: 1, data: { discount_type: 'free', nThSquad: [2, 3] } },
  });
  expect(screen.getByText('2+1')).toBeOnTheScreen();
  screen.unmount();

  renderCard({ league: { ...league, winning_amount_splitup: { nthFreeSquads: [1] } } });
  screen.getAllByText(/^You got FREE entry/);
  screen.unmount();

  // Offers that the user has used up are hidden.
  const bonus = { squadsWithBonus: 1 };
  const used = { total_joined_squads: 10, total_bonus_joined_squads: 1 };
  for (const kind of [rules, { ...elasticRules, nthFreeSquads }]) {
    renderCard({ league: { ...offered, ...used, winning_amount_splitup: { ...kind, ...bonus } } });
    expect(screen.queryByText(/free|100% Bonus|\d\+\d/i)).toBeNull();
    screen.unmount();
  }
});

test('a league shows no offers to users who have reached the squad limit', () => {
  const offer_ends_at = '2999-01-01T10:00:00Z';
  const offers = { squadsWithBonus: 5, multipleEntries: 2, offer_ends_at };
  for (const nthFreeSquads of [[], [3, 10]]) {
    const winning_amount_splitup = { ...offers, nthFreeSquads };
    renderCard({ league: { ...league, total_joined_squads: 2, winning_amount_splitup } });
    expect(screen.getByText('₹49')).toBeOnTheScreen();
    expect(screen.queryByText(/free|100% Bonus|\d\+\d|ends in/i)).toBeNull();
    screen.unmount();
  }
});

test.each([
  ['2020-01-01T10:00:00Z', false],
  ['2999-01-01T10:00:00Z', true],
])('an offer that ends at %s shows a countdown: %s', (offer_ends_at, isShown) => {
  const winning_amount_splitup = { ...elasticRules, nthFreeSquads: [3], offer_ends_at };
  renderCard({ league: { ...league, winning_amount_splitup } });
  screen.getAllByText(/Join with 2 squads/);
  expect(screen.queryAllByText(/ends in/).length > 0).toBe(isShown);
});

test('an offer disappears at its end, and the leagues are reloaded five seconds later', () => {
  jest.useFakeTimers();
  jest.spyOn(Math, 'random').mockReturnValue(0);
  const loading = {
    leaguesByMatchId: jest.fn(async () => true),
    joinedLeaguesByMatchId: jest.fn(async () => true),
  };
  const offer_ends_at = new Date(Date.now() + 9000).toISOString();
  const winning_amount_splitup = { ...league.winning_amount_splitup, nthFreeSquads: [3, 10] };
  renderCard({
    actions: { ...actions, ...loading },
    league: { ...league, winning_amount_splitup: { ...winning_amount_splitup, offer_ends_at } },
  });
  screen.getByText(/^Ends in/);
  act(() => jest.advanceTimersByTime(12_000));
  expect(screen.queryByText(/Expired|Ends in/)).toBeNull();
  expect(loading.leaguesByMatchId).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(4000));
  expect(loading.leaguesByMatchId).toHaveBeenCalledTimes(1);
  expect(loading.joinedLeaguesByMatchId).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

test('the card of an invitation names the users who sent it', () => {
  const invited_by = [{ team_name: 'Kings', level: 7 }, { team_name: 'Queens' }, {}];
  renderCard({ from: 'inviteLeague', league: { ...league, invited_by } });
  expect(screen.getByText('Kings')).toBeOnTheScreen();
  expect(screen.getByText('  + 2 others')).toBeOnTheScreen();
  expect(screen.getByText('Win ₹10000')).toBeOnTheScreen();
});

test('a tap on a compact card opens the info sheet unless the card is disabled', async () => {
  const battle = { ...league, max_limit: 6, total_count: 5, winning_amount: 'unlimited' };
  const card = { league: battle, actions, matchStatus: 'upcoming' as const };
  const promocode = { data: { discount_type: 'free', nThSquad: [1] } };
  render(<LeagueCardH2H {...card} promocode={promocode} />, { wrapper });
  expect(screen.getByText('5 Filled')).toBeOnTheScreen();
  expect(screen.getByText('₹49')).toBeOnTheScreen();
  expect(screen.getByText('Free')).toBeOnTheScreen();
  await pressText('Win Big');
  expect(actions.showLeagueInfoModal).toHaveBeenCalledWith(battle, 'leagues', true);

  render(
    <LeagueCardMultiplier {...card} disabled league={{ ...battle, league_type: 'hit_a_six' }} />,
    { wrapper },
  );
  expect(screen.getByText('1 Left')).toBeOnTheScreen();
  await pressText('Win ₹294');
  expect(actions.showLeagueInfoModal).toHaveBeenCalledTimes(1);
});

test('an applied code lowers the price of the covered squad on all cards', () => {
  const data = { type: 'league', league_id: 5, discount_type: 'discount', discount: 50 };
  const promoCode = [{ is_applied: true, data: { ...data, nThSquad: [2] } }];
  store.dispatch({ type: t.PROMOCODE_FOR_LEAGUE, promoCode });
  const prices = (joined: number) => {
    const shown = { ...league, total_joined_squads: joined };
    const growing = {
      ...shown,
      winning_amount_splitup: { ...elasticRules, multipleEntryAllowed: true },
    };
    render(
      <>
        <LeagueCard {...{ league: shown, actions, navigation }} />
        <LeagueCard {...{ league: growing, actions, navigation }} />
        <LeagueCardH2H {...{ league: shown, actions }} />
        <LeagueCardMultiplier {...{ league: shown, actions }} />
      </>,
      { wrapper },
    );
    return [screen.queryAllByText('₹49').length, screen.queryAllByText('₹25').length];
  };
  expect(prices(0)).toEqual([4, 0]);
  expect(prices(1)).toEqual([4, 4]);
  act(() => void store.dispatch({ type: t.PROMOCODE_FOR_LEAGUE, promoCode: [] }));
});

test.each([
  [1000, 1500, '1 , 0-5 0 0'],
  [900, 1200, '0-1 , 9-2 0 0'],
])('between %d and %d, each digit rolls separately: %s', (from, to, expected) => {
  const places = getRollingPlaces(from, to).map((place) =>
    typeof place === 'string' ? place : [...new Set([place[0], place.at(-1)])].join('-'),
  );
  expect(places.join(' ')).toBe(expected);
});

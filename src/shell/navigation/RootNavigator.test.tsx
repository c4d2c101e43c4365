import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';

import { analytics } from '../../../test/platform/analytics';
import { backButton } from '../../../test/platform/backButton';
import { links } from '../../../test/platform/links';
import * as t from '../../core/actionTypes';
import { store } from '../../core/store';
import { rootReducer } from '../../core/store/rootReducer';
import { FocusEvents, type Navigation, NavigationService } from '../NavigationService';
import { type NavigationState, getFocusedRoute } from './navigationReducer';
import { RootNavigator } from './RootNavigator';

jest.mock('../../api', () => ({ actions: {} }));

jest.useFakeTimers();

const told: string[] = [];

/** A page that counts taps, and tells of its focus and of each time it is drawn anew from nothing. */
function mockPage({ navigation }: { navigation: Navigation<never> }) {
  const { routeName, params } = navigation.state;
  const [taps, setTaps] = useState(0);
  const tell = (what: string) => told.push(`${routeName} ${what}`);
  return (
    <>
      <FocusEvents
        onWillFocus={({ action }) => tell(`focused by ${action}`)}
        onWillBlur={() => tell('blurred')}
      />
      <Text onPress={() => setTaps(taps + 1)}>{`${routeName} tapped ${taps}`}</Text>
      <Text>{`${routeName} has ${JSON.stringify(params ?? {})}`}</Text>
      <Text accessibilityRole="button" onPress={() => navigation.goBack()}>
        {`Leave ${routeName}`}
      </Text>
    </>
  );
}

jest.mock('../AuthLoading', () => ({ AuthLoading: mockPage }));
jest.mock('./screens', () => ({
  screens: Object.fromEntries(
    [
      'Base',
      'EnterMobile',
      'MatchesList',
      'Leagues',
      'PickSquad',
      'Wallet',
      'Leaderboard',
      'AddMoney',
      'QuickCheck',
    ].map((name) => [name, async () => mockPage]),
  ),
}));

const onNavigationStateChange = jest.fn<void, [NavigationState, NavigationState]>();

async function start() {
  render(
    <Provider store={createStore(rootReducer)}>
      <RootNavigator
        ref={NavigationService.setTopLevelNavigator}
        uriPrefix="https://play.example"
        onNavigationStateChange={onNavigationStateChange}
      />
    </Provider>,
  );
  await after(() => {});
}

/** Lets the screens load and their transitions end. */
async function after(step: () => void) {
  await act(async () => step());
  await act(async () => jest.advanceTimersByTime(500));
}

const go = (name: string, params?: Record<string, unknown>) =>
  after(() => NavigationService.navigateByName(name, params));

const press = (name: string, role: 'tab' | 'button') =>
  after(() => fireEvent.press(screen.getByRole(role, { name })));

beforeEach(() => {
  told.length = 0;
  onNavigationStateChange.mockClear();
});

test('a tab keeps what its screens hold while another is shown', async () => {
  await start();
  screen.getByText('AuthLoading tapped 0');
  await go('MatchesList');
  await go('Leagues', { matchId: 7 });
  fireEvent.press(screen.getByText('Leagues tapped 0'));

  await go('Wallet');
  expect(screen.queryByText(/Leagues tapped/)).toBeNull();
  screen.getByText('Wallet tapped 0');

  await press('Play', 'tab');
  screen.getByText('Leagues tapped 1');

  await go('Leagues', { tab: 'joined' });
  screen.getByText('Leagues tapped 1');
  screen.getByText('Leagues has {"matchId":7,"tab":"joined"}');
});

test('the back button closes what lies on top, then leads to the first tab, then is left to the phone', async () => {
  await start();
  await go('MatchesList');
  await go('Wallet');
  await go('Leaderboard');

  const taken: boolean[] = [];
  const pressBack = () => after(() => taken.push(backButton.press()));
  await pressBack();
  screen.getByText('Wallet tapped 0');
  expect(screen.queryByText(/Leaderboard/)).toBeNull();
  await pressBack();
  screen.getByText('MatchesList tapped 0');
  await pressBack();
  expect(taken).toEqual([true, true, false]);
});

test('a screen hears once of each focus and why, and once of each blur', async () => {
  await start();
  await go('MatchesList');
  await go('Leagues');
  await after(() => NavigationService.goBack());
  await press('Wallet', 'tab');
  await go('EnterMobile');

  expect(told).toEqual([
    'AuthLoading focused by navigate',
    'AuthLoading blurred',
    'MatchesList focused by navigate',
    'MatchesList blurred',
    'Leagues focused by navigate',
    'Leagues blurred',
    'MatchesList focused by back',
    'MatchesList blurred',
    'Wallet focused by tab',
    'Wallet blurred',
    'EnterMobile focused by navigate',
  ]);
});

test('a reset leaves the entries it names, made anew; an unknown name leaves everything', async () => {
  await start();
  await go('MatchesList');
  fireEvent.press(screen.getByText('MatchesList tapped 0'));
  await go('Dashboard');
  screen.getByText('MatchesList tapped 1');

  await after(() => NavigationService.resetToQuickCheck(false, 'Leagues'));
  screen.getByText(/^QuickCheck has/);
  await press('Leave QuickCheck', 'button');
  screen.getByText('MatchesList tapped 0');
});

test('tells of every change from where to where', async () => {
  await start();
  await go('MatchesList');
  await go('Leagues');
  const walks = onNavigationStateChange.mock.calls.map((places) =>
    places.map((place) => getFocusedRoute(place).name),
  );
  expect(walks).toEqual([
    ['AuthLoading', 'MatchesList'],
    ['MatchesList', 'Leagues'],
  ]);
});

test('an entry that rose from below sinks before it is gone, any other is gone at once', async () => {
  await start();
  await go('MatchesList');
  await go('Leagues');
  await go('PickSquad', { transition: 'bottomTransition' });

  act(() => NavigationService.goBack());
  screen.getByText('PickSquad tapped 0');
  screen.getByText('Leagues tapped 0');
  act(() => jest.advanceTimersByTime(400));
  expect(screen.queryByText(/PickSquad/)).toBeNull();

  act(() => NavigationService.goBack());
  expect(screen.queryByText(/Leagues/)).toBeNull();
});

test('a screen on its way out closes nothing more', async () => {
  await start();
  await go('MatchesList');
  await go('Leagues');
  await go('PickSquad', { transition: 'bottomTransition' });

  fireEvent.press(screen.getByText('Leave PickSquad'));
  fireEvent.press(screen.getByText('Leave PickSquad'));
  await after(() => {});
  screen.getByText('Leagues tapped 0');
});

test('every arrival at a screen with the tab bar counts for its tab', async () => {
  await start();
  analytics.logEvent.mockClear();
  await go('MatchesList');
  await go('Leagues');
  await go('MatchesList');
  await press('Wallet', 'tab');
  await press('Wallet', 'tab');
  const events = analytics.logEvent.mock.calls.map(([name]) => name);
  expect(events).toEqual(['dashboard', 'dashboard', 'wallet']);
});

test('a link waits until the user is in', async () => {
  await start();
  await after(() => links.open('https://play.example/wallet?deposit_amount=50'));
  await go('EnterMobile');
  screen.getByText('EnterMobile tapped 0');
  await go('MatchesList');
  screen.getByText('AddMoney has {"deposit_amount":50}');
});

test('a link is not followed again after a logout', async () => {
  await start();
  await go('MatchesList');
  await after(() => links.open('https://play.example/wallet?deposit_amount=50'));
  screen.getByText('AddMoney has {"deposit_amount":50}');
  store.dispatch({ type: t.GET_PROFILE, userData: {} });
  store.dispatch({ type: t.LOGOUT });
  await go('EnterMobile');
  await go('MatchesList');
  screen.getByText('MatchesList tapped 0');
});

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

const focusEvents: string[] = [];

/** Counts taps and logs focus events. The count starts at 0 when the screen is mounted again. */
function mockPage({ navigation }: { navigation: Navigation<never> }) {
  const { routeName, params } = navigation.state;
  const [taps, setTaps] = useState(0);
  const logEvent = (what: string) => focusEvents.push(`${routeName} ${what}`);
  return (
    <>
      <FocusEvents
        onWillFocus={({ action }) => logEvent(`focused by ${action}`)}
        onWillBlur={() => logEvent('blurred')}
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
  await settleAfter(() => {});
}

async function settleAfter(step: () => void) {
  await act(async () => step());
  await act(async () => jest.advanceTimersByTime(500));
}

const navigate = (name: string, params?: Record<string, unknown>) =>
  settleAfter(() => NavigationService.navigateByName(name, params));

const press = (name: string, role: 'tab' | 'button') =>
  settleAfter(() => fireEvent.press(screen.getByRole(role, { name })));

beforeEach(() => {
  focusEvents.length = 0;
  onNavigationStateChange.mockClear();
});

test('screens keep their state while another tab is open', async () => {
  await start();
  screen.getByText('AuthLoading tapped 0');
  await navigate('MatchesList');
  await navigate('Leagues', { matchId: 7 });
  fireEvent.press(screen.getByText('Leagues tapped 0'));

  await navigate('Wallet');
  expect(screen.queryByText(/Leagues tapped/)).toBeNull();
  screen.getByText('Wallet tapped 0');

  await press('Play', 'tab');
  screen.getByText('Leagues tapped 1');

  await navigate('Leagues', { tab: 'joined' });
  screen.getByText('Leagues tapped 1');
  screen.getByText('Leagues has {"matchId":7,"tab":"joined"}');
});

test('the back button closes a screen, then opens the first tab, then exits', async () => {
  await start();
  await navigate('MatchesList');
  await navigate('Wallet');
  await navigate('Leaderboard');

  const handled: boolean[] = [];
  const pressBack = () => settleAfter(() => handled.push(backButton.press()));
  await pressBack();
  screen.getByText('Wallet tapped 0');
  expect(screen.queryByText(/Leaderboard/)).toBeNull();
  await pressBack();
  screen.getByText('MatchesList tapped 0');
  await pressBack();
  expect(handled).toEqual([true, true, false]);
});

test('a screen receives one event for each focus and blur', async () => {
  await start();
  await navigate('MatchesList');
  await navigate('Leagues');
  await settleAfter(() => NavigationService.goBack());
  await press('Wallet', 'tab');
  await navigate('EnterMobile');

  expect(focusEvents).toEqual([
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

test('a reset creates new screens, and an unknown route changes nothing', async () => {
  await start();
  await navigate('MatchesList');
  fireEvent.press(screen.getByText('MatchesList tapped 0'));
  await navigate('Dashboard');
  screen.getByText('MatchesList tapped 1');

  await settleAfter(() => NavigationService.resetToQuickCheck(false, 'Leagues'));
  screen.getByText(/^QuickCheck has/);
  await press('Leave QuickCheck', 'button');
  screen.getByText('MatchesList tapped 0');
});

test('onNavigationStateChange receives the previous and the current state', async () => {
  await start();
  await navigate('MatchesList');
  await navigate('Leagues');
  const changes = onNavigationStateChange.mock.calls.map((states) =>
    states.map((state) => getFocusedRoute(state).name),
  );
  expect(changes).toEqual([
    ['AuthLoading', 'MatchesList'],
    ['MatchesList', 'Leagues'],
  ]);
});

test('only screens that slid in slide out', async () => {
  await start();
  await navigate('MatchesList');
  await navigate('Leagues');
  await navigate('PickSquad', { transition: 'bottomTransition' });

  act(() => NavigationService.goBack());
  screen.getByText('PickSquad tapped 0');
  screen.getByText('Leagues tapped 0');
  act(() => jest.advanceTimersByTime(400));
  expect(screen.queryByText(/PickSquad/)).toBeNull();

  act(() => NavigationService.goBack());
  expect(screen.queryByText(/Leagues/)).toBeNull();
});

test('a closing screen does not close the one below it', async () => {
  await start();
  await navigate('MatchesList');
  await navigate('Leagues');
  await navigate('PickSquad', { transition: 'bottomTransition' });

  fireEvent.press(screen.getByText('Leave PickSquad'));
  fireEvent.press(screen.getByText('Leave PickSquad'));
  await settleAfter(() => {});
  screen.getByText('Leagues tapped 0');
});

test('each visit of a screen with the tab bar is logged for its tab', async () => {
  await start();
  analytics.logEvent.mockClear();
  await navigate('MatchesList');
  await navigate('Leagues');
  await navigate('MatchesList');
  await press('Wallet', 'tab');
  await press('Wallet', 'tab');
  const events = analytics.logEvent.mock.calls.map(([name]) => name);
  expect(events).toEqual(['dashboard', 'dashboard', 'wallet']);
});

test('a link waits until the user is signed in', async () => {
  await start();
  await settleAfter(() => links.open('https://play.example/wallet?deposit_amount=50'));
  await navigate('EnterMobile');
  screen.getByText('EnterMobile tapped 0');
  await navigate('MatchesList');
  screen.getByText('AddMoney has {"deposit_amount":50}');
});

test('a link does not open again after a logout', async () => {
  await start();
  await navigate('MatchesList');
  await settleAfter(() => links.open('https://play.example/wallet?deposit_amount=50'));
  screen.getByText('AddMoney has {"deposit_amount":50}');
  store.dispatch({ type: t.GET_PROFILE, userData: {} });
  store.dispatch({ type: t.LOGOUT });
  await navigate('EnterMobile');
  await navigate('MatchesList');
  screen.getByText('MatchesList tapped 0');
});

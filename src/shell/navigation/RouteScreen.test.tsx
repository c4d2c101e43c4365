import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

import { backButton } from '../../../test/platform/backButton';
import { crashLog } from '../../../test/platform/crashLog';
import { failureToast } from '../../api/toast';
import { store } from '../../core/store';
import { useBackButton } from '../../ui/hooks/useBackButton';
import { useEnsureLoaded } from '../../ui/hooks/useEnsureLoaded';
import { Screen } from '../../ui/layout/Screen';
import { Sheet } from '../../ui/overlays/Sheet';
import { type Navigation, NavigationService } from '../NavigationService';
import { rootNavigation } from './navigator';
import { RootNavigator } from './RootNavigator';

jest.mock('../../api', () => ({ actions: { setTooltipCoachMarks: () => {} } }));
jest.useFakeTimers();

const events: string[] = [];
const mockError = { isThrown: false };

/** Opens its sheet immediately, and handles the back button itself. */
function mockSheetPage() {
  const [isOpen, setOpen] = useState(true);
  const [typed, setTyped] = useState('');
  useBackButton(() => {
    events.push('screen');
    return true;
  });
  return (
    <Screen title="With a sheet">
      <Text onPress={() => setOpen(true)}>Open</Text>
      <Sheet isOpen={isOpen} onClose={() => setOpen(false)}>
        <Text onPress={() => setTyped('typed')}>{`Sheet ${typed}`}</Text>
      </Sheet>
    </Screen>
  );
}

/** Logs each second and each render. */
function mockClock({ navigation }: { navigation: Navigation<never> }) {
  const name = navigation.state.routeName;
  const [seconds, setSeconds] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => {
      events.push(`${name} ticks`);
      setSeconds((current) => current + 1);
    }, 1000);
    return () => clearInterval(timer);
  }, [name]);
  events.push(`${name} rendered`);
  return <Text>{`${name} ${seconds}`}</Text>;
}

const mockRequest = jest.fn(async () => {
  await new Promise((resolve) => setTimeout(resolve, 4000));
});

function mockSlowPage() {
  const [isLoaded, setLoaded] = useState(false);
  useEnsureLoaded(isLoaded, () => mockRequest().then(() => setLoaded(true)));
  return <Text>{isLoaded ? 'Loaded' : 'Loading'}</Text>;
}

function mockFaulty() {
  if (mockError.isThrown) throw new Error('No such field');
  return <Text>Mended</Text>;
}

async function mockFaultyFile() {
  if (mockError.isThrown) throw new Error('No such export');
  return mockFaulty;
}

jest.mock('../AuthLoading', () => ({ AuthLoading: () => null }));
jest.mock('./screens', () => ({
  screens: {
    Base: async () => () => null,
    MatchesList: async () => () => null,
    Leagues: async () => mockSheetPage,
    Leaderboard: async () => mockFaulty,
    Reactions: () => mockFaultyFile(),
    AddMoney: async () => mockClock,
    Chat: async () => mockSlowPage,
    RedeemPerqsOffers: async () => mockClock,
  },
}));

const advance = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

async function navigate(name: string) {
  act(() => NavigationService.navigateByName(name));
  await advance(10);
}

beforeEach(async () => {
  events.length = 0;
  render(
    <Provider store={store}>
      <RootNavigator
        ref={NavigationService.setTopLevelNavigator}
        uriPrefix="https://play.example"
      />
    </Provider>,
  );
  await navigate('MatchesList');
});

const pressBack = () => act(() => void backButton.press());

test('a sheet is visible and handles "back" only while its screen is focused', async () => {
  await navigate('Leagues');
  fireEvent.press(screen.getByText('Sheet '));

  await navigate('SquadPreview');
  await advance(5000);
  expect(screen.queryByText(/^Sheet/)).toBeNull();
  pressBack();
  await advance(10);
  screen.getByText('Sheet typed');
  expect(events).toEqual([]);

  // The sheet can be reopened during its closing animation.
  pressBack();
  await advance(100);
  fireEvent.press(screen.getByText('Open'));
  await advance(1000);
  screen.getByText('Sheet typed');

  pressBack();
  await advance(300);
  expect(screen.queryByText(/^Sheet/)).toBeNull();
  expect(events).toEqual([]);
  pressBack();
  expect(events).toEqual(['screen']);
});

test('a toast appears once, in front of the sheet', async () => {
  await navigate('Leagues');
  act(() => void store.dispatch(failureToast('Oh no', 'Try again')));
  expect(screen.getAllByText('Oh no')).toHaveLength(1);
  pressBack();
  expect(screen.getAllByText('Oh no')).toHaveLength(1);
  await advance(5000);
  expect(screen.queryByText('Oh no')).toBeNull();
});

test('a covered screen does not re-render, but its timers continue', async () => {
  await navigate('AddMoney');
  await navigate('SelectState');
  await advance(1500);
  events.length = 0;
  await advance(10_000);
  expect(new Set(events)).toEqual(new Set(['AddMoney ticks']));
  act(() => rootNavigation.goBack());
  screen.getByText('AddMoney 11');
});

test('a response for a covered screen ends its requests', async () => {
  await navigate('Chat');
  await advance(1000);
  await navigate('SelectState');
  // React renders only at the end of each step.
  for (let second = 0; second < 90; second += 1) await advance(1000);
  expect(mockRequest).toHaveBeenCalledTimes(1);
  act(() => rootNavigation.goBack());
  screen.getByText('Loaded');
  expect(mockRequest).toHaveBeenCalledTimes(1);
});

test('a route with `freezeOnBlur: false` keeps rendering', async () => {
  await navigate('RedeemPerqsOffers');
  await navigate('Settings');
  await advance(1500);
  events.length = 0;
  await advance(2000);
  expect(events).toContain('RedeemPerqsOffers rendered');
});

test.each([
  ['screen', 'Leaderboard', 'No such field'],
  ['file', 'Reactions', 'No such export'],
])('a %s that throws is reported and can be retried', async (_, route, message) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  mockError.isThrown = true;
  await navigate(route);
  expect(crashLog.recordError).toHaveBeenCalledWith(new Error(message));

  mockError.isThrown = false;
  fireEvent.press(screen.getByRole('button', { name: 'TRY AGAIN' }));
  await advance(10);
  screen.getByText('Mended');
});

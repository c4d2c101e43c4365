import { act, render, screen } from '@testing-library/react-native';

import * as t from '../../core/actionTypes';
import { store } from '../../core/store';
import { type Navigation, NavigationContext } from '../../shell/NavigationService';
import { CountDown } from './CountDown';

type Props = React.ComponentProps<typeof CountDown>;

const start = new Date('2026-03-01T12:00:00Z').getTime();
const inSeconds = (seconds: number) => new Date(start + seconds * 1000).toISOString();

/** Each call as [seconds since the start, name, arguments]. */
let calls: unknown[][] = [];
const spy =
  (name: string) =>
  async (...args: unknown[]) => {
    calls.push([Math.round((Date.now() - start) / 1000), name, ...args]);
    return true;
  };
const actions = {
  matchByMatchId: spy('match'),
  getUpcomingMatches: spy('upcoming'),
  getLiveMatches: spy('own'),
  getBonusTree: spy('bonus'),
  leaguesByMatchId: spy('leagues'),
  joinedLeaguesByMatchId: spy('joined'),
};
const all = {
  matchId: 7,
  actions,
  handleTimerUpdate: spy('unlocked'),
  handleExpiry: spy('expired'),
};

beforeEach(() => {
  calls = [];
  jest.useFakeTimers({ now: start });
  jest.spyOn(Math, 'random').mockReturnValue(0);
});
afterEach(() => jest.runOnlyPendingTimers());

const advance = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

test.each<[string, Partial<Props>, number, unknown[][]]>([
  ['any screen', { matchId: 7, actions }, 12, [[2, 'match', 7]]],
  ['a screen without a match', { actions }, 12, []],
  ['a screen without actions', { callFromComponent: 'Matchheader', matchId: 7 }, 12, []],
  [
    'a match card',
    { ...all, callFromComponent: 'MatchCard' },
    12,
    [
      [2, 'match', 7],
      [17, 'upcoming'],
      [17, 'own'],
    ],
  ],
  [
    'a match header that opens 3 seconds before the start',
    { ...all, callFromComponent: 'Matchheader' },
    3,
    [
      [4, 'upcoming'],
      [8, 'leagues', 7],
      [8, 'joined', 7],
    ],
  ],
  [
    'an offer banner',
    { ...all, matchOfferBanner: true },
    5,
    [
      [10, 'leagues', 7],
      [10, 'joined', 7],
    ],
  ],
  ['the bonus tree', { actions, callFromComponent: 'bonustree' }, 2, [[3, 'bonus']]],
  ['a daily check-in', { ...all, callFromComponent: 'DailyCheckin' }, 2, [[3, 'unlocked']]],
  [
    'an expiring check-in',
    { ...all, callFromComponent: 'DailyCheckinExpiry' },
    2,
    [[2, 'expired']],
  ],
])(
  'the countdown of %s sends each request once, however often it renders',
  (_, props, seconds, expected) => {
    const element = () => <CountDown {...(props as Props)} matchDate={inSeconds(seconds)} />;
    render(element());
    for (let second = 0; second < 30; second += 1) {
      advance(1);
      screen.rerender(element());
    }
    expect(calls).toEqual(expected);
    screen.unmount();
    expect(jest.getTimerCount()).toBe(0);
  },
);

test('a late tick runs the events that it skipped, and a new date restarts the countdown', () => {
  const props = { ...all, callFromComponent: 'Matchheader' } as const;
  render(<CountDown {...props} matchDate={inSeconds(2)} />);
  advance(2);
  jest.setSystemTime(start + 4500);
  advance(3);
  expect(calls.filter(([, name]) => name === 'upcoming')).toHaveLength(1);

  // The first tick is already past the mark of the match's reload.
  screen.rerender(<CountDown {...props} matchDate={inSeconds(14)} />);
  advance(9);
  expect(calls.filter(([, name]) => name === 'upcoming')).toHaveLength(2);
  expect(calls.some(([, name]) => name === 'match')).toBe(false);
});

test('a new date is shown immediately, and an empty one hides the countdown', () => {
  render(<CountDown matchDate={inSeconds(4805)} />);
  screen.rerender(<CountDown matchDate={inSeconds(600)} />);
  expect(screen.getByText('10m 00s')).toBeOnTheScreen();
  screen.rerender(<CountDown matchDate={undefined} />);
  expect(screen.toJSON()).toBeNull();
});

test('a match card goes on requesting the matches if the match has not started on time', () => {
  render(<CountDown {...all} callFromComponent="MatchCard" matchDate={inSeconds(2)} />);
  for (const seconds of [59, 4, 600, 2 * 3600, 600]) {
    calls = [];
    advance(seconds);
    expect(calls.slice(-2).map(([, name]) => name)).toEqual(['upcoming', 'own']);
  }
});

test('after a long sleep, all cards of a page request the matches once', () => {
  const cards = [20, 600, 3600].map((seconds) => (
    <CountDown
      {...all}
      key={seconds}
      callFromComponent="MatchCard"
      matchDate={inSeconds(seconds)}
    />
  ));
  render(<>{cards}</>);
  advance(1);
  jest.setSystemTime(start + 8 * 3600_000);
  advance(2);
  expect(calls.map(([, name]) => name)).toEqual(['upcoming', 'own']);
});

test('several countdowns share their requests, which have a random delay', () => {
  jest.spyOn(Math, 'random').mockReturnValue(0.7);
  const props = { ...all, matchDate: inSeconds(12) };
  render(
    <>
      <CountDown {...props} callFromComponent="MatchCard" />
      <CountDown {...props} callFromComponent="Matchheader" />
    </>,
  );
  advance(40);
  expect(calls).toEqual([
    [9, 'match', 7],
    [20, 'upcoming'],
    [24, 'own'],
    [24, 'leagues', 7],
    [24, 'joined', 7],
  ]);
});

test('countdowns share a timer, which continues when one of them ends', () => {
  render(
    <>
      <CountDown {...all} callFromComponent="DailyCheckinExpiry" matchDate={inSeconds(2)} />
      <CountDown matchDate={inSeconds(60)} />
    </>,
  );
  advance(1);
  expect(jest.getTimerCount()).toBe(1);
  advance(9);
  expect(screen.getByText('50s')).toBeOnTheScreen();
});

test('a failed request for the matches is repeated until it succeeds', async () => {
  const responses = [false, false, true];
  const getUpcomingMatches = jest.fn(async () => responses.shift() ?? true);
  const props = { callFromComponent: 'Matchheader', actions: { getUpcomingMatches } } as const;
  render(<CountDown {...props} matchDate={inSeconds(2)} />);
  await act(() => jest.advanceTimersByTimeAsync(5 * 60_000));
  expect(getUpcomingMatches).toHaveBeenCalledTimes(3);
});

test('a covered countdown requests nothing until it is visible again', () => {
  let isFocused = true;
  const listeners = new Set<() => void>();
  const navigation = {
    isFocused: () => isFocused,
    addListener: (_event: string, listener: () => void) => {
      listeners.add(listener);
      return { remove: () => listeners.delete(listener) };
    },
  } as unknown as Navigation;
  const show = (isSeen: boolean) =>
    act(() => {
      isFocused = isSeen;
      listeners.forEach((listener) => listener());
    });
  jest.spyOn(Math, 'random').mockReturnValue(0.7);
  render(
    <NavigationContext value={navigation}>
      <CountDown {...all} callFromComponent="MatchCard" matchDate={inSeconds(12)} />
    </NavigationContext>,
  );
  show(false);
  expect(jest.getTimerCount()).toBe(0);
  advance(60);
  show(true);
  expect(calls).toEqual([
    [60, 'upcoming'],
    [60, 'own'],
  ]);
});

test('an unmounted countdown requests nothing', () => {
  render(<CountDown {...all} callFromComponent="MatchCard" matchDate={inSeconds(12)} />);
  screen.unmount();
  advance(30);
  expect(calls).toEqual([]);
});

const setServerTimeDiff = (serverTimeDiff?: number) =>
  void store.dispatch({ type: t.GET_UPCOMING_MATCHES_LIST, upcomingMatches: {}, serverTimeDiff });

test.each([
  ['a phone clock half an hour ahead', [1800], '1h 50m', '29m 59s'],
  ['a clock difference from before the phone slept', [1800, undefined], '1h 50m', '29m 59s'],
  // It may be wrong.
  ['an unknown clock difference', [undefined], '1h 20m', 'LIVE'],
])('with %s, a countdown reads "%s" and then "%s"', (_, responses, before, after) => {
  store.dispatch({ type: t.LOGOUT });
  responses.forEach(setServerTimeDiff);
  render(<CountDown matchDate={inSeconds(4805)} />);
  expect(screen.getByText(before)).toBeOnTheScreen();
  jest.setSystemTime(start + 4805_000);
  advance(1);
  expect(screen.getByText(after)).toBeOnTheScreen();
});

test.each<[Partial<Props>, string, string | null]>([
  [{}, '1h 20m', 'LIVE'],
  [{ secondsRequired: true }, '1h 20m 05s', 'LIVE'],
  [{ callFromComponent: 'streaks' }, 'Ends in 1h 20m', 'Expired'],
  [{ callFromComponent: 'DailyCheckin' }, '1h 20m', '00:00:00'],
  [{ callFromComponent: 'promoCode' }, 'Expires in   1h 20m', 'Expired'],
  [{ callFromComponent: 'bonustree' }, '1h 20m', null],
])('%j reads "%s" and then "%s"', (props, before, after) => {
  setServerTimeDiff(0);
  render(<CountDown {...(props as Props)} matchDate={inSeconds(4805)} />);
  expect(screen.getByText(before)).toBeOnTheScreen();
  jest.setSystemTime(start + 4805_000);
  advance(1);
  if (after === null) expect(screen.toJSON()).toBeNull();
  else expect(screen.getByText(after)).toBeOnTheScreen();
});

test('a match is reloaded at its start although a clock change ended its countdown', () => {
  setServerTimeDiff(0);
  render(<CountDown {...all} callFromComponent="MatchCard" matchDate={inSeconds(3600)} />);
  advance(1);
  jest.setSystemTime(start + 7200_000);
  advance(1);
  expect(calls.map(([, name]) => name)).toEqual(['upcoming', 'own']);

  act(() => setServerTimeDiff(7200));
  calls = [];
  advance(3640);
  expect(calls.map(([, name]) => name)).toEqual(['match', 'upcoming', 'own']);
});

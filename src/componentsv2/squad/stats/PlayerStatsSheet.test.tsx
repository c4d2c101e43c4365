/*
 * Renders the whole sheet with generated matches and checks it by what appears on screen and by
 * the callbacks a press triggers. Two factories feed the tests: one builds the match history, the
 * other builds the element, so a test can render it and later rerender it with other props. The
 * two callback mocks are shared by the tests and cleared before each one. Fake timers are
 * installed before rendering, so a test moves the chart animation forward itself.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import type { PlayerMatch } from '../../../core/records/statistics';
import { analytics } from '../../../platform/analytics';
import { PlayerStatsSheet, type PlayerStatsSheetProps } from './PlayerStatsSheet';

/**
 * `count` sets both the number of matches and the length of the form list. Only the first match
 * has `playerForm`, which is where the sheet looks for it. The first match also has '-' for
 * `selected_by`, while the others have 41.
 */
const createMatches = (count: number): PlayerMatch[] =>
  Array.from({ length: count }, (_, index) => ({
    player_id: 5,
    team_name: `T${index}`,
    date: '2026-12-19T10:00:00Z',
    selected_by: index ? 41 : '-',
    total_points: 10 * index,
    player_breakdown: { id: 9, runs: { value: 45, points: 45 } },
    ...(index === 0 && {
      playerForm: {
        form: true,
        total_points: Array.from({ length: count }, (__, back) => ({
          total_points: back + 0.5,
          matchName: back ? `vs T${back}` : undefined,
        })),
        department: {
          batting: { percentage: 97.6, total_points: 265 },
          fielding: { percentage: 2.4, total_points: 7 },
        },
      },
    }),
  }));

const handleSelectPlayer = jest.fn();
const onClose = jest.fn();

/**
 * `props` is spread last, so a test can override any default.
 */
const createSheet = (props: Partial<PlayerStatsSheetProps> = {}) => (
  <PlayerStatsSheet
    isOpen
    sportId={1}
    player={{ id: 5, short_name: 'A Player', role: 'All-Rounder', picked_by: 0, is_playing: true }}
    playerStats={[createMatches(5)]}
    isSelected={false}
    {...{ handleSelectPlayer, onClose }}
    {...props}
  />
);

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test('the department chart opens from a full ring, and small slices have no label', () => {
  render(createSheet());
  expect(screen.getByText('100%')).toBeTruthy();
  // By 1800 ms the ring shows its final slices: 97.6 is labelled 97%, and 2.4 gets no label.
  act(() => jest.advanceTimersByTime(1800));
  // The four 41% come from the match cards after the first one. The header adds no percentage,
  // since `picked_by` is 0.
  expect(screen.getAllByText(/^\d+%$/).map(({ props }) => props.children)).toEqual([
    '97%',
    ...Array(4).fill('41%'),
  ]);
});

test('a touch on the chart shows the points of the match at that position', () => {
  render(createSheet());
  const chart = screen.getByLabelText(/^Recent match Points/);
  const touch = (locationX: number) =>
    fireEvent(chart, 'responderGrant', { nativeEvent: { locationX } });
  // The form list starts with the newest match, but the chart draws the oldest on the left. With
  // five matches, the left edge is therefore entry 4: "vs T4" with 4 + 0.5 points.
  touch(0);
  expect(screen.getByText('vs T4')).toBeTruthy();
  expect(screen.getByText('4.5 pts')).toBeTruthy();
  // A position far beyond the right edge still selects the last point. That is the newest match,
  // which has no name, so its number is shown.
  touch(5000);
  expect(screen.getByText('Match No. 5')).toBeTruthy();
});

test.each([
  [4, false],
  [5, true],
])('%i recent matches show the points chart: %s', (count, isDrawn) => {
  render(createSheet({ playerStats: [createMatches(count)] }));
  expect(!!screen.queryByLabelText(/^Recent match Points/)).toBe(isDrawn);
});

test("only cricket shows an icon for the player's role", () => {
  const { rerender } = render(createSheet());
  expect(screen.getByLabelText('All-Rounder')).toBeTruthy();
  rerender(createSheet({ sportId: 3 }));
  expect(screen.queryByLabelText('All-Rounder')).toBeNull();
});

// T0 and T2 are opened and T2 is closed again, which leaves one open breakup to carry over to
// player 6.
test('open breakups stay open for the next player until the close button is pressed', () => {
  const { rerender } = render(createSheet());
  const open = () => screen.queryAllByText('Points Breakup');
  fireEvent.press(screen.getByRole('button', { name: /T0/ }));
  fireEvent.press(screen.getByRole('button', { name: /T2/ }));
  expect(open()).toHaveLength(2);
  fireEvent.press(screen.getByRole('button', { name: /T2/ }));
  rerender(createSheet({ player: { id: 6 } }));
  expect(open()).toHaveLength(1);
  fireEvent.press(screen.getByText('close'));
  expect(open()).toHaveLength(0);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test.each([
  [false, 'Add Player', 'Player_stats_AddPlayer'],
  [true, 'Remove Player', 'Player_stats_RemovePlayer'],
])('the button picks or removes the player (picked: %s)', (isSelected, button, event) => {
  const logEvent = jest.spyOn(analytics, 'logEvent');
  // An empty history counts as loaded without matches, so the sheet shows its message instead of
  // cards.
  render(createSheet({ isSelected, playerStats: [] }));
  expect(screen.getByText(/^This player has no data/)).toBeTruthy();
  fireEvent.press(screen.getByText(button));
  expect(handleSelectPlayer).toHaveBeenCalledWith(expect.objectContaining({ id: 5 }));
  expect(onClose).toHaveBeenCalled();
  expect(logEvent).toHaveBeenCalledWith(event, expect.anything());
});

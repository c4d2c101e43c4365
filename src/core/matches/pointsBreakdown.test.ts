/*
 * Checks the rows that the builders of each sport make from player statistics, and which
 * statistics are left out. Results are keyed by the player's own id, not by the key in the file,
 * so the entry "a" with id 9 is expected under 9.
 */
import type { CricketStatistics, FootballStatistics, Statistic } from '../records/statistics';
import {
  buildCricketBreakdown,
  buildFootballBreakdown,
  buildKabaddiBreakdown,
  getPlayerStatsBreakup,
} from './pointsBreakdown';

const none = { value: 0, points: 0 };

// `duck_out` is a plain number, so its row has points but no value. Sections without rows are not
// created, which leaves an empty object for a player without statistics.
test.each<[string, CricketStatistics, object]>([
  [
    'a bowler without runs',
    { runs: none, wicket: { value: 2, points: 50 } },
    { bowling: [{ name: 'Wickets', value: 2, points: 50, type: 'bowling' }] },
  ],
  [
    'a duck',
    { duck_out: -2, run_bonus_points: 0 },
    { batting: [{ name: 'Duck out', points: -2, type: 'batting' }] },
  ],
  ['a player without statistics', { runs: none }, {}],
])('the cricket rows of %s', (_, statistics, expected) => {
  expect(buildCricketBreakdown({ a: { id: 9, ...statistics } })).toEqual({ 9: expected });
});

test('cricket rows are grouped into sections, each with its own order', () => {
  // The statistics are listed in a different order from the expected rows, so the order has to
  // come from the builder.
  const one = { value: 1, points: 1 };
  const [sections] = Object.values(
    buildCricketBreakdown({
      a: {
        id: 9,
        fielding_run_out: one,
        fielding_catch: one,
        economy: one,
        strikerate: one,
        maiden: one,
        sixes: one,
        runs: { value: '30', points: 30 },
        run_bonus_points: 4,
      },
    }),
  );
  expect(sections?.batting?.map(({ name }) => name)).toEqual([
    'Runs',
    'Sixes',
    'Strike rate',
    'Bonus Run Points',
  ]);
  expect(sections?.bowling?.map(({ name }) => name)).toEqual(['Maiden', 'Economy']);
  expect(sections?.fielding?.map(({ name }) => name)).toEqual(['Catches', 'Run-out']);
});

// Only the points of an own goal are used: 0 points give no row although the value is 1, and -2
// gives a row without a value.
test.each<[string, FootballStatistics, object[]]>([
  ['an own goal without points', { own_goal: { value: 1, points: 0 } }, []],
  [
    'an own goal and minutes played',
    { own_goal: { value: 1, points: -2 }, minutes_played: { value: 90, points: 2 } },
    [
      { name: 'Minutes Played', value: 90, points: 2 },
      { name: 'Own Goal', points: -2 },
    ],
  ],
])('the football rows for %s', (_, statistics, expected) => {
  expect(buildFootballBreakdown({ a: { id: '9', ...statistics } })).toEqual({ 9: expected });
});

// The string "0" is truthy, so it must be converted before it can be left out. Only the
// participation count becomes a number in the row, while the yellow card count stays the string
// "3".
test.each<[string, Record<string, Statistic>, object[]]>([
  ['a zero as a string', { super_ten: { value: '0', points: 0 } }, []],
  [
    'counts as strings',
    {
      yellow_card_points: { value: '3', points: -6 },
      participation_points: { value: '3', points: 5 },
    },
    [
      { name: 'Participation Points', key: 'participation_points', value: 3, points: 5 },
      { name: 'yellow Card Points', key: 'yellow_card_points', value: '3', points: -6 },
    ],
  ],
])('the kabaddi rows for %s', (_, points, expected) => {
  expect(buildKabaddiBreakdown({ 9: { id: 9, points } })).toEqual({ 9: expected });
});

test.each([buildCricketBreakdown, buildFootballBreakdown, buildKabaddiBreakdown])(
  'a file without players, or with a player without an id, has no rows',
  (build) => {
    // A missing file counts as empty, and a player without an id has no key to be stored under.
    expect(build(undefined)).toEqual({});
    expect(build(null)).toEqual({});
    expect(build({ a: {} })).toEqual({});
  },
);

test('the rows of an earlier match are added under its own id', () => {
  // Here the strike rate comes from `batting_strikerate`, and as a plain number it gives a row
  // without a value.
  const earlier = { id: '9', runs: { value: 4, points: 4 }, batting_strikerate: -4 };
  const result = getPlayerStatsBreakup(earlier);
  // The rows are written into the object that was passed in, so the same reference must come back.
  expect(result).toBe(earlier);
  expect(result[9]).toEqual({
    batting: [
      { name: 'Runs', value: 4, points: 4, type: 'batting' },
      { name: 'Strike rate', points: -4, type: 'batting' },
    ],
  });
});

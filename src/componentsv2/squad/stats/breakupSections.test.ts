/*
 * Checks how raw breakdowns become titled sections and which category counts as the best one.
 * Sections are flattened to short strings, so a single comparison covers titles, row order, values
 * and points. Each conversion also has to leave its input unchanged.
 */
import type { PlayerBreakdown } from '../../../core/records/statistics';
import {
  type BreakupSection,
  getBestCategory,
  getCricketSections,
  getFootballSections,
  getKabaddiSections,
} from './breakupSections';

/**
 * Points come first because most cases care only about them, and the value defaults to 1.
 */
const earned = (points: number, value: number | string = 1) => ({ value, points });

/** Returns "Title: name value points, …". */
const formatSections = (sections: BreakupSection[]) =>
  sections.map(
    ({ title = '', rows }) =>
      `${title}: ${rows.map(({ name, value, points }) => [name, value, points].join(' ')).join()}`,
  );

// A row without a value leaves two spaces in the expected text, as in "Duck out  -2". In football,
// three goals conceded for 0 points stay listed, while 0 passes for 0 points disappear.
test.each<[string, (breakdown: PlayerBreakdown) => BreakupSection[], PlayerBreakdown, string[]]>([
  [
    'cricket omits empty rows, but always has the general points',
    getCricketSections,
    { id: 9, runs: earned(0, 0), fielding_catch: earned(8), duck_out: -2 },
    [
      'Batting Points: Duck out  -2',
      'Fielding Points: Catches 1 8',
      'General Points: Final squad  3',
    ],
  ],
  [
    'football lists rows with a value or points in a fixed order',
    getFootballSections,
    {
      yellow_card: earned(-1),
      goal_conceded: earned(0, 3),
      clean_sheet: earned(8),
      goal_scored: earned(24, 2),
      total_passes: earned(0, 0),
      minutes_played: earned(2, '90'),
    },
    [': Minutes Played 90 2,Goal Scored 2 24,Goal Conceded 3 0,Clean Sheet 1 8,Yellow Card 1 -1'],
  ],
  [
    'kabaddi lists the points of a starter',
    getKabaddiSections,
    {
      played: 'true',
      starting7: 'true',
      points: {
        participation_points: earned(7),
        super_ten: earned(0, 0),
        raid_touch_points: earned(16, 4),
        high_five: earned(5),
      },
    },
    [
      'Raid Points: Raid Touch Points 4 16',
      'Defending Points: High Five 1 5',
      'General Points: In the starting VII 1 7',
    ],
  ],
  [
    'kabaddi lists the points of a substitute',
    getKabaddiSections,
    { played: 'true', starting7: 'false', substitute: 'true' },
    ['General Points: Substitutes 1 3'],
  ],
  [
    'kabaddi lists nothing for players who did not play',
    getKabaddiSections,
    { played: 'false', substitute: 'true' },
    [],
  ],
])('%s', (_, sectionsOf, breakdown, expected) => {
  // A deep copy, so a change inside a nested statistic would be noticed too.
  const before = structuredClone(breakdown);
  expect(formatSections(sectionsOf(breakdown))).toEqual(expected);
  // The breakdown belongs to the Redux store, and must not be changed.
  expect(breakdown).toEqual(before);
});

// Ties matter here. In cricket, 10 against 10 goes to wickets and 8 against 8 to catches, because
// batting must be strictly ahead. In football, passes beat tackles at 6 each because they are
// listed earlier, and an empty breakdown gives the first entry.
test.each<[number, PlayerBreakdown | undefined, string]>([
  [1, { runs: earned(11), wicket: earned(10), fielding_catch: earned(8) }, 'Batting'],
  [1, { runs: earned(10), wicket: earned(10) }, 'Wickets'],
  [1, { runs: earned(8), fielding_catch: earned(8) }, 'Catches'],
  [1, {}, ''],
  [
    2,
    { total_passes: earned(6), total_tackles: earned(6), yellow_card: earned(-4) },
    'Total Passes',
  ],
  [2, {}, 'Minutes Played'],
  [3, { points: { super_ten: earned(3), high_five: earned(5) } }, 'Defending'],
  [3, undefined, ''],
])('finds the best category in sport %i for %j', (sportId, breakdown, expected) => {
  expect(getBestCategory(sportId, breakdown)).toBe(expected);
});

/*
 * Checks which sections and rows each player gets from the statistics, for cricket and kabaddi.
 * The store's maps are reduced to small literals, and the results to lists of titles and names, so
 * that grouping and order are compared but not values.
 */
import type { PointsBreakdownRow } from '../../../core/records/statistics';
import { breakdownsBySport } from './matchBreakdown';

/**
 * Supplies all the maps empty, so a test overrides just those its sport reads.
 */
const none = {
  matchPlayerBreakDown: {},
  footballMatchPlayerBreakDown: {},
  kabaddiMatchPlayerBreakDown: {},
  kabaddiMatchPlayerBreakDownRaw: {},
};
/**
 * Turns each section into its title followed by its row names, such as ['Batting Points', 'Runs'].
 */
const describeSections = (sections: { title?: string; rows: PointsBreakdownRow[] }[]) =>
  sections.map(({ title, rows }) => [title, ...rows.map(({ name }) => name)]);

test('a cricket player always has the points for the final squad', () => {
  const batting: PointsBreakdownRow[] = [{ name: 'Runs', value: 12, points: 12 }];
  const statistics = { ...none, matchPlayerBreakDown: { 7: { batting } } };
  expect(describeSections(breakdownsBySport.cricket(statistics, 7))).toEqual([
    ['Batting Points', 'Runs'],
    ['General Points', 'Final squad'],
  ]);
  // Even without an entry for the player, the general section remains.
  expect(describeSections(breakdownsBySport.cricket(none, 7))).toEqual([
    ['General Points', 'Final squad'],
  ]);
});

test("a kabaddi player's points are grouped by type", () => {
  const row = (key: string, name: string): PointsBreakdownRow => ({
    key,
    name,
    value: 1,
    points: 2,
  });
  // Participation and all-out points are in the input but belong to no expected group, so they
  // must vanish. The flags are the text 'true', not booleans, and with both set only the
  // substitute row is expected.
  const statistics = {
    ...none,
    kabaddiMatchPlayerBreakDown: {
      7: [
        row('participation_points', 'Participation Points'),
        row('raid_touch_points', 'Raid Touch Points'),
        row('raid_bonus_points', 'Raid Bonus Points'),
        row('high_five', 'High Five'),
        row('all_out_points', 'All Out Points'),
      ],
    },
    kabaddiMatchPlayerBreakDownRaw: { 7: { played: 'true', substitute: 'true' } },
  };
  expect(describeSections(breakdownsBySport.kabaddi(statistics, 7))).toEqual([
    ['Raid Points', 'Raid Touch Points', 'Raid Bonus Points'],
    ['Defending Points', 'High Five'],
    ['General Points', 'Substitutes'],
  ]);
  // Unlike cricket, kabaddi leaves no section behind when there are no statistics.
  expect(breakdownsBySport.kabaddi(none, 7)).toEqual([]);
});

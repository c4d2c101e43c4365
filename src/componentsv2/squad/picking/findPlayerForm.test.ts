import { findPlayerForm, getSparklinePoints } from './findPlayerForm';

const statsOf = (player_id: number, ...points: number[]) => [
  {
    player_id,
    playerForm: { form: true, total_points: points.map((total_points) => ({ total_points })) },
  },
  { player_id },
];

test('returns the recent points of a player, oldest match first', () => {
  const stats = [[], statsOf(1, 9, 8, 7, 6), statsOf(2, 50, 40, 30, 20, 10)];
  expect(findPlayerForm(stats, { id: '2' })).toEqual({ isUp: true, points: [10, 20, 30, 40, 50] });
  expect(stats[2]?.[0]).toEqual(statsOf(2, 50, 40, 30, 20, 10)[0]);
  expect(findPlayerForm(stats, { id: 1 })).toBeUndefined();
  expect(findPlayerForm(stats, { id: 3 })).toBeUndefined();
});

test.each([
  ['rising and falling', [-5, 5, 15, 5, -5], '0,30 15,15 30,0 45,15 60,30'],
  ['all equal', [7, 7, 7, 7, 7], ''],
])('returns the points of the sparkline: %s', (_, points, expected) => {
  expect(getSparklinePoints(points)).toBe(expected);
});

import { nextSnapOffset, snapOffsets } from './snapOffsets';

test('a sheet opens at its lowest height', () => {
  expect(snapOffsets([380, 480], 800)).toEqual([100, 0]);
  expect(snapOffsets(['50%', '100%'], 800)).toEqual([400, 0]);
  expect(snapOffsets(undefined, 800)).toEqual([0]);
  expect(snapOffsets([150, 640], 800, 350)).toEqual([200, 0]);
  expect(snapOffsets([380, 480], 800, 350)).toEqual([0, 0]);
});

test.each([
  ['a small pull returns', [0], 40, 0, 0],
  ['a long one closes', [0], 120, 0, 'away'],
  ['a quick one closes', [0], 30, 1, 'away'],
  ['pulled up it grows', [100, 0], 40, 0, 0],
  ['a push up from the lower place', [100, 0], 90, -0.5, 0],
  ['pulled down it first gets lower', [100, 0], 80, 0, 100],
])('%s', (_case, places, at, speed, next) => {
  expect(nextSnapOffset(places, at, speed)).toBe(next);
});

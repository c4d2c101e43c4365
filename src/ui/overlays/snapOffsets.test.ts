import { nextSnapOffset, snapOffsets } from './snapOffsets';

test('a sheet opens at its lowest height', () => {
  expect(snapOffsets([380, 480], 800)).toEqual([100, 0]);
  expect(snapOffsets(['50%', '100%'], 800)).toEqual([400, 0]);
  expect(snapOffsets(undefined, 800)).toEqual([0]);
  expect(snapOffsets([150, 640], 800, 350)).toEqual([200, 0]);
  expect(snapOffsets([380, 480], 800, 350)).toEqual([0, 0]);
});

test.each([
  ['a short drag down snaps back', [0], 40, 0, 0],
  ['a long drag down closes the sheet', [0], 120, 0, 'closed'],
  ['a quick drag down closes the sheet', [0], 30, 1, 'closed'],
  ['a drag up opens the sheet fully', [100, 0], 40, 0, 0],
  ['a quick push up opens the sheet fully', [100, 0], 90, -0.5, 0],
  ['a drag down from full height stops at the lower snap point', [100, 0], 80, 0, 100],
])('%s', (_case, offsets, offset, speed, next) => {
  expect(nextSnapOffset(offsets, offset, speed)).toBe(next);
});

/*
 * Checks the pure layout functions of the points chart with worked pixel values, for a chart 256
 * wide where five matches stand 50 pixels apart.
 */
import { getChartPositions, getNearestMatchIndex, getTooltipPosition } from './chartLayout';

const getRoundedPositions = (points: number[]) =>
  getChartPositions(points, 256).map(({ x, y }) => [Math.round(x), Math.round(y)]);

test('keeps a distance between the worst match and the axis, and above the best one', () => {
  // The heights run from 15 to 154 and 154 pixels remain for them, so the scale is 1 and y is 202
  // minus the height.
  expect(getRoundedPositions([-4, 135, 65, -4, 0])).toEqual([
    [28, 187],
    [78, 48],
    [128, 118],
    [178, 187],
    [228, 183],
  ]);
  // Matches with equal points result in a horizontal line.
  expect(new Set(getRoundedPositions([7, 7, 7, 7, 7]).map(([, y]) => y)).size).toBe(1);
});

test.each([
  [0, 0],
  [52, 0],
  [54, 1],
  [250, 4],
])('a touch at x = %i selects match %i', (x, match) => {
  expect(getNearestMatchIndex(x, 256, 5)).toBe(match);
});

test('the tooltip stays inside the chart', () => {
  expect(getTooltipPosition({ x: 28, y: 10 })).toEqual({ left: 39, top: 0 });
  expect(getTooltipPosition({ x: 228, y: 240 })).toEqual({ left: 128, top: 206 });
});

/*
 * Checks both ends of the window, with minutes cut toward zero: 659 seconds count as 10, -30 as 0.
 */
import { isAboutToStart } from './isAboutToStart';

test.each([
  [11 * 60, false],
  [10 * 60 + 59, true],
  [0, true],
  [-30, true],
  [-60, false],
])('a match is about to start %i seconds before its start: %s', (seconds, expected) => {
  const start = Date.parse('2026-03-14T09:00:00Z');
  expect(isAboutToStart(start, start - seconds * 1000)).toBe(expected);
});

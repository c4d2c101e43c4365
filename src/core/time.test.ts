import { getServerTimeDiff } from './time';

test.each([
  [10, 0, 10],
  [3, 0, 0],
  [-10, 0, -10],
  // The time was told while the answer was on its way.
  [10, 60, 0],
  [70, 60, 10],
])('a phone %i seconds ahead after an answer of %i counts as %i', (ahead, took, counted) => {
  const now = Date.parse('2026-03-14T09:00:00Z');
  const serverTime = new Date(now - ahead * 1000).toISOString();
  expect(getServerTimeDiff(serverTime, now - took * 1000, now)).toBe(counted);
});

test('without a readable server time the phone is right', () => {
  expect([getServerTimeDiff(undefined, 0, 0), getServerTimeDiff('soon', 0, 0)]).toEqual([0, 0]);
});

import { clockAhead } from './time';

test.each([
  [10, 10],
  [3, 0],
  [-10, -10],
])('a phone %i seconds ahead of the server counts as %i', (ahead, counted) => {
  const now = Date.parse('2026-03-14T09:00:00Z');
  expect(clockAhead(new Date(now - ahead * 1000).toISOString(), now)).toBe(counted);
});

test('without a readable server time the phone is right', () => {
  expect([clockAhead(undefined, 0), clockAhead('soon', 0)]).toEqual([0, 0]);
});

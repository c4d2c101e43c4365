import { getServerTimeDiff } from './time';

test.each([
  [10, 0, 10],
  [3, 0, 0],
  [-10, 0, -10],
  // The server has read its clock between request and response.
  [10, 60, 0],
  [70, 60, 10],
])(
  'a phone %i s ahead, with a response after %i s, counts as %i s ahead',
  (ahead, took, counted) => {
    const now = Date.parse('2026-03-14T09:00:00Z');
    const serverTime = new Date(now - ahead * 1000).toISOString();
    expect(getServerTimeDiff(serverTime, now - took * 1000, now)).toBe(counted);
  },
);

test('a missing or invalid server time counts as no difference', () => {
  expect([getServerTimeDiff(undefined, 0, 0), getServerTimeDiff('soon', 0, 0)]).toEqual([0, 0]);
});

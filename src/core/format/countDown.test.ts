import { countDown } from './countDown';

const now = new Date('2026-03-01T12:00:00Z').getTime();
beforeEach(() => jest.useFakeTimers().setSystemTime(now));
afterEach(() => jest.useRealTimers());

test.each([
  [-5, 'LIVE', 'LIVE'],
  [0, 'LIVE', 'LIVE'],
  [0.9, 'LIVE', 'LIVE'],
  [1, '01s', '01s'],
  [65, '01m 05s', '01m 05s'],
  [3599, '59m 59s', '59m 59s'],
  [3630, '1h', '1h'],
  [3665, '1h 01m', '1h 01m 05s'],
  [(49 * 60 + 5) * 60, '49h 05m', '49h 05m 00s'],
])('the countdown %s seconds before the start', (seconds, short, long) => {
  const target = new Date(now + seconds * 1000).toISOString();
  expect(countDown(target, 0)).toBe(short);
  expect(countDown(target, 0, true)).toBe(long);
});

test("the countdown uses the server's time if the phone's clock is wrong", () => {
  expect(countDown(now + 60_000, 120)).toBe('03m 00s');
});

import { throttleWithJitter } from './throttleWithJitter';

test('the first call runs immediately, and later ones are combined', () => {
  jest.useFakeTimers();
  const work = jest.fn();
  const { call, stop } = throttleWithJitter(work);
  const callFor = (seconds: number) => {
    work.mockClear();
    for (let second = 0; second < seconds; second++) {
      call();
      jest.advanceTimersByTime(1000);
    }
    return work.mock.calls.length;
  };
  expect(callFor(4)).toBe(1);
  const count = callFor(60);
  expect(count).toBeGreaterThanOrEqual(4);
  expect(count).toBeLessThanOrEqual(12);
  call();
  stop();
  expect([callFor(0), jest.getTimerCount()]).toEqual([0, 0]);
  expect(callFor(1)).toBe(1);
});

import { app } from '../../../test/platform/app';
import { network } from '../../../test/platform/network';
import { retryWithBackoff } from './retryWithBackoff';

/** Returns the times of all requests, in seconds. Requests without a response here fail. */
async function requestTimes(
  responses: readonly boolean[],
  options?: Parameters<typeof retryWithBackoff>[1],
) {
  const start = Date.now();
  const times: number[] = [];
  const stop = retryWithBackoff(async () => {
    const response = responses[times.length];
    times.push((Date.now() - start) / 1000);
    if (response === undefined) throw new Error('no response');
    return response;
  }, options);
  await jest.advanceTimersByTimeAsync(195_000);
  stop();
  expect(jest.getTimerCount()).toBe(0);
  return times;
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(Math, 'random').mockReturnValue(1);
});

test('a failed request is repeated less and less often until it succeeds', async () => {
  expect(await requestTimes([])).toEqual([0, 10, 30, 70, 130, 190]);
  expect(await requestTimes([false, false, true])).toEqual([0, 10, 30]);
  expect(await requestTimes([false, true], { delayFirst: true })).toEqual([10, 30]);
});

test('a reconnect repeats a failed request immediately, and no successful one', async () => {
  let isUp = false;
  const load = jest.fn(async () => isUp);
  retryWithBackoff(load);
  await jest.advanceTimersByTimeAsync(1000);
  const reconnect = () => [false, true].forEach((isConnected) => network.report(isConnected));
  isUp = true;
  reconnect();
  await jest.advanceTimersByTimeAsync(0);
  expect(load).toHaveBeenCalledTimes(2);
  reconnect();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(load).toHaveBeenCalledTimes(2);
});

test('a poll keeps its interval, and becomes slower while requests fail', async () => {
  const responses = [true, true, false, false, false, true, true, false];
  expect(await requestTimes(responses, { every: 20_000 })).toEqual([
    0, 20, 40, 60, 80, 120, 140, 160, 180,
  ]);
});

test('the interval of a poll does not delay its second attempt', async () => {
  expect(await requestTimes([false, true, true], { every: 90_000 })).toEqual([0, 10, 100, 190]);
});

test('a poll sends nothing in the background', async () => {
  const load = jest.fn(async () => true);
  const stop = retryWithBackoff(load, { every: 10_000 });
  app.enter('background');
  await jest.advanceTimersByTimeAsync(60_000);
  expect(load).toHaveBeenCalledTimes(1);
  app.enter('active');
  await jest.advanceTimersByTimeAsync(10_000);
  expect(load).toHaveBeenCalledTimes(2);
  stop();
});

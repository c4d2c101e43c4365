import { network } from '../../test/platform/network';
import { retryWithBackoff } from './retryWithBackoff';

/** When it is asked, in seconds, while the answers are these; one that is missing is a failure. */
async function times(
  responses: readonly boolean[],
  rhythm?: Parameters<typeof retryWithBackoff>[1],
) {
  const start = Date.now();
  const asked: number[] = [];
  const stop = retryWithBackoff(async () => {
    const response = responses[asked.length];
    asked.push((Date.now() - start) / 1000);
    if (response === undefined) throw new Error('no answer');
    return response;
  }, rhythm);
  await jest.advanceTimersByTimeAsync(195_000);
  stop();
  expect(jest.getTimerCount()).toBe(0);
  return asked;
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(Math, 'random').mockReturnValue(1);
});

test('what fails is asked for again, later each time, until it has come', async () => {
  expect(await times([])).toEqual([0, 10, 30, 70, 130, 190]);
  expect(await times([false, false, true])).toEqual([0, 10, 30]);
  expect(await times([false, true], { delayFirst: true })).toEqual([10, 30]);
});

test('who is back online is not kept waiting, nor asks once more for what has come', async () => {
  let isUp = false;
  const ask = jest.fn(async () => isUp);
  retryWithBackoff(ask);
  await jest.advanceTimersByTimeAsync(1000);
  const lose = () => [false, true].forEach((isThere) => network.report(isThere));
  isUp = true;
  lose();
  await jest.advanceTimersByTimeAsync(0);
  expect(ask).toHaveBeenCalledTimes(2);
  lose();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(ask).toHaveBeenCalledTimes(2);
});

test('what goes on changing is asked for in its rhythm, and less often while that fails', async () => {
  const responses = [true, true, false, false, false, true, true, false];
  expect(await times(responses, { every: 20_000 })).toEqual([
    0, 20, 40, 60, 80, 120, 140, 160, 180,
  ]);
});

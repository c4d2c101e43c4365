import type { AxiosAdapter } from 'axios';

import { wait } from '../../core/async/wait';
import { get } from './request';

/** The delay of each response, in seconds. */
const respondAfter = (...seconds: number[]) => {
  let count = 0;
  return jest.fn<ReturnType<AxiosAdapter>, Parameters<AxiosAdapter>>(async (config) => {
    const data = { turn: ++count };
    await wait((seconds[count - 1] ?? 0) * 1000);
    return { status: 200, statusText: '', data, headers: {}, config };
  });
};
const request = (adapter: AxiosAdapter, timeout?: number) => {
  const sentAt = performance.now();
  return get('https://files.example/', { config: { adapter }, timeout }).then(({ data }) => [
    Object(data).turn,
    Math.round((performance.now() - sentAt) / 1000),
  ]);
};

beforeAll(() => jest.useFakeTimers());

test.each<[string, number | undefined, number[], [turn: number, seconds: number]]>([
  ['the first gets no response', undefined, [100, 1], [2, 11]],
  ['the first is slow', undefined, [12, 12], [1, 12]],
  ['the second gets no response', undefined, [12, 100], [1, 12]],
  ['the timeout is short', 6000, [100, 1], [2, 4]],
])('a request without a response is sent again: %s', async (_, timeout, seconds, expected) => {
  const adapter = respondAfter(...seconds);
  const response = request(adapter, timeout);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await response).toEqual(expected);
  expect(adapter).toHaveBeenCalledTimes(2);
});

/*
 * Replaces the network with an adapter that answers after set delays, and lets fake time run. Each
 * answer carries the number of its request, so the result shows which one counted and after how
 * many seconds.
 */
import type { AxiosAdapter } from 'axios';

import { wait } from '../../core/wait';
import { get } from './request';

/** Answers after so many seconds each; the first of them for the first request. */
const answering = (...seconds: number[]) => {
  let turn = 0;
  return jest.fn<ReturnType<AxiosAdapter>, Parameters<AxiosAdapter>>(async (config) => {
    // Numbered before the wait, so that a slow first answer still says 1 after the second request
    // has started.
    const data = { turn: ++turn };
    await wait((seconds[turn - 1] ?? 0) * 1000);
    return { status: 200, statusText: '', data, headers: {}, config };
  });
};
const ask = (adapter: AxiosAdapter) => {
  const askedAt = performance.now();
  return get('https://files.example/', { shape: { adapter } }).then(({ data }) => [
    Object(data).turn,
    Math.round((performance.now() - askedAt) / 1000),
  ]);
};

beforeAll(() => jest.useFakeTimers());

// The second request leaves at 10 seconds: with [100, 1] it answers at 11, before the first.
test.each<[string, number[], [turn: number, seconds: number]]>([
  ['its answer never comes', [100, 1], [2, 11]],
  ['it is slow', [12, 12], [1, 12]],
  ['the second is lost', [12, 100], [1, 12]],
])('what has no answer after ten seconds is asked for once more: %s', async (_, seconds, end) => {
  const adapter = answering(...seconds);
  const answer = ask(adapter);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await answer).toEqual(end);
  expect(adapter).toHaveBeenCalledTimes(2);
});

import type { AxiosAdapter } from 'axios';

import { wait } from '../../core/wait';
import { get } from './request';

const address = (name: string) => `https://files.example/${name}`;

/** Answers after so many seconds each; the first of them for the first request. */
const answering = (...seconds: number[]) => {
  let turn = 0;
  return jest.fn<ReturnType<AxiosAdapter>, Parameters<AxiosAdapter>>(async (config) => {
    const data = { turn: ++turn };
    await wait((seconds[turn - 1] ?? 0) * 1000);
    return { status: 200, statusText: '', data, headers: {}, config };
  });
};
const ask = (name: string, adapter: AxiosAdapter) => {
  const askedAt = performance.now();
  return get(address(name), { shape: { adapter } }).then(({ data }) => [
    Object(data).turn,
    Math.round((performance.now() - askedAt) / 1000),
  ]);
};

// Time only goes forward, also from one test to the next.
beforeAll(() => jest.useFakeTimers());

test.each<[string, number[], others: number[], [turn: number, seconds: number]]>([
  ['its answer never comes, and others do', [100, 1], [0], [2, 7]],
  ['nobody is answered', [100, 1], [100, 100], [2, 7]],
  ['the second is lost, too', [12, 100], [0], [1, 12]],
])('is asked for once more when %s', async (what, own, others, end) => {
  const adapter = answering(...own);
  const answer = ask(what, adapter);
  void ask('others', answering(...others));
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await answer).toEqual(end);
  expect(adapter).toHaveBeenCalledTimes(2);
});

test('when several are lost, one tries the line for all', async () => {
  const answers = ['a', 'b', 'c'].map((name) => ask(name, answering(100, 1)));
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await Promise.all(answers)).toEqual([
    [2, 7],
    [2, 8],
    [2, 8],
  ]);
});

test('servers that are slow for everybody do not get everything twice', async () => {
  const adapters = [9, 9, 9].map((seconds) => answering(seconds, seconds));
  const answers = adapters.map((adapter, at) => ask(['one', 'two', 'three'][at]!, adapter));
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await Promise.all(answers)).toEqual(adapters.map(() => [1, 9]));
  expect(adapters.map(({ mock }) => mock.calls.length)).toEqual([2, 1, 1]);

  // Others are quick again, but not this one.
  const adapter = answering(8, 2, 100, 1);
  const next = async () => {
    const answer = ask('one', adapter);
    void ask('others', answering(0));
    await jest.advanceTimersByTimeAsync(10_000);
    return answer;
  };
  expect([await next(), await next(), await next()]).toEqual([
    [1, 8],
    [2, 2],
    [4, 7],
  ]);
});

import type { InternalAxiosRequestConfig } from 'axios';

import { outside } from './http/client';
import { readVersionFile } from './versionFile';

const file = { serverMaintenance: false };
const answer = (status: number, data: unknown) => async (config: InternalAxiosRequestConfig) => ({
  status,
  data,
  statusText: '',
  headers: {},
  config,
});

test.each([
  ['the file', answer(200, file), file],
  ['another success', answer(204, file), undefined],
  ['a broken file', answer(200, '{"app": {'), undefined],
  ['a list', answer(200, []), undefined],
  ['no connection', () => Promise.reject(new Error('Network Error')), undefined],
])('%s', async (_, adapter, read) => {
  outside.defaults.adapter = adapter;
  expect(await readVersionFile()).toEqual(read);
});

test('a file that has not come after 5 seconds is not waited for', async () => {
  jest.useFakeTimers();
  outside.defaults.adapter = ({ signal }) =>
    new Promise((_, reject) => {
      signal?.addEventListener?.('abort', () => reject(new Error('Aborted')));
    });
  const reading = readVersionFile();
  await jest.advanceTimersByTimeAsync(5000);
  expect(await reading).toBeUndefined();
});

import type { InternalAxiosRequestConfig } from 'axios';

import { outside } from './http/client';
import { readVersionFile, recentVersionFile } from './versionFile';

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
  ["somebody else's words", answer(200, { error: 'Please log in' }), undefined],
  ['no connection', () => Promise.reject(new Error('Network Error')), undefined],
])('%s', async (_, adapter, read) => {
  outside.defaults.adapter = adapter;
  expect(await readVersionFile()).toEqual(read);
});

test('who is content with a recent file shares it, unless none had come', async () => {
  const adapter = jest.fn(answer(200, file));
  outside.defaults.adapter = adapter;
  await readVersionFile();
  await Promise.all([recentVersionFile(), recentVersionFile()]);
  expect(adapter).toHaveBeenCalledTimes(1);

  adapter.mockImplementation(answer(200, ''));
  await readVersionFile();
  await Promise.all([recentVersionFile(), recentVersionFile()]);
  expect(adapter).toHaveBeenCalledTimes(3);
});

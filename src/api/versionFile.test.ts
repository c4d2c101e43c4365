import type { InternalAxiosRequestConfig } from 'axios';

import { externalHttp } from './http/client';
import { fetchVersionFile, getRecentVersionFile } from './versionFile';

const file = { serverMaintenance: false };
const response = (status: number, data: unknown) => async (config: InternalAxiosRequestConfig) => ({
  status,
  data,
  statusText: '',
  headers: {},
  config,
});

test.each([
  ['the file', response(200, file), file],
  ['another success', response(204, file), undefined],
  ['a broken file', response(200, '{"app": {'), undefined],
  ['a list', response(200, []), undefined],
  ["somebody else's words", response(200, { error: 'Please log in' }), undefined],
  ['no connection', () => Promise.reject(new Error('Network Error')), undefined],
])('%s', async (_, adapter, read) => {
  externalHttp.defaults.adapter = adapter;
  expect(await fetchVersionFile()).toEqual(read);
});

test('who is content with a recent file shares it, unless none had come', async () => {
  const adapter = jest.fn(response(200, file));
  externalHttp.defaults.adapter = adapter;
  await fetchVersionFile();
  await Promise.all([getRecentVersionFile(), getRecentVersionFile()]);
  expect(adapter).toHaveBeenCalledTimes(1);

  adapter.mockImplementation(response(200, ''));
  await fetchVersionFile();
  await Promise.all([getRecentVersionFile(), getRecentVersionFile()]);
  expect(adapter).toHaveBeenCalledTimes(3);
});

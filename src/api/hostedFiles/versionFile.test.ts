import type { InternalAxiosRequestConfig } from 'axios';

import { externalHttp } from '../http/client';
import { fetchVersionFile, getRecentVersionFile } from './versionFile';

const file = { serverMaintenance: false };
const respondWith =
  (status: number, data: unknown) => async (config: InternalAxiosRequestConfig) => ({
    status,
    data,
    statusText: '',
    headers: {},
    config,
  });

test.each([
  ['the version file', respondWith(200, file), file],
  ['a file with status 204', respondWith(204, file), undefined],
  ['a broken file', respondWith(200, '{"app": {'), undefined],
  ['a list', respondWith(200, []), undefined],
  ["the response of a network's login", respondWith(200, { error: 'Please log in' }), undefined],
  ['no connection', () => Promise.reject(new Error('Network Error')), undefined],
])('`fetchVersionFile` accepts only a valid file: %s', async (_, adapter, expected) => {
  externalHttp.defaults.adapter = adapter;
  expect(await fetchVersionFile()).toEqual(expected);
});

test('a recent file is shared, but not a missing one', async () => {
  const adapter = jest.fn(respondWith(200, file));
  externalHttp.defaults.adapter = adapter;
  await fetchVersionFile();
  await Promise.all([getRecentVersionFile(), getRecentVersionFile()]);
  expect(adapter).toHaveBeenCalledTimes(1);

  adapter.mockImplementation(respondWith(200, ''));
  await fetchVersionFile();
  await Promise.all([getRecentVersionFile(), getRecentVersionFile()]);
  expect(adapter).toHaveBeenCalledTimes(3);
});

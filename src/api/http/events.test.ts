import { AxiosError, type InternalAxiosRequestConfig } from 'axios';

import { callAllEvents } from '../../core/analytics';
import { CREATE_USER_EVENT, USER_BASE_URL } from '../../core/endpoints';
import { http } from './client';
import { getFailureCount } from './failures';
import './interceptors';

test('ten events are sent in ten requests, and one failure loses only one event', async () => {
  jest.useFakeTimers();
  const post = jest.spyOn(http, 'post').mockResolvedValue({});
  post.mockRejectedValueOnce(new AxiosError('timeout'));
  for (let userId = 0; userId < 10; userId++) callAllEvents('dashboard', userId);
  await jest.advanceTimersByTimeAsync(500);
  const users = post.mock.calls.map(([, event]) => Object(event).user_id ?? 0);
  expect(users).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8, 9]);
});

test('a failed event does not count as a failed request', async () => {
  jest.restoreAllMocks();
  jest.useRealTimers();
  const adapter = async (config: InternalAxiosRequestConfig) => {
    throw new AxiosError('timeout', AxiosError.ECONNABORTED, config);
  };
  await expect(http.post(CREATE_USER_EVENT, {}, { adapter })).rejects.toThrow();
  expect(getFailureCount()).toBe(0);
  await expect(http.get(USER_BASE_URL, { adapter })).rejects.toThrow();
  expect(getFailureCount()).toBe(1);
});

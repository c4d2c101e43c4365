import { AxiosError } from 'axios';

import { callAllEvents } from '../../core/analytics';
import { http } from './client';
import './events';

test('ten events at once are ten requests, and one that fails takes only itself away', async () => {
  jest.useFakeTimers();
  const post = jest.spyOn(http, 'post').mockResolvedValue({});
  post.mockRejectedValueOnce(new AxiosError('timeout'));
  for (let at = 0; at < 10; at++) callAllEvents('dashboard', at);
  await jest.advanceTimersByTimeAsync(500);
  const users = post.mock.calls.map(([, event]) => Object(event).user_id ?? 0);
  expect(users).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8, 9]);
});

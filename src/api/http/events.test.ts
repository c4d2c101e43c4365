import { AxiosError } from 'axios';

import { callAllEvents } from '../../core/analytics';
import { http } from './client';
import './events';

const post = jest.spyOn(http, 'post');
const tellTen = async () => {
  for (let at = 0; at < 10; at++) callAllEvents('dashboard', at);
  await jest.advanceTimersByTimeAsync(500);
};

test('events take few places, and those that nobody answers are dropped', async () => {
  jest.useFakeTimers();
  const giveUp: (() => void)[] = [];
  post.mockImplementation(
    () => new Promise((_, reject) => giveUp.push(() => reject(new AxiosError('timeout')))),
  );
  await tellTen();
  expect(post).toHaveBeenCalledTimes(3);
  expect(post.mock.calls[0]?.[2]?.timeout).toBeLessThanOrEqual(10_000);
  giveUp.forEach((end) => end());

  post.mockReset().mockResolvedValue({});
  await tellTen();
  expect(post.mock.calls.map(([, event]) => (event as { user_id?: number }).user_id ?? 0)).toEqual([
    0, 1, 2, 3, 4, 5, 6, 7, 8, 9,
  ]);
});

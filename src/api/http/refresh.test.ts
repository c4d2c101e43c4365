import { AxiosError, type AxiosResponse } from 'axios';

import { network } from '../../../test/platform/network';
import { appStorage, storeData } from '../../core/storage/storage';
import { logoutForce } from '../session/logoutForce';
import { endSession, http, SessionEnded } from './client';
import { refreshAccessToken } from './refresh';

jest.mock('../session/logoutForce');

const post = jest.spyOn(http, 'post');
const respondWith = (data: unknown) => () => Promise.resolve({ status: 200, data });
const refuseWith =
  (status: number, data: unknown = '') =>
  () =>
    Promise.reject(
      new AxiosError('', undefined, undefined, undefined, { status, data } as AxiosResponse),
    );
const refusalBody = { message: 'Signed out' };
const neverSettles = () => new Promise<never>(() => {});
const advance = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

beforeEach(async () => {
  jest.useFakeTimers();
  post.mockReset();
  jest.mocked(logoutForce).mockReset();
  endSession();
  await storeData('accesstoken', 'old');
  await storeData('refreshtoken', 'refresh');
});

test.each<[string, () => Promise<unknown>]>([
  ['cannot be reached', () => Promise.reject(new AxiosError('Network Error'))],
  ['breaks down', refuseWith(500)],
  ['is overloaded', refuseWith(429, refusalBody)],
  ['is behind a firewall', refuseWith(403)],
  ['is behind a busy gateway', refuseWith(403, { error: 'rate limited' })],
  ['responds with a page and 404', refuseWith(404, '<html>')],
  ['responds with 404', refuseWith(404, refusalBody)],
  ['has its response replaced', refuseWith(200)],
  ['sends an empty body', respondWith('')],
  ['does not respond', neverSettles],
])('a server that %s gets another request, and the session goes on', async (_, respond) => {
  jest.spyOn(Math, 'random').mockReturnValue(1);
  post.mockImplementation(respond);
  const pending = Promise.all([refreshAccessToken(), refreshAccessToken()]);
  await advance(10_000);
  post.mockImplementation(respondWith({ accesstoken: 'new' }));
  await advance(15_000);
  expect(await pending).toEqual(['new', 'new']);
  expect(await appStorage.get('accesstoken')).toBe('new');
  expect(logoutForce).not.toHaveBeenCalled();
});

test('the token is requested at growing intervals, and only while a request waits', async () => {
  jest.spyOn(Math, 'random').mockReturnValue(1);
  post.mockImplementation(refuseWith(503));
  const first = refreshAccessToken();
  const short = refreshAccessToken(2000);
  await advance(2000);
  expect(await short).toBeUndefined();
  await advance(28_000);
  expect(await first).toBeUndefined();
  // After 0, 1, 3, 7 and 15 seconds.
  expect(post).toHaveBeenCalledTimes(5);
  await advance(600_000);
  expect(post).toHaveBeenCalledTimes(5);
});

test('the token is requested immediately when the phone is online again', async () => {
  jest.spyOn(Math, 'random').mockReturnValue(1);
  post.mockRejectedValue(new AxiosError('Network Error'));
  const pending = refreshAccessToken();
  await advance(7500);
  network.report(false);
  post.mockImplementation(respondWith({ accesstoken: 'new' }));
  network.report(true);
  await advance(0);
  expect(await pending).toBe('new');
});

test('a late response still counts after the next attempt has begun', async () => {
  post.mockImplementationOnce(async () => {
    await new Promise((resolve) => setTimeout(resolve, 20_000));
    return { status: 200, data: { accesstoken: 'late' } };
  });
  post.mockImplementation(neverSettles);
  const pending = refreshAccessToken();
  await advance(20_000);
  expect(await pending).toBe('late');
  expect(post).toHaveBeenCalledTimes(2);
});

test('status 401 ends the session immediately', async () => {
  post.mockImplementation(refuseWith(401));
  await expect(refreshAccessToken()).rejects.toBeInstanceOf(SessionEnded);
  expect(logoutForce).toHaveBeenCalledTimes(1);
});

test.each([
  ['refuses the token', refuseWith(403, refusalBody)],
  ['sends no new one', respondWith(refusalBody)],
])('a server that %s ends the session only after a minute', async (_, respond) => {
  post.mockImplementation(respond);
  const pending = refreshAccessToken();
  await advance(30_000);
  expect(await pending).toBeUndefined();
  expect(logoutForce).not.toHaveBeenCalled();
  const last = Promise.allSettled([
    refreshAccessToken(),
    advance(30_000).then(() => refreshAccessToken()),
  ]);
  await advance(60_000);
  expect(await last).toContainEqual({ status: 'rejected', reason: expect.any(SessionEnded) });
  expect(logoutForce).toHaveBeenCalledTimes(1);
});

test('the session goes on if its refresh token cannot be read at first', async () => {
  jest.spyOn(appStorage, 'get').mockResolvedValueOnce(null);
  post.mockImplementation((_url, body) =>
    JSON.stringify(body).includes('null')
      ? refuseWith(401, refusalBody)()
      : respondWith({ accesstoken: 'new' })(),
  );
  const pending = refreshAccessToken();
  await advance(10_000);
  expect(await pending).toBe('new');
  expect(logoutForce).not.toHaveBeenCalled();
});

test('a logout ends all waits for a token, and drops a late one', async () => {
  post.mockImplementation(refuseWith(500));
  const pending = refreshAccessToken();
  const outcome = expect(pending).rejects.toBeInstanceOf(SessionEnded);
  await advance(100);
  endSession();
  post.mockImplementation(respondWith({ accesstoken: 'of the last user' }));
  await advance(2000);
  await outcome;
  expect(post).toHaveBeenCalledTimes(1);
  expect(await appStorage.get('accesstoken')).toBe('old');
});

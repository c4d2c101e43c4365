import { AxiosError, type AxiosResponse } from 'axios';

import { network } from '../../../test/platform/network';
import { appStorage, storeData } from '../../core/storage';
import { logoutForce } from '../logoutForce';
import { endSession, http, SessionEnded } from './client';
import { refreshAccessToken } from './refresh';

jest.mock('../logoutForce');

const ask = jest.spyOn(http, 'post');
const response = (data: unknown) => () => Promise.resolve({ status: 200, data });
const refusal =
  (status: number, data: unknown = '') =>
  () =>
    Promise.reject(
      new AxiosError('', undefined, undefined, undefined, { status, data } as AxiosResponse),
    );
const words = { message: 'Signed out' };
const never = () => new Promise<never>(() => {});
const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

beforeEach(async () => {
  jest.useFakeTimers();
  ask.mockReset();
  jest.mocked(logoutForce).mockReset();
  endSession();
  await storeData('accesstoken', 'old');
});

test.each<[string, () => Promise<unknown>]>([
  ['is out of reach', () => Promise.reject(new AxiosError('Network Error'))],
  ['breaks down', refusal(500)],
  ['has too much to do', refusal(429, words)],
  ['is behind a firewall', refusal(403)],
  ['is behind a gateway that is busy', refusal(403, { error: 'rate limited' })],
  ['has moved', refusal(404, '<html>')],
  ['is being changed', refusal(404, words)],
  ['sends a page in its place', refusal(200)],
  ['sends nothing', response('')],
  ['is silent', never],
])('a server that %s is asked again, and ends no session', async (_, happens) => {
  jest.spyOn(Math, 'random').mockReturnValue(1);
  ask.mockImplementation(happens);
  const waiting = Promise.all([refreshAccessToken(), refreshAccessToken()]);
  await pass(10_000);
  ask.mockImplementation(response({ accesstoken: 'new' }));
  await pass(15_000);
  expect(await waiting).toEqual(['new', 'new']);
  expect(await appStorage.get('accesstoken')).toBe('new');
  expect(logoutForce).not.toHaveBeenCalled();
});

test('it is asked less and less often, and only while somebody waits', async () => {
  jest.spyOn(Math, 'random').mockReturnValue(1);
  ask.mockImplementation(refusal(503));
  const first = refreshAccessToken();
  const hasty = refreshAccessToken(2000);
  await pass(2000);
  expect(await hasty).toBeUndefined();
  await pass(28_000);
  expect(await first).toBeUndefined();
  // After 0, 1, 3, 7 and 15 seconds.
  expect(ask).toHaveBeenCalledTimes(5);
  await pass(600_000);
  expect(ask).toHaveBeenCalledTimes(5);
});

test('who has his connection back is not kept waiting', async () => {
  jest.spyOn(Math, 'random').mockReturnValue(1);
  ask.mockRejectedValue(new AxiosError('Network Error'));
  const waiting = refreshAccessToken();
  await pass(7500);
  network.report(false);
  ask.mockImplementation(response({ accesstoken: 'new' }));
  network.report(true);
  await pass(0);
  expect(await waiting).toBe('new');
});

test('an answer that comes after the next try has begun still counts', async () => {
  ask.mockImplementationOnce(async () => {
    await new Promise((resolve) => setTimeout(resolve, 20_000));
    return { status: 200, data: { accesstoken: 'late' } };
  });
  ask.mockImplementation(never);
  const waiting = refreshAccessToken();
  await pass(20_000);
  expect(await waiting).toBe('late');
  expect(ask).toHaveBeenCalledTimes(2);
});

test('a server that says so ends the session at once', async () => {
  ask.mockImplementation(refusal(401));
  await expect(refreshAccessToken()).rejects.toBeInstanceOf(SessionEnded);
  expect(logoutForce).toHaveBeenCalledTimes(1);
});

test.each([
  ['refuses the token', refusal(403, words)],
  ['has none to give', response(words)],
])('a server that %s ends the session after a minute, so that nobody is shut in', async (_, no) => {
  ask.mockImplementation(no);
  const waiting = refreshAccessToken();
  await pass(30_000);
  expect(await waiting).toBeUndefined();
  expect(logoutForce).not.toHaveBeenCalled();
  const last = Promise.allSettled([
    refreshAccessToken(),
    pass(30_000).then(() => refreshAccessToken()),
  ]);
  await pass(60_000);
  expect(await last).toContainEqual({ status: 'rejected', reason: expect.any(SessionEnded) });
  expect(logoutForce).toHaveBeenCalledTimes(1);
});

test('who signs out meanwhile leaves nobody waiting, and what is answered then is forgotten', async () => {
  ask.mockImplementation(refusal(500));
  const waiting = refreshAccessToken();
  const outcome = expect(waiting).rejects.toBeInstanceOf(SessionEnded);
  await pass(100);
  endSession();
  ask.mockImplementation(response({ accesstoken: 'of the last user' }));
  await pass(2000);
  await outcome;
  expect(ask).toHaveBeenCalledTimes(1);
  expect(await appStorage.get('accesstoken')).toBe('old');
});

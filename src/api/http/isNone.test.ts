/*
 * Queues responses of the sandbox for one list address after another and checks when a 404 turns
 * into an empty list. Each test has its own path, because what an address has returned is
 * remembered per session and URL and would leak into the next test.
 */
import { setUpSandbox } from '../../../test/sandbox';
import { USER_BASE_URL } from '../../core/endpoints';
import { failureCount } from './failures';
import { getList } from './request';

const sandbox = setUpSandbox();
const read = async (path: string, status: number, body: unknown) => {
  sandbox.interference.add({ path: '/user', status, body });
  return getList(`${USER_BASE_URL}/${path}`);
};
const none = { ok: true, data: [] };

test('"not found" with a reason means none, also for what was there before, and is no failure', async () => {
  const before = failureCount();
  await read('rivals', 200, [{ id: 1 }]);
  expect(await read('rivals', 404, { message: 'No rivals yet' })).toMatchObject(none);
  expect(failureCount()).toBe(before);
});

test('"not found" without a reason removes nothing that was there before', async () => {
  const before = failureCount();
  const later = jest.spyOn(performance, 'now');
  await read('accounts', 200, [{ id: 1 }]);
  // The 200 above has set the address to Infinity, so even 60 seconds later the elapsed time is
  // -Infinity and stays below 5000.
  for (const body of ['404 page not found', {}]) {
    expect(await read('accounts', 404, body)).toMatchObject({ failed: true });
    later.mockReturnValue(performance.now() + 60_000);
  }
  expect(failureCount()).toBe(before + 2);
  later.mockRestore();
});

test('"not found" without a reason means none if the server says so again', async () => {
  expect(await read('cards', 404, '')).toMatchObject({ failed: true });
  expect(await read('cards', 404, '')).toMatchObject({ failed: true });
  // The first 404 started the clock; 10,000 ms exceeds the 5000 required.
  const later = jest.spyOn(performance, 'now').mockReturnValue(performance.now() + 10_000);
  expect(await read('cards', 404, '')).toMatchObject(none);
  later.mockRestore();
});

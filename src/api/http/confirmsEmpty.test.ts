import { setUpSandbox } from '../../../test/sandbox';
import { USER_BASE_URL } from '../../core/endpoints';
import { getFailureCount } from './failures';
import { getList } from './request';

const sandbox = setUpSandbox();
const request = async (path: string, status: number, body: unknown) => {
  sandbox.interference.add({ path: '/user', status, body });
  return getList(`${USER_BASE_URL}/${path}`);
};
const emptyList = { ok: true, data: [] };

test('"not found" with a reason means an empty list, and is no failure', async () => {
  const failuresBefore = getFailureCount();
  await request('rivals', 200, [{ id: 1 }]);
  expect(await request('rivals', 404, { message: 'No rivals yet' })).toMatchObject(emptyList);
  expect(getFailureCount()).toBe(failuresBefore);
});

test('"not found" without a reason is a failure if there was data before', async () => {
  const failuresBefore = getFailureCount();
  const clock = jest.spyOn(performance, 'now');
  await request('accounts', 200, [{ id: 1 }]);
  for (const body of ['404 page not found', {}]) {
    expect(await request('accounts', 404, body)).toMatchObject({ failed: true });
    clock.mockReturnValue(performance.now() + 60_000);
  }
  expect(getFailureCount()).toBe(failuresBefore + 2);
  clock.mockRestore();
});

test('"not found" without a reason means an empty list if it is repeated later', async () => {
  expect(await request('cards', 404, '')).toMatchObject({ failed: true });
  expect(await request('cards', 404, '')).toMatchObject({ failed: true });
  const clock = jest.spyOn(performance, 'now').mockReturnValue(performance.now() + 10_000);
  expect(await request('cards', 404, '')).toMatchObject(emptyList);
  clock.mockRestore();
});

import { setUpSandbox } from '../../../test/sandbox';
import { GET_WALLET } from '../../core/endpoints';
import { isGone, isLost } from '../lostResponses';
import { type ApiResponse, get, getList, getRequired, post, put } from './request';

const sandbox = setUpSandbox();
const respondWith = (status: number, body: unknown) =>
  sandbox.interference.add({ path: '/user', status, body });

const requestFunctions: ((url: string) => Promise<ApiResponse<unknown>>)[] = [
  get,
  getList,
  getRequired,
  post,
  put,
];
const page = '<html><body>Room number and name, please</body></html>';

test.each<[string, number, unknown]>([
  ["a hotel's login page", 200, page],
  ['a firewall without a word', 403, ''],
  ['a firewall with a page', 403, page],
  ['a gateway that has lost its way', 404, page],
  ['a gateway that is busy', 429, { error: 'rate limited' }],
  ['a gateway that finds a photo too large', 413, {}],
  ['a gateway that waits no longer', 408, {}],
])('%s is no answer of the servers, whatever was asked for', async (_, status, body) => {
  for (const request of requestFunctions) {
    respondWith(status, body);
    const response = await request(GET_WALLET);
    expect(response).toEqual({ ok: false, failed: true, isTimeout: false });
    expect([isLost(response), isGone(response)]).toEqual([true, false]);
  }
});

test.each(['OK', ''])('%j is an answer: what was asked for is done', async (body) => {
  for (const request of [get, post, put]) {
    respondWith(200, body);
    expect(await request(GET_WALLET)).toEqual({ ok: true, failed: false, status: 200, data: '' });
  }
  // Nobody can go on without a balance.
  respondWith(200, body);
  expect(await getRequired(GET_WALLET)).toEqual({ ok: false, failed: true });
});

test.each<[string, number, unknown, boolean]>([
  ['in their own words', 403, { message: 'This is not your order.' }, true],
  ['by a flag', 403, { is_user_blocked: true }, true],
  ['that they know nothing of it', 404, { title: 'Not found' }, true],
  ['without a reason', 404, {}, false],
  ['in a single word', 401, 'Unauthorized', false],
])('the servers refuse something %s', async (_, status, data, isRefused) => {
  respondWith(status, data);
  const response = await get(GET_WALLET);
  expect(response).toMatchObject({
    failed: true,
    status,
    data: Object(data) === data ? data : undefined,
  });
  expect([isLost(response), isGone(response)]).toEqual([false, isRefused]);
});

/*
 * Sends responses through the request functions and checks which ones count as coming from the
 * app's own servers. One that does not is reported without a status and as lost; one that does
 * keeps its status and is not lost. The same result is passed to `isLost` and `isGone`, so a
 * change in its shape also shows up there.
 */
import { setUpSandbox } from '../../../test/sandbox';
import { GET_WALLET } from '../../core/endpoints';
import { isGone, isLost } from '../payments/lostResponses';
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
  ['a refusal of a firewall without a body', 403, ''],
  ['a refusal of a firewall with a page', 403, page],
  ["a gateway's page for an unknown URL", 404, page],
  ['a refusal of a busy gateway', 429, { error: 'rate limited' }],
  ["a gateway's refusal of a large photo", 413, {}],
  ["a gateway's timeout", 408, {}],
])('%s does not count as a response of our servers', async (_, status, body) => {
  for (const request of requestFunctions) {
    respondWith(status, body);
    const response = await request(GET_WALLET);
    // `toEqual` ignores keys that hold undefined, but a status of 403 or 200 would fail here.
    expect(response).toEqual({ ok: false, failed: true, isTimeout: false });
    expect([isLost(response), isGone(response)]).toEqual([true, false]);
  }
});

// Both bodies arrive as an empty string, since a single word is normalized to ''.
test.each(['OK', ''])('a body of %j is a success, unless data is required', async (body) => {
  for (const request of [get, post, put]) {
    respondWith(200, body);
    expect(await request(GET_WALLET)).toEqual({ ok: true, failed: false, status: 200, data: '' });
  }
  // `getRequired` needs data.
  respondWith(200, body);
  expect(await getRequired(GET_WALLET)).toEqual({ ok: false, failed: true });
});

// The last column is true only for refusals that give a reason. A 404 with {} is still a response,
// so it is neither lost nor gone.
test.each<[string, number, unknown, boolean]>([
  ['with a message', 403, { message: 'This is not your order.' }, true],
  ['with a flag', 403, { is_user_blocked: true }, true],
  ['with a title', 404, { title: 'Not found' }, true],
  ['without a reason', 404, {}, false],
  ['with a single word', 401, 'Unauthorized', false],
])('a refusal %s counts as a response of our servers', async (_, status, data, expectedGone) => {
  respondWith(status, data);
  const response = await get(GET_WALLET);
  expect(response).toMatchObject({
    failed: true,
    status,
    data: Object(data) === data ? data : undefined,
  });
  expect([isLost(response), isGone(response)]).toEqual([false, expectedGone]);
});

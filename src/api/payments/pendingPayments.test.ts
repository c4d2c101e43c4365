import { store } from '../../core/store';
import type { ApiResponse } from '../http/request';
import { findNewIn, pendingPayments, readKnownIds, sendPayment } from './pendingPayments';

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(Math, 'random').mockReturnValue(0);
});

const payment = { id: 'withdrawal', type: 'withdrawal' } as const;
const paid = { id: 7 };
const lost = { ok: false, failed: true } as const;
const refusal = { title: 'Withdrawals are paused' };
const success = { transfer_status: 'SUCCESS' };

/**
 * Sends a payment that the server books `bookedAfter` seconds later. Returns what the user reads,
 * and after how many seconds.
 */
async function pay(
  response: object,
  responseAfter: number,
  bookedAfter: number,
  options?: Parameters<typeof sendPayment>[3],
) {
  const start = performance.now();
  const seconds = () => (performance.now() - start) / 1000;
  const send = () =>
    new Promise<ApiResponse<object>>((resolve) =>
      setTimeout(() => resolve(response as ApiResponse<object>), responseAfter * 1000),
    );
  const find = async () => (seconds() >= bookedAfter ? paid : null);
  const end = sendPayment(payment, send, find, options).then(({ data }) => [data, seconds()]);
  await jest.advanceTimersByTimeAsync(200_000);
  return end;
}

describe('a payment without a result', () => {
  test.each<[string, object, responseAfter: number, bookedAfter: number, end: [unknown, number]]>([
    ['breaks after 3 s, is booked after 20 s', lost, 3, 20, [paid, 28]],
    ['breaks after 6 s, is booked after 80 s', lost, 6, 80, [paid, 81]],
    ['has no response, is never booked', lost, 30, Infinity, [undefined, 95]],
    ['is given up by a gateway', { ...lost, status: 504 }, 0, Infinity, [undefined, 95]],
    ['gets a 502 while the server is busy', { ...lost, status: 502 }, 0, 80, [paid, 85]],
    ['gets a 503 from a gateway', { ...lost, status: 503, data: {} }, 0, 80, [paid, 85]],
    ['is refused with a 503', { ...lost, status: 503, data: refusal }, 0, Infinity, [refusal, 5]],
    ['is only confirmed', { ok: false, failed: false, status: 202 }, 0, 80, [paid, 85]],
    ['breaks the server', { ...lost, status: 500 }, 0, Infinity, [undefined, 5]],
  ])('%s: the user reads the true result', async (_, response, responseAfter, bookedAfter, end) => {
    expect(await pay(response, responseAfter, bookedAfter)).toEqual(end);
    expect(await pendingPayments.readAll()).toEqual([]);
    // "Still checking" must not stay, or appear after the result.
    expect(store.getState().commonReducer.showErrorMessage).toBe(false);
  });

  test('fails after 5 s if the response is empty', async () => {
    const empty = { ok: true, failed: false, status: 200 };
    const end = await pay(empty, 0, Infinity, { isComplete: () => false });
    expect(end).toEqual([undefined, 5]);
  });

  test('can be sent again after the first check if that costs nothing', async () => {
    expect(await pay(lost, 3, 20, { canRetry: true })).toEqual([undefined, 3.5]);
    expect(await pendingPayments.readAll()).toMatchObject([payment]);
    await pendingPayments.remove(payment.id);
  });
});

test('a withdrawal with a slow response is not shown as pending', async () => {
  const slow = { ok: true, failed: false, status: 200, data: success };
  expect(await pay(slow, 12, 0)).toEqual([success, 12]);
});

describe('a gateway that finds no server', () => {
  const notFound: ApiResponse<string[]> = { ok: true, failed: false, status: 404, data: [] };
  const listOf = (...data: string[]): ApiResponse<string[]> => ({ ...notFound, status: 200, data });
  /** A list with these responses, one after the other. */
  const respond = (...responses: ApiResponse<string[]>[]) => ({
    load: async () => responses.shift()!,
    idOf: (id: string) => id,
  });

  test.each<[string, ApiResponse<string[]>, object]>([
    ['had a list', listOf('old'), { knownIds: ['old'], hadNoList: false }],
    ['has none yet', notFound, { knownIds: [], hadNoList: true }],
    ['is refused', { ...lost, status: 404 }, { knownIds: [], hadNoList: true }],
  ])('gets two requests before a payment if the user %s', async (_, second, expected) => {
    expect(await readKnownIds(respond(notFound, second))).toEqual(expected);
  });

  test('does not make a payment fail, and an older payment is not taken for the new one', async () => {
    const find = findNewIn(respond(notFound, listOf('old'), listOf('new', 'old')));
    const sent = { ...payment, knownIds: ['old'], hadNoList: false };
    expect([await find(sent), await find(sent), await find(sent)]).toEqual([
      undefined,
      null,
      'new',
    ]);
  });

  test('is believed if the user had no list before', async () => {
    expect(await findNewIn(respond(notFound))({ ...payment, hadNoList: true })).toBeNull();
  });
});

test('a failed change of the stored payments does not block later ones', async () => {
  const fail = () => {
    throw new Error('A stored payment is not as expected.');
  };
  await expect(pendingPayments.change(fail)).rejects.toThrow();
  await pendingPayments.save({ ...payment, since: 0 });
  expect(await pendingPayments.readAll()).toEqual([{ ...payment, since: 0 }]);
});

/*
 * Checks on fake time how long the search for a lost answer lasts and what it ends with. In the
 * payment cases each look finds nothing, so the failed answer itself must come back after the
 * given number of seconds. The last test cuts the connection and expects no look before it
 * returns.
 */
import { network } from '../../test/platform/network';
import type { Answer } from './http/request';
import { certainOutcome, recover, UNCLEAR } from './lostResponses';

beforeEach(() => {
  jest.useFakeTimers();
  // With 0 for each random number the pauses have a fixed length, and the seconds can be compared
  // exactly.
  jest.spyOn(Math, 'random').mockReturnValue(0);
});

test.each<[string, Partial<Answer<never>>, number]>([
  ['that nobody was patient enough for', { isLate: true }, 95],
  ['that a gateway gave up', { status: 504 }, 95],
  ['that the server broke down over', { status: 500, data: { message: 'Down' } }, 5],
])('a payment %s is looked for: %j, %d seconds', async (_what, answer, seconds) => {
  const sentAt = Date.now();
  const send = async () => ({ ok: false, failed: true, ...answer }) as Answer<object>;
  const end = certainOutcome(send, async () => null).then((known) => ({
    known,
    seconds: (Date.now() - sentAt) / 1000,
  }));
  // Goes past the longest case, 95 seconds, so that the search is over before it is awaited.
  await jest.advanceTimersByTimeAsync(100_000);
  expect(await end).toEqual({ known: { ok: false, failed: true, ...answer }, seconds });
});

test('what became of a request is looked for once the phone is connected again', async () => {
  const find = jest.fn(async () => ({ id: 7 }));
  const lost = Promise.resolve({ ok: false, failed: true } as const);
  const answer = recover<{ id: number }, object>(lost, find, UNCLEAR);
  await jest.advanceTimersByTimeAsync(100);
  network.report(false);
  await jest.advanceTimersByTimeAsync(100_000);
  expect(find).not.toHaveBeenCalled();
  network.report(true);
  expect(await answer).toMatchObject({ ok: true, data: { id: 7 } });
});

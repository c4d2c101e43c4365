import { network } from '../../../test/platform/network';
import { recover, STILL_CHECKING } from './lostResponses';

test('the result of a change is looked up once the phone is connected', async () => {
  jest.useFakeTimers();
  jest.spyOn(Math, 'random').mockReturnValue(0);
  const find = jest.fn(async () => ({ id: 7 }));
  const lost = Promise.resolve({ ok: false, failed: true } as const);
  const response = recover<{ id: number }, object>(lost, find, STILL_CHECKING);
  await jest.advanceTimersByTimeAsync(100);
  network.report(false);
  await jest.advanceTimersByTimeAsync(100_000);
  expect(find).not.toHaveBeenCalled();
  network.report(true);
  expect(await response).toMatchObject({ ok: true, data: { id: 7 } });
});

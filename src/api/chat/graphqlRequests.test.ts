/*
 * Checks how requests and subscriptions behave around the lazy import of the client, whose mock
 * can fail on demand. The modules are reset before each test, so the mock's factory runs again at
 * the first request. Fake timers step through the delays between attempts.
 */
import { endSession, SessionEnded } from '../http/client';
import { mutate, query, subscribe } from './graphqlRequests';

/** The number of failed imports of the client. */
let mockFailures = 0;
const mockRequest = jest.fn(async () => ({ data: { there: true } }));
interface Subscriber {
  next: (response: { data?: object }) => void;
  complete: () => void;
}
const mockSubscribe = jest.fn((_subscriber: Subscriber) => ({ unsubscribe() {} }));
jest.mock('./client', () => {
  // Each import uses up one failure: from 2, the first two throw and the third succeeds.
  if (mockFailures-- > 0) throw new Error('Offline');
  const subscribe = () => ({ subscribe: mockSubscribe });
  const graphqlClient = { query: mockRequest, mutate: mockRequest, subscribe };
  return { gql: String, graphqlClient, onConnected: () => () => {} };
});

beforeEach(() => {
  jest.useFakeTimers();
  jest.resetModules();
  jest.clearAllMocks();
});

test('the client is imported again after a failure', async () => {
  mockFailures = 2;
  const response = query('{ there }', {});
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await response).toEqual({ there: true });
});

test('requests that wait for the client are dropped after a logout', async () => {
  const requests = [query('{ there }', {}), mutate('{ there }', {})];
  // Both requests have noted their session but still wait for the import, so the logout falls in
  // between.
  endSession();
  for (const request of requests) await expect(request).rejects.toBeInstanceOf(SessionEnded);
  expect(mockRequest).not.toHaveBeenCalled();
});

test('a subscription that the server ends starts again and reports a gap', async () => {
  const onData = jest.fn();
  const stop = subscribe('{ there }', {}, onData);
  await jest.advanceTimersByTimeAsync(0);
  mockSubscribe.mock.lastCall![0].complete();
  expect(onData).not.toHaveBeenCalled();

  await jest.advanceTimersByTimeAsync(4000);
  expect(mockSubscribe).toHaveBeenCalledTimes(2);
  // One call without arguments: the mock never reports a connection, so it comes from the restart.
  expect(onData.mock.calls).toEqual([[]]);
  mockSubscribe.mock.lastCall![0].next({ data: { there: true } });
  expect(onData).toHaveBeenLastCalledWith({ there: true });

  mockSubscribe.mock.lastCall![0].complete();
  // The restart timer is already running here, and stopping must clear it.
  stop();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(mockSubscribe).toHaveBeenCalledTimes(2);
});

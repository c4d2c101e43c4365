import { endSession, SessionEnded } from '../http/client';
import { mutate, query, subscribe } from './graphqlRequests';

/** How often the client cannot be loaded. */
let mockFailures = 0;
const mockAsk = jest.fn(async () => ({ data: { there: true } }));
interface Subscriber {
  next: (response: { data?: object }) => void;
  complete: () => void;
}
const mockHear = jest.fn((_subscriber: Subscriber) => ({ unsubscribe() {} }));
jest.mock('./client', () => {
  if (mockFailures-- > 0) throw new Error('Offline');
  const subscribe = () => ({ subscribe: mockHear });
  const graphqlClient = { query: mockAsk, mutate: mockAsk, subscribe };
  return { gql: String, graphqlClient, onConnected: () => () => {} };
});

beforeEach(() => {
  jest.useFakeTimers();
  jest.resetModules();
  jest.clearAllMocks();
});

test('a client that cannot be loaded is asked for again', async () => {
  mockFailures = 2;
  const response = query('{ there }', {});
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await response).toEqual({ there: true });
});

test('what waits for the client at a logout is never asked', async () => {
  const waiting = [query('{ there }', {}), mutate('{ there }', {})];
  endSession();
  for (const one of waiting) await expect(one).rejects.toBeInstanceOf(SessionEnded);
  expect(mockAsk).not.toHaveBeenCalled();
});

test('a subscription that the server ends begins again, and what was missed is asked for', async () => {
  const heard = jest.fn();
  const stop = subscribe('{ there }', {}, heard);
  await jest.advanceTimersByTimeAsync(0);
  mockHear.mock.lastCall![0].complete();
  expect(heard).not.toHaveBeenCalled();

  await jest.advanceTimersByTimeAsync(4000);
  expect(mockHear).toHaveBeenCalledTimes(2);
  expect(heard.mock.calls).toEqual([[]]);
  mockHear.mock.lastCall![0].next({ data: { there: true } });
  expect(heard).toHaveBeenLastCalledWith({ there: true });

  mockHear.mock.lastCall![0].complete();
  stop();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(mockHear).toHaveBeenCalledTimes(2);
});

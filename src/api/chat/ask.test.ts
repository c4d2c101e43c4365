import { endSession, SessionEnded } from '../http/client';
import { mutate, query } from './ask';

/** How often the client cannot be loaded. */
let mockFailures = 0;
const mockAsk = jest.fn(async () => ({ data: { there: true } }));
jest.mock('./client', () => {
  if (mockFailures-- > 0) throw new Error('Offline');
  return { gql: String, graphqlClient: { query: mockAsk, mutate: mockAsk } };
});

beforeEach(() => {
  jest.useFakeTimers();
  jest.resetModules();
  mockAsk.mockClear();
});

test('a client that cannot be loaded is asked for again', async () => {
  mockFailures = 2;
  const answer = query('{ there }', {});
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await answer).toEqual({ there: true });
});

test('what waits for the client at a logout is never asked', async () => {
  const waiting = [query('{ there }', {}), mutate('{ there }', {})];
  endSession();
  for (const one of waiting) await expect(one).rejects.toBeInstanceOf(SessionEnded);
  expect(mockAsk).not.toHaveBeenCalled();
});

/*
 * Checks that `useIsBanned` recovers when the first download of the list returns nothing. Fake
 * timers let the test pass the waiting time before the retry at once.
 */
import { act, renderHook } from '@testing-library/react-native';

import { fetchHostedFile } from '../../../../api/http/client';
import { useIsBanned } from './useIsBanned';

jest.mock('../../../../api/http/client', () => ({
  ...jest.requireActual<object>('../../../../api/http/client'),
  fetchHostedFile: jest.fn(),
}));

test('the list of banned users is requested again after a failure', async () => {
  jest.useFakeTimers();
  // One day ahead, so the ban is still running after the ten seconds that the test skips.
  const expiry = new Date(Date.now() + 86_400_000).toISOString();
  jest
    .mocked(fetchHostedFile)
    .mockResolvedValueOnce(undefined)
    .mockResolvedValue({ 7: { expiry } } as never);
  const { result } = renderHook(() => useIsBanned(7));
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(result.current).toBe(false);
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(result.current).toBe(true);
});

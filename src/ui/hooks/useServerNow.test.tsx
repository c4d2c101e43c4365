import { act, renderHook } from '@testing-library/react-native';

import { app } from '../../../test/platform/app';
import { useServerNow } from './useServerNow';

test('a moment that passed while the phone slept counts when the app is back', () => {
  jest.useFakeTimers({ now: 0 });
  const { result } = renderHook(() => useServerNow([60_000, 3_600_000]));
  // No timer runs while the phone sleeps.
  jest.setSystemTime(3_000_000);
  act(() => app.enter('active'));
  expect(result.current).toBe(3_000_000);
  act(() => jest.advanceTimersByTime(601_000));
  expect(result.current).toBeGreaterThanOrEqual(3_600_000);
});

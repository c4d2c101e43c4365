import { act, renderHook } from '@testing-library/react-native';

import { useCountdown } from './useCountdown';

test('the countdown ends on time although no timers run in the background', () => {
  jest.useFakeTimers();
  const { result } = renderHook(() => useCountdown(30));
  const advanceOneSecond = () => act(() => jest.advanceTimersByTime(1000));
  advanceOneSecond();
  advanceOneSecond();
  expect(result.current[0]).toBe(28);
  jest.setSystemTime(Date.now() + 20_000);
  advanceOneSecond();
  expect(result.current[0]).toBe(7);
  jest.setSystemTime(Date.now() + 20_000);
  advanceOneSecond();
  expect(result.current[0]).toBe(0);
  act(() => result.current[1]());
  expect(result.current[0]).toBe(30);
  // The phone's clock is set back.
  jest.setSystemTime(Date.now() - 86_400_000);
  advanceOneSecond();
  advanceOneSecond();
  expect(result.current[0]).toBe(28);
});

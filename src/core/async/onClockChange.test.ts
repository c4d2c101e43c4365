import { app } from '../../../test/platform/app';
import { onClockChange } from './onClockChange';

test('a clock change is reported as soon as the app is in the foreground', () => {
  jest.useFakeTimers();
  const heard = jest.fn();
  const stop = onClockChange(heard);
  jest.advanceTimersByTime(60_000);
  app.enter('background');
  jest.setSystemTime(Date.now() - 86_400_000);
  jest.advanceTimersByTime(60_000);
  expect(heard).not.toHaveBeenCalled();
  app.enter('active');
  expect(heard).toHaveBeenCalledTimes(1);

  jest.setSystemTime(Date.now() + 60_000);
  jest.advanceTimersByTime(10_000);
  expect(heard).toHaveBeenCalledTimes(2);
  stop();
});

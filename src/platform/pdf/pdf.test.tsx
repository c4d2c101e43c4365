/*
 * Checks on fake time that progress restarts the timeout and that a complete document ends it. A
 * plain element replaces the native view, and the test fires the view's events on it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Pdf } from './index';

jest.mock('react-native-pdf', () => ({ __esModule: true, default: 'PdfView' }));

test('a stalled document times out, a loaded one does not', async () => {
  jest.useFakeTimers();
  const onError = jest.fn();
  render(<Pdf url="squads.pdf" onLoad={() => {}} onError={onError} />);
  const view = screen.root;
  const advance = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

  advance(20);
  fireEvent(view, 'loadProgress', 0.5);
  advance(20);
  // 40 seconds have passed, but only 20 since the progress event restarted the timer. The next 10
  // make it 30, which is enough for the timeout.
  expect(onError).not.toHaveBeenCalled();
  advance(10);
  expect(onError).toHaveBeenCalledTimes(1);

  fireEvent(view, 'loadProgress', 1);
  fireEvent(view, 'loadComplete');
  advance(60);
  expect(onError).toHaveBeenCalledTimes(1);
});

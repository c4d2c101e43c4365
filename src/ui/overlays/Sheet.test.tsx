import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { prefersReducedMotion } from '../animations/prefersReducedMotion';
import { Sheet } from './Sheet';

jest.mock('../animations/prefersReducedMotion', () => ({ prefersReducedMotion: jest.fn() }));

test('a tap outside closes the sheet, but not the second half of a double tap', () => {
  jest.useFakeTimers();
  const onClose = jest.fn();
  render(<Sheet isOpen onClose={onClose} />);
  const tapBeside = () => fireEvent.press(screen.getByRole('button', { name: 'Dismiss' }));
  act(() => jest.advanceTimersByTime(300));
  tapBeside();
  expect(onClose).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(400));
  tapBeside();
  expect(onClose).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

test('a sheet that closes during a drag does not stay', () => {
  jest.useFakeTimers();
  const rewards = (isOpen: boolean) => (
    <Sheet isOpen={isOpen} onClose={() => {}}>
      <Text>Rewards</Text>
    </Sheet>
  );
  render(rewards(true));
  act(() => jest.advanceTimersByTime(300));
  const drag = (name: string, pageY: number) =>
    fireEvent(screen.getByText('Rewards'), name, {
      nativeEvent: { pageX: 0, pageY, timestamp: pageY, target: null },
    });
  drag('startShouldSetResponderCapture', 0);
  screen.rerender(rewards(false));
  act(() => jest.advanceTimersByTime(5));
  drag('responderMove', 30);
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByText('Rewards')).toBeNull();
  jest.useRealTimers();
});

test('without animations, a closed sheet still covers the page during a double tap', () => {
  jest.useFakeTimers();
  jest.mocked(prefersReducedMotion).mockReturnValue(true);
  const onClosed = jest.fn();
  render(<Sheet isOpen onClose={() => {}} />);
  act(() => jest.advanceTimersByTime(1000));
  const cover = () => screen.queryByRole('button', { name: 'Dismiss' });
  screen.rerender(<Sheet isOpen={false} onClose={() => {}} onClosed={onClosed} />);
  act(() => jest.advanceTimersByTime(200));
  expect(cover()).not.toBeNull();
  expect(onClosed).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(200));
  expect(cover()).toBeNull();
  expect(onClosed).toHaveBeenCalledTimes(1);
  jest.mocked(prefersReducedMotion).mockReturnValue(false);
  jest.useRealTimers();
});

test('only the finger that drags the sheet can close it', () => {
  const onClose = jest.fn();
  render(
    <Sheet isOpen onClose={onClose}>
      <Text>Rewards</Text>
    </Sheet>,
  );
  const send = (name: string, identifier: string, pageY: number) =>
    fireEvent(screen.getByText('Rewards'), name, {
      nativeEvent: { identifier, pageX: 0, pageY, timestamp: pageY, target: null },
    });
  send('startShouldSetResponderCapture', '0', 0);
  send('responderRelease', '1', 700);
  expect(onClose).not.toHaveBeenCalled();
  send('responderRelease', '0', 700);
  expect(onClose).toHaveBeenCalledTimes(1);
});

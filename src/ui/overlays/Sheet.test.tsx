import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Sheet } from './Sheet';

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

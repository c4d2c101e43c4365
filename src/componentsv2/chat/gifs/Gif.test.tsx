import { fireEvent, render, screen } from '@testing-library/react-native';

import { Gif } from './Gif';

test('a GIF that cannot be loaded is replaced by the word', () => {
  render(<Gif url="https://files.example/six.gif" />);
  expect(screen.queryByText('GIF', { includeHiddenElements: true })).toBeNull();
  fireEvent(screen.getByLabelText('GIF'), 'error', { nativeEvent: {} });
  expect(screen.getByText('GIF', { includeHiddenElements: true })).toBeOnTheScreen();
  // Screen readers already read the label of the image.
  expect(screen.queryByText('GIF')).toBeNull();
});

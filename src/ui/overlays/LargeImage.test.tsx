import { fireEvent, render, screen } from '@testing-library/react-native';

import { LargeImage } from './LargeImage';

test('a large image that cannot be loaded is replaced by a message', () => {
  const message = 'The picture could not be loaded.';
  render(<LargeImage src="https://files.example/post.png" style={{}} />);
  expect(screen.queryByText(message)).toBeNull();
  fireEvent(screen.root.children.at(-1) as typeof screen.root, 'error', { nativeEvent: {} });
  expect(screen.getByText(message)).toBeOnTheScreen();
});

import { fireEvent, render, screen } from '@testing-library/react-native';

import { palette } from './theme/palette';
import { TitledImage } from './TitledImage';

test('an image that cannot be loaded is replaced by its title', () => {
  render(<TitledImage source="https://files.example/card.png" title="Lucky card" style={{}} />);
  expect(screen.queryByText('Lucky card')).toBeNull();
  expect(screen.root).not.toHaveStyle({ backgroundColor: palette.lightforeground });
  fireEvent(screen.root.children[0] as typeof screen.root, 'error', { nativeEvent: {} });
  expect(screen.getByText('Lucky card')).toBeOnTheScreen();
  expect(screen.root).toHaveStyle({ backgroundColor: palette.lightforeground });
});

import { fireEvent, render, screen } from '@testing-library/react-native';

import { TeamLogo } from './TeamLogo';

test('a logo that cannot be loaded is replaced by the name of the team', () => {
  render(<TeamLogo team="TVT" uri="https://files.example/tvt.svg" size={32} />);
  expect(screen.queryByText('TVT')).toBeNull();
  const image = screen.root.children.at(-1) as typeof screen.root;
  fireEvent(image, 'error', { nativeEvent: {} });
  expect(screen.getByText('TVT')).toBeOnTheScreen();
  fireEvent(image, 'load', { nativeEvent: {} });
  expect(screen.queryByText('TVT')).toBeNull();
});

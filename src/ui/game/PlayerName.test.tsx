import { render, screen } from '@testing-library/react-native';

import { PlayerName } from './PlayerName';

test('a reused row has the label of its new player', () => {
  render(<PlayerName name="Mahendra Singh Dhoni" />);
  screen.rerender(<PlayerName name="KL Rahul" />);
  // Android would keep the old label if this one were undefined.
  expect(screen.getByText('KL Rahul')).toHaveProp('accessibilityLabel', 'KL Rahul');
});

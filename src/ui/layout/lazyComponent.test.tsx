import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { lazyComponent } from './lazyComponent';

test('a component that failed to load is requested again', async () => {
  jest.useFakeTimers();
  const load = jest.fn().mockRejectedValueOnce(new Error('Lost'));
  load.mockResolvedValue(() => <Text>Articles</Text>);
  const Academy = lazyComponent(load, <Text>Loading</Text>);
  render(<Academy />);
  expect(screen.getByText('Loading')).toBeOnTheScreen();
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(screen.getByText('Articles')).toBeOnTheScreen();
  jest.useRealTimers();
});

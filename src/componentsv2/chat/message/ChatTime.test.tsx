import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { ChatTime } from './ChatTime';

afterEach(() => jest.useRealTimers());

test('a time includes the date after midnight', () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 4, 23, 58) });
  const at = new Date(2026, 2, 4, 20, 15).toISOString();
  render(
    <Text>
      <ChatTime at={at} />
    </Text>,
  );
  screen.getByText('8:15pm');
  act(() => jest.advanceTimersByTime(3 * 60_000));
  screen.getByText('Mar 4th, 8:15pm');
});

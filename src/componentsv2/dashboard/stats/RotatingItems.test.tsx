import { act, render, screen } from '@testing-library/react-native';

import { TextView } from '../../../ui/TextView';
import { RotatingItems } from './RotatingItems';

test('items are shown in turn, and the first one follows the last', () => {
  jest.useFakeTimers();
  render(
    <RotatingItems items={['one', 'two']}>{(item) => <TextView>{item}</TextView>}</RotatingItems>,
  );
  for (const item of ['one', 'two', 'one']) {
    expect(screen.getByText(item)).toBeOnTheScreen();
    act(() => jest.advanceTimersByTime(4000));
  }
});

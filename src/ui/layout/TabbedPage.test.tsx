import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { TabbedPage } from './TabbedPage';

test('the sticky tab bar is rendered outside the page, where taps on it work', () => {
  const tabs = ['Stats', 'Rivals'].map((title) => ({ key: title, title, content: null }));
  render(<TabbedPage header={<Text>Asha</Text>} tabs={tabs} />);
  const scrollTo = (y: number) =>
    fireEvent.scroll(screen.getByText('Asha'), { nativeEvent: { contentOffset: { y } } });
  const scrollers = () => {
    let count = 0;
    for (
      let element = screen.getByRole('tab', { name: 'Rivals' }).parent;
      element;
      element = element.parent
    )
      if (String(element.type) === 'RCTScrollView') count += 1;
    return count;
  };

  fireEvent(screen.getByText('Asha').parent!, 'layout', {
    nativeEvent: { layout: { height: 200 } },
  });
  // One of the two is the tab bar's own scroll view.
  expect(scrollers()).toBe(2);
  scrollTo(200);
  expect(scrollers()).toBe(1);
  fireEvent.press(screen.getByRole('tab', { name: 'Rivals' }));
  scrollTo(0);
  expect(screen.getByRole('tab', { name: 'Rivals' })).toBeSelected();
  expect(scrollers()).toBe(2);
});
